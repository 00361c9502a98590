/*
 * Raises the caster's physical crit rate for a few physical hits and then makes the first of them
 * itself. The buff is therefore added before the attack, and the order must stay that way for this
 * hit to benefit.
 */
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>孤意长拳</summary>
public sealed class 凡品四() : 技能基类(1004, (10, "造成的物理伤害+100%"), (20, "持续4次物理伤害"))
{
    static readonly 技能成长 暴击率加成 = new(0.2, 0, 0.04);
    /// <summary>
    /// Covers this hit and two more; level 20 adds 1, giving the 4 named in the constructor.
    /// </summary>
    static readonly 技能成长 持续次数 = new(3, (20, 1));
    static readonly 技能成长 技能倍率 = new(1.2, 0.2, 0, (10, 1));

    public override string 获取基础描述(int 等级) =>
        $"物理暴击率+{暴击率加成[等级]:P0}，本次及之后共持续{持续次数[等级]}次物理伤害，"
        + $"并造成{技能倍率[等级]:P0}物理攻击的物理伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.添加Buff(新Buff("skill_1004_phy_crit", 物理暴击率加成, 暴击率加成[技能等级], 持续次数[技能等级], 按物理伤害次数));
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
        记录触发(技能等级, $"物理暴击率+{暴击率加成[技能等级]:P0}，持续{持续次数[技能等级]}次物理伤害，造成{技能倍率[技能等级]:P0}物理伤害");
    }
}
