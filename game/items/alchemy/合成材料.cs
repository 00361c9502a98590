/*
 * Pairs an item ID with the amount one crafting consumes.
 */
namespace 青砚山;

public sealed record 合成材料(int 物品ID, int 数量);
