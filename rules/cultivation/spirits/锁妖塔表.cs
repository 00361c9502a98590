/*
 * Holds the spirit table used for lookups and save checks; a null load keeps the previous rows.
 */
namespace 青砚山;

/// <summary>所有妖灵。</summary>
public static class 锁妖塔表
{
    public static IReadOnlyList<锁妖塔类> 全部 { get; private set; } = [];

    public static void 锁妖塔载入() =>
        全部 = 配置表.载入<锁妖塔类>("CollectionConfig", "锁妖塔配置", "找不到 CollectionConfig.json 文件！", "❌ JSON 解析失败") ?? 全部;
}
