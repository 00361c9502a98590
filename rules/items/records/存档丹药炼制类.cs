/*
 * Save record that pairs a pill's ID with its crafts.
 */
namespace 青砚山;

/// <summary>一种丹药炼制过几次。</summary>
public sealed class 存档丹药炼制类
{
    public int 物品ID { get; set; }
    public int 炼制次数 { get; set; }
}
