/*
 * Saved level of one meridian; a missing record reads as level 0.
 */
namespace 青砚山;

/// <summary>一条经脉和它的等级。</summary>
public sealed class 存档经脉类
{
    public int ID { get; set; }
    public int 等级 { get; set; }
}
