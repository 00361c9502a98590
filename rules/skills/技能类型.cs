/*
 * Gives the three skill groups explicit numbers, so reordering the names does not change them.
 */
namespace 青砚山;

/// <summary>技能的门类，只供面板分栏；伤害算物理还是法术由技能自己定。</summary>
public enum 技能类型
{
    物理 = 0,
    法术 = 1,
    通用 = 2,
}
