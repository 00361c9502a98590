namespace 青砚山;

/// <summary>不记在存档里的红点：按钮问它背后的功能，现在有没有可做可领的。各功能启动时登记自己。</summary>
public static class 功能红点
{
    static readonly Dictionary<string, Func<bool>> 来源 = [];

    public static void 登记(string 功能, Func<bool> 有事可做) => 来源[功能] = 有事可做;

    public static bool 有(string 功能) => 存档系统.实例?.数据 != null && 来源.TryGetValue(功能, out Func<bool>? 问) && 问();
}
