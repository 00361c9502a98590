/*
 * Save record that pairs a pill's ID with its uses.
 */
namespace 青砚山;

/// <summary>一种丹药服用过几次。</summary>
public sealed class 存档丹药使用类
{
    public int 物品ID { get; set; }
    public int 使用次数 { get; set; }
}
