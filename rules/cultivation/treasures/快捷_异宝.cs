/*
 * Looks up treasures in the save's owned and broken lists; without a save both read as empty, so
 * counts are 0 and every configured treasure is undiscovered.
 */
namespace 青砚山;

/// <summary>收集到的异宝。</summary>
public static partial class 快捷_异宝
{
    public static 异宝数据? 当前数据 => 存档系统.实例?.数据?.异宝;

    public static List<存档异宝类> 所有异宝 => 当前数据?.已拥有 ?? [];
    public static List<存档异宝类> 破碎异宝库 => 当前数据?.破碎库 ?? [];

    public static int 获取当前异宝数量() => 所有异宝.Count;
    static int 获取当前破碎异宝数量() => 破碎异宝库.Count;

    /// <summary>抽到过的，破碎了也算。</summary>
    public static int 获取当前所有异宝数量() => 获取当前异宝数量() + 获取当前破碎异宝数量();

    /// <summary>从没有抽到过的。</summary>
    public static 异宝配置类[] 未发现的异宝 => [.. 异宝配置库.全部.Where(static 异宝 => 获取已拥有异宝(异宝.id) == null && 获取破碎异宝(异宝.id) == null)];

    public static 存档异宝类? 获取已拥有异宝(int id) => 所有异宝.Find(异宝 => 异宝.id == id);
    static 存档异宝类? 获取破碎异宝(int id) => 破碎异宝库.Find(异宝 => 异宝.id == id);
}
