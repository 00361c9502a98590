namespace 青砚山;

/// <summary>掉落的装备有几件进了背包，其余的分解得到什么。</summary>
public readonly record struct 掉落去向(int 入包数量, 装备分解结果 分解);
