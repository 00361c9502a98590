/*
 * A small recursive parser that evaluates a price formula while reading it. Each level calls the
 * next tighter one, from sums through products and powers down to numbers, X and brackets. They
 * share 位置 by reference as the reading point.
 */
using System.Globalization;

namespace 青砚山;

public static partial class 快捷_异宝
{
    /// <summary>算一条价格公式，例如「100*1.3^X+100*X^3」：先乘方，再乘，后加。读不懂的字起，后面的都不算。</summary>
    public static double 计算成长曲线(string? 公式, double X)
    {
        int 位置 = 0;
        // 100*X^2+100*X with X = 3 gives 900 + 300 = 1200. A null formula gives 0.
        return 解析表达式(公式 ?? "", ref 位置, X);
    }

    static double 解析表达式(string 文, ref int 位置, double X)
    {
        double 和 = 解析项(文, ref 位置, X);
        while (吃掉('+', 文, ref 位置)) 和 += 解析项(文, ref 位置, X);
        return 和;
    }

    static double 解析项(string 文, ref int 位置, double X)
    {
        double 积 = 解析因子(文, ref 位置, X);
        while (吃掉('*', 文, ref 位置)) 积 *= 解析因子(文, ref 位置, X);
        return 积;
    }

    static double 解析因子(string 文, ref int 位置, double X)
    {
        double 底 = 解析基本(文, ref 位置, X);
        // Takes one exponent; a second ^ is left unread and ends the calculation.
        return 吃掉('^', 文, ref 位置) ? Math.Pow(底, 解析基本(文, ref 位置, X)) : 底;
    }

    static double 解析基本(string 文, ref int 位置, double X)
    {
        if (吃掉('X', 文, ref 位置)) return X;
        if (吃掉('(', 文, ref 位置))
        {
            double 括号里 = 解析表达式(文, ref 位置, X);
            吃掉(')', 文, ref 位置);
            return 括号里;
        }
        int 起 = 位置;
        while (位置 < 文.Length && (char.IsAsciiDigit(文[位置]) || 文[位置] == '.')) 位置++;
        // No digits here yields 0 without moving on. The invariant culture keeps the dot as
        // decimal point whatever the device's language.
        return 位置 > 起 ? double.Parse(文.AsSpan(起..位置), CultureInfo.InvariantCulture) : 0;
    }

    static bool 吃掉(char 字, string 文, ref int 位置)
    {
        if (位置 >= 文.Length || 文[位置] != 字) return false;
        位置++;
        return true;
    }
}
