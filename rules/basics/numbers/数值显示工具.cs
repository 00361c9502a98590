/*
 * Formats numbers as text for the player; the methods share only the two unit thresholds and keep
 * no state. 格式化 returns finished text, while 尝试转换为万单位 returns number and unit apart.
 */
namespace 青砚山;

/// <summary>数目怎样写给玩家看；大的带「万」「亿」。</summary>
public static class 数值显示工具
{
    const double 万单位阈值 = 10000, 亿单位阈值 = 100000000;

    public static string 格式化(double 数值)
    {
        double 大小 = Math.Abs(数值);
        string 文 = 大小 switch
        {
            >= 亿单位阈值 => $"{大小 / 亿单位阈值:0.##}亿",
            >= 万单位阈值 => $"{大小 / 万单位阈值:0.##}万",
            _ => $"{大小:0.##}",
        };
        // The unit is chosen before rounding, so 99999999 shows as 10000万. The sign returns only
        // if something is left to show: -0.004 gives 0.
        return 数值 < 0 && 文 != "0" ? "-" + 文 : 文;
    }

    /// <summary>百分比属性至多两位小数，其余取整。加零是为了不写出「-0」。</summary>
    public static string 返回属性文本(属性列表 属性类型, float 数值) => 属性类型.是百分比()
        ? $"{Math.Round(数值 * 100, 2) + 0:0.##}%"
        : $"{Math.Round(数值) + 0:0}";

    /// <summary>小得写出来是零，就当没有。</summary>
    public static bool 写得出来(属性列表 属性类型, float 数值) => Math.Round(属性类型.是百分比() ? 数值 * 10000 : 数值) != 0;

    /// <summary>零到九十九，写等阶用：七、十三、五十。</summary>
    public static string 转换中文数字(int 数字)
    {
        const string 字 = "零一二三四五六七八九";
        // Negative input counts as 0; the input must not exceed 99, because 字 has ten characters.
        int 十位 = Math.Max(0, 数字) / 10, 个位 = Math.Max(0, 数字) % 10;
        if (十位 == 0) return 字[个位].ToString();
        return (十位 > 1 ? 字[十位].ToString() : "") + "十" + (个位 > 0 ? 字[个位].ToString() : "");
    }

    /// <summary>倒计时：05:09。</summary>
    public static string 分秒(int 秒) => $"{秒 / 60:00}:{秒 % 60:00}";

    /// <summary>飘字用的数值和单位；正负号不管。</summary>
    public static bool 尝试转换为万单位(long 原始数值, out float 显示数值, out string 后缀)
    {
        // Converts to double first, because Math.Abs on long.MinValue would throw.
        double 大小 = Math.Abs((double)原始数值);
        (double 除数, 后缀) = 大小 >= 亿单位阈值 ? (亿单位阈值, "亿") : 大小 >= 万单位阈值 ? (万单位阈值, "万") : (1, "");
        显示数值 = 除数 > 1 ? (float)Math.Round(大小 / 除数, 2, MidpointRounding.AwayFromZero) : (float)大小;
        return 除数 > 1;
    }
}
