/*
 * Checks prices, purchases and stock of the shops against a real save in a temporary environment.
 * The constructor sets the clock, starts the game, seeds the dice and hands out 妖晶 before every
 * test. A test then fetches the goods, buys through 商店系统 and compares balances, items and the last
 * messages shown. Goods on the market must be fetched again after a refresh or a purchase, because
 * a purchase names both a position and the item expected there.
 */
using System.Text;
using Ink;

namespace 青砚山.检查;

/// <summary>四家商店：付多少钱得多少货，妖市每天换货，卖掉的不再卖。</summary>
public sealed class 商店检查 : IDisposable
{
    const int 古树之心 = 6;

    readonly 存档环境 环境 = new();

    public 商店检查()
    {
        环境.有网络时间(1_769_745_600_000); // 北京时间 2026-01-30 12:00
        环境.启动();
        环境.经过(1);
        // A fixed seed makes the random stock repeat from run to run.
        Dice.Rules = new(7);
        快捷_货币.妖晶 = 100_000;
    }

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// Looked up again on each use, so the tests see whichever save is current.
    /// </summary>
    static 游戏数据 存档 => 快捷_存档.存档;
    static int 有(int 物品ID) => 快捷_物品.获取物品数量(物品ID);

    static 商店商品实例 商品(商店类型 商店, int 模板ID) => 商店系统.获取商品(商店).Single(件 => 件.模板.模板ID == 模板ID);

    [Theory]
    [InlineData(2001, 505, 100, 51)]
    [InlineData(2001, 505, 70, 36)]
    [InlineData(2009, 1, 50, 2)]
    [InlineData(2001, 10, 50, 1)]
    [InlineData(2013, 1, 90, 135)]
    public void 不足一组按一组_打折逢半取偶_至少是一(int 模板ID, int 数量, int 折扣, long 价钱) =>
        Assert.Equal(价钱, new 商店商品实例(妖市货单.获取商品模板(模板ID)!, 0, 数量, 折扣).计算总价());

    /// <summary>
    /// Amounts carry on from one purchase to the next, so the order matters.
    /// </summary>
    [Fact]
    public void 固定商店一分钱一分货()
    {
        快捷_货币.内力精华 = 10_010;
        Assert.Equal("内力精华 x90", 商店系统.购买固定商店商品(商品(商店类型.妖晶商店, 1001), 3)!.ToString());
        // Three purchases cost 1 妖晶 and bring 30 内力精华 each: 100000 becomes 99997 and 10010 becomes
        // 10100.
        Assert.Equal((99_997, 10_100), (快捷_货币.妖晶, 快捷_货币.内力精华));

        // A skill not yet owned counts as -1, so buying two copies must leave a count of 1.
        int 原有 = 存档.技能.获取技能(技能数据.商店专属神速技能ID)?.技能数量 ?? -1;
        Assert.NotNull(商店系统.购买固定商店商品(商品(商店类型.神秘商店, 1105), 2));
        Assert.Equal((原有 + 2, 100, 10_000), (存档.技能.获取技能(技能数据.商店专属神速技能ID)!.技能数量, 快捷_货币.内力精华, 存档.成就.累计消耗内力精华));

        Assert.NotNull(商店系统.购买固定商店商品(商品(商店类型.神秘商店, 1102), 1));
        Assert.Null(商店系统.购买固定商店商品(商品(商店类型.神秘商店, 1101), 1));
        Assert.Null(商店系统.购买固定商店商品(商品(商店类型.妖晶商店, 1002), -5));
        // Clearing stage 19 is one short of the condition on item 1015; the same purchase succeeds
        // once 20 is recorded.
        存档.记录安全最快通关时长(19, 60);
        Assert.Null(商店系统.购买固定商店商品(商品(商店类型.妖晶商店, 1015), 1));
        Assert.Equal(["内力精华不足，需要 20", "购买次数必须大于0", "通关第 20 关后开放"], 环境.提示[^3..]);
        存档.记录安全最快通关时长(20, 60);
        Assert.NotNull(商店系统.购买固定商店商品(商品(商店类型.妖晶商店, 1015), 1));
        Assert.Equal((1, 1, 99_967), (有(物品编号.普通兽决), 有(物品编号.玄品技能书), 快捷_货币.妖晶));
        存档核对.完好();
    }

