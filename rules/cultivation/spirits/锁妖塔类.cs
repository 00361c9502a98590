/*
 * A configured spirit, whose 数量上限 limits both how many are kept on adding and how many count for
 * attributes.
 */
namespace 青砚山;

/// <summary>妖灵表的一行：每收一只，各属性加一次，收满数量上限为止。</summary>
public sealed record 锁妖塔类
{
    public int id { get; init; }
    public string 名称 { get; init; } = "";
    public string 介绍 { get; init; } = "";
    public int 数量上限 { get; init; }
    public 品质 品质 { get; init; }
    public IReadOnlyList<锁妖塔属性> 属性列表 { get; init; } = [];
}
