/*
 * Asks a question and runs the matching callback. 设置文本 stores texts and callbacks, and both
 * buttons and the back key end in 执行一次, which blocks further answers while a callback runs.
 */
using Ink;

namespace 青砚山;

/// <summary>问玩家一句，等他确定或取消；一次只处理一个回答。</summary>
public sealed class 确认弹窗 : Behaviour
{
    public Text? 标题文本 { get; set; }
    public Text? 消息文本 { get; set; }
    public Text? 附言文本 { get; set; }
    public Button? 确定按钮 { get; set; }
    public Button? 取消按钮 { get; set; }

    Action? 确定回调, 取消回调;
    bool 确定后关闭 = true, 已处理;

    public void 设置文本(string 消息, Action? 确定, Action? 取消 = null, bool 确定后关闭 = true, string? 标题 = null, string? 附言 = null)
    {
        设置消息(消息);
        设置附言(附言);
        if (标题文本 != null) 标题文本.Value = string.IsNullOrEmpty(标题) ? "确认操作" : 标题;
        (确定回调, 取消回调, this.确定后关闭) = (确定, 取消, 确定后关闭);
        // 只是告诉一声，没有什么可取消
        if (取消按钮 != null) 取消按钮.Node.Active = 确定 != null || 取消 != null;
    }

    public void 设置消息(string 消息)
    {
        if (消息文本 != null) 消息文本.Value = 消息;
    }

    void 设置附言(string? 附言)
    {
        if (附言文本 == null) return;
        附言文本.Value = 附言 ?? "";
        附言文本.Node.Active = !string.IsNullOrEmpty(附言);
    }

    protected override void OnFirstFrame()
    {
        // The fields are read at the click, not here, so a later 设置文本 takes effect without binding
        // again.
        if (确定按钮 != null) 确定按钮.Clicked = () => 执行一次(确定回调, 确定后关闭);
        if (取消按钮 != null) 取消按钮.Clicked = 取消;
    }

    public void 取消() => 执行一次(取消回调, 执行后关闭: true);

    void 执行一次(Action? 回调, bool 执行后关闭)
    {
        if (已处理) return;
        // Locked before the callback, which might itself trigger another answer, for example by
        // calling 取消.
        锁住(true);
        // An exception is logged and goes no further, so the dialog still closes or unlocks
        // instead of staying stuck.
        try { 回调?.Invoke(); }
        catch (Exception 错误) { Log.Error("{0}", 错误); }
        if (执行后关闭) Node.Destroy();
        else 锁住(false);
    }

    void 锁住(bool 锁)
    {
        // The flag also stops calls that don't come from a button, which Interactable alone would
        // let through.
        已处理 = 锁;
        foreach (Button? 按钮 in (Button?[])[确定按钮, 取消按钮])
            if (按钮 != null) 按钮.Interactable = !锁;
    }
}
