/*
 * Shows achievements and the point rewards they add up to. 刷新显示 redraws everything from the save,
 * while 挑一档 first picks the reward tier worth seeing and then calls it. Claims end in 挑一档, so the
 * selection moves on to whatever can be claimed next. 选中档 ties the tier row to the single reward
 * list and claim button they share.
 */
using Ink;
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>成就：上面是攒够成就点的奖励，下面是每一串眼下的一个，或者已经做完的。</summary>
public sealed class 成就UI : 常新面板
{
    public Text 总成就点文本 { get; set; } = null!;
    public Text 铜币加成文本 { get; set; } = null!;
    public Text 异宝碎片加成文本 { get; set; } = null!;

    public Node 阶段列表 { get; set; } = null!;
    public 奖励格组 奖励列表 { get; set; } = null!;
    public Button 领取奖励按钮 { get; set; } = null!;

    public Toggle 未完成成就按钮 { get; set; } = null!;
    public Toggle 已完成成就按钮 { get; set; } = null!;
    public Button 全部领取按钮 { get; set; } = null!;
    public Node 成就列表 { get; set; } = null!;
    public Text 空列表提示 { get; set; } = null!;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记(红点Key.成就功能, 成就系统.是否存在未领取奖励);

    /// <summary>正看着里面有什么的一档。</summary>
    成就点奖励配置? 选中档;

    protected override void OnCreated()
    {
        未完成成就按钮.打开时(从头列出);
        已完成成就按钮.打开时(从头列出);
        全部领取按钮.Clicked = 全部领取;
    }

    /// <summary>列表这时才滚得到该看的那一档。</summary>
    protected override void OnFirstFrame() => 挑一档();

    protected override void 刷新显示()
    {
        if (Destroyed) return; // 没能存下，面板已经关掉
        成就存档数据 记录 = 快捷_存档.存档.成就;
        总成就点文本.Value = $"总成就点：{记录.累计成就点}";
        // The bonus is a fraction: 0.05 shows as 5%.
        铜币加成文本.Value = $"铜币加成:{记录.获取成就点收益加成() * 100:0.#}%";
        异宝碎片加成文本.Value = $"异宝碎片加成:{记录.获取成就点收益加成() * 100:0.#}%";
        创建成就列表();
        阶段列表.铺开(成就点奖励系统.获取所有奖励节点(), 更新阶段奖励视图);
    }

    /// <summary>成就和点数奖励一起：领最高的一档，下面各档都跟着来。</summary>
    void 全部领取()
    {
        // Achievements go first because their points may unlock further tiers, which the next line
        // then finds.
        成就系统.领取所有可领取成就();
        // LastOrDefault gives the highest tier only as long as the nodes are listed in ascending
        // order.
        if (成就点奖励系统.获取所有奖励节点().LastOrDefault(static 档 => 成就点奖励系统.是否可领取(档.所需成就点)) is { } 最高) 领取奖励(最高);
        else 挑一档();
    }

    void 领取奖励(成就点奖励配置 档)
    {
        UI管理器.显示奖励面板(成就点奖励系统.领取奖励(档.所需成就点));
        挑一档();
    }

    // 成就

    void 从头列出()
    {
        // Choosing a tab rebuilds the list and returns to the top; a plain redraw leaves the
        // scroll position alone.
        创建成就列表();
        成就列表.GetAbove<ScrollView>()!.ScrollTo(default);
    }

    void 创建成就列表()
    {
        // The finished tab lists what has been reached; the other lists what is next in turn, with
        // claimable ones on top.
        IEnumerable<成就配置定义> 各个 = 已完成成就按钮.On
            ? 成就配置表.所有成就.Where(static 成就 => 成就系统.是否已达成(成就.ID))
            : 成就配置表.所有成就.Where(成就系统.轮到).OrderByDescending(static 成就 => 成就系统.是否可领取(成就.ID));
        成就列表.铺开([.. 各个], (行, 成就) => 行.Get<成就行>()!.显示(成就, () =>
        {
            // 条件也许已经不满足了，没领成也要重新摆
            成就系统.领取成就奖励(成就.ID);
            挑一档();
        }));

        // The first child is the hidden template, so a count of 1 means an empty list.
        空列表提示.Value = 成就列表.Children.Count > 1 ? "" : 已完成成就按钮.On ? "还没有做完的成就" : "所有的成就都做完了";

        bool 有可领取 = 成就系统.是否存在未领取奖励();
        全部领取按钮.Interactable = 有可领取;
        红点UI工具.显示(全部领取按钮.Node, 有可领取);
    }

    // 成就点奖励

    /// <summary>先摆出能领的；没有就是最高的一档。</summary>
    void 挑一档()
    {
        IReadOnlyList<成就点奖励配置> 各档 = 成就点奖励系统.获取所有奖励节点();
        // The fallback 各档[^1] is evaluated on each call, so the tier list must not be empty.
        选中档 = 各档.FirstOrDefault(static 档 => 成就点奖励系统.是否可领取(档.所需成就点), 各档[^1]);
        // Must come before the scrolling below: the redraw is what switches on the toggle that
        // Chosen then finds.
        刷新显示();
        if (阶段列表.GetAbove<ToggleGroup>()!.Chosen() is { } 选中的) 阶段列表.GetAbove<ScrollView>()!.Show(选中的.Node);
    }

    void 更新阶段奖励视图(Node 格, 成就点奖励配置 档)
    {
        int 点 = 档.所需成就点;
        bool 已领取 = 成就点奖励系统.是否已领取(点), 可领取 = 成就点奖励系统.是否可领取(点), 已达成 = 已领取 || 可领取;
        (string 状态, SKColorF 颜色) = 已领取 ? ("已领取", 色板.淡墨) : 可领取 ? ("可领取", 色板.词缀[0]) : ("未达成", 色板.次字);
        格.Find("达成")!.Active = 已达成;
        Text 点数 = 格.Find<Text>("所需成就点数文本")!, 达成 = 格.Find<Text>("是否达成文本")!;
        (点数.Value, 点数.Color) = ($"{点}", 已领取 ? 色板.淡墨 : 可领取 ? 色板.墨 : 色板.次字);
        (达成.Value, 达成.Color) = (状态, 颜色);
        红点UI工具.显示(格, 可领取, 偏移: new(-14, -14));
        Toggle 开关 = 格.Get<Toggle>()!;
        // Set silently, or the redraw would fire the handler below, which redraws again.
        开关.SetSilently(档 == 选中档);
        开关.打开时(() =>
        {
            选中档 = 档;
            刷新显示();
        });
        // Only the selected row goes on to fill the shared reward list and button; without this
        // return the last row would win.
        if (档 != 选中档) return;
        奖励列表.显示(档.奖励列表);
        领取奖励按钮.显示(已领取 ? "已领取" : 可领取 ? "领取奖励" : "未达成", 可领取);
        领取奖励按钮.Clicked = () => 领取奖励(档);
    }
}
