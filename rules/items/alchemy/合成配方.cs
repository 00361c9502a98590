/*
 * Describes a recipe; a positive 炼丹经验 is what makes it a pill recipe.
 */
namespace 青砚山;

/// <summary>一份配方：用掉这些，得到一个产物。消耗先列材料，后列货币。</summary>
public sealed record 合成配方(int 产出ID, IReadOnlyList<合成消耗> 各项消耗)
{
    /// <summary>丹方都长炼丹经验，别的配方不长。</summary>
    public int 炼丹经验 { get; init; }

    public bool 是丹方 => 炼丹经验 > 0;
    public string 做法 => 是丹方 ? "炼制" : "合成";
}
