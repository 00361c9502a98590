/*
 * Pairs an item number with a long count as one immutable reward entry.
 */
namespace 青砚山;

public sealed record 成就点奖励物品(int 物品ID, long 数量);
