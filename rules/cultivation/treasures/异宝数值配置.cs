/*
 * Price data for drawing and breaking treasures, evaluated by 快捷_异宝.
 */
namespace 青砚山;

/// <summary>抽异宝与破碎异宝的价。公式里 X 是已有异宝的件数。</summary>
public static class 异宝数值配置
{
    /// <summary>一件异宝都没有时，抽一次的价。</summary>
    public const long 首抽基础价格 = 200;

    /// <summary>
    /// Both bounds are inclusive: X = 10 gives 100 × 100 + 1000 = 11000, and X = 11 moves to the
    /// next row.
    /// </summary>
    public static IReadOnlyList<(int 最少件数, int 最多件数, string 公式)> 开神价格表 { get; } =
    [
        (1, 10, "100*X^2+100*X"),
        (11, 20, "200*X^2.2+200*X"),
        (21, 30, "300*X^2.4+300*X"),
        (31, 40, "400*X^2.6+400*X"),
        (41, 50, "500*X^2.8+500*X"),
        (51, 60, "600*X^3+600*X"),
        (61, 70, "700*X^3.2+700*X"),
    ];

    /// <summary>头四次破碎要的妖晶。</summary>
    public static IReadOnlyList<long> 初始破碎价格 { get; } = [10, 20, 40, 80];
}
