/*
 * Checks how the battle buff system merges, copies, spends and removes buffs. Each test case gets
 * a fresh 系统, adds buffs, triggers consumption by event, by effect or by percentage, and then
 * reads what is left in Buff列表 or in the summed layers.
 */
using static 青砚山.Buff叠加策略;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山.检查;

public class Buff检查
{
    readonly 战斗Buff系统 系统 = new();

    [Theory]
    [InlineData(覆盖, 5, 2)]
    [InlineData(数值叠加层数刷新, 15, 5)]
    [InlineData(持续次数叠加效果不变, 10, 5)]
    public void 同编号的按后来者的策略合并(Buff叠加策略 策略, int 层数, int 次数)
    {
        系统.添加Buff(new() { BuffID = "毒", 效果类型 = 中毒层数, 整数数值 = 10, 剩余触发次数 = 3, 消耗方式 = 按受击伤害次数 });
        // The later buff's strategy decides. From 10 layers with 3 uses and 5 with 2, overwriting
        // gives 5 and 2, stacking gives 15 and 5, and the last strategy keeps 10 but adds the uses
        // to 5.
        系统.添加Buff(new() { BuffID = "毒", 效果类型 = 中毒层数, 整数数值 = 5, 剩余触发次数 = 2, 消耗方式 = 按受击伤害次数, 叠加策略 = 策略 });

        战斗Buff实例 buff = Assert.Single(系统.Buff列表);
        Assert.Equal((层数, 次数), (buff.整数数值, buff.剩余触发次数));
    }

    [Fact]
    public void 不同编号和独立叠加的各算各的()
    {
        系统.添加Buff(战斗Buff实例.中毒(15));
        系统.添加Buff(战斗Buff实例.中毒(20, "set_poison"));
        // Shares its ID with the first buff, yet stays a separate entry: 15 + 20 + 1 = 36 layers
        // in three buffs.
        系统.添加Buff(战斗Buff实例.中毒(1) with { 叠加策略 = 独立叠加 });
        Assert.Equal((3, 36), (系统.Buff列表.Count, 系统.获取层数(中毒层数)));
    }

    [Fact]
    public void 留下的是复本_同一个模板可以用很多次()
    {
        var 模板 = 战斗Buff实例.冻结(1);
        系统.添加Buff(模板);
        系统.处理消耗事件(Buff消耗事件.受到法术伤害);
        // Had the system kept the template itself, the hit above would have used it up and this
        // second add would bring no freeze.
        系统.添加Buff(模板);
        Assert.Equal(1, 系统.获取效果总加成(冻结));
    }

    [Theory]
    [InlineData(Buff消耗事件.造成物理伤害, 按造成伤害次数, 按物理伤害次数)]
    [InlineData(Buff消耗事件.造成法术伤害, 按造成伤害次数, 按法术伤害次数)]
    [InlineData(Buff消耗事件.受到物理伤害, 按受击伤害次数, 按受击物理伤害次数)]
    [InlineData(Buff消耗事件.受到法术伤害, 按受击伤害次数, 按受击法术伤害次数)]
    [InlineData(Buff消耗事件.普攻, 按普攻次数)]
    public void 一件事让相关的各少一次_用完就走(Buff消耗事件 事件, params Buff消耗方式[] 相关)
    {
        // Buffs are added in enum order, and the comparisons below are ordered, so each row must
        // list its related modes in that order too.
        foreach (Buff消耗方式 方式 in Enum.GetValues<Buff消耗方式>()) 系统.添加Buff(new() { BuffID = $"{方式}", 消耗方式 = 方式, 剩余触发次数 = 2 });
        系统.处理消耗事件(事件);
        Assert.Equal(相关, 系统.Buff列表.Where(buff => buff.剩余触发次数 == 1).Select(buff => buff.消耗方式));
        系统.处理消耗事件(事件);
        Assert.Equal(相关, Enum.GetValues<Buff消耗方式>().Except(系统.Buff列表.Select(buff => buff.消耗方式)));
    }

    [Fact]
    public void 按效果消耗时几个接着用_先用新的()
    {
        系统.添加Buff(战斗Buff实例.冻结(2, "旧"));
        系统.添加Buff(战斗Buff实例.冻结(2, "新"));
        系统.消耗指定效果触发次数(冻结, 3);
        Assert.Equal(("旧", 1), (系统.Buff列表.Single().BuffID, 系统.Buff列表.Single().剩余触发次数));
    }

    [Theory]
    [InlineData(30, 0, 1)]
    [InlineData(198, 2, 4)]
    [InlineData(0, 0, 0)]
    public void 按比例消耗层数至少一层_几处来的合在一起算(int 层数, int 新的, int 消耗)
    {
        系统.添加Buff(战斗Buff实例.中毒(层数));
        系统.添加Buff(战斗Buff实例.中毒(新的, "set_poison"));
        // The share is taken from the total: (198 + 2) × 0.02 = 4. For 30 layers 0.6 is raised to
        // the minimum of 1, but with no layers nothing is spent.
        Assert.Equal(消耗, 系统.消耗指定效果层数百分比(中毒层数, 0.02f, 1));
        Assert.Equal(层数 + 新的 - 消耗, 系统.获取层数(中毒层数));
    }
}
