// 左右互搏
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>
/// Buffs the caster according to current health and makes no attack: high health gives more damage
/// dealt, low health less damage taken.
/// </summary>
public sealed class 天品十六() : 技能基类(3018, (5, "增伤倍率额外+100%"), (10, "所有效果持续次数提升至4次"))
{
    const float 高血 = 0.6f;
    const float 低血 = 0.2f;
    static readonly 技能成长 高血增伤倍率 = new(1.3, 0.3, 0, (5, 1));
    static readonly 技能成长 低血减伤倍率 = new(0.1, 0, 0.02);
    /// <summary>
    /// Shared by both buffs: 3 uses, and 4 from level 10.
    /// </summary>
    static readonly 技能成长 持续次数 = new(3, (10, 1));

    public override string 获取基础描述(int 等级) =>
        $"触发时，若当前生命值大于{高血:P0}，增伤+{高血增伤倍率[等级]:P0}，持续{持续次数[等级]}次造成伤害；"
        + $"若当前生命值小于等于{低血:P0}，减伤+{低血减伤倍率[等级]:P0}，持续{持续次数[等级]}次受到伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        float 比例 = 角色.生命比例;
        // Above 60% only the damage bonus applies, and at 20% or below only the reduction.
        // Anything between gives nothing, exactly 60% included, so the two are never added by the
        // same cast.
        if (比例 > 高血) 角色.添加Buff(新Buff("skill_1064_high_hp_damage_bonus", 增伤加成, 高血增伤倍率[技能等级], 持续次数[技能等级], 按造成伤害次数));
        if (比例 <= 低血) 角色.添加Buff(新Buff("skill_1064_low_hp_damage_reduction", 减伤加成, 低血减伤倍率[技能等级], 持续次数[技能等级], 按受击伤害次数));
    }
}
