/*
 * Keeps the page in step with the server through one polling loop and an event stream. 跟着服务器 calls
 * 问服务器, which logs in, starts the stream and fetches the question, status and rankings as the
 * flags and timers demand. Events and guesses mostly just set 要题, 要状态 or 要榜, and the loop picks
 * them up. 走时 redraws the countdowns from stored moments, without asking the server.
 */
using Ink;

namespace 青砚山;

/// <summary>一处循环跟着服务器走：该问的时候问一声，有变化才整题重取。</summary>
public sealed partial class 猜词小游戏面板
{
    const int 提示总数 = 6;
    /// <summary>
    /// Infinity stands for no timer: comparisons with the clock stay false, and Math.Min picks the
    /// other moment. 何时 returns it for null, zero or negative seconds.
    /// </summary>
    const double 轮询间隔 = 20, 最快重问 = 1, 失败后再问 = 5, 最久再问 = 300, 没有定时 = double.PositiveInfinity;

    猜词小游戏SSE客户端 sse = null!;
    当前题响应? 题;
    排行榜响应? 日榜缓存, 总榜缓存;
    int 已解锁提示数量;
    double 换题时刻, 提示时刻, 上次问过, 最早再问;
    /// <summary>眼前的不能再信，下一回要重取的。</summary>
    bool 要题, 要状态, 要榜;
    /// <summary>到了换题的时候，服务器还是原来那一题。</summary>
    bool 等服务器出题;

    /// <summary>
    /// Fetches on request, while a new round is overdue, or once either the round or hint moment
    /// has passed.
    /// </summary>
    bool 该取题 => 要题 || 等服务器出题 || Clock.RealNow >= Math.Min(换题时刻, 提示时刻);

    /// <summary>还有提示却没说何时给，也要常去看看。</summary>
    bool 该问状态 => 要状态 || (已解锁提示数量 < 提示总数 && 提示时刻 == 没有定时) || (!sse.已连接 && Clock.RealNow >= 上次问过 + 轮询间隔);

    bool 已揭晓 => 题 is { solved: true } or { status: "solved_pending_next" };

    /// <summary>
    /// Sets the earliest next query too, which can shorten a long wait after failures.
    /// </summary>
    void 全部重取(double 多久以后 = 0) => (要题, 要榜, 最早再问) = (true, true, Clock.RealNow + 多久以后);

    IEnumerator<Wait> 跟着服务器()
    {
        int 失败次数 = 0;
        while (true)
        {
            bool 问到了 = false;
            yield return Wait.For(问服务器(() => 问到了 = true));
            失败次数 = 问到了 ? 0 : 失败次数 + 1;
            if (!正在请求) 设置交互(true);
            上次问过 = Clock.RealNow;
            // Failures wait 5, 10, 20, 40, 80 and 160 seconds, then 300, since 5 × 64 = 320 passes
            // the cap. A success resets the wait to 1 second.
            最早再问 = 上次问过 + (失败次数 == 0 ? 最快重问 : Math.Min(失败后再问 * Math.Pow(2, 失败次数 - 1), 最久再问));
            yield return Wait.Until(() => !正在请求 && Clock.RealNow >= 最早再问 && (该取题 || 该问状态));
        }
    }

