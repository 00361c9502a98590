/*
 * Holds one buff's mutable state; 战斗Buff系统 stores a copy and changes its counters in place.
 */
namespace 青砚山;

/// <summary>战斗者身上的一个增益或减益。</summary>
public sealed partial record 战斗Buff实例
{
    /// <summary>同一编号的合并成一个。</summary>
    public required string BuffID { get; init; }
    public string Buff名称 { get; set; } = "";
    public Buff效果类型 效果类型 { get; set; }
    public float 浮点数值 { get; set; }
    /// <summary>层数或固定数目，只有整数效果用它。</summary>
    public long 整数数值 { get; set; }
    public int 剩余触发次数 { get; set; }
    public Buff消耗方式 消耗方式 { get; set; }
    public Buff叠加策略 叠加策略 { get; set; }

    /// <summary>
    /// A buff that is not consumed ignores the count, so it works even with 0 uses left.
    /// </summary>
    public bool 是否生效 => 消耗方式 == Buff消耗方式.不消耗 || 剩余触发次数 >= 1;
}
