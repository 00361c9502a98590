/*
 * Notes one delivered purchase; purchase_id is what later deliveries are matched against.
 */
namespace 青砚山;

/// <summary>积分商店里已经送达的一次购买。</summary>
public sealed class 小游戏积分已处理购买记录
{
    public string? purchase_id { get; set; }
    public string? product_id { get; set; }
    public int catalog_version { get; set; }
}
