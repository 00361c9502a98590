/*
 * Names the combat events that 处理消耗事件 translates into consumption modes.
 */
namespace 青砚山;

/// <summary>战斗里会用掉 Buff 次数的事。</summary>
public enum Buff消耗事件
{
    经过格子 = 0,
    造成伤害 = 1,
    造成物理伤害 = 2,
    造成法术伤害 = 3,
    受到伤害 = 4,
    受到物理伤害 = 5,
    受到法术伤害 = 6,
    普攻 = 7,
}
