/*
 * Describes the outcome of a fusion before it happens: skills surely kept, a pool to draw from and
 * how many to draw. An empty 失败原因 is what makes 可以合成 true.
 */
namespace 青砚山;

/// <summary>两只灵兽合成会怎样。</summary>
public sealed record 灵兽合成预览数据
{
    /// <summary>不能合成时说给玩家听；可以合成时为空。</summary>
    public string 失败原因 { get; init; } = "";
    public List<int> 必定保留技能 { get; init; } = [];
    /// <summary>其余的从这里面抽。</summary>
    public List<int> 概率保留技能 { get; init; } = [];
    public int 需要随机技能数量 { get; init; }
    /// <summary>两只会的一样，只好另抽一种它们都不会的。</summary>
    public bool 概率池来自随机补充技能 { get; init; }

    public bool 可以合成 => 失败原因 == "";
}
