namespace 青砚山;

/// <summary>通过这一关可领的一组物品。</summary>
public sealed record 通关奖励节点配置(int 关卡, params IReadOnlyList<奖励数据> 奖励列表);
