/*
 * Stores one skill book entry; 灵兽技能数据 requires a positive ID.
 */
namespace 青砚山;

/// <summary>一种灵兽技能书和它的数量。</summary>
public sealed class 存档灵兽技能类
{
    public int 技能ID { get; set; }
    public int 技能数量 { get; set; }
}
