/*
 * Holds the update document and supplies the content check that the base record's 检查 runs after
 * version, platform and package.
 */
namespace 青砚山;

/// <summary>现在最新是哪一版，旧版还能不能用。</summary>
public sealed record 更新远程配置 : 远程配置
{
    /// <summary>关着的文档就是没有更新，其余各项不必查。</summary>
    public bool enabled { get; init; }
    public string? latestVersionName { get; init; }
    public int latestVersionCode { get; init; }
    public int minimumSupportedVersionCode { get; init; }
    public bool forceUpdate { get; init; }
    public string? updateContent { get; init; }
    public string? tapTapUpdateUrl { get; init; }
    public string? hykbUpdateUrl { get; init; }

    /// <summary>
    /// A disabled document passes with its other fields unchecked, so readers must test enabled
    /// first. An enabled one needs both store links and a latest code no lower than the minimum:
    /// latest 12 with minimum 15 is refused.
    /// </summary>
    protected override string? 检查内容() =>
        !enabled
        || (!string.IsNullOrWhiteSpace(latestVersionName) && !string.IsNullOrWhiteSpace(updateContent)
            && minimumSupportedVersionCode > 0 && latestVersionCode >= minimumSupportedVersionCode
            && 网址.是Https链接(tapTapUpdateUrl) && 网址.是Https链接(hykbUpdateUrl))
            ? null : "更新版本、内容或渠道地址无效";
}
