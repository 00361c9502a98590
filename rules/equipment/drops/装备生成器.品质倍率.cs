/*
 * Maps quality to the base attribute multiplier, either rolled within the quality's range or taken
 * at its midpoint.
 */
using Ink;

namespace 青砚山;

/// <summary>各品质的基础属性倍率。</summary>
public static partial class 装备生成器
{
    /// <summary>
    /// Neighbouring ranges meet at their ends, so a better quality does not roll below a worse one.
    /// </summary>
    static (float 最小值, float 最大值) 获取品质基础倍率区间(装备品质 品质) => 品质 switch
    {
        <= 装备品质.凡品 => (0.3f, 0.5f),
        装备品质.玄品 => (0.5f, 0.7f),
        装备品质.天品 => (0.7f, 1.0f),
        装备品质.仙品 => (1.0f, 1.3f),
        _ => (1.3f, 1.5f),
    };

    /// <summary>
    /// Each value is the midpoint of the matching range, such as (0.7 + 1.0) / 2 = 0.85, so both
    /// tables must change together.
    /// </summary>
    public static float 获取品质基础倍率中值(装备品质 品质) => 品质 switch
    {
        <= 装备品质.凡品 => 0.4f,
        装备品质.玄品 => 0.6f,
        装备品质.天品 => 0.85f,
        装备品质.仙品 => 1.15f,
        _ => 1.4f,
    };

    public static float 随机品质基础倍率(装备品质 品质)
    {
        var (最小值, 最大值) = 获取品质基础倍率区间(品质);
        return Dice.Rules.Float(最小值, 最大值);
    }
}
