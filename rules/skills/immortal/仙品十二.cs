// 黑极领域·星
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>
/// Takes a share of the target's current health at the price of the caster's own base attacks; it
/// removes health directly instead of attacking.
/// </summary>
public sealed class 仙品十二() : 技能基类(4012, (15, "怪物当前生命损失提升至3%"))
{
    static readonly 技能成长 当前生命损失比例 = new(0.02, (15, 0.01));
    static readonly 技能成长 基础攻击降低比例 = new(0.1, -0.005, -0.005);

    public override string 获取基础描述(int 等级) =>
        $"每次触发令怪物损失{当前生命损失比例[等级]:P0}当前生命，"
        + $"并使自身当前基础物理攻击与基础法术攻击各降低{基础攻击降低比例[等级]:0.#%}。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // Based on current health, so each cast takes less: at 2%, 1000 loses 20, and the next
        // cast works from 980.
        目标.直接扣血(战斗数值.量化((double)当前生命损失比例[技能等级] * 目标.当前生命));
        float 保留 = 1 - 基础攻击降低比例[技能等级];
        // Scales the present coefficient, so repeated casts compound: at a 10% cut, 1 becomes 0.9
        // and then 0.81. The buffs are not used up.
        角色.添加Buff(新Buff("skill_1076_base_phy_coeff", 基础物理攻击系数, 保留 * 角色.获取基础物理攻击系数(), 0, 不消耗));
        角色.添加Buff(新Buff("skill_1076_base_spell_coeff", 基础法术攻击系数, 保留 * 角色.获取基础法术攻击系数(), 0, 不消耗));
    }
}
