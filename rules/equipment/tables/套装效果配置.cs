/*
 * Describes one set effect, whose shape is fixed by the constructor used. An attribute bonus has
 * 属性类型, and a special effect has 描述模板 instead. Callers tell them apart by testing 属性类型 for null.
 */
namespace 青砚山;

/// <summary>套装凑够件数后的一个效果：不是加一种属性，就是一种特效；数值按套装一阶到五阶。</summary>
public sealed record 套装效果配置
{
    public 属性列表? 属性类型 { get; }
    public 套装特效类型 特效类型 { get; }
    public IReadOnlyList<float> 数值表 { get; }

    /// <summary>特效的说法，{0} 是概率；加属性的没有。</summary>
    public string? 描述模板 { get; }

    public 套装效果配置(属性列表 属性类型, float[] 数值表) => (this.属性类型, this.数值表) = (属性类型, 数值表);

    public 套装效果配置(套装特效类型 特效类型, float[] 数值表, string 描述模板) =>
        (this.特效类型, this.数值表, this.描述模板) = (特效类型, 数值表, 描述模板);
}
