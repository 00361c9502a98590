// 冷月横江刀
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// Buffs are added before the attack because the description counts this strike among the boosted
/// hits; attacking first would leave it without them.
/// </summary>
public sealed class 玄品九() : 技能基类(2009,
    (5, "造成的物理伤害+200%"),
    (10, "物理暴击伤害+100%"),
    (20, "持续次数提升至4次"))
{
    /// <summary>
    /// Flat until level 10, then 0.04 a level: level 15 gives 0.1 + 5 × 0.04 = 0.3.
    /// </summary>
    static readonly 技能成长 暴击率 = new(0.1, 0, 0.04);
    static readonly 技能成长 物理爆伤加成 = new(1, 0, 0.2, (10, 1));
    static readonly 技能成长 持续次数 = new(3, (20, 1));
    /// <summary>
    /// Level 5 gives 1.8 + 4 × 0.8 + 2 = 7.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(1.8, 0.8, 0, (5, 2));

    public override string 获取基础描述(int 等级) =>
        $"物理暴击率+{暴击率[等级]:P0}、物理暴击伤害+{物理爆伤加成[等级]:P0}，"
        + $"本次及之后共持续{持续次数[等级]}次物理伤害，并造成{技能倍率[等级]:P0}物理攻击的物理伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.添加Buff(新Buff("skill_1029_phy_crit", 物理暴击率加成, 暴击率[技能等级], 持续次数[技能等级], 按物理伤害次数));
        角色.添加Buff(新Buff("skill_1029_phy_crit_damage", 物理暴击伤害加成, 物理爆伤加成[技能等级], 持续次数[技能等级], 按物理伤害次数));
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
    }
}
