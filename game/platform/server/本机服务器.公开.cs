/*
 * Answers the public routes of the in-process server by path: fixed configuration, an activity
 * list built from 本机礼包.全部, and activity pictures. The list's links are a directory prefix plus the
 * gift's number, and 找礼包 turns such a path back into the gift. Pages are not served as replies;
 * 给浏览器 writes them to a temporary file and returns its file address.
 */
using Ink;

namespace 青砚山;

/// <summary>不登录也能看的：远程配置、活动的图片和网页。</summary>
public static partial class 本机服务器
{
    /// <summary>
    /// Both end in a slash because the number is appended directly, when links are built and when
    /// they are looked up.
    /// </summary>
    const string 图片目录 = "/uploads/channel-activities/", 网页目录 = "/activities/";

    /// <summary>
    /// Cases are tried in order. A picture needs both a known gift and an existing icon, and falls
    /// through to the 404 if either is missing; a page path ends there too.
    /// </summary>
    static HttpReply 公开的(string 路径) => 路径 switch
    {
        "/game-config/app-update/android" or "/game-config/community/android" => 答(new { schemaVersion = 1, configRevision = 1, platform = "android", packageName = 安装包.包名, enabled = false }),
        "/game-config/channel-activities/android" => 答(new
        {
            schemaVersion = 1,
            configRevision = 1,
            platform = "android",
            packageName = 安装包.包名,
            channel = 渠道存储.渠道标识,
            activities = 本机礼包.全部.Select(static 礼包 => new
            {
                id = 礼包.编号,
                name = 礼包.名称,
                timeText = "长期有效，点开看礼包码",
                startsAt = "2026-01-01T00:00:00+08:00",
                endsAt = "2099-01-01T00:00:00+08:00",
                imageUrl = 地址 + 图片目录 + 礼包.编号,
                linkUrl = 地址 + 网页目录 + 礼包.编号,
            }),
        }),
        _ when 找礼包(路径, 图片目录) is { } 礼包 && Resources.Bytes($"图标/角色/物品/{礼包.图标}.webp") is { } 图片 => new() { Body = new MemoryStream(图片) },
        _ => 拒绝(404, "NOT_FOUND"),
    };

    /// <summary>
    /// The whole path must be equal: the prefix plus a gift's number matches, while the same with a
    /// trailing slash gives null.
    /// </summary>
    static 本机礼包? 找礼包(string 路径, string 目录) => Array.Find(本机礼包.全部, 礼包 => 路径 == 目录 + 礼包.编号);

    /// <summary>活动的网页不在网上，写成文件给浏览器看。别处的网址原样交出。</summary>
    public static string 给浏览器(Uri 网址)
    {
        // A local address that is not a known gift's page also comes back unchanged. AbsolutePath
        // leaves out any query, so a query does not prevent the match.
        if (!网址.AbsoluteUri.StartsWith(地址, StringComparison.Ordinal) || 找礼包(网址.AbsolutePath, 网页目录) is not { } 礼包) return 网址.AbsoluteUri;
        // Named by the gift's number, so opening a page again overwrites its file instead of
        // adding another.
        string 文件 = Path.Combine(Folders.Temporary, 礼包.编号 + ".html");
        // With two dollar signs only double braces insert values, which leaves the single braces
        // of the style sheet as plain text.
        File.WriteAllText(文件, $$"""
            <!doctype html>
            <meta charset="utf-8">
            <title>{{礼包.名称}}</title>
            <style>
              body { margin: 0; background: #16201f; color: #1c1713; font: 22px/1.8 "LXGW WenKai", KaiTi, STKaiti, serif }
              main { max-width: 560px; margin: 12vh auto; padding: 40px 56px; background: #ece2c8; border: 1px solid #8a6a3c; box-shadow: 0 0 0 6px #2b211a }
              h1 { margin: 0; color: #7a2b1e; font-size: 40px }
              b { font-size: 32px; user-select: all }
            </style>
            <main>
              <h1>{{礼包.名称}}</h1>
              <p>{{礼包.缘起}}</p>
              <p>兑换码　<b>{{礼包.兑换码}}</b></p>
              <p>在游戏的「设置」里输入兑换。每个账号领一次。</p>
            </main>
            """);
        return new Uri(文件).AbsoluteUri;
    }
}
