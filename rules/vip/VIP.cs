/*
 * Turns experience into a VIP level and a level into its table row, holding both at 1 or above.
 */
namespace 青砚山;

/// <summary>VIP：看广告得经验，等级带来各项加成。</summary>
public static partial class VIP
{
    public const int 最大VIP等级 = 7;

    /// <summary>
    /// Counts the thresholds reached, so a level equals the number of rows passed.
    /// </summary>
    public static int 计算等级(int 经验) => Math.Max(1, VIP等级表.Count(级 => 经验 >= 级.经验阈值));

    /// <summary>过了最高一级，就是最高一级。</summary>
    public static VIP等级信息 获取VIP等级信息(int 等级) => VIP等级表[Math.Clamp(等级, 1, 最大VIP等级) - 1];
}
