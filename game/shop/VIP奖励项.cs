/*
 * Pairs an item number with an int count, one entry in a VIP level's gifts.
 */
namespace 青砚山;

public sealed record VIP奖励项(int 物品ID, int 数量);
