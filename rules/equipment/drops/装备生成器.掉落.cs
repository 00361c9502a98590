/*
 * Turns a stage number and a 神迹 level into a dropped item. 生成掉落装备 decides whether anything drops
 * and rolls the quality, 生成指定品质掉落装备 picks slot and tier, and 生成装备 builds the item. The set affix
 * is attached last, because 应用新版掉落数据 clears it.
 */
using Ink;

namespace 青砚山;

/// <summary>敌人掉什么装备：等阶看关卡，品质看神迹。</summary>
public static partial class 装备生成器
{
    const float 小怪掉落概率 = 0.1f;

    /// <summary>首领必掉；小怪多半不掉，为空。</summary>
    public static 装备实例? 生成掉落装备(int 关卡, int 神迹等级, bool 是小怪) =>
        !是小怪 || Dice.Rules.Chance(小怪掉落概率) ? 生成指定品质掉落装备(关卡, 随机品质(神迹等级)) : null;

    public static 装备实例 生成指定品质掉落装备(int 关卡, 装备品质 品质)
    {
        // The upper bound of Int is exclusive, so 0 to 5 covers the 装备类型 values; a new slot needs
        // a higher bound.
        装备实例 装备 = 生成装备((装备类型)Dice.Rules.Int(0, 6), 获取等阶(关卡), 品质);
        if (品质 == 装备品质.套装) 装备.套装词缀 = new(装备配置库.随机套装类型(), 获取套装阶级(关卡));
        return 装备;
    }

    public static 装备实例 生成装备(装备类型 类型, int 等阶, 装备品质 品质)
    {
        var 装备 = new 装备实例(类型, 等阶);
        // Must precede the affix roll, which reads 品质 for the number of open slots and would
        // otherwise be wiped.
        装备.应用新版掉落数据(品质, 随机强化次数(品质));
        装备.生成新版掉落词缀();
        return 装备;
    }

    public static 装备品质 随机品质(int 神迹等级)
    {
        IReadOnlyList<float> 概率 = 获取神迹品质概率(神迹等级);
        // Scaling by the sum means the weights need not add up to one. With weights 60, 30, 10 and
        // a roll of 0.7, 点 is 70; the running total passes it at 90, giving index 1.
        float 点 = 概率.Sum() * Dice.Rules.Float(), 累计 = 0;
        for (int 品质 = 0; 品质 < 概率.Count; 品质++)
        {
            累计 += 概率[品质];
            if (累计 > 点) return (装备品质)品质;
        }
        // Reached when no running total exceeds 点, as with weights that are all zero or through
        // float rounding.
        return 装备品质.套装;
    }

    /// <summary>每十关一阶。</summary>
    public static int 获取等阶(int 关卡) => Math.Clamp((关卡 - 1) / 10 + 1, 1, 装备实例.最高等阶);

    static int 获取套装阶级(int 关卡) => 关卡 switch { > 350 => 5, > 300 => 4, > 250 => 3, > 200 => 2, _ => 1 };

    static int 随机强化次数(装备品质 品质) => 品质 switch
    {
        装备品质.凡品 => Dice.Rules.Int(3, 6),
        装备品质.玄品 => Dice.Rules.Int(4, 7),
        装备品质.天品 => Dice.Rules.Int(4, 9),
        装备品质.仙品 => Dice.Rules.Int(5, 11),
        _ => Dice.Rules.Int(8, 17),
    };

    /// <summary>
    /// Adding one keeps the multiplier at 1 for quality value 0, so prices and yields built on it
    /// do not vanish.
    /// </summary>
    public static int 获取品质倍率(装备品质 品质) => (int)品质 + 1;

    /// <summary>这一品质有几个洗练槽开着。</summary>
    public static int 获取可洗练词缀数量(装备品质 品质) => Math.Min((int)品质, 装备实例.可洗练词缀槽数);
}
