namespace 青砚山;

/// <summary>一只妖灵加的一种属性；百分比属性记小数。</summary>
public sealed record 锁妖塔属性(属性列表 属性类型, float 属性数值);
