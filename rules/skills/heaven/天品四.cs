// 普化雷霆·电
using static 青砚山.Buff叠加策略;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>
/// Stacks a compounding bonus on the caster's base physical attack. One buff holds the rate per
/// stack and another counts the stacks.
/// </summary>
public sealed class 天品四() : 技能基类(3004, (5, "每层叠乘倍率额外+1%"), (10, "最大叠层提升至30层"))
{
    static readonly 技能成长 每层叠乘倍率 = new(0.0025, 0.0025, 0.0025, (5, 0.01));
    static readonly 技能成长 最大叠层 = new(20, (10, 10));

    public override string 获取基础描述(int 等级) =>
        $"每次触发使基础物理攻击叠乘提升{每层叠乘倍率[等级]:P2}，最多叠加{最大叠层[等级]}层。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // At the cap, 20 stacks or 30 from level 10, neither buff is touched, so the rate stays as
        // it was.
        if (角色.获取Buff层数(基础物理攻击叠乘层数) >= 最大叠层[技能等级]) return;
        角色.添加Buff(新Buff("buff_1052_base_phy_per_layer", 基础物理攻击每层叠乘倍率, 每层叠乘倍率[技能等级], 0, 不消耗));
        // Adds 1 to the counter with each cast through the changed stacking policy; neither buff
        // is used up by attacks.
        角色.添加Buff(新Buff("buff_1052_base_phy_stack_counter", 基础物理攻击叠乘层数, 1, 0, 不消耗) with { 叠加策略 = 数值叠加层数刷新 });
    }
}
