/*
 * Relies on 迎敌 setting the target first; without one, nothing happens.
 */
namespace 青砚山;

/// <summary>每个新来的敌人，一登场就中一个 Buff。</summary>
public sealed record 开局施加BUFF(战斗Buff实例 BUFF类型) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) => 我方.当前灵兽技能敌方目标?.添加Buff(BUFF类型);
}
