/*
 * Holds the pill table; a load that returns null keeps the previous rows.
 */
namespace 青砚山;

/// <summary>所有丹药。</summary>
public static class 丹药表
{
    public static IReadOnlyList<丹药配置类> 全部 { get; private set; } = [];

    public static void 丹药配置载入() =>
        全部 = 配置表.载入<丹药配置类>("PillConfig", "丹药配置", "PillConfig 加密配置加载失败！", "❌ 丹药配置 JSON 解析失败") ?? 全部;
}
