/*
 * Heals the caster by a multiple of the caster's own spell attack, so the target is not touched.
 */
namespace 青砚山;

/// <summary>妙手回春</summary>
public sealed class 凡品十八() : 技能基类(1018, (10, "技能倍率+10%"), (20, "技能倍率+30%"))
{
    /// <summary>
    /// The pairs 0.1 and 0.3 are the +10% and +30% in the constructor texts.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(0.23, 0.03, 0.03, (10, 0.1), (20, 0.3));

    public override string 获取基础描述(int 等级) => $"使自身受到{技能倍率[等级]:P0}法术攻击的治疗。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级) =>
        角色.受到治疗(战斗数值.量化((double)技能倍率[技能等级] * 角色.返回当前核心属性(属性.法术攻击)));
}