    [Fact]
    public void 再有钱也买得下最多的份数()
    {
        快捷_货币.妖晶 = long.MaxValue;
        // The reward of 30 times int.MaxValue does not fit an int, so this also shows that the
        // amounts are multiplied as long.
        Assert.NotNull(商店系统.购买固定商店商品(商品(商店类型.妖晶商店, 1001), int.MaxValue));
        Assert.Equal((long.MaxValue - int.MaxValue, int.MaxValue * 30L), (快捷_货币.妖晶, 快捷_货币.内力精华));
    }

    [Fact]
    public void 妖市每天换货_头一次刷新不要钱_买走一件少一件()
    {
        IReadOnlyList<商店商品实例> 今天的 = 商店系统.获取妖市商品();
        Assert.Equal((10, 0), (今天的.Count, 商店系统.获取妖市刷新价格()));
        Assert.Equal((true, true, true), (商店系统.刷新妖市商品(), 商店系统.刷新妖市商品(), 商店系统.刷新妖市商品()));
        // The first refresh is free, the next two cost 10 and 20, and the fourth would cost 30.
        Assert.Equal((100_000 - 10 - 20, 30), (快捷_货币.妖晶, 商店系统.获取妖市刷新价格()));

        // This list dates from before the refreshes, so its item is no longer at position 2 and
        // the purchase is refused.
        Assert.Null(商店系统.购买妖市商品(2, 今天的[2]));
        今天的 = 商店系统.获取妖市商品();
        Assert.NotNull(商店系统.购买妖市商品(2, 今天的[2]));
        Assert.Equal(今天的.Where((_, 第几) => 第几 != 2), 商店系统.获取妖市商品());
        // Sold goods leave the list and the rest move up, so position 0 works for all nine that
        // remain.
        for (int 余下 = 9; 余下 > 0; 余下--) Assert.NotNull(商店系统.购买妖市商品(0, 商店系统.获取妖市商品()[0]));
        Assert.Empty(商店系统.获取妖市商品());
        存档核对.完好();

        环境.过几天(1);
        Assert.Equal((10, 0), (商店系统.获取妖市商品().Count, 商店系统.获取妖市刷新价格()));
        快捷_货币.妖晶 = 5;
        // The free refresh succeeds with 5 妖晶 left, but the second needs 10 and must leave the
        // balance alone.
        Assert.Equal((true, false), (商店系统.刷新妖市商品(), 商店系统.刷新妖市商品()));
        Assert.Equal((5, "妖晶不足，刷新需要 10 妖晶"), (快捷_货币.妖晶, 环境.提示[^1]));
    }

    [Fact]
    public void 从一级升到十级_每级进的货都买得成()
    {
        快捷_物品.添加物品(物品编号.妖市石, 8);
        存档.商店.妖市石 = 1;
        商店系统.获取妖市商品();
        // Fetching the goods moves the one 妖市石 held in the shop data into the items, making 9.
        // That pays for exactly nine upgrades from level 1 to 10, and the last check finds none
        // left.
        Assert.Equal((9, 0), (有(物品编号.妖市石), 存档.商店.妖市石));
        for (int 等级 = 1; 等级 <= 10; 等级++)
        {
            Assert.Equal((等级, 100), (商店系统.获取妖市等级(), (int)妖市等级配置表.全部[等级 - 1].商品池.Sum(static 项 => 项.权重)));
            for (int 次 = 0; 次 < 10; 次++)
            {
                // Topped up each time so that neither refresh fees nor purchases can fail for lack
                // of money.
                快捷_货币.妖晶 = 100_000;
                Assert.True(商店系统.刷新妖市商品());
                // Fetches the list anew after each purchase and ends when the market is sold out.
                while (商店系统.获取妖市商品() is [var 头一件, ..])
                {
                    Assert.InRange(头一件.数量, 1, 2000);
                    long 余额 = 快捷_货币.妖晶;
                    Assert.NotNull(商店系统.购买妖市商品(0, 头一件));
                    Assert.Equal(余额 - 头一件.计算总价(), 快捷_货币.妖晶);
                }
            }
            // Succeeds at levels 1 to 9 and is refused at 10.
            Assert.Equal(等级 < 10, 商店系统.解锁妖市等级());
            存档核对.完好();
        }
        Assert.Equal((0, "妖市已达到最高等级"), (有(物品编号.妖市石), 环境.提示[^1]));
    }

