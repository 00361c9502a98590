/*
 * One spell hit that is logged after it lands; the description, the attack and the log all read
 * 技能倍率, so a change there reaches all three.
 */
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>凤仙火·劲</summary>
public sealed class 凡品九() : 技能基类(1009, (10, "技能倍率+100%"), (20, "技能倍率+200%"))
{
    /// <summary>
    /// The pairs 1 and 2 are the +100% and +200% in the constructor texts.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(6.3, 0.3, 0.6, (10, 1), (20, 2));

    public override string 获取基础描述(int 等级) => $"造成{技能倍率[等级]:P0}法术攻击的法术伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        记录触发(技能等级, $"法术伤害倍率:{技能倍率[技能等级]:P0}");
    }
}
