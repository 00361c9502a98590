/*
 * Pairs an attribute with its amount and formats it for several doses.
 */
namespace 青砚山;

/// <summary>丹药加的一种属性；百分比属性记小数。</summary>
public sealed record 丹药属性(属性列表 属性类型, float 属性数值)
{
    public string 说明(int 份数 = 1) => $"{属性类型}+{数值显示工具.返回属性文本(属性类型, 属性数值 * 份数)}";
}
