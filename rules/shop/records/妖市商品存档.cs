/*
 * Saved form of one market item, from which 获取妖市商品 rebuilds the sellable instance by looking up
 * 商品模板ID.
 */
namespace 青砚山;

/// <summary>妖市里今天的一件商品。</summary>
public sealed class 妖市商品存档
{
    public int 商品模板ID { get; set; }
    public int 目标ID { get; set; }
    public int 数量 { get; set; }
    /// <summary>按原价的百分之几卖。</summary>
    public int 折扣百分比 { get; set; }
    public bool 已售出 { get; set; }
}
