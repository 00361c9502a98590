/*
 * Lists what points can buy and turns a purchase into a reward. 小游戏积分购买 compares the server's
 * record with this catalogue before paying, so ProductId, Cost and 目录版本 have to agree with the
 * server or delivery is refused.
 */
namespace 青砚山;

/// <summary>小游戏积分能换的一样东西。内力精华没有物品编号。</summary>
public sealed record 小游戏积分商品配置(string ProductId, string Name, int Cost, int ItemId, int Quantity)
{
    public const int 目录版本 = 1, 最大批量购买数量 = 10000;

    /// <summary>
    /// An ItemId of 0 marks 内力精华: 3 portions of the first entry make 90 of it.
    /// </summary>
    public static readonly 小游戏积分商品配置[] 商品目录 =
    [
        new("inner_power_essence_10", "内力精华", 1, 0, 30),
        new("enhancement_stone", "强化石", 10, 物品编号.强化石, 1),
        new("miracle_speed_scroll", "神迹加速卷", 100, 物品编号.神迹加速卷, 1),
        new("limit_break_stone", "破限石", 200, 物品编号.破限石, 1),
        new("copper_chest", "铜币箱子", 200, 物品编号.铜币箱子, 1),
        new("treasure_chest", "异宝箱子", 200, 物品编号.异宝箱子, 1),
        new("energy_stone", "能量石", 400, 物品编号.能量石, 1),
        new("advanced_pet_skill_book", "高级兽决", 300, 物品编号.高级兽决, 1),
        new("one_skill_pet_egg", "1技能灵兽蛋", 200, 物品编号.一技能灵兽蛋, 1),
        new("sacred_land_ticket", "圣地门票", 500, 物品编号.圣地门票, 1),
    ];

    /// <summary>
    /// Matches exactly; null or an unknown id gives null.
    /// </summary>
    public static 小游戏积分商品配置? 获取商品(string? ProductId) => Array.Find(商品目录, 商品 => 商品.ProductId == ProductId);

    /// <summary>买这么多份得到什么。</summary>
    public 奖励数据 内容(long 份数 = 1) => new(ItemId == 0 ? 奖励.内力精华 : 奖励.物品, Quantity * 份数, ItemId);
}
