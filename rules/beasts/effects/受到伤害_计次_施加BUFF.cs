/*
 * Uses the counter from 造成伤害后_计次_施加BUFF, driven by damage taken.
 */
namespace 青砚山;

/// <summary>每受到几次伤害，给敌人施加一个 Buff。</summary>
public sealed record 受到伤害_计次_施加BUFF(int 触发所需次数, 战斗Buff实例 BUFF类型) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) => 我方.受伤回调 += 造成伤害后_计次_施加BUFF.计次施加(我方, 触发所需次数, BUFF类型);
}
