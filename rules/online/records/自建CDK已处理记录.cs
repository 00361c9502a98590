/*
 * Ties one grant's id and version to the hash of its rewards, as plain settable data.
 */
namespace 青砚山;

/// <summary>已经发进这份存档的一次奖励发放。</summary>
public sealed class 自建CDK已处理记录
{
    public string? grant_id { get; set; }
    /// <summary>奖励内容的 SHA-256，六十四位小写十六进制。</summary>
    public string? rewards_hash { get; set; }
    public int grant_version { get; set; }
}
