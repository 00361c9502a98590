/*
 * Numbers the five quality grades from 0 to 4.
 */
namespace 青砚山;

/// <summary>技能、物品和妖灵的品质。</summary>
public enum 品质
{
    凡品 = 0,
    玄品 = 1,
    天品 = 2,
    仙品 = 3,
    帝品 = 4,
}
