/*
 * Saved treasure record, used in both the owned and the broken list; levels start at 1.
 */
namespace 青砚山;

/// <summary>一件异宝和它的等级。</summary>
public sealed class 存档异宝类
{
    public int id { get; set; }
    public int 等级 { get; set; } = 1;
}
