/*
 * Describes the ad setup, parsed from the server's answer or built by 创建默认配置 when the request
 * fails. 检查 gives the first reason against it, looking at version, platform and package, then the
 * switch, then the ids.
 */
namespace 青砚山;

/// <summary>这一阵放不放广告，放哪一家的。字段名是服务器的。</summary>
public sealed record 广告远程配置
{
    /// <summary>
    /// Appended straight to 程序设置.游戏服务器, without the 基础路径 that 服务器请求 puts in between.
    /// </summary>
    public const string 广告配置地址 = "/game-config/ads/android";
    const string 默认AppName = "青砚山夜行";

    /// <summary>
    /// Fields missing from the JSON keep 0, false or null, so an answer without schemaVersion or
    /// enabled does not pass 检查.
    /// </summary>
    public int schemaVersion { get; init; }
    public string? platform { get; init; }
    public string? packageName { get; init; }
    public bool enabled { get; init; }
    public string? forceDisableReason { get; init; }
    public string? appId { get; init; }
    public string? appName { get; init; }
    public string? rewardedAdSlotId { get; init; }
    public bool useMediation { get; init; }
    public bool debug { get; init; }

    /// <summary>问不到服务器时用的。</summary>
    public static 广告远程配置 创建默认配置() => new()
    {
        schemaVersion = 1,
        platform = "android",
        packageName = 程序设置.包名,
        enabled = true,
        appId = 程序设置.默认AppId,
        appName = 默认AppName,
        rewardedAdSlotId = 程序设置.默认激励广告位Id,
        useMediation = true,
    };

    /// <summary>为什么不能用；能用就是空。</summary>
    public string? 检查() =>
        schemaVersion != 1 || platform != "android" || packageName != 程序设置.包名 ? "远程广告配置版本、平台或包名不匹配"
        : !enabled ? "远程配置已关闭广告：" + forceDisableReason
        : string.IsNullOrEmpty(appId) || string.IsNullOrEmpty(appName) || string.IsNullOrEmpty(rewardedAdSlotId) ? "远程广告配置缺少 App ID、应用名称或激励广告位 ID"
        : null;
}
