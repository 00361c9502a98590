/*
 * Checks generated equipment against its rules: affix ranges, the shape of each drop, quality odds
 * and set bonuses. The generator draws from the shared Dice.Rules, so the constructor installs a
 * seeded die and Dispose returns the previous one. Exact rules are asserted on each of thousands
 * of drops, while odds are compared as frequencies with a tolerance. Set bonuses are computed from
 * hand-built pieces and need no dice.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 装备生成检查 : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the die from before the
    /// swap.
    /// </summary>
    readonly Dice 原来 = Dice.Rules;

    public 装备生成检查() => Dice.Rules = new(9);

    public void Dispose() => Dice.Rules = 原来;

    /// <summary>
    /// Values are rounded to three places because interpolation leaves float noise. A tier below
    /// zero still yields a range, and 减伤 has none at the tested tiers.
    /// </summary>
    [Theory]
    [InlineData(12, 属性列表.物理攻击, 380, 1140)]
    [InlineData(5, 属性列表.生命值, 1000, 3000)]
    [InlineData(50, 属性列表.物理暴击, 0.3f, 0.6f)]
    [InlineData(1, 属性列表.每次触发灼烧时灼烧, 1, 1)]
    [InlineData(-3, 属性列表.法术防御, 20, 60)]
    public void 词缀区间在每五阶之间过渡(int 等阶, 属性列表 属性, float 最小, float 最大)
    {
        Assert.True(装备配置库.尝试获取词缀区间(等阶, 属性, out var 区间));
        Assert.Equal((最小, 最大), ((float)Math.Round(区间.最小, 3), (float)Math.Round(区间.最大, 3)));
        Assert.False(装备配置库.尝试获取词缀区间(等阶, 属性列表.减伤, out _));
    }

    [Fact]
    public void 每件掉落都合规矩()
    {
        for (int 次 = 0; 次 < 6000; 次++)
        {
            var 品质 = (装备品质)(次 % 6);
            // Multiplication and remainder come before the addition, so stages run from 1 to 600.
            // As 7 shares no factor with 600, the 6000 rounds visit each stage ten times.
            int 关卡 = 1 + 次 * 7 % 600;
            装备实例 件 = 装备生成器.生成指定品质掉落装备(关卡, 品质);
            // OfType drops null entries, so unfilled slots are not counted as affixes.
            词缀数据[] 随机 = [.. 件.可洗练词缀.OfType<词缀数据>()];
            词缀数据[] 全部 = [.. 件.不可洗练词缀, .. 随机];

            // The level is the stage divided by ten, rounded up and capped: stage 10 gives 1, 11
            // gives 2, 600 gives 50.
            Assert.Equal(Math.Min(50, (关卡 + 9) / 10), 件.当前等级);
            Assert.InRange(件.不可洗练词缀.Length, 1, 3);
            Assert.Equal(new[] { 0, 1, 2, 3, 4, 4 }[(int)品质], 随机.Length);
            Assert.InRange(件.基础属性倍率, new[] { 0.3f, 0.5f, 0.7f, 1, 1.3f, 1.3f }[(int)品质], new[] { 0.5f, 0.7f, 1, 1.3f, 1.5f, 1.5f }[(int)品质]);
            Assert.Equal(件.不可洗练词缀.Length, 件.不可洗练词缀.DistinctBy(词缀 => 词缀.属性类型).Count());
            // Fixed affixes are distinct among themselves, but one type may occur twice across
            // fixed and random affixes together.
            Assert.All(全部.GroupBy(词缀 => 词缀.属性类型), 同种 => Assert.InRange(同种.Count(), 1, 2));
            Assert.All(全部, 词缀 =>
            {
                Assert.True(装备配置库.是否可洗练(件.类型, 词缀.属性类型));
                装备配置库.尝试获取词缀区间(件.当前等级, 词缀.属性类型, out var 区间);
                // The lower bound is never above 0.01, so this mainly guards the top; the maximum
                // is rounded the same way as the stored value.
                Assert.InRange(词缀.数值, Math.Min(0.01f, 区间.最小), 装备配置库.取整(词缀.属性类型, 区间.最大));
                Assert.True(词缀.数值 > 0);
            });
            Assert.All(件.不可洗练词缀, 词缀 =>
            {
                装备配置库.尝试获取词缀区间(件.当前等级, 词缀.属性类型, out var 区间);
                Assert.Equal(装备配置库.取整(词缀.属性类型, 区间.最大), 词缀.数值);
            });
            Assert.Equal(品质 == 装备品质.套装, 件.套装词缀 is { 套装类型: not 套装类型.无 });
        }
    }

    [Theory]
    [InlineData(1, 1, 0, 0, 0, 0, 0)]
    [InlineData(30, 0, 0.1572, 0.5, 0.31, 0.031, 0.0018)]
    [InlineData(99, 0, 0, 0, 0.844, 0.121, 0.035)]
    public void 品质照神迹等级的概率_小怪十次掉一次(int 神迹等级, double 凡品, double 玄品, double 天品, double 仙品, double 帝品, double 套装)
    {
        double[] 概率 = [凡品, 玄品, 天品, 仙品, 帝品, 套装];
        const int 次数 = 40_000;
        var 首领 = Enumerable.Range(0, 次数).Select(_ => 装备生成器.随机品质(神迹等级)).CountBy(品质 => 品质).ToDictionary();
        // Qualities never drawn are missing from the dictionary and count as 0. With 40,000 draws
        // the standard deviation is at most 0.0025, so a tolerance of 0.01 leaves four deviations.
        for (int 品质 = 0; 品质 < 6; 品质++) Assert.Equal(概率[品质], 首领.GetValueOrDefault((装备品质)品质) / (double)次数, 0.01);

        int 掉了 = Enumerable.Range(0, 次数).Count(_ => 装备生成器.生成掉落装备(1, 神迹等级, 是小怪: true) != null);
        Assert.Equal(0.1, 掉了 / (double)次数, 0.01);
    }

    [Fact]
    public void 同套同阶才凑成套_每个部位只算第一件()
    {
        装备实例 件(装备类型 部位, int 阶) => new(部位, 等级: 1) { 品质 = 装备品质.套装, 套装词缀 = new(套装类型.乱世剑狂, 阶) };
        装备类型[] 部位 = Enum.GetValues<装备类型>();
        Dictionary<属性列表, float> 套装属性(IEnumerable<装备实例?> 一套) =>
            装备配置库.计算套装属性(一套).GroupBy(项 => 项.Key).ToDictionary(组 => 组.Key, 组 => 组.Sum(项 => 项.Value));

        Dictionary<属性列表, float> 整套 = 套装属性(部位.Select(一处 => 件(一处, 3)));
        Assert.Equal((10, 16000, 7), (整套[属性列表.物理攻击百分比], 整套[属性列表.物理攻击], 整套[属性列表.物理暴击伤害]));

        // Three pieces of tier 2 and the rest of tier 3 form two separate groups. Neither reaches
        // the other bonuses of the full set, and their percentages add up to 18.
        Dictionary<属性列表, float> 半套 = 套装属性(部位.Select((一处, 序) => 件(一处, 序 < 3 ? 2 : 3)));
        Assert.Equal([(属性列表.物理攻击百分比, 18f)], 半套.Select(项 => (项.Key, 项.Value)));

        // The plain weapon comes first and occupies its slot, so the set weapon behind it is
        // ignored. That leaves one ring, too few for a bonus; the null entry is skipped.
        Assert.Empty(套装属性([null, new(装备类型.武器, 1), 件(装备类型.武器, 1), 件(装备类型.戒指, 1)]));
        Assert.Equal("""
            <color=#287A3B><b>2/2件：物理攻击+12000</b></color>
            <color=#6F6A60>3/4件：普通攻击增伤+120%</color>
            <color=#6F6A60>3/6件：普通攻击有8%概率攻击2次</color>
            """, 装备配置库.获取新版套装属性文本(套装类型.武师的拳头, 件数: 3, 套装阶级: 2), ignoreLineEndingDifferences: true);
    }
}
