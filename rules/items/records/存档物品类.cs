/*
 * Stores one bag stack, which 快捷_物品 merges into, draws from and removes.
 */
namespace 青砚山;

/// <summary>一种物品和它的数量。</summary>
public sealed class 存档物品类
{
    public int ID { get; set; }
    public long 数量 { get; set; }
}
