// 凰火焚天·殇
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A spell hit that grows with the burn stacks on the target and afterwards removes part of them.
/// </summary>
public sealed class 天品十二() : 技能基类(3012, (5, "技能倍率+500%"), (10, "减少20%的灼烧层数"))
{
    const int 每段层数 = 20;
    const float 每段加成 = 0.01f;
    static readonly 技能成长 技能倍率 = new(9, 1, 2, (5, 5));
    /// <summary>
    /// Removes 40%, and 0.4 - 0.2 = 20% from level 10, so more burn is left for the next cast.
    /// </summary>
    static readonly 技能成长 灼烧消耗比例 = new(0.4, (10, -0.2));

    public override string 获取基础描述(int 等级) =>
        $"造成{技能倍率[等级]:P0}法术攻击的法术伤害；目标每拥有{每段层数}层灼烧，本次法术伤害加成+{每段加成:P0}；"
        + $"并减少{灼烧消耗比例[等级]:P0}灼烧层数。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Whole division drops the remainder: 59 stacks make 2 segments and +2% damage, while 19
        // make none and no buff is added.
        int 段数 = 目标.获取Buff层数(灼烧层数) / 每段层数;
        if (段数 > 0)
            角色.添加Buff(新Buff("skill_1060_burn_bonus_spell_damage", 法术伤害加成百分比, 每段加成 * 段数, 1, 按法术伤害次数));
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        // Comes after the attack, and the bonus above was taken from the full stack count.
        目标.消耗Buff层数百分比(灼烧层数, 灼烧消耗比例[技能等级], 1);
    }
}
