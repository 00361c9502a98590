// 土遁·沙河
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

public sealed class 玄品二十一() : 技能基类(2021,
    (5, "护盾技能倍率+1%"),
    (10, "减伤提升至20%"),
    (15, "持续次数提升至4次受伤"))
{
    /// <summary>
    /// Level 5 gives 0.012 + 4 × 0.002 + 0.01 = 0.03, or 3% of maximum life.
    /// </summary>
    static readonly 技能成长 护盾技能倍率 = new(0.012, 0.002, 0.002, (5, 0.01));
    static readonly 技能成长 减伤 = new(0.1, (10, 0.1));
    static readonly 技能成长 持续受伤次数 = new(3, (15, 1));

    public override string 获取基础描述(int 等级) =>
        $"生成一个护盾，护盾值为最大生命的{护盾技能倍率[等级]:P1}，并增加{减伤[等级]:P0}减伤，"
        + $"怪物造成{持续受伤次数[等级]}次伤害后解除减伤。若护盾消失，减伤立刻失效。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // The shield goes on before the buff because that reduction only counts while a shield
        // exists. The cast keeps the product in double until it is quantised.
        角色.增加护盾(战斗数值.量化((double)护盾技能倍率[技能等级] * 角色.返回当前核心属性(属性.最大生命值)));
        角色.添加Buff(新Buff("buff_1044_shield_damage_reduction", 护盾存在时减伤加成, 减伤[技能等级], 持续受伤次数[技能等级], 按受击伤害次数));
    }
}
