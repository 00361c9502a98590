/*
 * Computes a skill's number at a level from a start value, two per-level slopes that meet at level
 * 10, and unlock amounts; skill effects and descriptions both read it through the indexer.
 */
namespace 青砚山;

/// <summary>随技能等级成长的数值：一级时多少，到十级为止每级加几，十级以后每级加几，到了某几级再各加几。</summary>
public sealed class 技能成长(double 初始, double 前十级每级, double 后十级每级, params (int 等级, double 增加)[] 解锁)
{
    public const int 最高等级 = 20;
    const int 转折等级 = 10;

    /// <summary>只在那几级变。</summary>
    public 技能成长(double 初始, params (int 等级, double 增加)[] 解锁) : this(初始, 0, 0, 解锁) { }

    public float this[int 技能等级]
    {
        get
        {
            // Level 0 reads as 1 and level 25 as 20.
            技能等级 = Math.Clamp(技能等级, 1, 最高等级);
            double 数值 = 初始
                + 前十级每级 * (Math.Min(技能等级, 转折等级) - 1)
                + 后十级每级 * Math.Max(0, 技能等级 - 转折等级);
            foreach (var (等级, 增加) in 解锁)
            {
                // Unlocks accumulate: with (5, 1) and (10, 2), level 10 adds 3.
                if (技能等级 >= 等级) 数值 += 增加;
            }
            return (float)数值;
        }
    }
}
