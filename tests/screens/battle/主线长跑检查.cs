/*
 * Runs the battle unattended for simulated minutes or an hour and looks for what only shows over
 * time: growing nodes, routines or memory, results that drift under a fixed seed, and fights with
 * no result or two.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>主线没有人看着，从新档打上一个小时。</summary>
public sealed class 主线长跑检查
{
    [Fact]
    public void 节点协程和内存都不增长()
    {
        using var 环境 = new 界面环境();
        // The first ten minutes let the game settle, so the comparison starts from a steady state.
        环境.经过(600);
        var 起初 = 现状();
        环境.经过(3000);
        var 后来 = 现状();

        Assert.Empty(环境.错误);
        Assert.True(环境.存档.最高已通关大关卡 > 0);
        Assert.Equal(起初.节点, 后来.节点);
        Assert.InRange(后来.协程, 0, 3); // 等着存盘的，等着再问时间的，和守着免广告的
        Assert.InRange(后来.内存, 0, 起初.内存 + 4_000_000);
    }

    [Fact]
    public void 同一颗种子_同样的关卡掉落和货币()
    {
        Assert.Equal(打十分钟(), 打十分钟());

        static string 打十分钟()
        {
            using var 环境 = new 界面环境(种子: 42);
            环境.经过(600);
            游戏数据 树 = 环境.存档;
            // The dice state is included because one extra roll shows there even if the loot came
            // out the same.
            return string.Join('|', 树.通用.当前战斗关卡, 树.最高已通关大关卡, System.Text.Json.JsonSerializer.Serialize(树.货币),
                树.装备.装备背包.Count, string.Join(',', 树.物品.已拥有.Select(物 => $"{物.ID}x{物.数量}")), Dice.Rules.State);
        }
    }

    [Fact]
    public void 有胜有负的一小时_每场恰好一个结果()
    {
        using var 环境 = new 界面环境();
        var 战斗 = new 假战斗 { 面板 = new("副本", UI管理器.中层), 敌人生命 = 700, 主角生命 = 500, 敌人攻击 = 100 }.开打();
        环境.经过(3600);

        Assert.Contains(战斗结束类型.胜利, 战斗.结果);
        Assert.Contains(战斗结束类型.失败, 战斗.结果);
        // The fight still going has been counted but has no result yet.
        Assert.Equal(战斗.场数 - 1, 战斗.结果.Count);
    }

    static (int 节点, int 协程, long 内存) 现状() =>
        (界面环境.节点数, Routine.Count, GC.GetTotalMemory(forceFullCollection: true));
}