    IEnumerator<Wait> 问服务器(Action 问到了)
    {
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(原因 => 错误 = 原因));
        if (错误 != null || 云存档Api客户端.会话 is not { } 会话)
        {
            设置结果(错误 ?? "登录失败");
            yield break;
        }
        sse.启动(会话);
        if (该取题)
        {
            // 取的时候又有变化，就再取一遍。
            要题 = false;
            当前题响应? 新题 = null;
            yield return Wait.For(猜词小游戏Api客户端.获取当前题((答, 原因) => (新题, 错误) = (答, 原因)));
            if (新题 == null)
            {
                // Raised again so the failed fetch is retried on the next pass.
                要题 = true;
                设置结果(错误 ?? "获取题目失败");
                yield break;
            }
            设置结果(请输入答案);
            应用当前题(新题);
        }
        // Evaluated after the question was applied, so it sees the new hint count and timers.
        if (该问状态)
        {
            要状态 = false;
            游戏状态响应? 状态 = null;
            yield return Wait.For(猜词小游戏Api客户端.获取游戏状态((答, _) => 状态 = 答));
            // Leaving without calling 问到了 makes the loop count this as a failure.
            if (状态 == null) yield break;
            应用状态(状态);
        }
        // A failed ranking request keeps the cached list and does not count as a failure.
        if (要榜) yield return Wait.For(刷新排行榜());
        问到了();
    }

    void 应用当前题(当前题响应 新题)
    {
        bool 换了题 = 新题.round_id != 题?.round_id;
        // Must run before the timers are overwritten below, as it tests the old moment. If that
        // moment has passed and the server still returns the same round, the flag stays set until
        // the round number changes.
        等服务器出题 = !换了题 && (等服务器出题 || Clock.RealNow >= 换题时刻);
        (题, 要榜, 上次问过) = (新题, 要榜 || 换了题, Clock.RealNow);
        已解锁提示数量 = 新题.hints?.unlocked_count ?? 0;
        (换题时刻, 提示时刻) = (何时(新题.next_round_in_seconds), 何时(新题.hints?.next_hint_in_seconds));
        sse.完整校准后重置事件位置(新题.round_id);
        刷新题目显示();
        刷新相似度榜(新题.top_guesses);
    }

    void 应用状态(游戏状态响应 状态)
    {
        // The status belongs to another round or knows of more hints than the page, so it is not
        // applied to the old question.
        if (状态.round_id != 题!.round_id || 状态.hints_unlocked_count > 已解锁提示数量)
        {
            // 先取了新的题，再来写这些。
            要题 = 要状态 = true;
            return;
        }
        提示时刻 = 何时(状态.next_hint_in_seconds);
        我的战绩文本.Value = 战绩(状态.player_today_correct_count, 状态.player_today_points);
        if (状态.round_award != null) 设置结果($"{状态.round_award}");
    }

    IEnumerator<Wait> 刷新排行榜()
    {
        要榜 = false;
        yield return Wait.For(猜词小游戏Api客户端.获取日榜((答, _) => 日榜缓存 = 答 ?? 日榜缓存));
        yield return Wait.For(猜词小游戏Api客户端.获取总榜((答, _) => 总榜缓存 = 答 ?? 总榜缓存));
        刷新玩家榜显示();
    }

    void 处理SSE事件(SSE游戏事件 事件)
    {
        // Events for a round other than the one on screen are dropped.
        if (事件.round_id != 题?.round_id) return;
        if (事件.type == "top_guesses_changed") 刷新相似度榜(事件.top_guesses);
        if (事件.type != "round_solved") return;
        // If the answer is already revealed there is no need to fetch the question again; status
        // and rankings are still refreshed.
        要题 |= !已揭晓;
        要状态 = 要榜 = true;
    }

    // 时间

    static double 何时(int? 几秒后) => 几秒后 > 0 ? Clock.RealNow + 几秒后.Value : 没有定时;

    IEnumerator<Wait> 走时()
    {
        while (true)
        {
            写时间();
            yield return Wait.RealSeconds(0.2);
        }
    }

    void 写时间()
    {
        倒计时文本.Value = 题 == null ? "" : 等服务器出题 ? "等待服务器出题" : 换题时刻 == 没有定时 ? "当前题进行中"
            : 还有几秒(换题时刻) is > 0 and var 秒 ? $"下一题 {数值显示工具.分秒(秒)}" : "正在换题";
        foreach ((int 第几, Node 格) in 提示列表.Children.Index()) 格.GetBelow<Text>()!.Value = 提示格文字(第几);
    }

    /// <summary>
    /// Rounds up, so 0.2 seconds left still shows 1. Infinity is handled first because it has no
    /// meaningful int value.
    /// </summary>
    static int 还有几秒(double 时刻) => 时刻 == 没有定时 ? 0 : (int)Math.Ceiling(Math.Max(0, 时刻 - Clock.RealNow));

    // 题目

    string? 提示(int 第几) => 题?.hints?.items?.ElementAtOrDefault(第几)?.text;

    /// <summary>
    /// Slots count from 0. With 2 hints unlocked, slots 0 and 1 show their text, slot 2 the
    /// countdown and later slots "--".
    /// </summary>
    string 提示格文字(int 第几) =>
        题 == null || 第几 > 已解锁提示数量 ? "--"
        : 第几 == 已解锁提示数量 ? 获取未解锁提示文本()
        : 提示(第几) ?? "--";

    string 获取未解锁提示文本()
    {
        int 秒 = 还有几秒(提示时刻);
        return 秒 <= 0 ? "等待提示揭晓" : (秒 < 60 ? $"{秒}秒" : $"{秒 / 60}分{秒 % 60:00}秒") + "后揭晓";
    }

    void 刷新题目显示()
    {
        bool 盖着 = 猜中印.Active;
        猜中印.Active = 已揭晓 && 题?.round_award != null;
        // The stamp jumps only when it goes from hidden to shown, not on each redraw.
        if (猜中印.Active && !盖着) 猜中印.GetOrAdd<跳动>().跳(0.4f, 1.6f);
        if (题 == null)
        {
            (轮次状态文本.Value, 题目主提示文本.Value, 题目副提示文本.Value, 我的战绩文本.Value) = ("", "加载中...", "正在获取题目", "今日答对：--");
            return;
        }
        轮次状态文本.Value = $"第 {题.round_id} 题 · {获取轮次状态显示文本(题.status)}";
        if (已揭晓)
        {
            题目主提示文本.Value = string.IsNullOrEmpty(题.answer) ? "本题已结算" : "答案：" + 题.answer;
            题目副提示文本.Value = "下一题即将开始";
        }
        else
        {
            题目主提示文本.Value = 分两行(提示(0) ?? "等待题目");
            题目副提示文本.Value = 提示(1) ?? "暂无更多提示";
        }
        我的战绩文本.Value = $"{战绩(题.player_today_correct_count, 题.player_today_points)}    词库：{题.wordbank_version}";
        // Updates the countdown and hint slots now instead of at the next tick.
        写时间();
    }

    /// <summary>一行写不下的，在离中间最近的标点后面断开。</summary>
    static string 分两行(string 文)
    {
        const int 一行 = 16;
        // In a 20-character text with marks at indexes 8 and 14, the cuts are 9 and 15; 9 is
        // nearer the middle and wins. A mark at the very end is not considered, so the second line
        // is never empty. With no mark the result is 0 and the text stays whole.
        int 断 = 文.Length <= 一行 ? 0 : Enumerable.Range(1, 文.Length - 1).Where(处 => 文[处 - 1] is '，' or '；' or '。' or '、').OrderBy(处 => Math.Abs(处 * 2 - 文.Length)).FirstOrDefault();
        return 断 == 0 ? 文 : $"{文[..断]}\n{文[断..]}";
    }

    static string 战绩(int 答对, int 积分) => $"今日答对：{答对}    今日积分：{积分}";

    static string 获取轮次状态显示文本(string? 状态) => 状态 switch
    {
        "solved_pending_next" => "等待下一题",
        "active" => "进行中",
        "solved" => "已结算",
        null or "" => "未知状态",
        _ => 状态,
    };
}
