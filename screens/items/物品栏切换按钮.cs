/*
 * Shows the bag as three pages, and rebuilds at most once per frame. Tab changes, red-dot events
 * and data changes only set 要重排; OnUpdate consumes it and calls the builder for the current page.
 * Equipment and items have separate change sentinels, and the red-dot subscription lasts only
 * while the page is shown.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>背包：装备、道具、材料三页。它看着的那部分存档变了，下一帧重排一次。</summary>
public sealed class 物品栏切换按钮 : Behaviour
{
    enum 背包页签 { 装备, 道具, 材料 }

    const string 装备预制体路径 = "预制体/装备/装备预制体模板", 物品预制体路径 = "预制体/物品/物品预制体模板";

    背包页签 当前页签;
    /// <summary>
    /// One sentinel per part of the save; only the current page's is asked each frame, and a tab
    /// switch forces a rebuild regardless of either.
    /// </summary>
    改动哨 装备改动, 物品改动;
    bool 要重排;

    public Toggle 装备按钮 { get; set; } = null!;
    public Toggle 道具按钮 { get; set; } = null!;
    public Toggle 材料按钮 { get; set; } = null!;
    public Text 装备容量文本 { get; set; } = null!;
    /// <summary>有规则在分解掉落时才有，点它去看是哪些。</summary>
    public Text 分解规则文本 { get; set; } = null!;
    public Button 分解规则 { get; set; } = null!;
    public Text 空背包文本 { get; set; } = null!;
    public 格子列表 背包容器 { get; set; } = null!;

    protected override void OnFirstFrame()
    {
        // Matches the toggle to the default 当前页签 before the handlers are attached.
        装备按钮.SetSilently(true);
        装备按钮.打开时(() => 切换页签(背包页签.装备));
        道具按钮.打开时(() => 切换页签(背包页签.道具));
        材料按钮.打开时(() => 切换页签(背包页签.材料));
        分解规则.Clicked = 装备分解面板.打开;
    }

    void 切换页签(背包页签 页签)
    {
        当前页签 = 页签;
        背包容器.滚动.ScrollTo(default);
        要重排 = true;
    }

    protected override void OnShown() => 红点系统.状态变化 += 处理红点状态变化;
    protected override void OnHidden() => 红点系统.状态变化 -= 处理红点状态变化;

    /// <summary>
    /// Uses |= so that an unrelated event cannot cancel a rebuild already requested.
    /// </summary>
    void 处理红点状态变化(string 功能Key, string? 实例ID) => 要重排 |= 功能Key == 红点Key.新入包装备;

    protected override void OnUpdate()
    {
        if (存档系统.实例?.数据 is not { } 档) return;
        // |= evaluates its right side even when a rebuild is already pending, so the sentinel
        // still takes note of the current data.
        要重排 |= 当前页签 == 背包页签.装备 ? 装备改动.变了(档.装备) : 物品改动.变了(档.物品);
        if (!要重排) return;
        // Cleared before building, so a request raised during the build survives to the next
        // frame.
        要重排 = false;
        if (当前页签 == 背包页签.装备) 装备初始化(档.装备);
        else 物品初始化(当前页签 == 背包页签.道具 ? 物品类型.道具 : 物品类型.材料);
    }

    void 显示规则(string[] 各条)
    {
        // Text and button share one condition, so an empty rule list leaves nothing to press.
        分解规则文本.Node.Active = 分解规则.Interactable = 各条.Length > 0;
        if (各条.Length > 0) 分解规则文本.Value = $"掉落就分解：{各条[0]}{(各条.Length > 1 ? "等" : "")}，点此修改";
    }

    /// <summary>
    /// Order is locked pieces first, then upgrades, then score, then quality, each descending.
    /// Score and upgrade status are computed once per piece before sorting, and the cells reuse the
    /// upgrade status.
    /// </summary>
    void 装备初始化(装备数据 装备)
    {
        bool 满了 = 装备.装备背包.Count >= 装备数据.装备背包容量;
        装备容量文本.Value = $"{装备.装备背包.Count}/{装备数据.装备背包容量}";
        装备容量文本.Color = 满了 ? 色板.朱亮 : 色板.次字;
        显示规则([.. 装备.保留设置.各条规则()]);
        空背包文本.Value = 装备.装备背包.Count == 0 ? "背包空着\n掉落的装备会放进来" : "";
        // 不用元组：给元组排序的代码要现编，头一回打开会卡一下。
        var 各件 = 装备.装备背包
            .Select(static 件 => new { 件, 更好 = 装备替换评分器.是评分提升装备(件), 评分 = 装备替换评分器.计算装备评分(件) })
            .OrderByDescending(static 项 => 项.件.已锁定)
            .ThenByDescending(static 项 => 项.更好)
            .ThenByDescending(static 项 => 项.评分)
            .ThenByDescending(static 项 => 项.件.品质)
            .ToArray();
        背包容器.显示(装备预制体路径, 各件.Length, (格, 第几) =>
        {
            装备实例 件 = 各件[第几].件;
            格.Get<装备卡>()!.显示(件, 各件[第几].更好, 新得: 红点系统.是否未读(红点Key.新入包装备, 件.装备ID));
            // Captures the piece itself, not its position, so the click does not depend on a later
            // order.
            格.Get<Button>()!.Clicked = () => 打开装备详情(件.装备ID);
        });
    }

    static void 打开装备详情(string? 装备ID)
    {
        显示装备属性面板.打开(装备ID);
        红点系统.标记已读(红点Key.新入包装备, 装备ID);
    }

    /// <summary>
    /// Stacks whose configuration is missing fail the type test and are dropped, so the sort and
    /// the cells can read the configuration without a null check.
    /// </summary>
    void 物品初始化(物品类型 类型)
    {
        (存档物品类 堆, 物品类 配置)[] 各堆 = [.. 快捷_物品.所有背包物品
            .Select(static 堆 => (堆, 配置: 快捷_物品.获取物品配置(堆.ID)!))
            .Where(项 => 项.配置?.类型 == 类型)
            .OrderByDescending(static 项 => 项.配置.品质)];
        // Capacity and rules concern equipment only, so both are cleared here in case the
        // equipment page was shown before.
        装备容量文本.Value = "";
        显示规则([]);
        空背包文本.Value = 各堆.Length == 0 ? $"还没有{类型}" : "";
        背包容器.显示(物品预制体路径, 各堆.Length, (格, 第几) => 格.Get<物品按钮>()!.显示物品(各堆[第几].配置, 各堆[第几].堆.数量, 从角色背包打开详情: true));
    }
}
