// 秋风画扇·残
using static 青砚山.Buff叠加策略;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A physical hit that ignores part of the defence, then a maim on the target. The maim is added
/// second, so this hit does not profit from it.
/// </summary>
public sealed class 天品五() : 技能基类(3005, (5, "技能倍率+500%"), (10, "无视防御比例提升至40%"))
{
    const float 多受伤害 = 0.5f;
    const int 持续攻击次数 = 3;
    static readonly 技能成长 技能倍率 = new(3, 1, 1, (5, 5));
    /// <summary>
    /// Ignores 30%, and 0.3 + 0.1 = 40% from level 10.
    /// </summary>
    static readonly 技能成长 无视防御比例 = new(0.3, (10, 0.1));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，该伤害无视怪物{无视防御比例[等级]:P0}防御，"
        + $"并令怪物致残（受到物理伤害增加{多受伤害:P0}），怪物造成{持续攻击次数}次伤害后解除致残。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击无视防御比例(目标, 物理伤害, 技能倍率[技能等级], 无视防御比例[技能等级], 技能名称);
        // Held by the target and spent as the target deals damage, 3 times in all. The stacking
        // policy is replaced so that casting again extends the uses without raising the 50%.
        目标.添加Buff(新Buff("debuff_1053_maim", 致残, 多受伤害, 持续攻击次数, 按造成伤害次数)
            with { Buff名称 = "致残", 叠加策略 = 持续次数叠加效果不变 });
    }
}
