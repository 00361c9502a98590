/*
 * Adds without wrapping and turns computed amounts into whole numbers.
 */
namespace 青砚山;

/// <summary>所有大数目怎样相加、怎样取整，全游戏只此一处。</summary>
public static class 战斗数值
{
    /// <summary>相加，到头为止，不回绕。</summary>
    public static long 饱和相加(long 左值, long 右值)
    {
        // Compares by subtraction before adding, so the test itself cannot overflow.
        if (右值 > 0 && 左值 > long.MaxValue - 右值) return long.MaxValue;
        if (右值 < 0 && 左值 < long.MinValue - 右值) return long.MinValue;
        return 左值 + 右值;
    }

    /// <summary>
    /// Two ints always fit into a long, so the sum is exact before it is clamped.
    /// </summary>
    public static int 饱和相加(int 左值, int 右值) => (int)Math.Clamp((long)左值 + 右值, int.MinValue, int.MaxValue);

    /// <summary>算出来的数目取整：逢半进一，正数至少是一。</summary>
    public static long 量化(double 原始值)
    {
        // Written as a negated test so that NaN gives 0 along with zero and negatives.
        if (!(原始值 > 0)) return 0;
        // This is 2 to the 63rd, one more than long can hold, so it must not reach the cast.
        if (原始值 >= 9.223372036854776e18) return long.MaxValue;
        // 0.2 rounds to 0 and is lifted to 1; 2.5 gives 3.
        return Math.Max(1, (long)Math.Round(原始值, MidpointRounding.AwayFromZero));
    }
}
