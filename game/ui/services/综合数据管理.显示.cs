using SkiaSharp;

namespace 青砚山;

/// <summary>品质和属性在界面上怎样写。</summary>
public partial class 综合数据管理
{
    public static SKColorF 返回品质字体颜色(品质 品质) => 品质 switch
    {
        品质.凡品 => new(0.2f, 1, 0.2f),
        品质.玄品 => new(0.2f, 0.6f, 1),
        品质.天品 => new(1, 0.2f, 1),
        品质.仙品 => new(1, 0.8f, 0.2f),
        _ => new(1, 1, 1),
    };

    /// <summary>百分比属性至多两位小数，其余取整。加零是为了不写出「-0」。</summary>
    public static string 返回属性文本(属性列表 属性类型, float 数值) => 装备配置库.百分比属性列表.Contains(属性类型)
        ? $"{Math.Round(数值 * 100, 2) + 0:0.##}%"
        : $"{Math.Round(数值) + 0:0}";
}
