/*
 * Describes one item as loaded from the ItemConfig table; its settable properties are init-only,
 * so a row stays the same once built.
 */
namespace 青砚山;

/// <summary>物品表的一行。</summary>
public sealed record 物品类
{
    public int id { get; init; }
    public string 名称 { get; init; } = "";
    public string 介绍 { get; init; } = "";
    public int 数量上限 { get; init; }
    public bool 是否可叠加 { get; init; }
    public 品质 品质 { get; init; }
    public 物品类型 类型 { get; init; }
    public bool 可使用 { get; init; }
    public string 来源 { get; init; } = "";
    /// <summary>
    /// A null or blank 来源 gets the fallback text; " 商店 " becomes "来源：商店".
    /// </summary>
    public string 来源说明 => "来源：" + (string.IsNullOrWhiteSpace(来源) ? "当前版本暂无稳定获取途径" : 来源.Trim());
    public 物品奖励类型 使用奖励类型 { get; init; }
    public int 使用获得ID { get; init; }
    public int 最小奖励数量 { get; init; }
    public int 最大奖励数量 { get; init; }
    public 道具使用效果 使用效果 { get; init; }

    /// <summary>品质、分钟、技能个数、能量或材料池，看使用效果。</summary>
    public int 使用参数 { get; init; }
}
