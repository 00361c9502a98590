/*
 * Ties a pill's item ID to the attributes each dose adds.
 */
namespace 青砚山;

/// <summary>丹药表的一行：每服一枚，各属性再加一次。</summary>
public sealed record 丹药配置类
{
    public int 物品ID { get; init; }
    public IReadOnlyList<丹药属性> 属性列表 { get; init; } = [];
}
