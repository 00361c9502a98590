/*
 * Maps the path of a panel to an action that opens it with something to show. PanelShow looks a
 * path up here once the game is running, and instantiates the panel by its path when there is no
 * entry. The actions take their subjects from the small properties at the top, which read the save
 * or the configuration at the moment of use. A subject that the save lacks ends in the exception
 * from First.
 */
using Ink;

namespace 青砚山.桌面;

/// <summary>Panels that tell about one thing, opened as the game opens them, with such a thing from the save.</summary>
static class PanelSubjects
{
    static 游戏数据 Save => 快捷_存档.存档;
    /// <summary>
    /// Looked up anew at each use: the entry for 洗练面板 reads it twice and relies on getting the same
    /// piece both times.
    /// </summary>
    static 装备实例 Piece => First(Save.装备.所有装备());
    static 灵兽基类 Beast => First(Save.灵兽.灵兽列表);
    static int Skill => First(Save.技能.已拥有).技能ID;
    /// <summary>
    /// Entries take Rewards[0] without going through First, so the list must hold at least one
    /// reward.
    /// </summary>
    static IReadOnlyList<奖励数据> Rewards => VIP.当前等级信息.每日奖励;

    /// <summary>
    /// Building the table runs none of the lambdas, so it can be created before a save is loaded;
    /// invoking one needs the loaded game.
    /// </summary>
    public static IReadOnlyDictionary<string, Action> Open { get; } = new Dictionary<string, Action>
    {
        ["预制体/关卡/掉落详情面板"] = static () => 关卡掉落详情面板.打开(Save.最高已通关大关卡 + 1),
        ["预制体/商店/商品详情"] = static () => 商品详情脚本.打开(Rewards[0], 10, "妖晶", static () => 快捷_货币.妖晶, 整件卖: false, static _ => { }),
        ["预制体/奖励/奖励面板"] = static () => UI管理器.显示奖励面板(Rewards),
        ["预制体/奖励/奖励详情显示页面"] = static () => 奖励脚本.打开奖励详情(Rewards[0]),
        ["预制体/妖族圣地/妖族圣地副本"] = static () => 圣地难度项.尝试进入副本(妖族圣地副本配置.各难度[0]),
        ["预制体/妖族圣地/妖族圣地掉落详情面板"] = static () => 妖族圣地掉落详情面板.打开(妖族圣地副本配置.各难度[0]),
        ["预制体/妖族圣地/物品详情预制体"] = static () => 战利品格.显示物品详情(奖励样子.看(new(奖励.物品, 1, 物品编号.圣地门票)), 1, "获取", static () => { }),
        ["预制体/异宝/异宝详情面板预制体"] = static () => 异宝详情面板.打开(First(Save.异宝.已拥有).id, 刚得到: false),
        ["预制体/技能/技能更换总面板"] = static () => 更换技能脚本.打开(Skill),
        ["预制体/技能/技能详情预制体"] = static () => 技能ui详情.打开(Skill),
        ["预制体/灵兽/新灵兽面板"] = static () => 新灵兽面板.打开(Beast),
        ["预制体/灵兽/显示技能书详情面板"] = static () => 灵兽技能详情面板.打开(First(Save.灵兽技能书.已拥有).技能ID, Beast, 使用: static _ => { }),
        ["预制体/灵兽/灵兽合成/勾选技能面板"] = static () => 灵兽合成勾选技能面板.打开([], static _ => { }),
        ["预制体/灵兽/灵兽合成/简易合成面板"] = static () => 灵兽合成面板UI.打开(Beast),
        ["预制体/灵兽/灵兽合成/选择宠物面板"] = static () => 灵兽合成选择宠物面板.打开(null, static _ => { }),
        ["预制体/物品/妖灵详细面板预制体"] = static () => 妖灵详细面板.打开(锁妖塔表.全部[0]),
        ["预制体/物品/物品合成/合成详情面板"] = static () => 合成详情面板.打开(物品合成系统.获取炼丹配方()[0], 1, static _ => { }),
        ["预制体/物品/物品详细面板预制体"] = static () => 物品详细面板.打开(快捷_物品.获取物品配置(First(Save.物品.已拥有).ID)!, 允许背包交互: true),
        ["预制体/装备/强化面板"] = static () => 装备强化面板.打开(First(Save.装备.所有装备().Where(static 件 => 件.剩余强化次数 > 0)).装备ID),
        ["预制体/装备/洗练面板"] = static () => 装备洗练面板.打开(Piece, 0, Piece.不可洗练词缀, 1),
        ["预制体/装备/装备属性面板"] = static () => 显示装备属性面板.打开(Piece.装备ID),
        ["预制体/装备/附魔面板"] = static () => 装备附魔面板.打开(Piece, static _ => { }),
        ["预制体/通用/存档恢复中心"] = static () => 存档恢复中心.显示(存档系统.实例!),
        ["预制体/通用/文本提示"] = static () => UI管理器.文本提示("还没有开放"),
        ["预制体/通用/确认弹窗"] = static () => UI管理器.显示确认弹窗("确定要这样做吗？", 确定回调: null, 取消回调: static () => { }),
        ["预制体/通用/菜单面板"] = static () => Scene.Find<底部按钮>()!.Node.Find<Toggle>("5")!.On = true,
    };

    /// <summary>
    /// The class constraint makes FirstOrDefault give null for an empty sequence, which becomes a
    /// message that says what to do.
    /// </summary>
    static T First<T>(IEnumerable<T> owned) where T : class =>
        owned.FirstOrDefault() ?? throw new InvalidOperationException("这份存档里还没有这样东西；用 INK_DATA 换一份玩得久的");
}
