/*
 * Compares the drop formulas, actual boss and minion drops, and offline estimates, which have to
 * agree. Fixed rows pin down the formulas, a breaking die checks that a settlement is all or
 * nothing, and thousands of seeded rounds compare averages with expectations. Tests that replace
 * the shared Dice.Rules restore it in a finally block.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 主线掉落检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 游戏数据 树;

    public 主线掉落检查() => 树 = 环境.启动().数据!;

    public void Dispose() => 环境.Dispose();

    [Theory]
    [InlineData(0, 1, 1, 0.1f, 1, 1, 4, 0.0125f)]
    [InlineData(11, 22, 11, 0.15f, 11, 14, 4, 0.0125f)]
    [InlineData(51, 306, 51, 0.35f, 51, 114, 8, 0.0125f)]
    [InlineData(101, 1111, 101, 0.6f, 101, 321, 12, 1 / 60f)]
    [InlineData(500, 25000, 500, 2.55f, 500, 5120, 18, 1 / 45f)]
    public void 各关掉多少(int 关卡, long 铜币, long 能量, float 强化石, int 精华, long 碎片, int 材料种类, float 每种材料)
    {
        // The coin rows match stage × (1 + (stage - 1) / 10) in whole division: 51 × 6 = 306. A
        // boss gives ten times as much.
        Assert.Equal((铜币, 铜币 * 10), (关卡掉落信息.计算铜币掉落(关卡, false), 关卡掉落信息.计算铜币掉落(关卡, true)));
        Assert.Equal((能量, 能量 * 10), (关卡掉落信息.计算神迹能量掉落(关卡, false), 关卡掉落信息.计算神迹能量掉落(关卡, true)));
        Assert.Equal((强化石, 精华, 碎片), (关卡掉落信息.计算强化石期望掉落数量(关卡), 关卡掉落信息.计算内力精华掉落数量(关卡), 关卡掉落信息.计算异宝碎片掉落(关卡)));
        Dictionary<int, float> 材料 = 关卡掉落信息.计算Boss材料期望掉落数量(关卡);
        Assert.Equal(材料种类, 材料.Count);
        Assert.All(材料.Values, 数量 => Assert.Equal(每种材料, 数量, 1e-6f));
    }

    sealed class 会坏的骰(int 第几下) : Dice(3)
    {
        int 余下 = 第几下;
        /// <summary>
        /// Lets the given number of Float calls through and throws on the next, so 0 fails at once.
        /// Counting up moves the failure through the settlement step by step.
        /// </summary>
        public override float Float() => --余下 < 0 ? throw new InvalidOperationException() : base.Float();
    }

    [Fact]
    public void 造装备出了错_不会只给一半()
    {
        Dice 原来 = Dice.Rules;
        try
        {
            for (int 第几下 = 0; 第几下 < 12; 第几下++)
            {
                (long 铜币, int 装备, bool 出错) = (快捷_货币.铜币, 树.装备.装备背包.Count, false);
                Dice.Rules = new 会坏的骰(第几下);
                环境.日志.Clear();
                new 主线战斗流程适配器().提前结算胜利掉落(new(怪物类型.Boss, 120));
                出错 = 环境.日志.Exists(static 行 => 行.StartsWith("主线掉落结算失败"));
                // After an error both coins and equipment must be unchanged; without one both must
                // have changed. A mix of the two fails.
                Assert.Equal((出错, 出错), (快捷_货币.铜币 == 铜币, 树.装备.装备背包.Count == 装备));
            }
        }
        finally
        {
            Dice.Rules = 原来;
        }
    }

    /// <summary>打很多次，平均得到的要和期望相符：离线收益就是照期望给的。</summary>
    [Fact]
    public void 打出来的和期望的一样多()
    {
        const int 关卡 = 120, 次数 = 3000;
        Dice 原来 = Dice.Rules;
        Dice.Rules = new(5);
        // The boss takes the last place of the stage, so the rest are minions. The loop below runs
        // to 小怪 inclusive, and its final pass is the boss.
        int 小怪 = 关卡掉落信息.返回指定大关总小关卡(关卡) - 1, 装备 = 0;
        HashSet<int> 飘出来的 = [];
        try
        {
            for (int 次 = 0; 次 < 次数; 次++)
            {
                for (int 只 = 0; 只 <= 小怪; 只++)
                    飘出来的.UnionWith(new 主线战斗流程适配器().敌人倒下(new(只 == 小怪 ? 怪物类型.Boss : 怪物类型.普通, 关卡))!.最近掉落物品ID);
                装备 += 树.装备.装备背包.Count;
                // Emptied after each round so that a full backpack cannot distort the count.
                树.装备.装备背包.Clear();
            }
        }
        finally
        {
            Dice.Rules = 原来;
        }

        // Currencies have no spread: each minion counts once and the boss ten times, hence 小怪 +
        // 10. At stage 120 the coin factor is 1 + 119 / 10 = 12.
        Assert.Equal((次数 * 12L * 关卡 * (小怪 + 10), 次数 * (long)关卡 * (小怪 + 10)), (快捷_货币.铜币, 快捷_货币.神迹能量));
        Assert.Equal((次数 * 关卡掉落信息.计算异宝碎片掉落(关卡), 次数 * (long)关卡), (快捷_货币.异宝碎片, 快捷_货币.内力精华));
        期望(物品编号.强化石, 关卡掉落信息.计算强化石期望掉落数量(关卡), 0.05);
        foreach (var (物品, 数量) in 关卡掉落信息.计算经脉各颜色期望掉落数量(关卡)) 期望(物品, 数量, 0.05);
        // Boss materials are rare, about one in 60 rounds at stage 101, so 3000 rounds give few of
        // each and the tolerance is much wider.
        foreach (var (物品, 数量) in 关卡掉落信息.计算Boss材料期望掉落数量(关卡)) 期望(物品, 数量, 0.5);
        // The boss drops one piece and each minion one in ten.
        Assert.InRange(装备 / (double)次数, 0.95 * (1 + 小怪 * 0.1), 1.05 * (1 + 小怪 * 0.1));
        Assert.Equal(树.物品.已拥有.Select(static 件 => 件.ID).Order(), 飘出来的.Order());
        // 掉的每一样，挂机也给
        Assert.Equal(离线结算.计算离线收益(关卡, 1 << 30).Where(static 份 => 份.奖励类型 == 奖励.物品).Select(static 份 => 份.ID).Order(), 树.物品.已拥有.Select(static 件 => 件.ID).Order());
        存档核对.完好();

        void 期望(int 物品, float 每轮, double 误差) =>
            Assert.InRange(快捷_物品.获取物品数量(物品) / (double)次数, 每轮 * (1 - 误差), 每轮 * (1 + 误差));
    }
}
