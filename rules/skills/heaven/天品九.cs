// 九幽吞天杵
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A spell hit, then a buff on the caster that adds poison for each grid step taken. The wait for a
/// second trigger is only declared by 是否二次触发生效; 释放技能 itself does not count triggers.
/// </summary>
public sealed class 天品九() : 技能基类(3009, (5, "技能倍率+1000%"), (10, "每经过1格附加中毒层数+10层"))
{
    const int 持续格数 = 10;
    static readonly 技能成长 技能倍率 = new(20, 3, 6, (5, 10));
    /// <summary>
    /// Starts at 5 stacks per step and becomes 5 + 10 = 15 from level 10.
    /// </summary>
    static readonly 技能成长 每格附加层数 = new(5, (10, 10));

    public override bool 是否二次触发生效 => true;

    public override string 获取基础描述(int 等级) =>
        $"首次触发无效果，再次触发后造成{技能倍率[等级]:P0}法术攻击的法术伤害；造成伤害后，"
        + $"接下来每经过1格给敌方施加{每格附加层数[等级]}层中毒，持续{持续格数}格。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        角色.添加Buff(新Buff("skill_1057_step_add_poison", 每经过一格附加中毒层数, 每格附加层数[技能等级], 持续格数, 按经过格子次数));
    }
}
