// 雪域飘霜·寒
using Ink;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A spell hit that ignores part of the spell defence, followed by a chance to freeze the target.
/// </summary>
public sealed class 天品十五() : 技能基类(3015, (5, "无视法术防御比例额外+10%"), (10, "冻结概率提升至30%"))
{
    const int 冻结次数 = 3;
    static readonly 技能成长 技能倍率 = new(8.5, 1.5, 1.5);
    static readonly 技能成长 无视法术防御比例 = new(0.3, (5, 0.1));
    /// <summary>
    /// Starts at 15% and becomes 0.15 + 0.15 = 30% from level 10.
    /// </summary>
    static readonly 技能成长 冻结概率 = new(0.15, (10, 0.15));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}法术攻击的法术伤害，该伤害无视怪物{无视法术防御比例[等级]:P0}法术防御，"
        + $"并有{冻结概率[等级]:P0}概率施加冻结，怪物受到{冻结次数}次伤害后解除冻结。冻结：无法行动。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击无视防御比例(目标, 法术伤害, 技能倍率[技能等级], 无视法术防御比例[技能等级], 技能名称);
        // Rolled after the hit, so the hit that brings the freeze does not use up one of its 3.
        if (Dice.Rules.Chance(冻结概率[技能等级])) 目标.添加Buff(战斗Buff实例.冻结(冻结次数));
    }
}
