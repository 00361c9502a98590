/*
 * Loads the spirit table; when loading returns null, the previous table stays.
 */
namespace 青砚山;

/// <summary>妖灵表。</summary>
public partial class 存档系统
{
    public static IReadOnlyList<锁妖塔类> 锁妖塔 { get; private set; } = [];

    public static void 锁妖塔载入() =>
        锁妖塔 = 载入配置表<锁妖塔类>("CollectionConfig", "锁妖塔配置", "找不到 CollectionConfig.json 文件！", "❌ JSON 解析失败") ?? 锁妖塔;
}
