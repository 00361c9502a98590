/*
 * Checks how a fighter's base values and active buffs combine into current attributes, and how
 * speed and healing are worked out. Each test builds a 战斗角色, adds buffs made by 加成 and reads the
 * result through 返回当前属性 or 返回当前核心属性.
 */
using static 青砚山.Buff效果类型;

namespace 青砚山.检查;

public class 战斗属性检查
{
    /// <summary>
    /// The ID is taken from the effect type, so buffs of different types never merge with each
    /// other.
    /// </summary>
    static 战斗Buff实例 加成(Buff效果类型 类型, float 数值, long 层数 = 0) => new() { BuffID = $"{类型}", 效果类型 = 类型, 浮点数值 = 数值, 整数数值 = 层数 };

    [Fact]
    public void 物理攻击依次算上系数_叠乘_固定值_百分比_魔化和不受加成的部分()
    {
        var 角色 = new 战斗角色("甲") { 物理攻击 = 1000, 物理攻击百分比 = 0.5f, 魔化物理攻击百分比 = 0.25f, 不受加成的物理攻击 = 7 };
        角色.添加Buff(加成(基础物理攻击系数, 2));
        角色.添加Buff(加成(基础物理攻击叠乘层数, 0, 3));
        角色.添加Buff(加成(基础物理攻击每层叠乘倍率, 0.1f));
        角色.添加Buff(加成(物理攻击固定加成, 0, 500));
        角色.添加Buff(加成(物理攻击百分比加成, 0.3f));
        // Weakness is subtracted within the same percentage zone: 1 + 0.5 + 0.3 - 0.2 = 1.6. The
        // steps are 2662, 3162, 5059.2, 6324 and finally 6331.
        角色.添加Buff(加成(虚弱, 0.2f));

        // (1000 × 2 × 1.1³ + 500) × 1.6 × 1.25 + 7
        Assert.Equal(6331, 角色.返回当前核心属性(属性.物理攻击));
    }

    [Fact]
    public void 防御和暴击伤害有两层乘区()
    {
        var 角色 = new 战斗角色("甲") { 法术防御 = 200, 法术防御百分比 = 0.5f, 魔化法术防御百分比 = 1, 魔化法术暴击伤害 = 0.2f };
        角色.添加Buff(加成(法术防御百分比加成, 0.25f));
        角色.添加Buff(加成(法术暴击伤害加成, 0.3f));

        // Ordinary percentages add up first, then the second zone multiplies: 200 × 1.75 × 2 =
        // 700. Critical damage follows suit: (1.5 + 0.3) × 1.2 = 2.16, where 1.5 is the fighter's
        // starting value.
        Assert.Equal(700, 角色.返回当前核心属性(属性.法术防御));
        Assert.Equal(2.16, 角色.返回当前属性(属性.法术暴击伤害), 5);
    }

    [Theory]
    [InlineData(物理暴击率加成, 属性.物理暴击)]
    [InlineData(法术暴击率加成, 属性.法术暴击)]
    [InlineData(物理暴击伤害加成, 属性.物理暴击伤害)]
    [InlineData(法术暴击伤害加成, 属性.法术暴击伤害)]
    [InlineData(普攻伤害加成, 属性.普通攻击增伤)]
    [InlineData(增伤加成, 属性.增伤)]
    [InlineData(物理伤害加成百分比, 属性.物理伤害加成百分比)]
    [InlineData(法术伤害加成百分比, 属性.法术伤害加成百分比)]
    [InlineData(速度加成, 属性.速度)]
    [InlineData(物理攻击百分比加成, 属性.物理攻击, 1000)]
    [InlineData(法术攻击百分比加成, 属性.法术攻击, 1000)]
    [InlineData(物理穿透百分比加成, 属性.物理穿透, 1000)]
    [InlineData(法术穿透百分比加成, 属性.法术穿透, 1000)]
    [InlineData(物理防御百分比加成, 属性.物理防御, 1000)]
    [InlineData(法术防御百分比加成, 属性.法术防御, 1000)]
    public void 每种加成只加在它说的属性上(Buff效果类型 类型, 属性 种类, double 基础 = 1)
    {
        var 角色 = new 战斗角色("甲") { 物理攻击 = 1000, 法术攻击 = 1000, 物理穿透 = 1000, 法术穿透 = 1000, 物理防御 = 1000, 法术防御 = 1000 };
        // The snapshot must be taken before the buff is added. A percentage buff of 0.5 then adds
        // 500 to a base of 1000, a flat one adds 0.5, and all other attributes stay put.
        var 原来 = Enum.GetValues<属性>().ToDictionary(各种 => 各种, 角色.返回当前属性);
        角色.添加Buff(加成(类型, 0.5f));
        Assert.All(原来, 项 => Assert.Equal(项.Key == 种类 ? 项.Value + 0.5 * 基础 : 项.Value, 角色.返回当前属性(项.Key), 5));
    }

    [Theory]
    [InlineData(10, 1)]
    [InlineData(275, 0.6f)]
    [InlineData(600, 0.2f)]
    public void 速度越快走一格越短(float 速度, float 秒) => Assert.Equal(秒, new 战斗角色("甲") { 速度 = 速度 }.速度换算(), 5);

    [Fact]
    public void 治疗补满为止_溢出的还回来()
    {
        long 治疗 = 0;
        var 角色 = new 战斗角色("甲") { 最大生命 = 100, 当前生命 = 70, 治疗强度 = 0.5f, 治疗回调 = 量 => 治疗 += 量 };

        // Healing of 30 grows to 45 with strength 0.5; 30 fills the gap and 15 is returned. The
        // callback total counts only health actually restored, so healing at full health leaves it
        // at 30.
        Assert.Equal(15, 角色.受到治疗(30));
        Assert.Equal((100, 30), (角色.当前生命, 治疗));
        Assert.Equal(3, 角色.受到治疗(2));
        Assert.Equal(30, 治疗);

        角色.当前生命 = 0;
        // A fighter at zero health is not revived, and no overflow is reported.
        Assert.Equal(0, 角色.受到治疗(50));
        Assert.Equal(0, 角色.当前生命);
    }
}
