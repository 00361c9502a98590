// 千江怒浪
using Ink;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品十七() : 技能基类(2017,
    (5, "技能倍率+200%"),
    (10, "冻结持续受伤次数提升至3次"),
    (15, "冻结概率提升至20%"))
{
    /// <summary>
    /// Level 5 gives 3.7 + 4 × 0.7 + 2 = 8.5.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(3.7, 0.7, 0.7, (5, 2));
    static readonly 技能成长 冻结概率 = new(0.1, (15, 0.1));
    static readonly 技能成长 冻结持续受伤次数 = new(2, (10, 1));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}法术攻击的法术伤害，并有{冻结概率[等级]:P0}概率向敌方施加冻结，"
        + $"怪物受到{冻结持续受伤次数[等级]}次伤害后解除冻结。冻结：无法行动。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        // Rolled after the strike, so this hit does not use up one of the hits that end the
        // freeze. The curve returns float, hence the cast: 2, or 3 from level 10.
        if (Dice.Rules.Chance(冻结概率[技能等级])) 目标.添加Buff(战斗Buff实例.冻结((int)冻结持续受伤次数[技能等级]));
    }
}
