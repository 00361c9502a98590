/*
 * Shields the caster by a share of the caster's own maximum health; the target plays no part.
 */
namespace 青砚山;

/// <summary>土墙</summary>
public sealed class 凡品十七() : 技能基类(1017, (10, "技能倍率+1%"), (20, "技能倍率+2%"))
{
    static readonly 技能成长 技能倍率 = new(0.011, 0.001, 0.001, (10, 0.01), (20, 0.02));

    /// <summary>
    /// Shows one decimal because a rate such as 0.011 would appear as 1% without it.
    /// </summary>
    public override string 获取基础描述(int 等级) => $"生成一个护盾，护盾值为最大生命的{技能倍率[等级]:P1}。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级) =>
        角色.增加护盾(战斗数值.量化(技能倍率[技能等级] * 角色.返回当前核心属性(属性.最大生命值)));
}
