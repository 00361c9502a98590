/*
 * Tells physical from spell damage, which decides the bonuses and buff events that apply.
 */
namespace 青砚山;

public enum 伤害类型
{
    物理伤害 = 0,
    法术伤害 = 1,
}
