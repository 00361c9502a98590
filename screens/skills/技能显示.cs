/*
 * Writes skill quality and descriptions for the panels, with one regex finding the numbers to
 * colour.
 */
using System.Text.RegularExpressions;

namespace 青砚山;

/// <summary>技能在各面板上怎样写：品质牌，说明里描金的数字。</summary>
public static partial class 技能显示
{
    public static string 品质名(技能基类 技能) => 技能.是否是特殊技能 ? "特殊" : $"{技能.技能品质}";

    /// <summary>给每个数字上色，连同千分位、小数、百分号和「1-3」这样的范围。</summary>
    public static string 格式化技能介绍(string 文本) => 数字.Replace(文本, "<color=#C8A45A>$0</color>");

    /// <summary>
    /// "1,200.5%" and "1-3%" are each one match; "10%-20%" gives two, since the percent sign may
    /// stand only at the end.
    /// </summary>
    [GeneratedRegex(@"\d[\d,]*(?:\.\d+)?(?:-\d[\d,]*(?:\.\d+)?)?%?")]
    private static partial Regex 数字 { get; }
}
