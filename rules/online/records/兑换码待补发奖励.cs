/*
 * Describes one owed reward; each of its properties enters the record's signature.
 */
namespace 青砚山;

/// <summary>待补发的一份奖励。</summary>
public sealed class 兑换码待补发奖励
{
    public string? 物品名 { get; set; }
    public string? 游戏奖励类型 { get; set; }
    public string? 货币类型 { get; set; }
    public int 游戏ID { get; set; }
    public long 数量 { get; set; }
}
