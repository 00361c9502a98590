/*
 * Collects the drops of one main-line battle; a new object starts with no equipment, an empty list
 * and zero amounts.
 */
namespace 青砚山;

/// <summary>主线一场掉了什么，已经收进存档，留着给人看。</summary>
public sealed class 主线掉落
{
    public 装备实例? 最近掉落装备 { get; set; }
    /// <summary>每种一个编号，不重复。</summary>
    public List<int> 最近掉落物品ID { get; } = [];
    public long 最近掉落铜币 { get; set; }
    public long 最近掉落异宝碎片 { get; set; }
    public long 最近掉落内力精华 { get; set; }
    public long 最近掉落神迹能量 { get; set; }
}
