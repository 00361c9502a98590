// 心意刀·大势
using Ink;
using static 青砚山.伤害类型;

namespace 青砚山;

public sealed class 玄品十二() : 技能基类(2012,
    (5, "技能倍率+100%"),
    (10, "触发倍伤概率提升至30%"),
    (20, "触发倍伤时改为3倍伤害"))
{
    static readonly 技能成长 技能倍率 = new(1.5, 0.5, 0.5, (5, 1));
    static readonly 技能成长 倍伤概率 = new(0.2, (10, 0.1));
    static readonly 技能成长 倍伤倍率 = new(2, (20, 1));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，并有{倍伤概率[等级]:P0}概率造成{倍伤倍率[等级]}倍物理伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        float 倍率 = 技能倍率[技能等级];
        // A lucky roll scales the one strike instead of adding more: at level 20 the multiplier
        // 1.5 + 4.5 + 5 + 1 = 12 becomes 12 × 3 = 36.
        if (Dice.Rules.Chance(倍伤概率[技能等级])) 倍率 *= 倍伤倍率[技能等级];
        角色.技能攻击(目标, 物理伤害, 倍率, 技能名称);
    }
}
