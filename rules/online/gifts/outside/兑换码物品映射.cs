/*
 * Maps the outside service's item names to game rewards. The table is loaded on first use and
 * kept; if loading gives null, lookups return null and the next one tries again.
 */
using System.Text.Json;

namespace 青砚山;

/// <summary>外面叫什么名字，在游戏里是什么。</summary>
sealed record 兑换码物品映射(string 兑换码物品名, string 游戏奖励类型, string? 货币类型, int 游戏ID)
{
    sealed record 兑换码映射配置(List<兑换码物品映射> 物品映射);

    static List<兑换码物品映射>? 全部;

    /// <summary>不分大小写；没有这样东西时为空。</summary>
    public static 兑换码物品映射? 查找(string 物品名)
    {
        if (全部 == null && 加密配置加载器.加载("兑换码物品映射配置") is { } 文本) 全部 = JsonSerializer.Deserialize<兑换码映射配置>(文本)!.物品映射;
        return 全部?.Find(行 => string.Equals(行.兑换码物品名, 物品名.Trim(), StringComparison.OrdinalIgnoreCase));
    }
}
