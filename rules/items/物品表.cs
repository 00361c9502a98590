/*
 * Keeps the item table that 快捷_物品 looks things up in; 查找 finds nothing until 物品载入 has run, and a
 * load that returns null leaves the earlier table in place.
 */
namespace 青砚山;

/// <summary>所有物品。</summary>
public static class 物品表
{
    static ILookup<int, 物品类> 按编号 = Array.Empty<物品类>().ToLookup(static 物品 => 物品.id);

    public static IReadOnlyList<物品类> 全部 { get; private set; } = [];

    public static 物品类? 查找(int id) => 按编号[id].FirstOrDefault();

    public static void 物品载入()
    {
        全部 = 配置表.载入<物品类>("ItemConfig", "物品配置", "找不到 ItemConfig.json 文件！", "❌ JSON 解析失败") ?? 全部;
        // A repeated id doesn't throw in a lookup; 查找 returns the first row with it.
        按编号 = 全部.ToLookup(static 物品 => 物品.id);
    }
}
