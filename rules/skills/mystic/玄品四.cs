// 点星截脉指
using static 青砚山.Buff叠加策略;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品四() : 技能基类(2004,
    (5, "增加100%造成的物理伤害"),
    (10, "增加300%造成的物理伤害"),
    (15, "持续次数+1"))
{
    const float 降低攻击 = 0.3f;
    static readonly 技能成长 持续次数 = new(2, (15, 1));
    /// <summary>
    /// Level 5 gives 1.4 + 4 × 0.4 + 1 = 4.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(1.4, 0.4, 0.4, (5, 1), (10, 3));

    public override string 获取基础描述(int 等级) =>
        $"使怪物虚弱（物理攻击与法术攻击降低{降低攻击:P0}），怪物受到{持续次数[等级]}次伤害后解除虚弱，"
        + $"并造成{技能倍率[等级]:P0}物理攻击的物理伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // The strike goes first so that it does not spend one of the hits that end the weakness.
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
        // Uses a fixed ID and name rather than the skill's, and a strategy other than the default
        // overwrite.
        目标.添加Buff(新Buff("debuff_weakness", 虚弱, 降低攻击, 持续次数[技能等级], 按受击伤害次数)
            with { Buff名称 = "虚弱", 叠加策略 = 持续次数叠加效果不变 });
    }
}
