/*
 * Formats values for display: a percentage attribute of 0.125 reads “12.5%”, while a plain 2.5
 * reads “2”, as Math.Round takes halves to the even number.
 */
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>品质和属性在界面上怎样写。</summary>
public partial class 综合数据管理
{
    /// <summary>
    /// The enum's value is the index, so 品质 and the colour table must keep the same order.
    /// </summary>
    public static SKColorF 返回品质字体颜色(品质 品质) => 色板.品质字[(int)品质];

    /// <summary>百分比属性至多两位小数，其余取整。加零是为了不写出「-0」。</summary>
    public static string 返回属性文本(属性列表 属性类型, float 数值) => 装备配置库.百分比属性列表.Contains(属性类型)
        ? $"{Math.Round(数值 * 100, 2) + 0:0.##}%"
        : $"{Math.Round(数值) + 0:0}";
}
