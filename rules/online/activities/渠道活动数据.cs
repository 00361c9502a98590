/*
 * Carries one activity as the server sends it and judges it: 有效 checks the form of its fields and
 * links, 正在进行 compares its time window with the clock.
 */
using System.Globalization;

namespace 青砚山;

/// <summary>一个活动。字段名是服务器的。</summary>
public sealed record 渠道活动数据
{
    const int 最大活动Id长度 = 64, 最大活动名称长度 = 100, 最大活动时间文本长度 = 200, 最大链接长度 = 2048;
    internal const string 活动图片路径前缀 = "/uploads/channel-activities/";

    public string? id { get; init; }
    public string? name { get; init; }
    public string? timeText { get; init; }
    public string? startsAt { get; init; }
    public string? endsAt { get; init; }
    public string? imageUrl { get; init; }
    public string? linkUrl { get; init; }

    /// <summary>
    /// The length check comes first and refuses null, so id! holds afterwards. A time that cannot
    /// be read becomes null, and comparing with null is false, which makes the activity invalid.
    /// </summary>
    public bool 有效 =>
        长度有效(id, 最大活动Id长度) && id!.All(static 字 => char.IsAsciiLetterOrDigit(字) || 字 is '_' or '-')
        && 长度有效(name, 最大活动名称长度) && 长度有效(timeText, 最大活动时间文本长度)
        && 时刻(startsAt) < 时刻(endsAt)
        && 长度有效(imageUrl, 最大链接长度) && 是可信活动图片链接(imageUrl)
        && 长度有效(linkUrl, 最大链接长度) && 网址.是Https链接(linkUrl);

    /// <summary>
    /// The start belongs to the window, the end does not.
    /// </summary>
    public bool 正在进行 => 时刻(startsAt) <= DateTimeOffset.Now && DateTimeOffset.Now < 时刻(endsAt);

    static bool 长度有效(string? 文本, int 最长) => !string.IsNullOrWhiteSpace(文本) && 文本.Length <= 最长;

    /// <summary>
    /// A time written without an offset is taken as the device's local time.
    /// </summary>
    static DateTimeOffset? 时刻(string? 文本) =>
        DateTimeOffset.TryParse(文本, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out DateTimeOffset 时刻) ? 时刻 : null;

    static string 活动图片主机 => new Uri(程序设置.游戏服务器).Host;

    /// <summary>图片只从游戏服务器下载。</summary>
    static bool 是可信活动图片链接(string? 链接) =>
        网址.是Https链接(链接) && new Uri(链接) is var 图片
        && 图片.Host == 活动图片主机 && 图片.AbsolutePath.StartsWith(活动图片路径前缀, StringComparison.Ordinal);
}
