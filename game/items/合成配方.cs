/*
 * Describes one crafting recipe; unless set, it yields one item and costs no currency.
 */
namespace 青砚山;

/// <summary>一份配方；材料与各项消耗都是做一次的量。</summary>
public sealed record 合成配方(string 配方名称, int 产出ID, IReadOnlyList<合成材料> 材料列表)
{
    public int 产出数量 { get; init; } = 1;
    public long 铜币消耗 { get; init; }
    public long 异宝碎片消耗 { get; init; }
    public long 内力精华消耗 { get; init; }
    public long 神迹能量消耗 { get; init; }
    public int 炼丹经验 { get; init; }
}
