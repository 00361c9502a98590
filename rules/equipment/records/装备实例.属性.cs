/*
 * Computes an item's attributes in two stages. 获取基础属性 builds the base from tier, slot, multiplier
 * and enhancements, and 应用所有词缀 adds the affixes into that same dictionary. The public variants
 * differ in how many enhancements count and whether the base is included; set effects are not part
 * of these totals.
 */
namespace 青砚山;

/// <summary>一件装备给主角加多少。</summary>
public sealed partial class 装备实例
{
    /// <summary>强化过的基础属性，再加所有词缀。</summary>
    public Dictionary<属性列表, float> 获取最终属性() => 应用所有词缀(获取最终基础属性());

    public Dictionary<属性列表, float> 获取词缀属性() => 应用所有词缀([]);

    public Dictionary<属性列表, float> 获取不含强化属性() => 应用所有词缀(获取基础属性(已强化: 0));

    public Dictionary<属性列表, float> 获取最终基础属性() => 获取基础属性(已强化次数);

    /// <summary>强化一次，先乘后加，下一次再在它上面算。</summary>
    public Dictionary<属性列表, float> 获取基础属性(int 已强化)
    {
        float 比例 = 装备生成器.获取部位比例(类型), 数值 = 装备生成器.获取基础值(当前等级) * 比例 * (基础属性倍率 > 0 ? 基础属性倍率 : 1);
        float 每次增加 = 比例 * (MathF.Pow(当前等级, 0.75f) * 50);
        // Gains compound, so the order matters. A tier 1 weapon with multiplier 0.5 starts at 50,
        // then reaches 50 * 1.02 + 50 = 101, then 153.02.
        for (int 次 = 1; 次 <= 已强化; 次++) 数值 = 数值 * (1 + 装备生成器.获取强化百分比(次)) + 每次增加;
        // Each kind gets the full value; clothes give it to both defences without splitting it.
        return 装备生成器.获取基础属性种类(类型).ToDictionary(种类 => 种类, _ => 数值);
    }

    Dictionary<属性列表, float> 应用所有词缀(Dictionary<属性列表, float> 属性)
    {
        foreach (词缀数据? 词缀 in (IEnumerable<词缀数据?>)[.. 不可洗练词缀, .. 可洗练词缀, 附魔词缀])
            if (词缀 is { } 有) 属性[有.属性类型] = 属性.GetValueOrDefault(有.属性类型) + 有.数值;
        return 属性;
    }
}
