/*
 * Serves the word game and points routes. 小游戏 first moves the player's 本机猜词 forward for game
 * routes, then dispatches, so the handlers see the current round. Guesses change that state and
 * are announced through 听众, the static list of open event streams, which 收听 fills and 广播 prunes.
 */
using System.IO.Pipelines;
using System.Text;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>猜词：一个人也照样出题、给提示、计分。榜上只有真的在这台电脑上玩过的账号。</summary>
public static partial class 本机服务器
{
    const int 最长的词 = 10;

    static readonly List<(int 玩家ID, PipeWriter 写)> 听众 = [];

    static HttpReply 小游戏(string 事, 本机账号 账号, JsonObject 内容, List<本机账号> 各账号)
    {
        DateTimeOffset 现在 = 北京现在;
        DateOnly 今天 = 存档系统.获取北京日期();
        // Leaderboard and points routes leave the rounds as they stand here, which is why the
        // daily board compares 局.日期 itself.
        if (事.Contains("/api/game/")) 账号.猜词.走到(今天, 现在, 账号.玩家ID);
        // Splitting "POST /api/..." on '/' leaves the method and its trailing space as the first
        // piece, hence "POST " in the list pattern.
        return 事 switch
        {
            "GET /api/game/current" => 答(账号.猜词.看题(现在)),
            "GET /api/game/state" => 答(账号.猜词.看状态(现在)),
            "POST /api/game/guess" => 猜词(账号, 内容, 现在),
            "GET /api/game/events" => 收听(账号),
            "GET /api/leaderboard/daily" => 排行(各账号, 局 => 局.日期 == 今天 ? 局.今日积分 : 0),
            "GET /api/leaderboard/total" => 排行(各账号, static 局 => 局.累计积分),
            "GET /api/v1/points/balance" => 答(new 小游戏积分余额响应(余额(账号))),
            "POST /api/v1/points/purchases" => 买积分商品(账号, 内容),
            "GET /api/v1/points/purchases/pending" => 待领的购买(账号),
            _ when 事.Split('/') is ["POST ", "api", "v1", "points", "purchases", var 编号, "ack"] => 确认购买(账号, Uri.UnescapeDataString(编号)),
            _ => 拒绝(404, "NOT_FOUND"),
        };
    }

    static HttpReply 猜词(本机账号 账号, JsonObject 内容, DateTimeOffset 现在)
    {
        本机猜词 局 = 账号.猜词;
        string 词 = ((string?)内容["guess_word"] ?? "").Trim();
        if (词.Length is 0 or > 最长的词) return new(422, $"谜底没有这么长，最多{最长的词}个字");
        // A missing round_id gives null, which differs from any number and so counts as a changed
        // round.
        if ((int?)内容["round_id"] != 局.题号) return 答(没猜成("已经换题了"));
        // 猜 does not check this itself: without the test, the answer could be entered again while
        // it is on show and score twice.
        if (局.已结算(现在)) return 答(没猜成("这一题刚刚揭晓，下一题就来"));

        猜词响应 结果 = 局.猜(词, 现在);
        广播(账号, 结果.correct ? "round_solved" : "top_guesses_changed");
        return 答(结果);

        猜词响应 没猜成(string 话) => new(false, true, 词, round_changed: true, 0, 话, 0, 0, 局.猜词榜());
    }

    static HttpReply 排行(List<本机账号> 各账号, Func<本机猜词, int> 积分) => 答(new 排行榜响应(
        [.. 各账号.Where(static 账号 => 账号.猜词.题号 > 0).OrderByDescending(账号 => 积分(账号.猜词)).Select(账号 => new 玩家排行项(账号.名字, 积分(账号.猜词)))]));

    /// <summary>一直开着的答复：有了变化就往里写一段。</summary>
    static HttpReply 收听(本机账号 账号)
    {
        var 管道 = new Pipe();
        听众.Add((账号.玩家ID, 管道.Writer));
        写给(管道.Writer, "event: connected\ndata: {}\n\n");
        return new() { Body = 管道.Reader.AsStream(), Headers = { ["Content-Type"] = "text/event-stream" } };
    }

    static void 广播(本机账号 账号, string 事)
    {
        本机猜词 局 = 账号.猜词;
        string 内容 = 写成Json(new SSE游戏事件(事, 局.题号, 局.修订, 局.猜词榜()));
        // Short-circuit order matters: only this player's streams are written to, and those whose
        // write fails are dropped. Entries of other players stay.
        听众.RemoveAll(听 => 听.玩家ID == 账号.玩家ID && !写给(听.写, $"id: {局.题号}:{局.修订}\nevent: {事}\ndata: {内容}\n\n"));
    }

    /// <summary>那边已经不听了，或者一直不读，就是假。</summary>
    static bool 写给(PipeWriter 写, string 一段)
    {
        // A pipe write completes at once while the reader keeps up. Once unread data passes the
        // pipe's pause threshold the flush stays pending; waiting for it would hold up the other
        // requests, since handlers run under 门, so it is treated as a failure.
        ValueTask<FlushResult> 写完 = 写.WriteAsync(Encoding.UTF8.GetBytes(一段));
        return 写完.IsCompletedSuccessfully && !写完.Result.IsCompleted;
    }
}
