/*
 * Holds the loaded save behind one static instance; 数据 is null while none is loaded, so readers
 * must allow for it.
 */
namespace 青砚山;

public sealed partial class 存档系统
{
    public const int 当前数据结构版本 = 1;

    public static 存档系统? 实例 { get; private set; }

    public 游戏数据? 数据 { get; private set; }
    public string? 绑定账号指纹 { get; private set; }

    bool _本次加载需要迁移保存;

    /// <summary>
    /// Uses a fixed eight-hour offset, not the device's time zone: 17:00 UTC already counts as the
    /// next day.
    /// </summary>
    public static DateOnly 获取北京日期() => DateOnly.FromDateTime(DateTimeOffset.UtcNow.ToOffset(TimeSpan.FromHours(8)).DateTime);
    public bool 准备账号退出(out string? 错误) { 错误 = null; return true; }
    public void 检测到账号变化并退出(string? 原因) => 数据 = null;
}
