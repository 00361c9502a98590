/*
 * Keeps a number between 1 and a limit in step across a text field, a slider and two buttons. Each
 * input ends in 选, which clamps, writes the value back to the controls and calls 改了.
 */
using Ink;

namespace 青砚山;

/// <summary>挑个数：写下来，拖滑条，或者点加减；按住不放一直走。至少是一。</summary>
public sealed class 数量选择 : Behaviour
{
    public Text 称呼文本 { get; set; } = null!;
    public TextField 数量输入框 { get; set; } = null!;
    public Text 上限文本 { get; set; } = null!;
    public Slider 数量滑动条 { get; set; } = null!;
    public Button 增加数量按钮 { get; set; } = null!;
    public Button 减少数量按钮 { get; set; } = null!;

    /// <summary>写在数量前面。</summary>
    public string 称呼 { get; set; } = "";
    public int 数量 { get; private set; } = 1;
    public int 上限 { get; private set; }
    public Action? 改了 { get; set; }

    protected override void OnCreated()
    {
        称呼文本.Value = 称呼;
        数量滑动条.Changed = 选;
        数量输入框.Changed = _ =>
        {
            if (写的 > 0) 选(写的);
        };
        // When editing ends, empty or unreadable text counts as 0, which 选 raises to 1.
        数量输入框.Ended = _ => 选(写的);
        长按按钮监听器.绑定连续(增加数量按钮, () => 走(1));
        长按按钮监听器.绑定连续(减少数量按钮, () => 走(-1));
    }

    long 写的 => long.TryParse(数量输入框.Value, out long 数) ? 数 : 0;

    /// <summary>上限可以是零：那时写着零，还是选一。</summary>
    public void 设置(int 数量, int 上限)
    {
        this.上限 = 上限;
        (数量滑动条.Max, 数量滑动条.Interactable) = (Math.Max(1, 上限), 上限 > 1);
        选(数量);
    }

    void 选(double 值)
    {
        // A limit of 0 would put the upper bound below the lower and make Clamp throw, so the
        // bound is at least 1.
        数量 = (int)Math.Clamp(值, 1, Math.Max(1, 上限));
        // Set silently, or the slider's Changed would call 选 again.
        数量滑动条.SetSilently(数量);
        // 擦掉了正要写的，等他写
        if (!数量输入框.Editing || 写的 > 0) 数量输入框.SetSilently($"{数量}");
        上限文本.Value = $"/ {上限}";
        改了?.Invoke();
    }

    /// <summary>
    /// False at either end, where clamping leaves the number as it was.
    /// </summary>
    bool 走(int 增量)
    {
        int 原来 = 数量;
        选(数量 + 增量);
        return 数量 != 原来;
    }
}
