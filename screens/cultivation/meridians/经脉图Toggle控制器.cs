/*
 * Runs the meridian page, where two groups share one row of cards but have their own points on the
 * figure. Tabs, points and cards all lead to 看, which records the group and its chosen meridian
 * and then redraws everything. OnUpdate does the same redraw when meridian or item data changes.
 * Points and cards are matched to 成员 by position, so their order in the scene matters.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>经脉页：图上的穴位和两旁的牌子一一对应，下面是选中的那条。</summary>
public sealed class 经脉图Toggle控制器 : Behaviour
{
    /// <summary>一组经脉在图上的样子；各组记着自己选中的那条。</summary>
    sealed class 一组(int 索引, Toggle 页签, Node 穴位, SKColorF 颜色)
    {
        public readonly int 索引 = 索引;
        public readonly Toggle 页签 = 页签;
        public readonly Node 穴位 = 穴位;
        public readonly SKColorF 颜色 = 颜色;
        public readonly 经脉升级配置[] 成员 = [.. 经脉升级系统.获取组内经脉(索引)];
        public 经脉升级配置 选中 = 经脉升级系统.获取组内经脉(索引).First();
    }

    一组[] 各组 = [];
    一组 当前组 = null!;
    改动哨 经脉改动, 物品改动;

    public Toggle 八正灵脉按钮 { get; set; } = null!;
    public Toggle 七玄神脉按钮 { get; set; } = null!;
    public Node 第一组 { get; set; } = null!;
    public Node 第二组 { get; set; } = null!;
    public SKColorF 第一组颜色 { get; set; }
    public SKColorF 第二组颜色 { get; set; }
    public Node 经脉列表 { get; set; } = null!;
    public Graphic 光身 { get; set; } = null!;
    public 经脉图连线 连线 { get; set; } = null!;
    public 经脉详情 详情 { get; set; } = null!;

    /// <summary>
    /// Registered statically, so the red-dot check does not depend on this page being open.
    /// </summary>
    [AfterFirstScene]
    static void 登记() => 功能红点.登记(红点Key.经脉功能, 经脉升级系统.存在可操作项);

    protected override void OnCreated()
    {
        // The numbers 0 and 1 are the group indexes passed to 经脉升级系统 and must agree with it.
        各组 = [new(0, 八正灵脉按钮, 第一组, 第一组颜色), new(1, 七玄神脉按钮, 第二组, 第二组颜色)];
        当前组 = 各组[0];
        foreach (一组 组 in 各组)
        {
            // Returning to a tab brings back that group's own last choice.
            组.页签.打开时(() => 看(组, 组.选中));
            组.穴位.打开时(第几 => 看(组, 组.成员[第几]));
        }
        // The cards serve both groups, so the handler looks up 当前组 when clicked; the points above
        // are bound to a fixed group.
        经脉列表.打开时(第几 => 看(当前组, 当前组.成员[第几]));
    }

    void 看(一组 组, 经脉升级配置 经脉)
    {
        (当前组, 组.选中) = (组, 经脉);
        刷新();
    }

    protected override void OnUpdate()
    {
        // The single | runs both watchers each frame. With || a change in the first would leave
        // the second unread, causing another redraw a frame later.
        if (经脉改动.变了(存档系统.实例?.数据?.经脉) | 物品改动.变了(快捷_物品.当前数据)) 刷新();
    }

    void 刷新()
    {
        foreach (一组 组 in 各组)
        {
            组.穴位.Active = 组 == 当前组;
            红点UI工具.显示(组.页签.Node, 经脉升级系统.组存在可操作项(组.索引));
        }
        刷新经脉列表();
        刷新穴位阶段显示();
        详情.显示(当前组.选中);
    }

    void 刷新经脉列表()
    {
        bool 能突破 = 经脉升级系统.组可以立即突破(当前组.索引);
        foreach ((int 第几, Node 牌) in 经脉列表.Children.Index())
        {
            // Cards beyond the group's size are hidden.
            牌.Active = 第几 < 当前组.成员.Length;
            if (!牌.Active) continue;
            经脉升级配置 经脉 = 当前组.成员[第几];
            // A group ready to break through marks each of its cards, even those that can't be
            // upgraded singly.
            牌.Get<经脉牌>()!.显示(经脉, 经脉 == 当前组.选中, 能突破 || 经脉升级系统.经脉可以升级(经脉));
        }
    }

    void 刷新穴位阶段显示()
    {
        // Levels become brightness in tenths, rounded up: 0 gives 0, 1 to 10 give 0.1, and 11
        // gives 0.2. An opened point is thus told apart from a closed one at level 1.
        int[] 等级 = [.. 当前组.成员.Select(经脉 => 经脉升级系统.获取经脉等级(经脉.ID))];
        // 每过十级亮一分。
        float[] 亮度 = [.. 等级.Select(级 => MathF.Ceiling(级 / 10f) / 10)];
        foreach ((int 第几, Node 穴位) in 当前组.穴位.Children.Index())
            穴位.Get<经脉穴位>()!.显示(等级[第几], 亮度[第几], 当前组.成员[第几] == 当前组.选中, 当前组.颜色);
        连线.更新连线(当前组.穴位.Children, 亮度, 当前组.颜色);
        // The square root lifts low averages, so early progress shows: an average of 0.25 gives
        // 0.5.
        光身.Alpha = MathF.Sqrt(亮度.Average());
    }
}
