namespace 青砚山;

/// <summary>主线一场掉了什么，已经收进存档，留着给人看。</summary>
public sealed class 主线掉落
{
    public 装备实例? 装备 { get; set; }
    /// <summary>每种一个编号，不重复。</summary>
    public List<int> 物品ID { get; } = [];
    public long 铜币 { get; set; }
    public long 异宝碎片 { get; set; }
    public long 内力精华 { get; set; }
    public long 神迹能量 { get; set; }
}
