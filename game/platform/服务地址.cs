/*
 * Keeps service addresses and issued numbers as settable static properties, read at the time of
 * use. The game server starts as 本机服务器.地址; 给浏览器 compares with that constant and not with this
 * property, so pages of another host are passed on unchanged.
 */
namespace 青砚山;

/// <summary>游戏会去问的各处地址。留空就不问。</summary>
public static class 服务地址
{
    /// <summary>游戏服务器的协议和主机名，末尾没有斜杠。原先是住在程序里的那一台，换成别的就到网上去。</summary>
    public static string 游戏服务器 { get; set; } = 本机服务器.地址;

    // 外面的礼包码服务，和它发给这个游戏的编号。
    public static string 礼包码服务 { get; set; } = "";
    /// <summary>
    /// Belongs to the service in 礼包码服务, so the two have to be changed together.
    /// </summary>
    public static string 礼包码服务客户端 { get; set; } = "";

    // 没有取到社区配置时用的。留空就是没有群。
    public static string 默认QQ群号 { get; set; } = "";
    public static string 默认QQ群链接 { get; set; } = "";

    // 依次询问的时间服务：前三处回答 JSON，后两处只看响应头里的日期。
    public static string 美团时间 { get; set; } = "https://cube.meituan.com/ipromotion/cube/toc/component/base/getServerCurrentTime";
    /// <summary>
    /// These are whole request addresses, and the replies differ in form, so a replacement must
    /// answer in the same form as the one it replaces.
    /// </summary>
    public static string 淘宝时间 { get; set; } = "https://api.m.taobao.com/rest/api3.do?api=mtop.common.getTimestamp";
    public static string 哔哩哔哩时间 { get; set; } = "https://api.bilibili.com/x/report/click/now";
    public static string 百度首页 { get; set; } = "https://www.baidu.com/";
    public static string 腾讯首页 { get; set; } = "https://www.qq.com/";

    // 广告网络发给这个游戏的编号，问不到服务器时用。
    public static string 默认广告应用 { get; set; } = "";
    public static string 默认激励广告位 { get; set; } = "";

    public static string 隐私政策 { get; set; } = "";
}
