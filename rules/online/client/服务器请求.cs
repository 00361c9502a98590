/*
 * Sends requests to the game server and reduces each answer to one 服务器答复. 问, 交 and 登录 hand 问到 a
 * way to send; it waits, checks the session again, resends at most once and calls back with what 断
 * makes of the answer. 断 parses a success through 读懂 or picks the message for a refusal. 收听 stands
 * apart: it returns a running stream that the caller drains and disposes.
 */
using System.Text;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>
/// 向自家服务器问一件事：地址、会话和时限在这里定下，没有送到的在这里再送，答复也在这里断。
/// 回话只有一次；中途换了账号，来的答复不算数。
/// </summary>
public static class 服务器请求
{
    /// <summary>答复里顺带要告诉玩家的话，照网址的写法写。</summary>
    public const string 通知头 = "X-Notice";
    public const string 会话头 = "X-Session-Token";
    const int 最长的话 = 100;

    public const string 基础路径 = "/guessword";

    static string 基础地址 => 程序设置.游戏服务器 + 基础路径;

    /// <summary>
    /// 会话! holds because 问到 sends only after the check beside it has found the session valid.
    /// </summary>
    public static IEnumerator<Wait> 问<T>(string 路径, 服务器会话? 会话, 服务器说法 说法, Action<服务器答复<T>> 回调, bool 能再送 = false) where T : class =>
        问到(() => 发出(HttpMethod.Get, 路径, null, 会话!.SessionToken, 说法), () => 会话 is { 有效: true }, 会话, 说法, 能再送, 回调);

    /// <param name="能再送">没有送到就原样再送一次：正文里得有编号，服务器认得出，不会做两遍。</param>
    public static IEnumerator<Wait> 交<T>(string 路径, object 内容, 服务器会话? 会话, 服务器说法 说法, Action<服务器答复<T>> 回调, bool 能再送 = false) where T : class
    {
        // Serialised once, outside the lambda, so a resend carries the same text and the same id
        // inside it.
        string 正文 = 写成正文(内容);
        return 问到(() => 发出(HttpMethod.Post, 路径, 正文, 会话!.SessionToken, 说法), () => 会话 is { 有效: true }, 会话, 说法, 能再送, 回调);
    }

    /// <summary>登录和注销：不必有会话，或者会话已经不是眼前的了。</summary>
    public static IEnumerator<Wait> 登录<T>(string 路径, object 内容, string? 令牌, 服务器说法 说法, Action<服务器答复<T>> 回调) where T : class =>
        问到(() => 发出(HttpMethod.Post, 路径, 写成正文(内容), 令牌, 说法), static () => true, null, 说法, 能再送: false, 回调);

    static IEnumerator<Wait> 问到<T>(Func<HttpRequest> 送, Func<bool> 还作数, 服务器会话? 会话, 服务器说法 说法, bool 能再送, Action<服务器答复<T>> 回调) where T : class
    {
        while (还作数())
        {
            using HttpRequest 请求 = 送();
            yield return Wait.Until(() => 请求.Done);
            if (请求.Header(通知头) is { } 通知) 告诉玩家.文本提示(一句(Uri.UnescapeDataString(通知)));
            // The account may have changed during the wait; then the answer is dropped and the
            // caller hears of the cancellation instead.
            if (!还作数()) break;
            // Status 0 is sent again, as is 503 with an empty body; 503 with a body only under
            // 出错也再送; 404 and 429 are not.
            if (能再送 && 没有送到(请求, 说法))
            {
                // Cleared first, so a second failure goes to 断 and is reported.
                能再送 = false;
                Log.Warning("[{0}] {1} 没有送到，再送一次：{2}", 说法.事, 请求.路径(), 请求.Error);
                continue;
            }
            // Done before the callback, which therefore already finds the session gone.
            if (请求.Status == 401) 云存档Api客户端.清除失效会话(会话);
            回调(断<T>(请求, 说法));
            yield break;
        }
        // Also reached when the session was invalid from the start; in that case nothing was sent.
        回调(new(null, $"登录账号已变化，本次{说法.事}已取消"));
    }

    /// <summary>没有答复，或者答复断在半路。拒绝也是答复。</summary>
    static bool 没有送到(HttpRequest 请求, 服务器说法 说法) =>
        !请求.Succeeded && 请求.Outcome != HttpOutcome.DataError && (请求.Status < 400 || (请求.Status >= 500 && (说法.出错也再送 || 请求.Bytes.Length == 0)));

