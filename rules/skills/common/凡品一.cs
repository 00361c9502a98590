// 拔刀式·起
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// One physical hit. The description and the attack read the same 技能倍率, so the two stay in step.
/// </summary>
public sealed class 凡品一() : 技能基类(1001, (10, "技能伤害倍率+50%"), (20, "技能伤害倍率+100%"))
{
    /// <summary>
    /// The pairs 0.5 at level 10 and 1 at level 20 are the +50% and +100% promised in the
    /// constructor; change them together.
    /// </summary>
    static readonly 技能成长 技能倍率 = new(1.8, 0.3, 0.5, (10, 0.5), (20, 1));

    public override string 获取基础描述(int 等级) => $"造成{技能倍率[等级]:P0}物理攻击的物理伤害。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级) =>
        角色.技能攻击(目标, 物理伤害, 技能倍率[技能等级], 技能名称);
}
