// 聚沙成塔·煞
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>
/// Raises the caster's physical and spell damage equally for 10 grid steps, without attacking. The
/// second-trigger rule is only declared by 是否二次触发生效; the cast itself does not check it.
/// </summary>
public sealed class 天品十七() : 技能基类(3019, (5, "伤害加成额外+10%"), (10, "伤害加成额外+20%"))
{
    const int 持续格数 = 10;
    static readonly 技能成长 伤害加成倍率 = new(0.11, 0.01, 0.01, (5, 0.1), (10, 0.2));

    public override bool 是否二次触发生效 => true;

    public override string 获取基础描述(int 等级) =>
        $"首次触发无效果，再次触发后使物理与法术伤害加成百分比都提高{伤害加成倍率[等级]:P0}，持续{持续格数}格，"
        + "每经过1格减少1次。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Two buffs with separate keys, since each damage type has its own effect; keep their
        // value and duration equal, as the description names only one of each.
        角色.添加Buff(新Buff("skill_1065_step_decay_phy_bonus", 物理伤害加成百分比, 伤害加成倍率[技能等级], 持续格数, 按经过格子次数));
        角色.添加Buff(新Buff("skill_1065_step_decay_spell_bonus", 法术伤害加成百分比, 伤害加成倍率[技能等级], 持续格数, 按经过格子次数));
    }
}
