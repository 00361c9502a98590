/*
 * Shows the remaining time rounded up to whole seconds, so 0.2 seconds still reads as 1, and
 * writes the text only when that number changes.
 */
using Ink;

namespace 青砚山;

public sealed partial class 战斗管理器
{
    Text? 剩余时间文本;
    int 显示秒数 = -1;

    /// <summary>副本面板里有自己的一条，没有就是主界面上的。</summary>
    public Node? 关卡栏 => Node.Parent?.Parent?.Find("关卡") ?? UI管理器.UI场景?.Find("中层/关卡");

    void 更新剩余时间文本()
    {
        int 秒数 = (int)Math.Ceiling(剩余战斗时间);
        if (秒数 == 显示秒数) return;
        显示秒数 = 秒数;
        if (!剩余时间文本.IsAlive()) 剩余时间文本 = 关卡栏?.Find<Text>("题/剩余时间文本");
        if (剩余时间文本 is { } 文本) 文本.Value = $"剩余时间：{数值显示工具.分秒(秒数)}";
    }
}
