/*
 * Guards quitting: App.MayLeave first asks about a running 妖族圣地 trip, then forces a save. A
 * refusal opens a dialog whose confirm button does the leaving, so the check itself never waits
 * for an answer.
 */
using Ink;

namespace 青砚山;

/// <summary>关窗口、按返回键，都先把进度存好再走。存不下来就说明白，走不走由玩家定。</summary>
static class 离开游戏
{
    static 确认弹窗? 问着的;

    [BeforeFirstScene]
    static void 守着门()
    {
        问着的 = null;
        App.MayLeave = static () => 没有丢下什么() && 存好了();
    }

    static bool 没有丢下什么() => 妖族圣地副本系统.实例 == null
        || !问一声("还在圣地里", "现在离开，这一趟就没有了：付过的门票，储物袋里的战利品，都不会留下。", static () =>
        {
            if (存好了()) App.Quit();
        });

    /// <summary>
    /// Passes at once when no writable save exists; otherwise it saves, and asks only if that
    /// fails.
    /// </summary>
    static bool 存好了() => 存档系统.实例 is not { 存档可读写: true } 存档 || 存档.强制保存并确认()
        || !问一声("还没存好", $"存档失败，请稍后重试：{存档.写入失败原因}。\n\n现在离开，会丢掉最近{时长(存档.未写入秒数)}的进度。", App.Quit);

    /// <summary>问不出来，就不拦着。</summary>
    static bool 问一声(string 标题, string 消息, Action 离开)
    {
        // A repeated request replaces the open question, so dialogs do not stack.
        if (问着的.IsAlive()) 问着的.Node.Destroy();
        问着的 = UI管理器.显示确认弹窗(消息, 离开, static () => { }, 标题: 标题);
        if (问着的 is not { 确定按钮: { } 确定, 取消按钮: { } 取消 }) return false;
        问着的.Node.Add<停住时间>();
        (确定.Label!.Value, 取消.Label!.Value) = ("仍要离开", "先不走");
        return true;
    }

    /// <summary>
    /// Rounds up: 59.2 gives 60秒 and 61 gives 2分钟.
    /// </summary>
    static string 时长(double 秒) => 秒 < 60 ? $"{Math.Ceiling(秒)}秒" : $"{Math.Ceiling(秒 / 60)}分钟";
}
