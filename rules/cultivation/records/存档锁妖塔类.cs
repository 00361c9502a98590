/*
 * Saved count of one spirit; the record is removed when a deduction empties it.
 */
namespace 青砚山;

/// <summary>一种妖灵和它的数量。</summary>
public sealed class 存档锁妖塔类
{
    public int id { get; set; }
    public int 数量 { get; set; }
}
