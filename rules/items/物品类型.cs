/*
 * Splits items between two bag tabs; left unset, an item is 道具.
 */
namespace 青砚山;

/// <summary>物品归背包的哪一栏。</summary>
public enum 物品类型
{
    道具 = 0,
    材料 = 1,
}
