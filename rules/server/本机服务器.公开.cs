/*
 * Serves routes that need no session: disabled update and community settings, the activity list
 * built from 本机礼包.全部, and gift images. The links in that list use the same prefixes that 找礼包
 * compares against, so both ends change together. Page links are not answered over HTTP; 网页上的礼包
 * turns them back into a gift.
 */
using Ink;

namespace 青砚山;

/// <summary>不登录也能看的：远程配置、活动的图片和网页。</summary>
public static partial class 本机服务器
{
    const string 网页目录 = "/activities/";

    /// <summary>
    /// A known gift whose icon resource is absent falls through to the 404 case.
    /// </summary>
    static HttpReply 公开的(string 路径) => 路径 switch
    {
        "/game-config/app-update/android" or "/game-config/community/android" => 答(new { schemaVersion = 1, configRevision = 1, platform = "android", packageName = 程序设置.包名, enabled = false }),
        "/game-config/channel-activities/android" => 答(new
        {
            schemaVersion = 1,
            configRevision = 1,
            platform = "android",
            packageName = 程序设置.包名,
            channel = 渠道存储.渠道标识,
            activities = 本机礼包.全部.Select(static 礼包 => new
            {
                id = 礼包.编号,
                name = 礼包.名称,
                timeText = "长期有效，点开就能兑换",
                startsAt = "2026-01-01T00:00:00+08:00",
                endsAt = "2099-01-01T00:00:00+08:00",
                imageUrl = 地址 + 渠道活动数据.活动图片路径前缀 + 礼包.编号,
                linkUrl = 地址 + 网页目录 + 礼包.编号,
            }),
        }),
        _ when 找礼包(路径, 渠道活动数据.活动图片路径前缀) is { } 礼包 && Resources.Bytes($"图标/角色/物品/{礼包.图标}.webp") is { } 图片 => new() { Body = new MemoryStream(图片) },
        _ => 拒绝(404, "NOT_FOUND"),
    };

    /// <summary>
    /// The whole string must match, so a trailing slash or query text finds nothing and gives null.
    /// </summary>
    static 本机礼包? 找礼包(string 路径, string 目录) => Array.Find(本机礼包.全部, 礼包 => 路径 == 目录 + 礼包.编号);

    /// <summary>它的网页浏览器打不开，只有里面写着的礼包。</summary>
    public static 本机礼包? 网页上的礼包(string 链接) => 找礼包(链接, 地址 + 网页目录);
}
