/*
 * Maps a feature's name to a predicate saying whether something waits there. The predicate runs
 * last, after checks for save data and unlocking, so it can count on loaded data.
 */
namespace 青砚山;

/// <summary>不记在存档里的红点：按钮问它背后的功能，现在有没有可做可领的。各功能启动时登记自己。</summary>
public static class 功能红点
{
    static readonly Dictionary<string, Func<bool>> 来源 = [];

    public static void 登记(string 功能, Func<bool> 有事可做) => 来源[功能] = 有事可做;

    /// <summary>还锁着的功能没有。</summary>
    public static bool 有(string 功能) => 存档系统.实例?.数据 != null && 功能开放.已开放(红点系统.功能开放关卡.GetValueOrDefault(功能))
        && 来源.TryGetValue(功能, out Func<bool>? 有事可做) && 有事可做();

    /// <summary>头一回开放还没进去过，或者有事可做。</summary>
    public static bool 该亮(string? 功能) => 功能 != null && (红点系统.是否功能首次开放未读(功能) || 有(功能));
}
