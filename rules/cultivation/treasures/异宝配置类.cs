/*
 * One configured treasure; an empty 成长曲线 makes its upgrade price 0, and 上限等级 bounds the level
 * accepted from a save.
 */
namespace 青砚山;

/// <summary>一件异宝。</summary>
public sealed partial record 异宝配置类(int id, string 名称, int 上限等级, 异宝效果类型 效果类型, float 基础值, float 每级成长, string 成长曲线, string 描述)
{
    /// <summary>只有加属性的几种效果用到。</summary>
    public 属性列表 目标属性 { get; init; }

    /// <summary>只有加格子伤害的用到，从一数起。</summary>
    public int 目标格子 { get; init; }

    public 异宝条件类型 条件类型 { get; init; }
}
