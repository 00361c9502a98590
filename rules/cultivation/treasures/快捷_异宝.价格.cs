/*
 * Computes the prices around treasures. Formula prices go through 计算成长曲线 and then 转换为价格, which
 * makes them whole numbers of at least 1. Breaking uses a short table and then a straight line.
 */
namespace 青砚山;

/// <summary>抽取、破碎、升级、找回各要多少。</summary>
public static partial class 快捷_异宝
{
    /// <summary>不给件数就按现有的算。</summary>
    public static long 计算抽取所需异宝碎片(int? 覆盖拥有数量 = null)
    {
        int 件数 = 覆盖拥有数量 ?? 获取当前异宝数量();
        if (件数 <= 0) return 异宝数值配置.首抽基础价格;
        // From 71 treasures on, the last row's formula continues to apply.
        string 公式 = 异宝数值配置.开神价格表.FirstOrDefault(档 => 档.最少件数 <= 件数 && 件数 <= 档.最多件数, 异宝数值配置.开神价格表[^1]).公式;
        return 转换为价格(计算成长曲线(公式, 件数));
    }

    /// <summary>就是最近一次抽取的价。</summary>
    public static long 计算破碎获得异宝碎片() => 计算抽取所需异宝碎片(获取当前异宝数量() - 1);

    /// <summary>破碎过的越多越贵；VIP 有减免。</summary>
    public static long 计算下次破碎所需妖晶()
    {
        int 已破碎 = 获取当前破碎异宝数量();
        // With none broken the price is 10, with three 80; past the table, four give 100 × 4 - 300
        // = 100 and five 200.
        long 原价 = 异宝数值配置.初始破碎价格.ElementAtOrDefault(已破碎) is > 0 and var 价 ? 价 : 100L * 已破碎 - 300;
        return Math.Max(1, (long)MathF.Round((1 - VIP.获取破碎消耗减免()) * 原价));
    }

    /// <summary>没有这件，或者它不能升级，为零。</summary>
    public static long 计算升级所需异宝碎片(int 异宝ID) =>
        获取已拥有异宝(异宝ID) is { } 异宝 && 异宝配置库.根据ID获取(异宝ID) is { 成长曲线.Length: > 0 } 配置
            ? 转换为价格(计算成长曲线(配置.成长曲线, 异宝.等级))
            : 0;

    public static long 计算找回所需异宝碎片(int 异宝ID) => 获取破碎异宝(异宝ID) == null ? 0 : 计算抽取所需异宝碎片();

    /// <summary>
    /// Fractions are cut off, 12.9 becoming 12; NaN fails both comparisons and gives 1.
    /// </summary>
    public static long 转换为价格(double 计算结果) => 计算结果 switch
    {
        >= long.MaxValue => long.MaxValue,
        > 1 => (long)计算结果,
        _ => 1,
    };
}
