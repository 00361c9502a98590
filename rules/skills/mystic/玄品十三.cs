// 凤仙火·煞
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品十三() : 技能基类(2013,
    (5, "该技能初始拥有15%法术暴击概率"),
    (10, "技能倍率+400%"),
    (20, "该技能初始拥有30%法术暴击概率"))
{
    static readonly 技能成长 技能倍率 = new(8.8, 0.8, 1.6, (10, 4));
    /// <summary>
    /// 0 below level 5, then 0.15, and 0.3 from level 20.
    /// </summary>
    static readonly 技能成长 初始法术暴击率 = new(0, (5, 0.15), (20, 0.15));

    public override string 获取基础描述(int 等级) => $"造成{技能倍率[等级]:P0}法术攻击的法术伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Added before the attack with a single use, so it serves this cast's own spell hit. Below
        // level 5 the rate is 0 and no buff is made.
        if (初始法术暴击率[技能等级] > 0) 角色.添加Buff(新Buff("skill_1034_single_spell_crit", 法术暴击率加成, 初始法术暴击率[技能等级], 1, 按法术伤害次数));
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
    }
}
