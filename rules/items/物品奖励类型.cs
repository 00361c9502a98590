/*
 * Picks what using an item grants; left unset, it is 无.
 */
namespace 青砚山;

/// <summary>固定奖励的道具，用了给什么。</summary>
public enum 物品奖励类型
{
    无 = 0,
    铜币 = 1,
    妖晶 = 2,
    物品 = 3,
}
