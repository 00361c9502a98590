/*
 * Turns pointer events on a button into callbacks, and builds on them a button that steps once per
 * click and repeats while held. 绑定连续 keeps the running routine in a local that its press and
 * release handlers share.
 */
using Ink;

namespace 青砚山;

/// <summary>把按钮的按下、抬起、移出告诉面板。</summary>
public sealed class 长按按钮监听器 : Behaviour, IPress, IHover
{
    const double 长按开始延迟 = 0.5, 连续间隔 = 0.1;

    public Action? 按下回调 { get; set; }
    public Action? 抬起回调 { get; set; }
    public Action? 移出回调 { get; set; }
    public Action? 点击回调 { get; set; }

    /// <summary>点一下走一步，按住不放一直走，走不动就停。</summary>
    public static void 绑定连续(Button 按钮, Func<bool> 走一步)
    {
        Routine? 连续 = null;
        长按按钮监听器 监听 = 按钮.Node.GetOrAdd<长按按钮监听器>();
        监听.按下回调 = () => 连续 = 监听.Run(Hold.Repeat(长按开始延迟, 连续间隔, 走一步));
        监听.抬起回调 = 监听.移出回调 = () => 连续?.Stop();
        按钮.Clicked = () => 走一步();
    }

    /// <summary>和按钮一样，只听主键。又来一根手指，先前的那根就算抬起了。</summary>
    public void OnPress(Pointer pointer)
    {
        if (pointer.Button != PointerButton.Primary) return;
        // Ends the earlier press first: the new routine would otherwise overwrite the only
        // reference that can stop the old one.
        抬起回调?.Invoke();
        按下回调?.Invoke();
    }

    public void OnRelease(Pointer pointer)
    {
        抬起回调?.Invoke();
        if (pointer.Clicks) 点击回调?.Invoke();
    }

    public void OnLeave(Pointer pointer) => 移出回调?.Invoke();
}
