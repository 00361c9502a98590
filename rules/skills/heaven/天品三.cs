// 苍潭鸣刀·浪
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A physical hit that also makes this and the next physical hits grant the caster a shield.
/// </summary>
public sealed class 天品三() : 技能基类(3003, (5, "技能倍率+500%"), (10, "接下来造成物理伤害时获得护盾次数提升至3次"))
{
    static readonly 技能成长 技能倍率 = new(3.3, 1.3, 0, (5, 5));
    /// <summary>
    /// Counts this cast's own hit: 2 in total, and 2 + 1 = 3 from level 10.
    /// </summary>
    static readonly 技能成长 护盾触发次数 = new(2, (10, 1));
    static readonly 技能成长 护盾倍率 = new(0.1, 0, 0.02);

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，"
        + $"本次及之后共{护盾触发次数[等级]}次物理伤害获得{护盾倍率[等级]:P0}物理攻击的护盾。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Added before the attack so that this hit already earns a shield. The key carries 1051,
        // not the skill's id 3003, so search for it by the literal.
        角色.添加Buff(新Buff("skill_1051_phy_hit_gain_shield", 物理伤害后获得护盾比例, 护盾倍率[技能等级], 护盾触发次数[技能等级], 按物理伤害次数));
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
    }
}
