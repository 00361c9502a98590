// 无影追魂爪
using static 青砚山.Buff叠加策略;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品五() : 技能基类(2005, (5, "技能倍率+100%"), (10, "技能倍率+300%"), (15, "持续次数+1"))
{
    const float 多受伤害 = 0.5f;
    /// <summary>
    /// Level 10 gives 1.4 + 9 × 0.4 + 1 + 3 = 9.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(1.4, 0.4, 0.4, (5, 1), (10, 3));
    static readonly 技能成长 持续次数 = new(2, (15, 1));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，并令怪物致残（受到物理伤害增加{多受伤害:P0}），"
        + $"怪物受到{持续次数[等级]}次伤害后解除致残。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // The strike lands before the debuff, so it neither gains the extra 50% nor uses up one of
        // the counted hits.
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
        // The fixed ID and name replace the skill's own name on the buff.
        目标.添加Buff(新Buff("debuff_maim", 致残, 多受伤害, 持续次数[技能等级], 按受击伤害次数)
            with { Buff名称 = "致残", 叠加策略 = 持续次数叠加效果不变 });
    }
}
