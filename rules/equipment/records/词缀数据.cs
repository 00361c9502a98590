namespace 青砚山;

/// <summary>一条词缀：加哪种属性、加多少、什么成色。百分比属性存小数，0.25 是 25%。</summary>
public record struct 词缀数据(属性列表 属性类型, float 数值, 品质等级 词缀等级);
