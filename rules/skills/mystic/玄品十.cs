/*
 * Makes one physical strike that ignores part of the target's physical defence, with multiplier
 * and ignored share read from the same level curves the description prints.
 */
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>烈阳拳</summary>
public sealed class 玄品十() : 技能基类(2010, (5, "技能倍率+100%"), (10, "技能倍率+200%"), (15, "无视30%物理防御"))
{
    static readonly 技能成长 技能倍率 = new(1.6, 0.6, 0.6, (5, 1), (10, 2));
    /// <summary>
    /// 0.2 below level 15, 0.3 from there on.
    /// </summary>
    static readonly 技能成长 无视防御比例 = new(0.2, (15, 0.1));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}物理攻击的物理伤害，该伤害无视怪物{无视防御比例[等级]:P0}物理防御。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级) =>
        角色.技能攻击无视防御比例(目标, 物理伤害, 技能倍率[技能等级], 无视防御比例[技能等级], 技能名称);
}
