/*
 * Sets a button's caption and whether it can be pressed, with a spoken reason or a red dot.
 */
using Ink;

namespace 青砚山;

/// <summary>按钮上写什么，按不按得动。</summary>
public static class 按钮显示
{
    /// <summary>按不动的，按一下说为什么。</summary>
    public static void 显示(this Button 按钮, string 字, bool 可按, string? 为何不能 = null)
    {
        (按钮.Label!.Value, 按钮.Interactable) = (字, 可按);
        // Assigned even when null, so a reused button loses its earlier reason.
        按钮.ClickedDisabled = 为何不能 == null ? null : () => UI管理器.文本提示(为何不能);
    }

    /// <summary>领东西的：有得领才按得动，亮着红点。</summary>
    public static void 显示领取(this Button 按钮, string 字, bool 可领取, float 红点尺寸 = 40, bool 看广告 = false)
    {
        按钮.显示(字, 可领取);
        红点UI工具.显示(按钮.Node, 可领取, 红点尺寸, 轻: 看广告);
    }
}
