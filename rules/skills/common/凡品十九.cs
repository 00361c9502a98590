// 起风了
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>
/// Raises the caster's physical defence by a percentage until enough physical hits have been taken;
/// spell hits do not use it up.
/// </summary>
public sealed class 凡品十九() : 技能基类(1019, (10, "技能倍率+100%"), (20, "受到伤害次数+2"))
{
    static readonly 技能成长 技能倍率 = new(1.1, 0.1, 0.1, (10, 1));
    /// <summary>
    /// Lasts 3 hits, and 3 + 2 = 5 from level 20.
    /// </summary>
    static readonly 技能成长 持续次数 = new(3, (20, 2));

    public override string 获取基础描述(int 等级) =>
        $"物理防御百分比+{技能倍率[等级]:P0}，受到{持续次数[等级]}次物理伤害后失效。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级) =>
        角色.添加Buff(新Buff("skill_1019_phy_def_percent", 物理防御百分比加成, 技能倍率[技能等级], 持续次数[技能等级], 按受击物理伤害次数));
}
