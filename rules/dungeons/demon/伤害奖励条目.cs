namespace 青砚山;

/// <summary>当天最高伤害到这个数可领的奖励。</summary>
public sealed record 伤害奖励条目(double 所需伤害, params IReadOnlyList<奖励数据> 奖励列表);
