using Ink;

namespace 青砚山;

/// <summary>把按钮的按下、抬起、移出告诉面板；按住时重复做什么由面板自己安排。</summary>
public sealed class 长按按钮监听器 : Behaviour, IPress, IHover
{
    public Action? 按下回调 { get; set; }
    public Action? 抬起回调 { get; set; }
    public Action? 移出回调 { get; set; }
    public Action? 点击回调 { get; set; }

    public void OnPress(Pointer pointer) => 按下回调?.Invoke();

    public void OnRelease(Pointer pointer)
    {
        抬起回调?.Invoke();
        if (pointer.Clicks) 点击回调?.Invoke();
    }

    public void OnLeave(Pointer pointer) => 移出回调?.Invoke();
}
