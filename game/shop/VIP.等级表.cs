/*
 * Tabulates the VIP levels with their titles and gift items; the static using lets item names
 * stand bare in the rows.
 */
using static 青砚山.物品编号;

namespace 青砚山;

/// <summary>VIP 的七级。</summary>
public static partial class VIP
{
    /// <summary>
    /// Readers take the row at level minus 1, so rows must stay in order without gaps. Another
    /// level here also needs another value in each 按等级 list, or those lookups throw for it.
    /// </summary>
    public static IReadOnlyList<VIP等级信息> VIP等级表 { get; } =
    [
        new(1, "初入炼妖", 0, [new(圣地门票, 2), new(强化石, 10)]),
        new(2, "炼妖新秀", 10, [new(圣地门票, 3), new(强化石, 50), new(洗练石, 1), new(破限石, 1)]),
        new(3, "炼妖豪杰", 30, [new(圣地门票, 3), new(强化石, 100), new(洗练石, 2), new(破限石, 1)]),
        new(4, "炼妖大师", 70, [new(圣地门票, 4), new(强化石, 300), new(洗练石, 2), new(魔盒, 1), new(破限石, 1), new(高级兽决, 1)]),
        new(5, "炼妖宗师", 150, [new(圣地门票, 5), new(强化石, 1000), new(洗练石, 5), new(魔盒, 1), new(破限石, 2), new(高级兽决, 1)]),
        new(6, "圣妖师", 200, [new(圣地门票, 6), new(强化石, 1500), new(洗练石, 10), new(魔盒, 1), new(破限石, 2), new(高级兽决, 2)]),
        new(7, "帝妖师", 300, [new(圣地门票, 8), new(强化石, 2000), new(洗练石, 15), new(魔盒, 2), new(破限石, 2), new(高级兽决, 2)]),
    ];
}
