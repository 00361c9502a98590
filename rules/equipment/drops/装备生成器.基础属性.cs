/*
 * Supplies the numbers from which base attributes are built: a value by tier, a ratio by slot, a
 * percentage per enhancement and the kinds a slot carries. 装备实例.获取基础属性 multiplies value and ratio,
 * then applies the percentages one enhancement at a time. Out-of-range tiers and enhancement
 * numbers are clamped to the nearest valid one.
 */
namespace 青砚山;

/// <summary>等阶、部位和强化怎样定基础属性。</summary>
public static partial class 装备生成器
{
    /// <summary>
    /// Index 0 is a filler so that the index equals the enhancement's number; the last entry is for
    /// the sixteenth.
    /// </summary>
    static readonly float[] 强化百分比 =
        [0, 0.02f, 0.02f, 0.02f, 0.02f, 0.03f, 0.04f, 0.05f, 0.05f, 0.08f, 0.08f, 0.08f, 0.08f, 0.08f, 0.08f, 0.1f, 0.1f];

    public static float 获取基础值(int 等阶)
    {
        // Tier 26 gives 级 = 25, so 2500 + 100 + 0.5 * 750 = 2975; tier 1 gives 100. 级 is a float
        // so that 级 / 50 keeps its fraction.
        float 级 = Math.Clamp(等阶, 1, 装备实例.最高等阶) - 1;
        return 级 * 100 + 100 + 级 / 50 * (级 / 50 * 1500);
    }

    public static float 获取部位比例(装备类型 类型) => 类型 switch
    {
        装备类型.头盔 => 1 / 3f,
        装备类型.衣服 => 1.5f,
        装备类型.项链 or 装备类型.戒指 => 0.5f,
        装备类型.鞋子 => 10,
        _ => 1,
    };

    /// <summary>第几次强化，加百分之多少。</summary>
    public static float 获取强化百分比(int 第几次) => 强化百分比[Math.Clamp(第几次, 0, 强化百分比.Length - 1)];

    public static IReadOnlyList<属性列表> 获取基础属性种类(装备类型 类型) => 类型 switch
    {
        装备类型.头盔 => [属性列表.法术攻击],
        装备类型.衣服 => [属性列表.物理防御, 属性列表.法术防御],
        装备类型.项链 or 装备类型.戒指 => [属性列表.物理穿透, 属性列表.法术穿透],
        装备类型.武器 => [属性列表.物理攻击],
        装备类型.鞋子 => [属性列表.生命值],
        _ => [],
    };
}
