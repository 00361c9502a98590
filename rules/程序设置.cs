/*
 * Gathers the settings that differ between servers, channels and releases, along with the key
 * material for configuration files and saves. Properties with a setter can be replaced while the
 * program runs, which has to happen before their value is read. Constants and byte tables are
 * fixed at build time, and changing the key material cuts the program off from data written with
 * the old values.
 */
namespace 青砚山;

/// <summary>一处写齐：地址、密钥、构建号。换服务器、换渠道、重新签发，只改这里。</summary>
public static class 程序设置
{
    // 这是哪个游戏的第几次发行；版本在 Directory.Build.props 里，出新版时两处都加
    public static string 包名 { get; set; } = "com.tarnu.qingyanshan";
    public static int 构建号 { get; set; } = 2;

    // 游戏会去问的各处地址，留空就不问

    /// <summary>住在程序里的那一台。</summary>
    public const string 本机地址 = "https://qingyanshan.localhost";

    /// <summary>游戏服务器的协议和主机名，末尾没有斜杠。换成别的就到网上去。</summary>
    public static string 游戏服务器 { get; set; } = 本机地址;

    // 外面的礼包码服务，和它发给这个游戏的编号。
    public static string 礼包码服务 { get; set; } = "";
    public static string 礼包码服务客户端 { get; set; } = "";

    // 没有取到社区配置时用的。留空就是没有群。
    public static string 默认QQ群号 { get; set; } = "";
    public static string 默认QQ群链接 { get; set; } = "";

    // 依次询问的时间服务：前三处回答 JSON，后两处只看响应头里的日期。
    public static string 美团时间 { get; set; } = "https://cube.meituan.com/ipromotion/cube/toc/component/base/getServerCurrentTime";
    /// <summary>
    /// A replacement must also answer in JSON, as this group of services does.
    /// </summary>
    public static string 淘宝时间 { get; set; } = "https://api.m.taobao.com/rest/api3.do?api=mtop.common.getTimestamp";
    public static string 哔哩哔哩时间 { get; set; } = "https://api.bilibili.com/x/report/click/now";
    /// <summary>
    /// Read only for the date in the response header, so a replacement must send one; its body does
    /// not matter.
    /// </summary>
    public static string 百度首页 { get; set; } = "https://www.baidu.com/";
    public static string 腾讯首页 { get; set; } = "https://www.qq.com/";

    // 广告网络发给这个游戏的编号，问不到服务器时用。
    public static string 默认AppId { get; set; } = "";
    public static string 默认激励广告位Id { get; set; } = "";

    public static string 隐私政策地址 { get; set; } = "";

    // 密钥：打包与读取用同一份，改了就得重新打包，旧存档也读不出来

    // 配置文件的加密密钥与认证密钥，各由两半异或掩码拼成。
    public static ReadOnlySpan<byte> 配置加密前半 => [0xA2, 0x1F, 0xB0, 0xE0, 0xAC, 0x14, 0x44, 0xA8, 0x66, 0x3F, 0x42, 0xA0, 0x47, 0x82, 0x1F, 0x4B];
    public static ReadOnlySpan<byte> 配置加密后半 => [0xFB, 0xAA, 0x75, 0x04, 0xD3, 0xC0, 0x1B, 0xA3, 0xF4, 0x4A, 0x0B, 0xD3, 0x14, 0xB8, 0x12, 0xFF];
    /// <summary>
    /// Has 16 bytes, like each half, so mask and half line up position by position; keep the three
    /// lengths equal.
    /// </summary>
    public static ReadOnlySpan<byte> 配置加密掩码 => [0xB0, 0x26, 0xF9, 0x72, 0x7A, 0x8A, 0x19, 0x3A, 0x41, 0xE9, 0x60, 0x19, 0x3A, 0x3F, 0x92, 0x80];
    public static ReadOnlySpan<byte> 配置认证前半 => [0xD3, 0xAC, 0x7D, 0x38, 0x74, 0xC4, 0x41, 0xD0, 0x80, 0x05, 0x1E, 0x51, 0x70, 0xDA, 0x3E, 0x47];
    public static ReadOnlySpan<byte> 配置认证后半 => [0xD1, 0x01, 0x7C, 0x8C, 0x96, 0x50, 0x58, 0x89, 0x57, 0xED, 0x71, 0x99, 0x5D, 0x26, 0x7E, 0x77];
    /// <summary>
    /// Belongs to the authentication halves only; the encryption halves have their own mask.
    /// </summary>
    public static ReadOnlySpan<byte> 配置认证掩码 => [0x9F, 0xB5, 0x3C, 0x44, 0xC0, 0x24, 0x4A, 0xCC, 0xAF, 0xCF, 0xCC, 0x67, 0x1C, 0x7A, 0xA2, 0xF4];

    /// <summary>存档的密码；缓存密钥由它接上后缀算出。</summary>
    public const string 存档密码 = "石桥听雨声声_1987";
    /// <summary>
    /// A constant is copied into the code that uses it at compile time, so assemblies that use it
    /// must be rebuilt together after a change.
    /// </summary>
    public const string 存档种子后缀 = "qamlo4.ruwe.k7.pux";
    /// <summary>第一版存档所用的盐。</summary>
    public static ReadOnlySpan<byte> 旧格式盐 => [0x3B, 0xC4, 0x71, 0x0E, 0x95, 0xD2, 0x68, 0xAF];

    /// <summary>客服告诉玩家的指令，存档恢复中心凭它取回云存档。</summary>
    public const string 云恢复固定指令 = "7302954";
}
