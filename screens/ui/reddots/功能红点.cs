namespace 青砚山;

/// <summary>不记在存档里的红点：按钮问它背后的功能，现在有没有可做可领的。各功能启动时登记自己；给新手的指点也从这里来。</summary>
public static class 功能红点
{
    static readonly Dictionary<string, (Func<bool> 有事可做, Func<指点> 怎样做)> 来源 = [];

    public static void 登记(string 功能, Func<bool> 有事可做, Func<指点> 怎样做) => 来源[功能] = (有事可做, 怎样做);

    /// <summary>还锁着的功能没有。</summary>
    public static bool 有(string 功能) => 存档系统.实例?.数据 != null && 功能开放.已开放(红点系统.功能开放关卡.GetValueOrDefault(功能))
        && 来源.TryGetValue(功能, out var 问) && 问.有事可做();

    /// <summary>头一回开放还没进去过，或者有事可做。</summary>
    public static bool 该亮(string? 功能) => 功能 != null && (红点系统.是否功能首次开放未读(功能) || 有(功能));

    /// <summary>现在有事可做的每一个功能，怎样去做。</summary>
    public static IEnumerable<指点> 各指点 => 来源.Where(static 项 => 有(项.Key)).Select(static 项 => 项.Value.怎样做());
}
