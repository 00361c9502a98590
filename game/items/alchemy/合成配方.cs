/*
 * Describes one recipe and derives its kind, verb and cost list from the values given. Costs left
 * at 0 are dropped from that list, while materials are listed whatever their amount.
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
    /// <summary>
    /// Any value above 0 makes this a pill recipe.
    /// </summary>
    public int 炼丹经验 { get; init; }

    /// <summary>丹方都长炼丹经验，别的配方不长。</summary>
    public bool 是丹方 => 炼丹经验 > 0;
    public string 做法 => 是丹方 ? "炼制" : "合成";

    /// <summary>先材料，后货币；用不着的不列。</summary>
    public IEnumerable<合成消耗> 各项消耗 =>
    [
        .. 材料列表.Select(static 材料 => new 合成消耗(奖励.物品, 材料.数量, 材料.物品ID)),
        .. ((合成消耗[])[new(奖励.铜币, 铜币消耗), new(奖励.异宝碎片, 异宝碎片消耗), new(奖励.内力精华, 内力精华消耗), new(奖励.神迹能量, 神迹能量消耗)]).Where(static 项 => 项.数量 > 0),
    ];
}
