// 烈日灼心
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A spell hit, then burn stacks on the target. The stacks go on after the hit, so they are not
/// there yet when it is worked out.
/// </summary>
public sealed class 凡品十六() : 技能基类(1016, (10, "增加100%造成的法术伤害"), (20, "灼烧层数+10"))
{
    static readonly 技能成长 伤害倍率 = new(2.4, 0.4, 0.4, (10, 1));
    /// <summary>
    /// Gives 10 stacks, and 10 + 10 = 20 from level 20.
    /// </summary>
    static readonly 技能成长 灼烧层数 = new(10, (20, 10));

    public override string 获取基础描述(int 等级) =>
        $"造成{伤害倍率[等级]:P0}法术攻击的法术伤害，并向敌方施加{灼烧层数[等级]}层灼烧。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 法术伤害, 伤害倍率[技能等级], 技能名称);
        目标.添加Buff(战斗Buff实例.灼烧((long)灼烧层数[技能等级]));
    }
}
