/*
 * Holds the community document and the content check that follows the shared header check.
 */
namespace 青砚山;

/// <summary>玩家群和各商店页面。</summary>
public sealed record 社区远程配置 : 远程配置
{
    /// <summary>关着的文档就是没有群和页面，其余各项不必查。</summary>
    public bool enabled { get; init; }
    public string? qqGroupNumber { get; init; }
    public string? qqGroupUrl { get; init; }
    public string? tapTapUrl { get; init; }
    public string? hykbUrl { get; init; }

    /// <summary>
    /// An enabled document needs a non-blank group number and three https links; one bad field
    /// refuses the whole document.
    /// </summary>
    protected override string? 检查内容() =>
        !enabled || (!string.IsNullOrWhiteSpace(qqGroupNumber) && 网址.是Https链接(qqGroupUrl) && 网址.是Https链接(tapTapUrl) && 网址.是Https链接(hykbUrl))
            ? null : "QQ群号或应用链接无效";
}
