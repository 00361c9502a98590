/*
 * Loads the pill table for the save system, keeping the old rows on null.
 */
namespace 青砚山;

/// <summary>丹药表。</summary>
public partial class 存档系统
{
    public static IReadOnlyList<丹药配置类> 丹药配置 { get; private set; } = [];

    public static void 丹药配置载入() =>
        丹药配置 = 载入配置表<丹药配置类>("PillConfig", "丹药配置", "PillConfig 加密配置加载失败！", "❌ 丹药配置 JSON 解析失败") ?? 丹药配置;
}