    [Fact]
    public void 异宝添的格子当天就有货_收回就没了()
    {
        存档.异宝.已拥有.Add(new() { id = 古树之心, 等级 = 4 });
        商店系统.同步异宝妖市格子();
        // Syncing before the market has been stocked must not create goods for the extra slots
        // alone.
        Assert.Empty(存档.商店.妖市商品列表);
        int 添 = 快捷_异宝.获取妖市格子增加();
        Assert.InRange(添, 1, 9);
        IReadOnlyList<商店商品实例> 全部 = 商店系统.获取妖市商品();
        Assert.Equal(10 + 添, 全部.Count);

        存档.异宝.已拥有.Clear();
        商店系统.同步异宝妖市格子();
        // Losing the treasure takes away the slots at the end; the first ten goods stay as they
        // were.
        Assert.Equal(全部.Take(10), 商店系统.获取妖市商品());
        存档.异宝.已拥有.Add(new() { id = 古树之心, 等级 = 4 });
        商店系统.同步异宝妖市格子();
        Assert.Equal(10 + 添, 商店系统.获取妖市商品().Count);
    }

    [Fact]
    public void 添格子的异宝一变_今天卖空的格子又有货_别的异宝不管()
    {
        快捷_货币.妖晶 = 快捷_货币.异宝碎片 = 1_000_000_000;
        int 别的异宝 = 异宝配置库.全部.First(static 异宝 => 异宝.效果类型 != 异宝效果类型.妖市格子增加).id;
        存档.异宝.已拥有.AddRange([new() { id = 古树之心, 等级 = 1 }, new() { id = 别的异宝, 等级 = 1 }]);
        IReadOnlyList<商店商品实例> 全部 = 商店系统.获取妖市商品();
        Assert.NotNull(商店系统.购买妖市商品(0, 全部[0]));
        Assert.True(快捷_异宝.升级异宝(别的异宝));
        // The sold slot stays empty when an unrelated treasure is upgraded, whereas upgrading 古树之心
        // below fills every slot again.
        Assert.Equal(全部.Count - 1, 商店系统.获取妖市商品().Count);
        Assert.True(快捷_异宝.升级异宝(古树之心));
        Assert.Equal(10 + 快捷_异宝.获取妖市格子增加(), 商店系统.获取妖市商品().Count);
    }

    [Fact]
    public void 写不进磁盘_钱和货都不变()
    {
        // With a stone in hand, the upgrade below can only fail because of the disk.
        快捷_物品.添加物品(物品编号.妖市石, 1);
        商店商品实例 妖市的 = 商店系统.获取妖市商品()[0];
        // Taken after the market was stocked, so that stocking does not show up as a difference.
        string 原样 = 写出();
        Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
        Assert.Null(商店系统.购买固定商店商品(商品(商店类型.妖晶商店, 1002), 1));
        Assert.Null(商店系统.购买妖市商品(0, 妖市的));
        Assert.False(商店系统.解锁妖市等级());
        Disk.BeforeStep = null;
        Assert.Equal(原样, 写出());
        Assert.Equal(["购买失败，货币和奖励未发生变化", "购买失败，货币、奖励和商品状态未发生变化", "妖市升级失败，消耗和等级未发生变化"], 环境.提示);

        static string 写出() => Encoding.UTF8.GetString(存档Json.写出(存档));
    }
}
