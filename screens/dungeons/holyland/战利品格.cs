/*
 * Lays out loot cells and opens a detail popup whose button carries out the caller's action. 摆放
 * ties each cell to its index in 各件, and 显示物品详情 closes the popup before it runs the action.
 */
using Ink;

namespace 青砚山;

/// <summary>一格格的战利品：按一下看清楚，再决定领不领、丢不丢。</summary>
public static class 战利品格
{
    public static void 摆放(Node 格子, IReadOnlyList<副本奖励> 各件, string 做什么, Action<int> 做) => 格子.铺开([.. 各件.Index()], (节点, 项) =>
    {
        副本奖励 件 = 项.Item;
        奖励样子 样子 = 奖励样子.看(件.转为奖励()) with { 类别 = 件.类型 == 奖励.锁妖塔 ? "妖灵" : $"{件.类型}" };
        string 附言 = 件.类型 == 奖励.锁妖塔 && 快捷_锁妖塔.收满(件.目标ID) ? "已经满了，带出去就化成通用妖灵" : "";
        // 做 receives the index as it was at layout, so a changed list needs a new call.
        节点.Get<物品按钮>()!.显示(样子, 件.数量 > 1 ? 数值显示工具.格式化(件.数量) : "", 按下: () => 显示物品详情(样子, 件.数量, 做什么, () => 做(项.Index), 附言));
    });

    public static void 显示物品详情(奖励样子 样子, long 数量, string 做什么, Action 做, string 附言 = "")
    {
        if (UI管理器.创建叠加点击关闭面板("预制体/妖族圣地/物品详情预制体") is not { } 面板) return;
        面板.Get<奖励详情显示页面>()!.初始化(样子, 数量 > 1 ? 数量 : 0);
        面板.Find<Text>("附言")!.Value = 附言;
        Button 按钮 = 面板.Find<Button>("按钮")!;
        按钮.Label!.Value = 做什么;
        按钮.Clicked = () =>
        {
            点击关闭.关上(面板);
            做();
        };
    }
}
