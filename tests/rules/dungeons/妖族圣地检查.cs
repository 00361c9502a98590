/*
 * Plays dungeon runs against a started save environment and checks that tickets, loot, clear
 * counts and state add up, also when the disk refuses a write. The constructor starts the
 * environment, hooks the reward display into 得到 and stocks five tickets. A test enters a run
 * through the static 妖族圣地副本系统, then steers it through 趟, with 探索 queuing the dice rolls just
 * before the call that uses them. 存不下时 wraps a step in a failing disk. The last test replaces
 * scripted steps with 走一步, driven by seeded random choices.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山.检查;

/// <summary>一趟趟走妖族圣地：付出什么、遇上什么、带走什么，什么时候存不下都不多不少。</summary>
public sealed class 妖族圣地检查 : IDisposable
{
    // 掷出这个数，就遇上这件事
    const float 遇牌 = 0.1f, 遇敌 = 0.6f, 遇匣 = 0.9f, 遇撤离点 = 0.985f, 遇神秘 = 0.9999f;

    readonly 存档环境 环境 = new();
    readonly 剧本骰 骰 = new();
    readonly List<奖励数据> 得到 = [];

    public 妖族圣地检查()
    {
        环境.启动();
        告诉玩家.显示奖励 = 奖励 => 得到.AddRange(奖励 ?? []);
        快捷_物品.添加物品(圣地门票, 5);
    }

    public void Dispose()
    {
        // The display hook is static and outlives this instance, so it is put back to a no-op;
        // otherwise later rewards would still land in this test's list.
        告诉玩家.显示奖励 = _ => { };
        骰.Dispose();
        环境.Dispose();
    }

    /// <summary>磁盘满着的时候做一件事。</summary>
    static void 存不下时(Action 做)
    {
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        做();
        Disk.BeforeStep = null;
    }

    /// <summary>
    /// Looked up anew on each use, because a run that ends sets 实例 to null. It may be used only
    /// between a successful entry and the end of the run.
    /// </summary>
    static 妖族圣地副本系统 趟 => 妖族圣地副本系统.实例!;

    妖族圣地事件类型 探索(params float[] 各数)
    {
        骰.接着(各数);
        return 趟.探索();
    }

    [Fact]
    public void 领了战利品找到撤离点_带着整个储物袋回来()
    {
        Assert.True(妖族圣地副本系统.进入副本(1));
        Assert.Equal((4, 1L), (快捷_物品.获取物品数量(圣地门票), 快捷_存档.存档.通用.妖族圣地探索次数));

        探索(遇匣, 0.99f, 0); // 三件小铜币袋子
        Assert.Equal((副本情形.开匣, 3), (趟.情形, 趟.宝箱.Count));
        Assert.Throws<InvalidOperationException>(() => 趟.探索());
        Assert.True(趟.领取宝箱(1));
        趟.放弃宝箱();

        // Leaving is refused until an exit has been met; the same call succeeds three lines later.
        Assert.False(趟.撤离());
        Assert.Equal(妖族圣地事件类型.撤离点, 探索(遇撤离点));
        // Claimed loot stays in the run's own bag and reaches the stock only on withdrawal. One of
        // three bags was claimed, so the stock goes from 0 to 1, and leaving early adds no clear.
        Assert.Equal(0, 快捷_物品.获取物品数量(小铜币袋子));
        Assert.True(趟.撤离());
        Assert.Null(妖族圣地副本系统.实例);
        Assert.Equal((1, 0), (快捷_物品.获取物品数量(小铜币袋子), 快捷_存档.存档.成就.获取妖族圣地通关次数(1)));
        存档核对.完好();
    }

    [Fact]
    public void 走到最深处打倒守护者_算一次通关_从此可以扫荡()
    {
        Assert.False(妖族圣地副本系统.扫荡副本(2));
        妖族圣地副本系统.进入副本(2);
        for (int 层 = 1; 层 <= 7; 层++)
        {
            Assert.Equal(层, 趟.当前层数);
            // Exploring a layer ends when 情形 changes by itself, so the loop needs no step count.
            // Advancing returns true on layers 1 to 6; on layer 7 it returns false and the state
            // is 终关.
            while (趟.情形 == 副本情形.探索)
            {
                探索(遇牌, 0); // 总有减防的牌
                Assert.True(趟.选择卡牌(0));
            }
            Assert.Equal(层 < 7, 趟.进入下一层());
        }
        Assert.Equal((副本情形.终关, 1f), (趟.情形, 趟.怪物物理防御降低百分比));

        趟.开始终关挑战();
        // These rolls are for the guardian's chest and must be queued before the victory is
        // reported. Claiming that chest ends the run with no separate withdrawal.
        骰.接着(0.99f, 0);
        Assert.False(趟.处理怪物战斗结果(战斗结束类型.胜利));
        Assert.Equal((副本情形.开匣, 4), (趟.情形, 趟.宝箱.Count));
        Assert.True(趟.领取全部宝箱());
        Assert.Null(妖族圣地副本系统.实例);
        Assert.Equal((4, 1, 1L), (快捷_物品.获取物品数量(小铜币袋子), 快捷_存档.存档.成就.获取妖族圣地通关次数(2), 快捷_存档.存档.成就.累计击败妖族圣地Boss));

        得到.Clear();
        // A seeded die takes over from the scripted one, since a sweep rolls more than is worth
        // scripting. Tickets go 5, 4 on entry, 3 on the sweep, so the sweep refused at the start
        // cost nothing.
        Dice.Rules = new Dice(7);
        Assert.True(妖族圣地副本系统.扫荡副本(2));
        Assert.InRange(得到.Sum(一份 => 一份.数量), 10, 1200);
        Assert.Equal((3, 2), (快捷_物品.获取物品数量(圣地门票), 快捷_存档.存档.成就.获取妖族圣地通关次数(2)));
        存档核对.完好();
    }

    [Fact]
    public void 一伙五个_打到第三个败了_只带得走祝福过的()
    {
        妖族圣地副本系统.进入副本(1);
        探索(遇匣, 0.99f, 0);
        趟.领取全部宝箱();
        探索(遇敌, 0);
        Assert.Equal((副本情形.遇敌, 5), (趟.情形, 趟.当前怪物事件!.击杀数量));

        // A roll of 0.5 fails the escape and starts the fight with a 1.5 attack multiplier. The
        // two wins return true because enemies remain; the loss returns false, ends the run and
        // lets 2 of the 3 bags out.
        骰.接着(0.5f);
        趟.处理怪物事件(怪物事件操作.逃跑);
        Assert.Equal((副本情形.交战, 1.5f), (趟.情形, 趟.当前怪物事件.额外攻击倍率));
        趟.死亡额外可带出数量 = 2;
        Assert.True(趟.处理怪物战斗结果(战斗结束类型.胜利));
        Assert.True(趟.处理怪物战斗结果(战斗结束类型.胜利));
        Assert.False(趟.处理怪物战斗结果(战斗结束类型.失败));

        Assert.Null(妖族圣地副本系统.实例);
        Assert.Equal((2, 2L), (快捷_物品.获取物品数量(小铜币袋子), 快捷_存档.存档.成就.累计击败妖族圣地普通怪物));
        存档核对.完好();
    }

    [Fact]
    public void 存不下就像没有发生过_门票战利品和牌都还在()
    {
        存不下时(() => Assert.False(妖族圣地副本系统.进入副本(1)));
        Assert.Equal((5, null), (快捷_物品.获取物品数量(圣地门票), 妖族圣地副本系统.实例));

        妖族圣地副本系统.进入副本(1);
        趟.临时背包.Add(new(奖励.物品, 强化石, 7));
        // Setting the options by hand is enough to put the run into 选牌. Index 16 is card 17, whose
        // effect moves the run's bag into the stock, so a failed save has something to lose.
        趟.当前卡牌选项 = [妖族圣地副本配置.各卡牌[16]];
        存不下时(() => Assert.False(趟.选择卡牌(0)));
        Assert.Equal((1, 副本情形.选牌, 0), (趟.临时背包.Count, 趟.情形, 快捷_物品.获取物品数量(强化石)));
        Assert.True(趟.选择卡牌(0));
        Assert.Equal((0, 副本情形.探索, 7), (趟.临时背包.Count, 趟.情形, 快捷_物品.获取物品数量(强化石)));
        存档核对.完好();
    }

    [Fact]
    public void 换了存档或者关了游戏_这一趟就没有了()
    {
        妖族圣地副本系统.进入副本(1);
        趟.临时背包.Add(new(奖励.物品, 强化石, 7));
        Assert.True(存档系统.实例!.强制保存());
        环境.启动();
        环境.经过(1);
        // The ticket was paid at entry and stays paid (5 to 4), while the unfinished run and its 7
        // stones are not restored.
        Assert.Equal((null, 0, 4), (妖族圣地副本系统.实例, 快捷_物品.获取物品数量(强化石), 快捷_物品.获取物品数量(圣地门票)));

        妖族圣地副本系统.进入副本(1);
        Assert.True(存档系统.实例!.导入云存档Json(存档系统.实例.导出云存档Json()));
        Assert.Null(妖族圣地副本系统.实例);
    }

    /// <summary>
    /// The three bags are claimed first so that a bribe has something to take: 3 becomes 2. A roll
    /// of 0.39 gets away here, whereas 0.5 fails in the test of five enemies.
    /// </summary>
    [Theory]
    [InlineData(怪物事件操作.逃跑, 0.39f, 副本情形.探索, 3)]
    [InlineData(怪物事件操作.机智的逃跑, 0.39f, 副本情形.遇敌, 3)] // 没有看广告
    [InlineData(怪物事件操作.贿赂, 0f, 副本情形.探索, 2)]
    [InlineData(怪物事件操作.迎战, 0f, 副本情形.交战, 3)]
    public void 遇上猎妖人(怪物事件操作 操作, float 掷出, 副本情形 之后, int 剩下)
    {
        妖族圣地副本系统.进入副本(1);
        探索(遇匣, 0.99f, 0);
        趟.领取全部宝箱();
        探索(遇敌, 0);
        骰.接着(掷出);
        趟.处理怪物事件(操作);
        Assert.Equal((之后, 剩下), (趟.情形, 趟.临时背包.Count));
    }

    /// <summary>
    /// Card IDs start at 1 and index the table as ID - 1. A null expectation means that no offered
    /// card is worth picking.
    /// </summary>
    [Theory]
    [InlineData(25, 17, 25, 9)]
    [InlineData(14, 13, 14, 7)]
    [InlineData(12, 8, 1, 12)]
    [InlineData(null, 17, 22, 33)]
    public void 扫荡时挑的牌(int? 挑中, params int[] 各牌) =>
        Assert.Equal(挑中, 妖族圣地副本系统.扫荡选牌(各牌.Select(ID => 妖族圣地副本配置.各卡牌[ID - 1]))?.卡牌ID);

    [Fact]
    public void 储物袋满了_匣里的领不走也不会丢()
    {
        妖族圣地副本系统.进入副本(1);
        趟.背包格子上限 = 2;
        探索(遇匣, 0.99f, 0);
        // Claiming everything is all or nothing: with room for two of three it takes none, which
        // is why the two single claims below still succeed. Index 0 works repeatedly because the
        // remaining items move up.
        Assert.False(趟.领取全部宝箱());
        Assert.True(趟.领取宝箱(0));
        Assert.True(趟.领取宝箱(0));
        Assert.False(趟.领取宝箱(0));
        趟.丢弃(0);
        Assert.True(趟.领取宝箱(0));
        Assert.Equal(副本情形.探索, 趟.情形);
    }

    [Fact]
    public void 神秘空间一趟只有一次_妖灵各是各的()
    {
        快捷_存档.存档.通用.妖族圣地四选一已激活 = true;
        妖族圣地副本系统.进入副本(10);
        探索(遇神秘, 0.7f, 0.1f, 0.1f, 0.1f); // 头一项是天品妖灵
        Assert.Equal((副本情形.神秘空间, 4, 神秘空间事件.天品妖灵), (趟.情形, 趟.当前神秘空间选项.Distinct().Count(), 趟.当前神秘空间选项[0]));
        骰.接着(0.99f, 0, 0.5f, 0.99f, 0);
        趟.选择神秘空间奖励(0);
        Assert.Equal((4, 3), (趟.宝箱.Count, 趟.宝箱.Distinct().Count()));
        Assert.All(趟.宝箱, 件 => Assert.Equal(品质.天品, 快捷_锁妖塔.获取锁妖塔配置(件.目标ID)!.品质));
        趟.放弃宝箱();
        // The same roll that opened the space earlier must now lead to some other event.
        Assert.NotEqual(妖族圣地事件类型.神秘空间, 探索(遇神秘));
    }

    /// <summary>乱走一气，磁盘时好时坏：最后多出来的，正好是给玩家看过的。</summary>
    [Fact]
    public void 怎样走怎样存不下_得到的不多不少()
    {
        HashSet<string> 结局 = [];
        for (ulong 种子 = 1; 种子 <= 15; 种子++)
        {
            // The rules and the player draw from separate generators with the same seed, so a
            // failing seed can be replayed exactly.
            Dice.Rules = new Dice(种子);
            var 玩家 = new Random((int)种子);
            快捷_物品.清空所有物品();
            // The single ticket is spent on entry, so the stock starts empty and whatever it holds
            // at the end came from the run.
            快捷_物品.添加物品(圣地门票, 1);
            得到.Clear();
            妖族圣地副本系统.进入副本((int)种子 % 3 + 1);
            while (妖族圣地副本系统.实例 != null)
            {
                if (玩家.Next(3) == 0) 存不下时(() => 走一步(玩家));
                else 走一步(玩家);
            }
            结局.Add(得到.Count > 0 ? "有所得" : "空手");
            // Shown rewards are summed per item and sorted by ID, because the sequences are
            // compared in order. A reward shown but not stored, or stored but not shown, breaks
            // the equality.
            Assert.Equal(得到.Where(份 => 份.奖励类型 == 奖励.物品).OrderBy(份 => 份.ID).Select(份 => (份.ID, 份.数量)).GroupBy(份 => 份.ID, (ID, 各份) => (ID, 各份.Sum(份 => 份.数量))),
                快捷_物品.所有背包物品.OrderBy(堆 => 堆.ID).Select(堆 => (堆.ID, 堆.数量)));
            存档核对.完好();
        }
        // Both outcomes must have occurred among the 15 seeds, or the comparison above might have
        // matched only empty lists.
        Assert.Equal(2, 结局.Count);
    }

    /// <summary>
    /// Takes one action that fits the current state. Guarded cases come before the plain case of
    /// the same state, or they would never be reached. A chest that cannot be claimed whole is
    /// given up, so a full bag does not stall the walk.
    /// </summary>
    static void 走一步(Random 玩家)
    {
        妖族圣地副本系统 走 = 趟;
        switch (走.情形)
        {
            case 副本情形.探索 when 走.可以撤离 && 玩家.Next(3) == 0: 走.撤离(); break;
            case 副本情形.探索: 走.探索(); break;
            case 副本情形.选牌 when 走.卡牌刷新次数 > 0 && 玩家.Next(3) == 0: 走.刷新卡牌(); break;
            case 副本情形.选牌: 走.选择卡牌(玩家.Next(走.当前卡牌选项.Count)); break;
            case 副本情形.遇敌: 走.处理怪物事件((怪物事件操作)玩家.Next(3)); break;
            case 副本情形.交战: 走.处理怪物战斗结果(玩家.Next(30) == 0 ? 战斗结束类型.失败 : 战斗结束类型.胜利); break;
            case 副本情形.开匣: if (!走.领取全部宝箱()) 走.放弃宝箱(); break;
            case 副本情形.神秘空间: 走.选择神秘空间奖励(玩家.Next(3)); break;
            case 副本情形.层尽: 走.进入下一层(); break;
            case 副本情形.终关: 走.开始终关挑战(); break;
            case 副本情形.凯旋: 走.凯旋(); break;
        }
    }
}
