/*
 * Pairs a skill's text with its effect; growing skills get their current value written into the
 * description.
 */
namespace 青砚山;

/// <summary>一种灵兽技能：四十七种只加属性，其余在战斗中另有作用。</summary>
public sealed partial record 灵兽技能基类(
    int 技能ID, string 技能名称, 灵兽技能品质 技能品质, string 技能描述, 技能效果接口 效果)
{
    /// <summary>
    /// Null for effects other than plain attribute bonuses, which callers use to tell them apart.
    /// </summary>
    public 进入战斗属性加成效果? 属性加成 => 效果 as 进入战斗属性加成效果;

    /// <summary>会成长的技能，写明此刻加多少。</summary>
    public string 获取显示描述(int 最高已通关大关卡)
    {
        if (属性加成 is null) return 技能描述;
        float 数值 = 属性加成.获取实际数值(最高已通关大关卡);
        return 技能描述.Replace("{实际数值}", 装备配置库.格式化数值(属性加成.属性名, 数值));
    }
}
