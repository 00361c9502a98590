/*
 * Pairs an item ID with the amount rewarded for clearing.
 */
namespace 青砚山;

public sealed record 通关奖励物品(int 物品ID, long 数量);
