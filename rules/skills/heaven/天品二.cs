// 苍潭鸣刀·海
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A physical hit strengthened by the caster's shield, half of which is then spent.
/// </summary>
public sealed class 天品二() : 技能基类(3002, (5, "技能倍率+400%"), (10, "技能倍率+600%"))
{
    const int 最多倍数 = 5;
    const double 消耗护盾 = 0.5;
    static readonly 技能成长 技能倍率 = new(3, 1, 1, (5, 4), (10, 6));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害；有护盾时，额外获得（当前护盾/最大生命值）倍的物理伤害加成，"
        + $"最多{最多倍数}倍，并消耗{消耗护盾:P0}当前护盾。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Read once up front, so the bonus and the cost both rest on the shield held before the
        // attack.
        long 护盾 = 角色.护盾;
        // A shield of 3000 on 1000 maximum health gives 3, or +300%; 6000 would give 6 and is
        // capped at 5. The cast keeps the fraction, and Max avoids dividing by zero.
        double 倍数 = Math.Min((double)护盾 / Math.Max(1, 角色.返回当前核心属性(属性.最大生命值)), 最多倍数);
        if (护盾 > 0) 角色.添加Buff(新Buff("skill_1050_single_phy_damage_bonus", 物理伤害加成百分比, (float)倍数, 1, 按物理伤害次数));
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
        角色.消耗护盾(战斗数值.量化(消耗护盾 * 护盾));
    }
}
