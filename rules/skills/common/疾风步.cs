// 神速
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// Gives the caster speed for some grid steps, then makes an immediate normal attack on a living
/// target unless that attack is to be skipped.
/// </summary>
public sealed class 疾风步() : 技能基类(1077, (5, "持续2格"), (10, "持续3格"), (15, "持续4格"), (20, "持续5格"))
{
    static readonly 技能成长 速度 = new(25, 25, 25);
    /// <summary>
    /// The pairs add up: 1 step at first, then 2, 3, 4 and 5 from levels 5, 10, 15 and 20.
    /// </summary>
    static readonly 技能成长 持续格数 = new(1, (5, 1), (10, 1), (15, 1), (20, 1));

    public override bool 是否是特殊技能 => true;

    public override string 获取基础描述(int 等级) =>
        $"触发后增加{速度[等级]}点速度，持续{持续格数[等级]}格。如果目标存在且未死亡，立即进行一次物理伤害的普通攻击。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.添加Buff(新Buff("skill_1077_speed_bonus", 速度加成, 速度[技能等级], 持续格数[技能等级], 按经过格子次数));
        // The skip flag works once and is cleared here, used up even if the target is already
        // dead. The speed buff is given either way.
        if (角色.跳过下一次神速立即攻击) 角色.跳过下一次神速立即攻击 = false;
        else if (目标.当前生命 > 0) 角色.普通攻击(目标, 物理伤害, 允许套装追击: true);
    }
}
