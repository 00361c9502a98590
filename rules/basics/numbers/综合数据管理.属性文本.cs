namespace 青砚山;

public partial class 综合数据管理
{
    /// <summary>百分比属性至多两位小数，其余取整。加零是为了不写出「-0」。</summary>
    public static string 返回属性文本(属性列表 属性类型, float 数值) => 属性类型.是百分比()
        ? $"{Math.Round(数值 * 100, 2) + 0:0.##}%"
        : $"{Math.Round(数值) + 0:0}";

    /// <summary>小得写出来是零，就当没有。</summary>
    public static bool 写得出来(属性列表 属性类型, float 数值) => Math.Round(属性类型.是百分比() ? 数值 * 10000 : 数值) != 0;
}
