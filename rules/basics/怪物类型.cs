/*
 * Numbers the enemy kinds that 敌人属性 turns into multipliers.
 */
namespace 青砚山;

public enum 怪物类型
{
    普通 = 0,
    精英 = 1,
    Boss = 2,
}
