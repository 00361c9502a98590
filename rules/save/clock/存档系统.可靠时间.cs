/*
 * Supplies the game's clock and its Beijing date. 启动时间已返回 receives the answer of 时间戳 and stores
 * the network time beside the local running clock; later readings add the seconds elapsed since.
 * Without an answer the device clock serves, and another request follows after a wait. The last
 * network date is kept in the preferences as a lower limit for the device's date.
 */
using System.Globalization;
using Ink;

namespace 青砚山;

/// <summary>可靠的现在：问到的网络时间，加上此后真实流逝的秒数。改设备时钟不影响它。</summary>
public partial class 存档系统
{
    public const string 正在校对时间 = "正在校对时间，请稍候再试";
    internal const string 日期格式 = "yyyy-MM-dd";
    const double 再问间隔 = 600;
    static readonly string 网络日期键 = 渠道存储.获取偏好键("date.confirmed");

    internal static readonly TimeSpan 北京时差 = TimeSpan.FromHours(8);

    /// <summary>
    /// This and the next field form one anchor and are set together: a server time of 1000 taken at
    /// local 50.0 reads as 1012 at local 62.7.
    /// </summary>
    static long _服务器启动时间戳;
    static double _启动时本地时间;
    static bool _使用服务器时间;
    bool _时间源已确定;

    /// <summary>启动时的询问已有结果，不论问到没有。</summary>
    public static bool 时间源已确定 => 实例 is { _时间源已确定: true };

    public static bool 服务器时间可用 => 时间源已确定 && _使用服务器时间;

    /// <summary>按时间给的、每天限次的，动手之前先问这一句：时间还没有问到，就请玩家稍等。</summary>
    public static bool 时间作数()
    {
        if (!时间源已确定) 告诉玩家.文本提示(正在校对时间);
        return 时间源已确定;
    }

    /// <summary>Unix 秒。没有网络时间就用设备时钟。</summary>
    public static long 获取当前可靠时间戳() => _使用服务器时间
        ? _服务器启动时间戳 + (long)Math.Floor(Clock.RealNow - _启动时本地时间)
        : DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>时间问到之前，还是存档里的那一天：设备时钟也许不准。</summary>
    public static DateOnly 获取北京日期() =>
        !时间源已确定 && DateOnly.TryParseExact(实例?.数据?.通用.上次每日重置日期, 日期格式, out DateOnly 那天) ? 那天 : 日历上的今天;

    /// <summary>电脑断过电，时钟会退回去：没有网络时间时，日期不早于网络上次说的那一天。</summary>
    static DateOnly 日历上的今天
    {
        get
        {
            // The day turns at midnight in Beijing: 16:30 UTC is already 00:30 on the next date.
            var 今天 = DateOnly.FromDateTime(DateTimeOffset.FromUnixTimeSeconds(获取当前可靠时间戳()).ToOffset(北京时差).DateTime);
            return !_使用服务器时间 && DateOnly.TryParseExact(Preferences.Text(网络日期键), 日期格式, out DateOnly 网络上次说的) && 今天 < 网络上次说的 ? 网络上次说的 : 今天;
        }
    }

    static void 记下网络日期(string 今天)
    {
        // Only a date from the network may become the lower limit, and it is written only when it
        // changes.
        if (!_使用服务器时间 || Preferences.Text(网络日期键) == 今天) return;
        Preferences.Set(网络日期键, 今天);
        Preferences.Save();
    }

    /// <summary>每日重置和每日次数所用的日期，yyyy-MM-dd。</summary>
    public static string 获取北京时间日期() => 写日期(获取北京日期());

    internal static string 写日期(DateOnly 日期) => 日期.ToString(日期格式, CultureInfo.InvariantCulture);

    void 启动时间已返回(long 毫秒)
    {
        _使用服务器时间 = 毫秒 > 0;
        if (_使用服务器时间)
        {
            _服务器启动时间戳 = 毫秒 / 1000;
            _启动时本地时间 = Clock.RealNow;
            Log.Info("服务器时间戳: {0}", _服务器启动时间戳);
        }
        else
        {
            Log.Warning("获取服务器时间失败，使用本地时间执行每日重置");
            // Each failure schedules the next request, so asking goes on until one succeeds.
            Run(过会儿再问());
        }
        _时间源已确定 = true;
        // Loading and the time request may finish in either order; here the reset starts if
        // loading came first.
        if (_存档加载完成) 执行启动每日重置一次();
    }

    /// <summary>开机时网络也许还没连上，而游戏一开就是几天。</summary>
    static IEnumerator<Wait> 过会儿再问()
    {
        yield return Wait.RealSeconds(再问间隔);
        时间戳.自动获取时间戳(毫秒 => 实例?.启动时间已返回(毫秒));
    }

    /// <summary>
    /// Clearing the flag is enough, since the anchor is read only while it is set.
    /// </summary>
    [BeforeFirstScene]
    static void 忘记服务器时间() => _使用服务器时间 = false;
}
