// 天地游龙·流
using Ink;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>
/// Moves the caster by a random number of grids, triggers the skills passed on the way and
/// strengthens them with two damage buffs.
/// </summary>
public sealed class 仙品十() : 技能基类(4011,
    (5, "瞬移距离提升至1-2格"),
    (10, "技能物理/法术伤害加成百分比额外+10%"),
    (15, "技能物理/法术伤害加成百分比额外+20%"),
    (20, "瞬移距离提升至1-3格"))
{
    /// <summary>
    /// Reaches 1 grid at first, 2 from level 5 and 3 from level 20.
    /// </summary>
    static readonly 技能成长 最大瞬移格子数 = new(1, (5, 1), (20, 1));
    static readonly 技能成长 每格技能伤害加成 = new(0.14, 0.04, 0.04, (10, 0.1), (15, 0.2));

    public override string 获取基础描述(int 等级) =>
        $"瞬移至后方1-{最大瞬移格子数[等级]}格（逐格瞬间触发中间所有技能，含特殊技能），"
        + $"并使瞬移触发的技能获得{每格技能伤害加成[等级]:P0}物理与法术伤害加成。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Without a 现场 there is nowhere to move, so nothing happens and no buff is left behind.
        if (角色.现场 is not { } 现场) return;
        // One is added to the upper bound so that the roll covers the 1 to N grids the description
        // promises.
        int 格数 = Dice.Rules.Int(1, (int)最大瞬移格子数[技能等级] + 1);
        // Both buffs last exactly as many steps as the jump and are added first, so the skills on
        // the way gain from them and later steps do not.
        角色.添加Buff(新Buff("skill_1075_step_phy_damage_bonus", 物理伤害加成百分比, 每格技能伤害加成[技能等级], 格数, 按经过格子次数));
        角色.添加Buff(新Buff("skill_1075_step_spell_damage_bonus", 法术伤害加成百分比, 每格技能伤害加成[技能等级], 格数, 按经过格子次数));
        现场.瞬移并触发经过格子固定(格数);
    }
}
