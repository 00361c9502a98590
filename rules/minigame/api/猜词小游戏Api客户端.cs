/*
 * Wraps the word game's and points shop's server calls as routines for the caller to run. 问 sends
 * plain requests and 交 those with a body; both add the shared session and 说法, then unpack the
 * answer into a callback that gets content and error.
 */
using Ink;

namespace 青砚山;

/// <summary>向服务器要题、交答案、看榜、用积分。会话是整个游戏共用的：先「云存档Api客户端.确保登录」再来问。</summary>
public static class 猜词小游戏Api客户端
{
    static readonly 服务器说法 说法 = new("小游戏请求");

    public static IEnumerator<Wait> 获取当前题(Action<当前题响应?, string?> 回调) => 问("/api/game/current", 回调);
    public static IEnumerator<Wait> 获取游戏状态(Action<游戏状态响应?, string?> 回调) => 问("/api/game/state", 回调);
    public static IEnumerator<Wait> 提交猜词(int round_id, string guess_word, Action<猜词响应?, string?> 回调) => 交("/api/game/guess", new { round_id, guess_word }, 回调);
    public static IEnumerator<Wait> 获取日榜(Action<排行榜响应?, string?> 回调) => 问("/api/leaderboard/daily", 回调);
    public static IEnumerator<Wait> 获取总榜(Action<排行榜响应?, string?> 回调) => 问("/api/leaderboard/total", 回调);

    public static IEnumerator<Wait> 获取小游戏积分余额(Action<小游戏积分余额响应?, string?> 回调) => 问("/api/v1/points/balance", 回调);
    public static IEnumerator<Wait> 购买小游戏积分商品(string product_id, int quantity, string request_id, Action<小游戏积分购买响应?, string?> 回调) =>
        交("/api/v1/points/purchases", new { product_id, quantity, request_id }, 回调);
    public static IEnumerator<Wait> 获取待处理小游戏积分购买(Action<小游戏积分待处理响应?, string?> 回调) => 问("/api/v1/points/purchases/pending?limit=20", 回调);
    /// <summary>
    /// The id is escaped so that it stays one path segment; the answer's content is dropped and
    /// only the error passed on.
    /// </summary>
    public static IEnumerator<Wait> 确认小游戏积分购买(string purchase_id, Action<string?> 错误) =>
        交<object>($"/api/v1/points/purchases/{Uri.EscapeDataString(purchase_id)}/ack", new { client_version = App.Version }, (_, 原因) => 错误(原因));

    /// <summary>
    /// 会话 is read when the routine is created, not when it runs, so login must be finished before
    /// this call.
    /// </summary>
    static IEnumerator<Wait> 问<T>(string 路径, Action<T?, string?> 回调) where T : class =>
        服务器请求.问<T>(路径, 云存档Api客户端.会话, 说法, 答 => 回调(答.内容, 答.错误));

    static IEnumerator<Wait> 交<T>(string 路径, object 内容, Action<T?, string?> 回调) where T : class =>
        服务器请求.交<T>(路径, 内容, 云存档Api客户端.会话, 说法, 答 => 回调(答.内容, 答.错误));
}
