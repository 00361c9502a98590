/*
 * Pairs a slot with the affix kinds to keep there.
 */
namespace 青砚山;

/// <summary>一个部位要留下的词条种类。</summary>
public sealed class 装备部位保留词条设置
{
    public 装备部位保留词条设置() { }

    /// <summary>
    /// Null becomes an empty list here, so 确保默认值 will not fill it with defaults.
    /// </summary>
    public 装备部位保留词条设置(装备类型 装备类型, List<属性列表>? 保留词条) =>
        (this.装备类型, this.保留词条) = (装备类型, 保留词条 ?? []);

    public 装备类型 装备类型 { get; set; }
    /// <summary>读入的旧设置里可能没有，由 确保默认值 补上。</summary>
    public List<属性列表>? 保留词条 { get; set; }
}
