// 聚风成塔
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// Raises the caster's spell attack for a few spell hits and makes the first of them at once.
/// </summary>
public sealed class 凡品十四() : 技能基类(1014, (10, "造成的法术伤害+100%"), (20, "持续4次法术伤害"))
{
    static readonly 技能成长 攻击 = new(1, 0, 0.3);
    /// <summary>
    /// Counts this cast's own hit: 3 means this one and two more, and level 20 makes it 4.
    /// </summary>
    static readonly 技能成长 持续次数 = new(3, (20, 1));
    static readonly 技能成长 技能倍率 = new(2.4, 0.4, 0, (10, 1));

    public override string 获取基础描述(int 等级) =>
        $"法术攻击百分比+{攻击[等级]:P0}，本次及之后共持续{持续次数[等级]}次法术伤害，"
        + $"并造成{技能倍率[等级]:P0}法术攻击的法术伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Has to come before the attack; added afterwards, this hit would miss the bonus and every
        // use would be left for later hits.
        角色.添加Buff(新Buff("skill_1014_spell_atk_percent", 法术攻击百分比加成, 攻击[技能等级], 持续次数[技能等级], 按法术伤害次数));
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        记录触发(技能等级, $"法术攻击百分比+{攻击[技能等级]:P0}，持续{持续次数[技能等级]}次法术伤害，造成{技能倍率[技能等级]:P0}法术伤害");
    }
}
