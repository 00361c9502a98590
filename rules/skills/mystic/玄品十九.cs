// 落日升明幡
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品十九() : 技能基类(2019,
    (5, "法术伤害+200%"),
    (10, "法术伤害加成百分比增加+20%"),
    (20, "持续次数提升至4次"))
{
    /// <summary>
    /// Level 10 gives 0.1 + 0.2 = 0.3, and level 20 gives 0.3 + 10 × 0.04 = 0.7.
    /// </summary>
    static readonly 技能成长 法术伤害加成 = new(0.1, 0, 0.04, (10, 0.2));
    static readonly 技能成长 持续次数 = new(3, (20, 1));
    static readonly 技能成长 技能倍率 = new(6.2, 1.2, 0, (5, 2));

    public override string 获取基础描述(int 等级) =>
        $"法术伤害加成+{法术伤害加成[等级]:P0}，本次及之后共持续{持续次数[等级]}次法术伤害，"
        + $"并造成{技能倍率[等级]:P0}法术攻击的法术伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Must come before the attack: the description counts this spell hit as the first of the
        // three, or four from level 20.
        角色.添加Buff(新Buff("skill_1040_spell_damage_bonus", 法术伤害加成百分比, 法术伤害加成[技能等级], 持续次数[技能等级], 按法术伤害次数));
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
    }
}
