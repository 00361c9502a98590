// 万劫长风·罚
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A spell hit whose bonus grows with the target's speed, and the bonus also covers the next two
/// spell hits.
/// </summary>
public sealed class 天品十四() : 技能基类(3014, (5, "技能倍率+500%"), (10, "怪物每50点速度计1段"))
{
    const int 持续次数 = 3;
    static readonly 技能成长 技能倍率 = new(9, 1, 2, (5, 5));
    /// <summary>
    /// One segment per 75 speed, and per 75 - 25 = 50 from level 10.
    /// </summary>
    static readonly 技能成长 每段速度 = new(75, (10, -25));
    static readonly 技能成长 每段法术伤害加成 = new(0.05, 0, 0.01);

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}法术攻击的法术伤害；"
        + $"根据怪物速度获得法术伤害加成（每{每段速度[等级]}点速度提供{每段法术伤害加成[等级]:P0}），"
        + $"本次及之后共持续{持续次数}次法术伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // The cast drops the fraction: 160 speed gives 2 segments at 75 each and 3 at 50 each.
        // Below one segment no buff is added.
        int 段数 = (int)(目标.返回当前属性(属性.速度) / 每段速度[技能等级]);
        if (段数 > 0)
            角色.添加Buff(新Buff("skill_1062_speed_spell_damage_bonus", 法术伤害加成百分比, 每段法术伤害加成[技能等级] * 段数, 持续次数, 按法术伤害次数));
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
    }
}
