/*
 * Picks one pet for fusion, in one of two modes: without a main pet it offers main pets, and with
 * one it offers partners for it. 初始化 wires the controls and draws the first list; a change of
 * skill filter or strictness redraws it. Choosing a row reports the ID and closes the panel.
 */
using Ink;

namespace 青砚山;

/// <summary>从合适的灵兽里选一只；灵兽多了，可以只看会某些技能的。</summary>
public sealed class 灵兽合成选择宠物面板 : Behaviour
{
    List<int> 已选筛选技能 = [];
    灵兽基类? 主宠;
    Action<int> 选中回调 = _ => { };

    public Text 标题 { get; set; } = null!;
    /// <summary>哪些灵兽可以选。</summary>
    public Text 条件文本 { get; set; } = null!;
    public Button 筛选按钮 { get; set; } = null!;
    public Node 筛选技能图标 { get; set; } = null!;
    public Node 未筛选提示 { get; set; } = null!;
    /// <summary>开着，要会全部所选技能；关着，会一种就行。</summary>
    public Toggle 严格筛选开关 { get; set; } = null!;
    public 格子列表 宠物列表容器 { get; set; } = null!;
    public Node 空列表提示 { get; set; } = null!;

    /// <summary>给主宠选副宠；没有主宠，就选主宠。回调得到所选灵兽的编号。</summary>
    public static void 打开(灵兽基类? 主宠, Action<int> 选中回调) =>
        UI管理器.创建点击关闭面板("预制体/灵兽/灵兽合成/选择宠物面板")?.Get<灵兽合成选择宠物面板>()?.初始化(主宠, 选中回调);

    void 初始化(灵兽基类? 主宠, Action<int> 选中回调)
    {
        (this.主宠, this.选中回调) = (主宠, 选中回调);
        (标题.Value, 条件文本.Value) = 主宠 == null
            ? ("选择主宠", "没有锁定的都可以选")
            : ("选择副宠", $"要和{主宠.灵兽名称}一样会 {主宠.获取有效技能列表().Count} 个技能，没有锁定，也没有上阵");
        // The handler reads the field when clicked, so the filter panel reopens with the latest
        // selection.
        筛选按钮.Clicked = () => 灵兽合成勾选技能面板.打开(已选筛选技能, 刷新筛选技能栏);
        严格筛选开关.Changed = _ => 刷新宠物列表();
        // Starting with an empty filter also draws the pet list, so no separate first refresh is
        // needed.
        刷新筛选技能栏([]);
    }

    void 刷新筛选技能栏(List<int> 技能)
    {
        已选筛选技能 = 技能;
        筛选技能图标.铺开(技能, (格, 技能ID) =>
        {
            奖励样子 样子 = 灵兽显示.技能(技能ID);
            格.GetBelow<Image>()!.Sprite = 样子.图标;
            Text 名称 = 格.GetBelow<Text>()!;
            (名称.Value, 名称.Color) = (样子.名称, 样子.颜色);
        });
        未筛选提示.Active = 技能.Count == 0;
        刷新宠物列表();
    }

    void 刷新宠物列表()
    {
        // A fixed array keeps each row index tied to the same pet while the grid fills its rows.
        灵兽基类[] 各兽 = [.. 快捷_存档.存档.灵兽.灵兽列表.Where(兽 => 可选(兽) && 符合技能筛选(兽))];
        // Reasons are asked for in main-pet mode alone. In partner mode 可选 has already dropped
        // each pet that has one.
        宠物列表容器.显示("预制体/灵兽/灵兽合成/灵兽候选项", 各兽.Length, (项, 第几) => 项.Get<灵兽候选项>()!.显示(各兽[第几], 主宠 == null ? 各兽[第几].为何没有副宠() : null, 选中));
        空列表提示.Active = 各兽.Length == 0;
    }

    bool 可选(灵兽基类 灵兽) => 主宠 == null ? !灵兽.是否锁定 : 灵兽.为何不能作副宠(主宠) == null;

    /// <summary>
    /// No chosen skills means no filtering. With skills 1 and 2 chosen, a pet knowing just 1 passes
    /// the loose test and fails the strict one.
    /// </summary>
    bool 符合技能筛选(灵兽基类 灵兽) =>
        已选筛选技能.Count == 0 || (严格筛选开关.On ? 已选筛选技能.TrueForAll(灵兽.技能列表.Contains) : 已选筛选技能.Exists(灵兽.技能列表.Contains));

    void 选中(int 灵兽ID)
    {
        // The caller is told before this panel closes.
        选中回调(灵兽ID);
        点击关闭.关上(Node);
    }
}
