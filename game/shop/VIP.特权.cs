/*
 * Looks up the benefits of the current VIP level, read from the save at each call, so a new level
 * counts at once.
 */
namespace 青砚山;

/// <summary>各级 VIP 平日里的好处，从 VIP1 排到 VIP7。</summary>
public static partial class VIP
{
    /// <summary>没有存档时是一级。</summary>
    public static int VIP等级 => 存档系统.实例?.数据?.通用.VIP等级 ?? 1;

    /// <summary>
    /// A share to be added, not a whole factor: 快捷_异宝 adds the 1.
    /// </summary>
    public static float 获取铜币加成() => 按等级(0, 0.1f, 0.2f, 0.5f, 0.8f, 1, 1.5f);
    public static float 获取异宝碎片加成() => 按等级(0, 0.1f, 0.2f, 0.5f, 0.8f, 1, 1.5f);
    public static float 获取内力精华收益加成() => 按等级(0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f);
    public static float 获取小怪命魂掉落概率加成() => 按等级(0, 0, 0.1f, 0.1f, 0.2f, 0.2f, 0.2f);
    public static int 获取Boss命魂额外掉落数量() => 按等级(0, 0, 0, 0, 0, 1, 1);

    /// <summary>离线收益最多攒这么久。</summary>
    public static long 获取最大离线秒数() => 3600 * 按等级(4, 8, 10, 12, 12, 12, 12);

    /// <summary>洗练时给三条挑，不然两条。</summary>
    public static bool 可洗练三条 => VIP等级 >= 4;

    /// <summary>
    /// Needs one value per level, in order: level 4 reads index 3, which for 获取铜币加成 is 0.5. A level
    /// below 1 or past the list throws.
    /// </summary>
    static 值 按等级<值>(params ReadOnlySpan<值> 各级) => 各级[VIP等级 - 1];
}
