/*
 * Asks five web services in turn for the present time and reports Unix milliseconds. 自动获取时间戳
 * starts a coroutine that waits for one service at a time and stops at the first usable answer.
 * Three services are read from a JSON body, two from the Date response header. Each path turns its
 * failures into -1, so the callback has a single failure value to test.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>向外面的时间服务询问现在几点。回调收到 Unix 毫秒，问不到则是 -1，总在下一帧之后才到。</summary>
public static class 时间戳
{
    const double 超时时间 = 3;
    const long 失败 = -1;

    // 超出这些年的不是现在几点：多半换了单位，或者坏了。
    static readonly long 最早 = new DateTimeOffset(2020, 1, 1, 0, 0, 0, default).ToUnixTimeMilliseconds(), 最晚 = new DateTimeOffset(2100, 1, 1, 0, 0, 0, default).ToUnixTimeMilliseconds();

    /// <summary>
    /// The lower bound is included, the upper is not. A value in seconds, such as 1700000000, falls
    /// below the range and is refused, and so is -1.
    /// </summary>
    static bool 可信(long 毫秒) => 毫秒 >= 最早 && 毫秒 < 最晚;

    /// <summary>五处服务依次问，第一个有用的回答算数。</summary>
    public static void 自动获取时间戳(Action<long> 完成回调) => 协程运行器.运行协程(依次询问(完成回调));

    static IEnumerator<Wait> 依次询问(Action<long> 完成回调)
    {
        long 毫秒 = 失败;
        foreach (Func<Action<long>, IEnumerator<Wait>> 服务 in (Func<Action<long>, IEnumerator<Wait>>[])[美团, 淘宝, 哔哩哔哩, 百度, 腾讯])
        {
            // The inner callback writes to the captured local, which is read once the service's
            // coroutine has ended.
            yield return Wait.For(服务(值 => 毫秒 = 值));
            if (毫秒 > 0) break;
        }
        // Called once, after the loop, with -1 if all five failed.
        完成回调(毫秒);
    }

    /// <summary>
    /// Asks one service alone, with no fallback to the others.
    /// </summary>
    public static void 获取美团时间戳(Action<long> 完成回调) => 协程运行器.运行协程(美团(完成回调));
    public static void 获取淘宝时间戳(Action<long> 完成回调) => 协程运行器.运行协程(淘宝(完成回调));
    public static void 获取哔哩哔哩时间戳(Action<long> 完成回调) => 协程运行器.运行协程(哔哩哔哩(完成回调));
    public static void 获取百度时间戳(Action<long> 完成回调) => 协程运行器.运行协程(百度(完成回调));
    public static void 获取腾讯时间戳(Action<long> 完成回调) => 协程运行器.运行协程(腾讯(完成回调));

    static IEnumerator<Wait> 美团(Action<long> 完成回调) => 请求Json时间戳协程(程序设置.美团时间, 解析美团时间戳, 完成回调);
    static IEnumerator<Wait> 淘宝(Action<long> 完成回调) => 请求Json时间戳协程(程序设置.淘宝时间, 解析淘宝时间戳, 完成回调);
    static IEnumerator<Wait> 哔哩哔哩(Action<long> 完成回调) => 请求Json时间戳协程(程序设置.哔哩哔哩时间, 解析哔哩哔哩时间戳, 完成回调);
    static IEnumerator<Wait> 百度(Action<long> 完成回调) => 请求响应头时间戳协程(程序设置.百度首页, 完成回调);
    static IEnumerator<Wait> 腾讯(Action<long> 完成回调) => 请求响应头时间戳协程(程序设置.腾讯首页, 完成回调);

    static IEnumerator<Wait> 请求Json时间戳协程(string 请求地址, Func<string, long> 解析时间戳, Action<long> 完成回调)
    {
        using HttpRequest 请求 = HttpRequest.Get(请求地址, 超时时间).Send();
        yield return Wait.Until(() => 请求.Done);
        // Must come before the iterator ends, because the request is disposed then.
        完成回调(读取(请求, 解析时间戳));
    }

    static long 读取(HttpRequest 请求, Func<string, long> 解析时间戳)
    {
        if (!请求.Succeeded) return 报告请求失败(请求);
        try
        {
            // Malformed JSON or an unexpected value type throws inside the parser; the catch below
            // turns that into -1, so the next service still gets its turn.
            if (解析时间戳(请求.Text) is var 毫秒 && 可信(毫秒)) return 毫秒;
            Log.Warning("解析时间失败：{0}", 请求.Text);
        }
        catch (Exception 错误)
        {
            Log.Error("解析时间异常：{0}", 错误.Message);
        }
        return 失败;
    }

    /// <summary>出错的页面也带着日期，所以不看状态。</summary>
    static IEnumerator<Wait> 请求响应头时间戳协程(string 请求地址, Action<long> 完成回调)
    {
        using HttpRequest 请求 = HttpRequest.Get(请求地址, 超时时间).Send();
        yield return Wait.Until(() => 请求.Done);
        完成回调(读取日期(请求));
    }

    static long 读取日期(HttpRequest 请求)
    {
        string? 日期 = 请求.Header("Date");
        // Tried before the success check, so that a date on an error page counts. A text without a
        // zone is taken as UTC.
        if (DateTimeOffset.TryParse(日期, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset 时刻) && 可信(时刻.ToUnixTimeMilliseconds())) return 时刻.ToUnixTimeMilliseconds();
        if (!请求.Succeeded) return 报告请求失败(请求);
        Log.Warning("解析 Date 响应头失败：{0}\n地址：{1}", 日期, 请求.Address);
        return 失败;
    }

    static long 报告请求失败(HttpRequest 请求)
    {
        Log.Warning("请求时间失败：{0}\n地址：{1}", 请求.Error, 请求.Address);
        return 失败;
    }

    /// <summary>
    /// The number stands directly under data here; a missing node becomes null and parses as a
    /// failure.
    /// </summary>
    static long 解析美团时间戳(string 响应内容) => 解析毫秒(JsonNode.Parse(响应内容)?["data"]);

    static long 解析淘宝时间戳(string 响应内容) => 解析毫秒(JsonNode.Parse(响应内容)?["data"]?["t"]);

    /// <summary>
    /// This service answers in seconds: 1700000000 becomes 1700000000000. Zero, negative or missing
    /// values give -1.
    /// </summary>
    static long 解析哔哩哔哩时间戳(string 响应内容) =>
        JsonNode.Parse(响应内容)?["data"]?["now"]?.GetValue<long>() is > 0 and var 秒 ? 秒 * 1000 : 失败;

    /// <summary>有的服务给文本，有的给数字。</summary>
    static long 解析毫秒(JsonNode? 值) =>
        long.TryParse(值?.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out long 毫秒) ? 毫秒 : 失败;
}
