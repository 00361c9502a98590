// 三叠浪·浮萍
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A physical hit followed by a bonus for the coming normal attacks. All three growth values also
/// feed the description and the trigger log.
/// </summary>
public sealed class 凡品七() : 技能基类(1007, (10, "普攻伤害额外+100%"), (20, "普攻增伤持续次数+1"))
{
    static readonly 技能成长 技能伤害倍率 = new(1.4, 0.4, 0);
    /// <summary>
    /// Starts at 2 attacks and gains 1 at level 20, making 3.
    /// </summary>
    static readonly 技能成长 普攻增伤次数 = new(2, (20, 1));
    static readonly 技能成长 普攻增伤倍率 = new(1, 0, 0.2, (10, 1));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能伤害倍率[等级]:P0}物理攻击的物理伤害，并使下{普攻增伤次数[等级]}次普通攻击伤害增加{普攻增伤倍率[等级]:P0}。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 物理伤害, 技能伤害倍率[技能等级], 技能名称);
        // Uses are spent per normal attack, so the skill's own hit does not use one up.
        角色.添加Buff(新Buff("skill_1007_normal_attack_bonus", 普攻伤害加成, 普攻增伤倍率[技能等级], 普攻增伤次数[技能等级], 按普攻次数));
        记录触发(技能等级, $"技能伤害倍率:{技能伤害倍率[技能等级]:P0}，普攻增伤:{普攻增伤倍率[技能等级]:P0}，持续{普攻增伤次数[技能等级]}次普攻");
    }
}
