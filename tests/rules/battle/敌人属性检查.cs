/*
 * Checks monster growth by level, the multipliers for each monster type, and the naming of
 * main-line monsters. Growth is compared with sampled values, types with a scripted roll, and
 * names with the tower table, which has to be loaded first.
 */
namespace 青砚山.检查;

public class 敌人属性检查
{
    /// <summary>
    /// Pairs such as 200 and 201 or 300 and 301 stand on both sides of a change of formula. Defence
    /// even drops from 459,279 to 306,050 at the latter.
    /// </summary>
    [Theory]
    [InlineData(1, 40, 40, 40, 25, 0, 1.5)]
    [InlineData(20, 3578, 800, 325, 25, 0, 1.5)]
    [InlineData(21, 3629, 904, 353, 25, 0, 1.5)]
    [InlineData(50, 106_900, 7906, 1543, 25, 0, 1.5)]
    [InlineData(100, 4.222e6, 64_000, 9190, 50, 0.1, 2)]
    [InlineData(200, 1.0752e9, 640_200, 121_257, 150, 0.3, 3)]
    [InlineData(201, 1.1059e9, 660_800, 251_877, 200, 0.4, 3.01)]
    [InlineData(300, 3.3275e10, 2.477e6, 459_279, 250, 0.5, 4)]
    [InlineData(301, 3.3638e10, 2.5606e6, 306_050, 300, 0.6, 4.01)]
    [InlineData(400, 2.3946e12, 1.9837e7, 1.6856e6, 350, 0.6, 5)]
    [InlineData(401, 2.4607e12, 2.0302e7, 2.4210e6, 400, 0.6, 5.01)]
    [InlineData(500, 2.2352e13, 7.6294e7, 5.2406e6, 525, 0.6, 6)]
    public void 各段成长(int 层级, double 生命, double 双攻, double 双防, double 速度, double 暴击率, double 爆伤)
    {
        相近(生命, 敌人属性.计算小怪生命(层级));
        相近(双攻, 敌人属性.计算小怪双攻(层级));
        相近(双防, 敌人属性.计算小怪双防(层级));
        相近(速度, 敌人属性.计算怪物速度(层级));
        相近(暴击率, 敌人属性.计算怪物双暴击率(层级));
        相近(爆伤, 敌人属性.计算怪物双爆伤(层级));

        // Allows 0.1 percent either way, so 40 accepts 39.96 to 40.04.
        static void 相近(double 应为, double 实际) => Assert.InRange(实际, 应为 * 0.999, 应为 * 1.001);
    }

    /// <summary>
    /// Level -3 counts as 1, where each base is 40. Roll 0 gives 0.9 times, 36, and roll 1 gives
    /// 1.1 times, 44. At 0.5 nothing shifts: an elite has 2.5 times life and 1.5 times the rest, a
    /// Boss 5 and 2 times.
    /// </summary>
    [Theory]
    [InlineData(怪物类型.普通, 0, "敌人 Lv1", 36, 36)]
    [InlineData(怪物类型.普通, 1, "敌人 Lv1", 44, 44)]
    [InlineData(怪物类型.精英, 0.5f, "精英 Lv1", 100, 60)]
    [InlineData(怪物类型.Boss, 0.5f, "Boss Lv1", 200, 80)]
    public void 种类定倍率_各项上下浮动一成(怪物类型 类型, float 掷出, string 名称, long 生命, long 攻防)
    {
        using var _ = new 剧本骰(掷出);
        战斗角色 敌人 = 敌人属性.返回敌人属性(-3, 类型);
        Assert.Equal((名称, 生命, 生命), (敌人.名称, 敌人.当前生命, 敌人.返回当前核心属性(属性.最大生命值)));
        Assert.Equal([攻防, 攻防, 攻防, 攻防], new[] { 敌人.物理攻击, 敌人.法术攻击, 敌人.物理防御, 敌人.法术防御 });
    }

    [Fact]
    public void 每个名字都有妖灵_首领不接连重复()
    {
        锁妖塔表.锁妖塔载入();
        var 妖灵 = 锁妖塔表.全部.Select(妖灵 => 妖灵.名称).ToHashSet();
        Assert.All(主线怪物名称配置.小怪名称池.Concat(主线怪物名称配置.Boss名称池).SelectMany(池 => 池), 名称 => Assert.Contains(名称, 妖灵));

        string? 上一个 = null;
        // A hundred draws each at levels 50, 51 and 52: level 50 still uses the first pool, the
        // others the second. The previous name is kept across the switch.
        for (int 次 = 0; 次 < 300; 次++)
        {
            string 名称 = 主线怪物名称配置.随机获取妖灵(50 + 次 / 100, 是Boss: true)!.名称;
            Assert.Contains(名称, 主线怪物名称配置.Boss名称池[次 / 100 == 0 ? 0 : 1]);
            Assert.NotEqual(上一个, 名称);
            上一个 = 名称;
        }
    }
}
