using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>发给自家服务器的请求：地址、会话和时限都在这里定下。</summary>
public static class 服务器请求
{
    const string 会话头 = "X-Session-Token";
    const int 最长的话 = 100;

    static string 基础地址 => 程序设置.游戏服务器 + "/guessword";

    public static HttpRequest Get(string 路径, 服务器会话? 会话, double 超时秒数 = 8) => 发出(HttpMethod.Get, 路径, null, 会话?.SessionToken, 超时秒数);

    public static HttpRequest Post(string 路径, object 内容, 服务器会话? 会话, double 超时秒数 = 8) =>
        Post(路径, 内容, 会话?.SessionToken, 超时秒数);

    public static HttpRequest Post(string 路径, object 内容, string? 令牌, double 超时秒数) =>
        发出(HttpMethod.Post, 路径, 内容 as string ?? JsonSerializer.Serialize(内容), 令牌, 超时秒数);

    /// <summary>没有送到就原样再送一次。要做事的，正文里得有编号：服务器认得出，不会做两遍。</summary>
    /// <param name="没送到">不说就是一个字的答复也没有。</param>
    public static IEnumerator<Wait> 送到(Func<HttpRequest> 送, Action<HttpRequest> 答复, Func<HttpRequest, bool>? 没送到 = null)
    {
        没送到 ??= static 请求 => !请求.Succeeded && 请求.Bytes.Length == 0;
        for (bool 头一次 = true; ; 头一次 = false)
        {
            using HttpRequest 请求 = 送();
            yield return Wait.Until(() => 请求.Done);
            if (!头一次 || !没送到(请求))
            {
                答复(请求);
                yield break;
            }
            Log.Warning("[服务器请求] {0} 没有送到，再送一次：{1}", new Uri(请求.Address).AbsolutePath, 请求.Error);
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
        if (听到哪里 != null) 请求.Headers["Last-Event-ID"] = 听到哪里;
        return 请求.Send();
    }

    static HttpRequest 发出(HttpMethod 方法, string 路径, string? 正文, string? 令牌, double 超时秒数)
    {
        var 请求 = new HttpRequest(方法, 基础地址 + 路径)
        {
            Body = 正文 == null ? null : System.Text.Encoding.UTF8.GetBytes(正文),
            Timeout = 超时秒数,
            FollowsRedirects = false,
        };
        if (正文 != null) 请求.Headers["Content-Type"] = "application/json";
        if (令牌 != null) 请求.Headers[会话头] = 令牌;
        return 请求.Send();
    }

    /// <summary>失败的答复里写给人看的话。网页和 JSON 不是：JSON 里可能原样带着送去的令牌。</summary>
    public static string 说的话(this HttpRequest 请求) =>
        请求.Text is [not ('<' or '{' or '['), ..] 话 ? 话[..Math.Min(话.Length, 最长的话)] : "";

    /// <summary>读不懂时给出空，和读不懂的原因。</summary>
    public static T? 读答复<T>(this HttpRequest 请求, out string? 原因) where T : class
    {
        try
        {
            原因 = null;
            return JsonSerializer.Deserialize<T>(请求.Bytes);
        }
        catch (JsonException 错误)
        {
            原因 = 错误.Message;
            return null;
        }
    }
}