    static 服务器答复<T> 断<T>(HttpRequest 请求, 服务器说法 说法) where T : class
    {
        // DataError means that something arrived but could not be taken in, so it is reported as
        // unreadable rather than as a network failure.
        if (请求.Succeeded || 请求.Outcome == HttpOutcome.DataError)
        {
            // For T = object the request itself stands in as the content. It is disposed right
            // after the callback, so the callback must not keep it.
            string? 原因 = null;
            // 只问成不成的，不看答了什么。
            T? 内容 = typeof(T) == typeof(object) ? (T)(object)请求 : 读懂<T>(请求.Bytes, out 原因);
            if (请求.Succeeded && 内容 != null) return new(内容, null, 请求.Status);
            Log.Error("[{0}] {1} 的答复读不懂：{2}", 说法.事, 请求.路径(), 请求.Succeeded ? 原因 : 请求.Error);
            return new(null, 说法.读不懂, 请求.Status);
        }
        string 话 = 说的话(请求);
        Log.Warning("[{0}] {1} 失败 code={2}, result={3}, error={4}, body={5}", 说法.事, 请求.路径(), 请求.Status, 请求.Outcome, 请求.Error, 话);
        // The first match wins, and the question's own texts come before the general ones. A 500
        // with plain text and no entry shows the server's words; with an empty body it shows
        // 请求失败：500.
        string 错误 = 说法.拒绝.GetValueOrDefault(请求.Status) ?? 请求.Status switch
        {
            401 => "登录已失效，请重新登录",
            _ when 说法.一概 != null => 说法.一概,
            < 400 => "网络连接失败，请检查网络后重试",
            429 => "操作太频繁，请稍后再试",
            _ when 话 != "" => 话,
            _ => $"请求失败：{请求.Status}",
        };
        return new(null, 错误, 请求.Status) { 拒绝的话 = 请求.Bytes };
    }

    /// <summary>失败的答复里写给人看的话。网页和 JSON 不是：JSON 里可能原样带着送去的令牌。</summary>
    static string 说的话(HttpRequest 请求) => 请求.Text is [not ('<' or '{' or '['), ..] 话 ? 一句(话) : "";

    /// <summary>服务器的话再长、分再多行，也只占一句的地方。</summary>
    static string 一句(string 话) => 话[..Math.Min(话.Length, 最长的话)].ReplaceLineEndings(" ");

    /// <summary>
    /// Keeps host and query out of the log.
    /// </summary>
    static string 路径(this HttpRequest 请求) => new Uri(请求.Address).AbsolutePath;

    /// <summary>读不懂时给出空，和读不懂的原因。</summary>
    public static T? 读懂<T>(byte[] 内容, out string? 原因) where T : class
    {
        try
        {
            原因 = null;
            // Empty bytes throw JsonException and give null with a reason; the JSON word null
            // gives null without one.
            return JsonSerializer.Deserialize<T>(内容);
        }
        catch (JsonException 错误)
        {
            原因 = 错误.Message;
            return null;
        }
    }

    /// <summary>一直开着的一条，一点一点地收，没有时限。</summary>
    public static HttpRequest 收听(string 路径, 服务器会话 会话, string? 听到哪里, Action<ReadOnlyMemory<byte>> 收到)
    {
        var 请求 = new HttpRequest(HttpMethod.Get, 基础地址 + 路径)
        {
            FollowsRedirects = false,
            Received = 收到,
            Headers = { ["Accept"] = "text/event-stream", ["Cache-Control"] = "no-cache", [会话头] = 会话.SessionToken },
        };
        // Tells the server the last event received, so it can continue from there; without it the
        // stream starts with no position.
        if (听到哪里 != null) 请求.Headers["Last-Event-ID"] = 听到哪里;
        return 请求.Send();
    }

    /// <summary>
    /// A string counts as finished JSON and goes out unchanged. That lets a stored request be
    /// repeated exactly; serialising it again would wrap it in quotes.
    /// </summary>
    static string 写成正文(object 内容) => 内容 as string ?? JsonSerializer.Serialize(内容);

    static HttpRequest 发出(HttpMethod 方法, string 路径, string? 正文, string? 令牌, 服务器说法 说法)
    {
        // Redirects are not followed, so the session header is not carried on to another address.
        var 请求 = new HttpRequest(方法, 基础地址 + 路径)
        {
            Body = 正文 == null ? null : Encoding.UTF8.GetBytes(正文),
            Timeout = 说法.超时秒数,
            MaxBytes = 说法.最多字节,
            FollowsRedirects = false,
        };
        if (正文 != null) 请求.Headers["Content-Type"] = "application/json";
        if (令牌 != null) 请求.Headers[会话头] = 令牌;
        return 请求.Send();
    }
}
