// 三叠浪·落霞
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品八() : 技能基类(2008,
    (5, "增加200%造成的物理伤害"),
    (10, "普攻伤害+200%"),
    (15, "普攻增伤持续次数提升至3次"))
{
    static readonly 技能成长 技能伤害倍率 = new(1.8, 0.8, 0, (5, 2));
    static readonly 技能成长 普攻增伤次数 = new(1, (15, 2));
    /// <summary>
    /// Stays at 2 until level 10 raises it to 4, then grows by 0.4 a level to 8 at level 20.
    /// </summary>
    static readonly 技能成长 普攻增伤倍率 = new(2, 0, 0.4, (10, 2));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能伤害倍率[等级]:P0}物理攻击的物理伤害，并使下{普攻增伤次数[等级]}次普通攻击伤害增加{普攻增伤倍率[等级]:P0}。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 物理伤害, 技能伤害倍率[技能等级], 技能名称);
        // Counted by normal attacks, so it serves the blows that follow this skill: one, or 1 + 2
        // = 3 from level 15.
        角色.添加Buff(新Buff("skill_1028_normal_attack_bonus", 普攻伤害加成, 普攻增伤倍率[技能等级], 普攻增伤次数[技能等级], 按普攻次数));
    }
}
