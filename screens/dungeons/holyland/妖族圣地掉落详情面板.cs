/*
 * Fills a popup with two reward grids for one 圣地: the chest pool of its difficulty, and the 神秘空间
 * pools joined into one. 打开 creates the panel and passes the difficulty to 初始化, which sends both
 * pools through 填充奖励列表. Items are drawn from their id, while the rest become question marks built
 * by 问号.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>一处圣地的秘匣和神秘空间里会有什么。只说有什么，不说有几个。</summary>
public sealed class 妖族圣地掉落详情面板 : Behaviour
{
    public Text 副本名称文本 { get; set; } = null!;
    public Text 副本难度文本 { get; set; } = null!;
    public 奖励格组 圣地掉落容器 { get; set; } = null!;
    public 奖励格组 神秘空间掉落容器 { get; set; } = null!;

    public static void 打开(妖族圣地难度 圣地) =>
        UI管理器.创建叠加点击关闭面板("预制体/妖族圣地/妖族圣地掉落详情面板")?.Get<妖族圣地掉落详情面板>()?.初始化(圣地);

    void 初始化(妖族圣地难度 圣地)
    {
        副本名称文本.Value = 圣地.难度名称;
        副本难度文本.Value = $"难度等级:{圣地.难度}";
        填充奖励列表(圣地掉落容器, 宝箱池(圣地.难度));
        填充奖励列表(神秘空间掉落容器, 神秘空间奖励池.SelectMany(static 池 => 池));
    }

    /// <summary>说得出是什么的在前，只知道品质的在后；各自从好到差。</summary>
    static void 填充奖励列表(奖励格组 格组, IEnumerable<权重条目<副本掉落>> 池)
    {
        // Setting 数量 to 0 before Distinct makes drops that differ only in amount equal, so 3 and 5
        // of one item share a cell.
        副本掉落[] 各种 = [.. 池.Select(static 项 => 项.值 with { 数量 = 0 }).Distinct()];
        格组.显示(各种.Where(static 种 => 种.类型 == 奖励.物品)
            .OrderByDescending(static 种 => 快捷_物品.获取物品配置(种.物品ID)?.品质).Select(static 种 => new 奖励数据(奖励.物品, 0, 种.物品ID)));
        foreach (副本掉落 种 in 各种.Where(static 种 => 种.类型 != 奖励.物品).OrderByDescending(static 种 => 种.品质))
        {
            奖励样子 样子 = 问号(种);
            格组.添加().显示(样子, 种类: 样子.种类, 按下: () => 战利品格.显示物品详情(样子, 0, "关 闭", static () => { }));
        }
    }

    static 奖励样子 问号(副本掉落 种)
    {
        (string 种类, string 类别, string 介绍) = 种.类型 == 奖励.锁妖塔
            ? ("妖灵", "妖灵", $"随机一只{种.品质}妖灵。得到时才知道是哪一只。")
            : ("兽决", "灵兽技能书", $"随机一本{种.兽决等级}灵兽技能书。得到时才知道是哪一本。");
        return new(种.名称, 种类, Resources.Sprite("图标/通用/问号"), 游戏图标.获取品质背景(种.品质), 类别, 介绍) { 颜色 = 品质字色.返回品质字体颜色(种.品质) };
    }
}
