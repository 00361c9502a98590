// 万道崩灭·尊
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A single physical hit that always crits, turns the caster's crit rate into crit damage and may
/// ignore some defence. The two buffs last one physical hit and have to be added before it.
/// </summary>
public sealed class 仙品二() : 技能基类(4002,
    (5, "技能倍率+1000%"),
    (10, "物理暴击伤害倍率+300%"),
    (15, "暴击率转暴击伤害比例提升至1:8"),
    (20, "无视怪物防御+20%"))
{
    static readonly 技能成长 技能倍率 = new(5, 3, 0, (5, 10));
    /// <summary>
    /// Each point of crit rate becomes 5 of crit damage, and 5 + 3 = 8 from level 15.
    /// </summary>
    static readonly 技能成长 暴击率转暴伤比例 = new(5, (15, 3));
    static readonly 技能成长 技能额外暴伤加成 = new(2, 0, 0.5, (10, 3));
    static readonly 技能成长 无视防御比例 = new(0, (20, 0.2));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害（必定暴击），"
        + $"自身的物理暴击率按1:{暴击率转暴伤比例[等级]}转化为物理暴击伤害，"
        + $"且该技能额外获得{技能额外暴伤加成[等级]:P0}物理暴击伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Read before the forced-crit buff goes on, which would otherwise push it to 100%. Clamped
        // to 0 to 1: a rate of 30% at 1:5 adds 1.5, or 150% crit damage, and anything above 100%
        // adds no more.
        float 暴击率 = (float)Math.Clamp(角色.返回当前属性(属性.物理暴击), 0, 1);
        float 暴击伤害 = 技能额外暴伤加成[技能等级] + 暴击率 * 暴击率转暴伤比例[技能等级];
        角色.添加Buff(新Buff("skill_1067_force_phy_crit", 物理暴击率加成, 1, 1, 按物理伤害次数));
        角色.添加Buff(新Buff("skill_1067_phy_crit_damage_bonus", 物理暴击伤害加成, 暴击伤害, 1, 按物理伤害次数));
        角色.技能攻击无视防御比例(目标, 物理伤害, 技能倍率[技能等级], 无视防御比例[技能等级], 技能名称);
    }
}
