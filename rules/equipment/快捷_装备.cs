/*
 * Reads the worn equipment, by slot or summed over the set. Slot, attribute and set-bonus reads go
 * through 当前套, which prefers a trial set over the saved one, so 试穿 can run a calculation as if
 * other pieces were worn.
 */
namespace 青砚山;

/// <summary>身上的装备，按格子取。</summary>
public static class 快捷_装备
{
    static List<装备实例?>? 试穿的一套;

    public static 装备数据? 当前数据 => 存档系统.实例?.数据?.装备;

    public static List<装备实例?>? 当前套 => 试穿的一套 ?? 当前数据?.获取当前套装备();

    /// <summary>当作身上穿的是这一套，算一个数。</summary>
    public static double 试穿(List<装备实例?> 一套, Func<double> 算)
    {
        // The trial set is static state, so 算 must finish reading before it returns; a lazy
        // sequence enumerated later would see the saved set again.
        试穿的一套 = 一套;
        try { return 算(); }
        finally { 试穿的一套 = null; }
    }

    static 装备实例? 获取(int index) => 当前套?.ElementAtOrDefault(index);

    public static 装备实例? 获取装备By类型(装备类型 类型) => 获取(装备数据.装备类型转列表索引(类型));

    public static 装备实例? 武器 => 获取装备By类型(装备类型.武器);
    public static 装备实例? 衣服 => 获取装备By类型(装备类型.衣服);
    public static 装备实例? 头盔 => 获取装备By类型(装备类型.头盔);
    public static 装备实例? 鞋子 => 获取装备By类型(装备类型.鞋子);
    public static 装备实例? 戒指 => 获取装备By类型(装备类型.戒指);
    public static 装备实例? 项链 => 获取装备By类型(装备类型.项链);

    /// <summary>身上每件的最终属性，一件接一件。</summary>
    public static IEnumerable<KeyValuePair<属性列表, float>> 获取装备属性汇总() =>
        当前套?.OfType<装备实例>().SelectMany(装备 => 装备.获取最终属性()) ?? [];

    public static IEnumerable<KeyValuePair<属性列表, float>> 获取套装属性汇总() => 装备配置库.计算套装属性(当前套 ?? []);

    public static float 获取套装概率(套装特效类型 特效) => 装备配置库.计算套装概率(当前套 ?? [], 特效);

    public static List<装备实例?>? 获取套装备(int 套索引) => 当前数据?.获取套装备(套索引);
}
