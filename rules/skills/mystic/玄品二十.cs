// 千叶泥沼
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品二十() : 技能基类(2020, (5, "技能倍率+200%"), (10, "技能倍率+400%"), (15, "降低速度提升为100"))
{
    const int 持续攻击次数 = 2;
    /// <summary>
    /// Unlocks add up: level 10 gives 6.2 + 9 × 1.2 + 2 + 4 = 23.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(6.2, 1.2, 1.2, (5, 2), (10, 4));
    static readonly 技能成长 降低速度值 = new(50, (15, 50));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}法术攻击的法术伤害，并降低怪物{降低速度值[等级]}速度，"
        + $"怪物造成{持续攻击次数}次伤害后恢复。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        // 速度加成 is additive, so a slow is passed as a negative value: −50, or −100 from level 15.
        // It is spent by the target's own damage.
        目标.添加Buff(新Buff("debuff_1041_speed_down", 速度加成, -降低速度值[技能等级], 持续攻击次数, 按造成伤害次数));
    }
}
