/*
 * Drives the meridian page, where one group is shown at a time as points on the body, cards beside
 * it and a detail area. Tabs, points and cards all end in 切换分组 or 选中, which store the choice and
 * call 刷新. 刷新 redraws everything from the upgrade system, and OnUpdate calls it too when meridian
 * or item data changes.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>经脉页：图上的穴位和两旁的牌子一一对应，下面是选中的那条。</summary>
public sealed class 经脉图Toggle控制器 : Behaviour
{
    改动哨 经脉改动, 物品改动;
    int 当前组索引;

    /// <summary>两组各记着自己选中的那条。</summary>
    readonly 经脉升级配置[] 各组选中 = [.. Enumerable.Range(0, 经脉升级系统.组数).Select(组 => 经脉升级系统.获取组内经脉(组).First())];

    public Toggle 八正灵脉按钮 { get; set; } = null!;
    public Toggle 七玄神脉按钮 { get; set; } = null!;
    public Node 第一组 { get; set; } = null!;
    public Node 第二组 { get; set; } = null!;
    public Node 经脉列表 { get; set; } = null!;
    public Graphic 光身 { get; set; } = null!;
    public 经脉图连线 连线 { get; set; } = null!;
    public 经脉详情 详情 { get; set; } = null!;
    public SKColorF 第一组颜色 { get; set; }
    public SKColorF 第二组颜色 { get; set; }

    [AfterFirstScene]
    static void 登记() => 功能红点.登记(红点Key.经脉功能, 经脉升级系统.存在可操作项);

    Toggle[] 各页签 => [八正灵脉按钮, 七玄神脉按钮];
    Node[] 各组穴位 => [第一组, 第二组];

    protected override void OnCreated()
    {
        for (int 组 = 0; 组 < 经脉升级系统.组数; 组++)
        {
            // A for variable is shared by all closures, so each tab needs its own copy or every
            // tab would switch to the final value.
            int 这组 = 组;
            红点UI工具.获取或创建(各页签[组].Node, 42, new(2, -1));
            选中时(各页签[组], () => 切换分组(这组));
            foreach ((经脉升级配置 经脉, Node 穴位) in 经脉升级系统.获取组内经脉(组).Zip(各组穴位[组].Children))
                选中时(穴位.Get<Toggle>()!, () => 选中(经脉));
        }
        // Cards are shared by both groups, so the meridian is looked up when tapped, not when
        // bound.
        foreach ((int 第几, Node 牌) in 经脉列表.Children.Index())
            选中时(牌.Get<Toggle>()!, () => 选中(经脉升级系统.获取组内经脉(当前组索引).ElementAt(第几)));
        八正灵脉按钮.SetSilently(true);
    }

    /// <summary>
    /// Ignores switching off, so moving from one toggle to another acts once, for the newly chosen
    /// one.
    /// </summary>
    static void 选中时(Toggle 钮, Action 做) => 钮.Changed = 开 =>
    {
        if (开) 做();
    };

    protected override void OnUpdate()
    {
        // The single | is deliberate: both watchers must be asked each frame, or the skipped one
        // would trigger a second refresh later.
        if (经脉改动.变了(存档系统.实例?.数据?.经脉) | 物品改动.变了(快捷_物品.当前数据)) 刷新();
    }

    void 切换分组(int 组)
    {
        当前组索引 = 组;
        刷新();
    }

    void 选中(经脉升级配置 经脉)
    {
        各组选中[当前组索引] = 经脉;
        刷新();
    }

    void 刷新()
    {
        经脉升级配置[] 成员 = [.. 经脉升级系统.获取组内经脉(当前组索引)];
        经脉升级配置 选中 = 各组选中[当前组索引];
        // When the group can break through, every visible card is marked.
        bool 能突破 = 经脉升级系统.组可以立即突破(当前组索引);
        for (int 组 = 0; 组 < 经脉升级系统.组数; 组++)
        {
            各组穴位[组].Active = 组 == 当前组索引;
            红点UI工具.设置(各页签[组].Node.Find("红点"), 经脉升级系统.组存在可操作项(组));
        }
        foreach ((int 第几, Node 牌) in 经脉列表.Children.Index())
        {
            牌.Active = 第几 < 成员.Length;
            if (牌.Active) 牌.Get<经脉牌>()!.显示(成员[第几], 成员[第几] == 选中, 能突破 || 经脉升级系统.经脉可以升级(成员[第几]));
        }
        SKColorF 组色 = 当前组索引 == 0 ? 第一组颜色 : 第二组颜色;
        // Level 0 gives 0, level 1 gives 0.1, level 23 gives 0.3 and level 100 gives 1.
        float[] 各阶段 = [.. 成员.Select(经脉 => MathF.Ceiling(经脉升级系统.获取经脉等级(经脉.ID) / 10f) / 10)];
        // Indexes by point, so a group must not have more points than meridians.
        foreach ((int 第几, Node 穴位) in 各组穴位[当前组索引].Children.Index()) 穴位.Get<经脉穴位>()!.显示(各阶段[第几], 成员[第几] == 选中, 组色);
        连线.连起(各组穴位[当前组索引].Children, 各阶段, 组色);
        // The square root lifts early progress: an average stage of 0.25 gives an alpha of 0.5.
        光身.Color = 光身.Color.WithAlpha(MathF.Sqrt(各阶段.Average()));
        详情.显示(选中);
    }
}
