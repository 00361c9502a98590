/*
 * Works out treasure prices in shards and demon crystals. Shard prices come from growth formulas
 * held as text, which 计算成长曲线 evaluates and 转换为价格 turns into a whole price. The parser is recursive
 * descent: expression, term, factor and basic share one ref position that only moves forward.
 */
using System.Globalization;

namespace 青砚山;

/// <summary>抽取、破碎、升级、找回各要多少。</summary>
public static partial class 快捷_异宝
{
    /// <summary>不给件数就按现有的算。</summary>
    public static long 计算抽取所需异宝碎片(int? 覆盖拥有数量 = null)
    {
        int 件数 = 覆盖拥有数量 ?? 获取当前异宝数量();
        if (件数 <= 0) return 异宝数值配置.首抽基础价格;
        // A count outside every band uses the last band's formula.
        string 公式 = 异宝数值配置.开神价格表.FirstOrDefault(档 => 档.最少件数 <= 件数 && 件数 <= 档.最多件数, 异宝数值配置.开神价格表[^1]).公式;
        return 转换为价格(计算成长曲线(公式, 件数));
    }

    /// <summary>就是最近一次抽取的价。</summary>
    public static long 计算破碎获得异宝碎片() => 计算抽取所需异宝碎片(获取当前异宝数量() - 1);

    /// <summary>破碎过的越多越贵；VIP 有减免。</summary>
    public static long 计算下次破碎所需妖晶()
    {
        int 已破碎 = 获取当前破碎异宝数量();
        long 原价 = 异宝数值配置.初始破碎价格.ElementAtOrDefault(已破碎) is > 0 and var 价 ? 价 : 100L * 已破碎 - 300;
        return Math.Max(1, (long)MathF.Round((1 - VIP.获取破碎消耗减免()) * 原价));
    }

    /// <summary>没有这件，或者它不能升级，为零。</summary>
    public static long 计算升级所需异宝碎片(int 异宝ID) =>
        获取已拥有异宝(异宝ID) is { } 异宝 && 异宝配置库.根据ID获取(异宝ID) is { 成长曲线.Length: > 0 } 配置
            ? 转换为价格(计算成长曲线(配置.成长曲线, 异宝.等级))
            : 0;

    /// <summary>
    /// Recovery costs the same as the next draw, or 0 if this treasure is not broken.
    /// </summary>
    public static long 计算找回所需异宝碎片(int 异宝ID) => 获取破碎异宝(异宝ID) == null ? 0 : 计算抽取所需异宝碎片();

    /// <summary>
    /// Drops the fraction, so 230.9 costs 230. Anything up to 1, and NaN too, costs 1.
    /// </summary>
    public static long 转换为价格(double 计算结果) => 计算结果 switch
    {
        >= long.MaxValue => long.MaxValue,
        > 1 => (long)计算结果,
        _ => 1,
    };

    /// <summary>算一条价格公式，例如「100*1.3^X+100*X^3」：先乘方，再乘，后加。读不懂的字起，后面的都不算。</summary>
    public static double 计算成长曲线(string? 公式, double X)
    {
        // With X = 2, the sample formula gives 100 × 1.69 + 100 × 8, about 969.
        int 位置 = 0;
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
        // Takes one exponent only, so in 2^3^2 reading stops at the second ^ and gives 8.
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
        // With no digits here the value is 0 and the position stays put, which is how unreadable
        // text ends the parse.
        return 位置 > 起 ? double.Parse(文.AsSpan(起..位置), CultureInfo.InvariantCulture) : 0;
    }

    static bool 吃掉(char 字, string 文, ref int 位置)
    {
        if (位置 >= 文.Length || 文[位置] != 字) return false;
        位置++;
        return true;
    }
}
