/*
 * Counts damage events in a closure, so each application has its own count although the record is
 * shared.
 */
namespace 青砚山;

/// <summary>每造成几次伤害，给敌人施加一个 Buff。</summary>
public sealed record 造成伤害后_计次_施加BUFF(int 触发所需次数, 战斗Buff实例 BUFF类型) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) => 我方.造成伤害后 += 计次施加(我方, 触发所需次数, BUFF类型);

    /// <summary>没有敌人时不计数。</summary>
    internal static Action<long> 计次施加(战斗角色 我方, int 所需次数, 战斗Buff实例 buff)
    {
        int 次数 = 0;
        return _ =>
        {
            // With 所需次数 at 3, the third and sixth events apply the Buff.
            if (我方.当前灵兽技能敌方目标 is not { } 敌方 || ++次数 < 所需次数) return;
            次数 = 0;
            敌方.添加Buff(buff);
        };
    }
}
