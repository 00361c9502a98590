// 武极爆裂枪
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A physical hit that gains extra damage when the caster, not the target, is low on health.
/// </summary>
public sealed class 天品六() : 技能基类(3006, (5, "血量低于30%时触发物理伤害加成"), (10, "血量低于40%时触发物理伤害加成"))
{
    static readonly 技能成长 技能倍率 = new(3.3, 1.3, 0);
    /// <summary>
    /// The pairs add up: 20% at first, 30% from level 5 and 40% from level 10.
    /// </summary>
    static readonly 技能成长 触发血量阈值 = new(0.2, (5, 0.1), (10, 0.1));
    static readonly 技能成长 低血物理伤害加成 = new(0.5, 0, 0.05);

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，当血量低于{触发血量阈值[等级]:P0}时，"
        + $"本次物理伤害获得{低血物理伤害加成[等级]:P0}伤害加成。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Strictly below: at exactly the threshold there is no bonus. The buff lasts one physical
        // hit and goes on before the attack, so this hit uses it.
        if (角色.生命比例 < 触发血量阈值[技能等级])
            角色.添加Buff(新Buff("skill_1054_low_hp_phy_damage_bonus", 物理伤害加成百分比, 低血物理伤害加成[技能等级], 1, 按物理伤害次数));
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
    }
}
