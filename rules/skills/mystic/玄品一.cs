// 拔刀式·极
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A physical hit that, from level 5, brings its own crit chance.
/// </summary>
public sealed class 玄品一() : 技能基类(2001,
    (5, "该技能初始拥有15%物理暴击概率"),
    (10, "技能倍率+200%"),
    (15, "该技能初始拥有30%物理暴击概率"))
{
    static readonly 技能成长 技能倍率 = new(2.4, 0.4, 0.8, (10, 2));
    /// <summary>
    /// The pairs add up: 0 below level 5, then 15%, and 0.15 + 0.15 = 30% from level 15.
    /// </summary>
    static readonly 技能成长 初始物理暴击率 = new(0, (5, 0.15), (15, 0.15));

    public override string 获取基础描述(int 等级) => $"造成{技能倍率[等级]:P0}物理攻击的物理伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Skipped while the rate is 0, so no empty buff is added. It lasts one physical hit and
        // goes on before the attack, which uses it.
        if (初始物理暴击率[技能等级] > 0) 角色.添加Buff(新Buff("skill_1021_single_phy_crit", 物理暴击率加成, 初始物理暴击率[技能等级], 1, 按物理伤害次数));
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
    }
}
