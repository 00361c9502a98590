namespace 青砚山;

/// <summary>VIP 的一级：称号、要多少经验、每天领什么。</summary>
public sealed record VIP等级信息(int 等级, string 名称, int 经验阈值, params IReadOnlyList<奖励数据> 每日奖励);
