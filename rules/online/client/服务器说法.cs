/*
 * Holds what 服务器请求 needs to know about one kind of question. For a refusal, 拒绝 is consulted first,
 * then the fixed text for 401, then 一概.
 */
using Ink;

namespace 青砚山;

/// <summary>各处的服务器问话有什么不同：等多久，没有成时对玩家怎样说；没写的照大家的。</summary>
/// <param name="事">问的是什么事。</param>
public sealed record 服务器说法(string 事)
{
    public double 超时秒数 { get; init; } = 8;

    /// <summary>更长的不是它的答复。</summary>
    public int 最多字节 { get; init; } = HttpRequest.UsualMaxBytes;

    /// <summary>能再送的，服务器说它自己出了错，也再送。</summary>
    public bool 出错也再送 { get; init; }

    /// <summary>按服务器拒绝时的状态码。</summary>
    public Dictionary<long, string> 拒绝 { get; init; } = [];

    /// <summary>不论是没有送到还是别的拒绝，都这样说。</summary>
    public string? 一概 { get; init; }

    public string 读不懂 { get; init; } = "收到的不是游戏服务器的答复，请稍后重试";
}
