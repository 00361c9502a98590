/*
 * Loads the ItemConfig rows into 物品 and indexes them by id for 查找物品.
 */
namespace 青砚山;

/// <summary>物品表。</summary>
public partial class 存档系统
{
    public static IReadOnlyList<物品类> 物品 { get; private set; } = [];

    /// <summary>
    /// Declared after 物品 because static initializers run in text order and this one reads it.
    /// </summary>
    static ILookup<int, 物品类> 物品按编号 = 物品.ToLookup(static 物品 => 物品.id);

    public static 物品类? 查找物品(int id) => 物品按编号[id].FirstOrDefault();

    public static void 物品载入()
    {
        物品 = 载入配置表<物品类>("ItemConfig", "物品配置", "找不到 ItemConfig.json 文件！", "❌ JSON 解析失败") ?? 物品;
        物品按编号 = 物品.ToLookup(static 物品 => 物品.id);
    }
}
