/*
 * Record of one redeemed code, keeping the whole reply so that repeats and listings return the
 * same content.
 */
using System.Text.Json.Nodes;

namespace 青砚山;

/// <summary>一个礼包码给了一个账号。</summary>
sealed class 本机发放
{
    public string 兑换码 { get; set; } = "";
    /// <summary>认出重复送来的兑换。</summary>
    public string? 请求编号 { get; set; }
    public JsonObject 内容 { get; set; } = [];
    /// <summary>游戏说已经领进存档了。</summary>
    public bool 已确认 { get; set; }
}
