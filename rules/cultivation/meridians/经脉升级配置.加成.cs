/*
 * Works out one meridian's bonus, upgrade cost and display text from its configured base values.
 */
namespace 青砚山;

public sealed partial record 经脉升级配置
{
    /// <summary>
    /// Levels 1 to 10 give one share, 11 to 20 two.
    /// </summary>
    float 计算单级属性增量(int 目标等级) => 阶段单级基础值 * (((Math.Clamp(目标等级, 1, 经脉升级系统.最大等级) - 1) / 10) + 1);

    public float 计算突破属性增量(int 突破次数) => 突破基础值 * Math.Clamp(突破次数, 1, 经脉升级系统.最大突破次数);

    /// <summary>一级一级、一次一次地加起来。</summary>
    public float 计算累计属性加成(int 目标等级, int 已突破次数)
    {
        float 加成 = 0;
        // Level 12 with one breakthrough sums to 10 × 1 + 2 × 2 = 14 level shares plus 1
        // breakthrough share.
        for (int 等级 = 1; 等级 <= Math.Min(目标等级, 经脉升级系统.最大等级); 等级++) 加成 += 计算单级属性增量(等级);
        for (int 突破 = 1; 突破 <= Math.Min(已突破次数, 经脉升级系统.最大突破次数); 突破++) 加成 += 计算突破属性增量(突破);
        return 加成;
    }

    /// <summary>升到这一级，四种命魂各要多少就是几级。</summary>
    public Dictionary<经脉颜色, int> 获取升级消耗(int 目标等级) => 所需经脉颜色.Order().ToDictionary(颜色 => 颜色, _ => 目标等级);

    public string 格式化属性值(float 数值) => 属性类型.是百分比() ? $"{数值 * 100:0.#}%" : $"{数值:0.##}";
}
