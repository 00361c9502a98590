namespace 青砚山;

/// <summary>成就点攒到这里可领的一组物品。</summary>
public sealed record 成就点奖励配置(int 所需成就点, params IReadOnlyList<奖励数据> 奖励列表);
