// 疾风大悲扇
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品十一() : 技能基类(2011, (5, "技能倍率+100%"), (10, "技能倍率+200%"), (20, "降低速度提升为100"))
{
    const int 持续攻击次数 = 2;
    /// <summary>
    /// Level 20 gives 1.6 + 9 × 0.6 + 10 × 0.6 + 1 + 2 = 16.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(1.6, 0.6, 0.6, (5, 1), (10, 2));
    static readonly 技能成长 降低速度值 = new(50, (20, 50));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，并降低怪物{降低速度值[等级]}速度，"
        + $"怪物造成{持续攻击次数}次伤害后恢复（速度最低25，最高525）。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
        // Passed as a negative bonus to slow the target, and added after the strike; it lasts for
        // two of the target's own damaging hits.
        目标.添加Buff(新Buff("debuff_1032_speed_down", 速度加成, -降低速度值[技能等级], 持续攻击次数, 按造成伤害次数));
    }
}
