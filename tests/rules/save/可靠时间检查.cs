/*
 * Checks where the game takes its time from and what depends on it: daily resets, sign-in, limited
 * purchases and timed upgrades. Fake network replies supply the server time, 经过 moves the game
 * forward, and restarting the environment imitates reopening the game with the saved files.
 * Several tests change a captured variable between restarts, so one registered handler gives
 * different answers over time. The last test covers resets that meet a running transaction or a
 * failing disk.
 */
using System.Buffers;
using System.IO.Pipelines;
using System.Reflection;
using System.Text;
using Ink;

namespace 青砚山.检查;

public sealed class 可靠时间检查 : IDisposable
{
    // 北京时间 2026-03-01 23:59:00
    const long 毫秒 = 1772380740_000;

    readonly 存档环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// The header says 15:59 GMT, which is 23:59 in Beijing and equals 毫秒; the empty body leaves
    /// the header as the sole source of time.
    /// </summary>
    static HttpReply 日期(int 状态) => new(状态, "") { Headers = { ["Date"] = "Sun, 01 Mar 2026 15:59:00 GMT" } };

    /// <summary>依次是五处服务的回答，空的连不上；问到有用的为止，后面的不再打扰。</summary>
    public static TheoryData<HttpReply?[], long, int> 各处回答() => new()
    {
        { [new(200, $$"""{"data":"{{毫秒}}"}""")], 毫秒, 1 },
        { [new(200, $$"""{"data":{{毫秒}}}""")], 毫秒, 1 },
        { [new(200, """{"data":"0"}"""), new(200, $$$"""{"data":{"t":"{{{毫秒}}}"}}""")], 毫秒, 2 },
        { [new(500, $$"""{"data":"{{毫秒}}"}"""), new(200, "<html>"), new(200, $$$"""{"data":{"now":{{{毫秒 / 1000}}}}}""")], 毫秒, 3 },
        { [null, null, new(200, """{"data":null}"""), 日期(404)], 毫秒, 4 },
        { [null, null, null, new(200, ""), 日期(200)], 毫秒, 5 },
        // 换了单位的，不是现在的：也当作没有答
        { [new(200, $$"""{"data":{{毫秒}}000}"""), new(200, $$$"""{"data":{"t":"{{{毫秒 / 1000}}}"}}"""), null, new(200, "") { Headers = { ["Date"] = "Thu, 01 Jan 1970 00:00:00 GMT" } }, 日期(200)], 毫秒, 5 },
        { [], -1, 5 },
    };

    /// <summary>
    /// A row gives the replies, the expected milliseconds and the number of services asked. With a
    /// 500, an HTML page and then a value in seconds, the third reply wins, is multiplied by 1000,
    /// and three calls are counted. A Date header counts even on a 404. If all five fail, the
    /// result is -1.
    /// </summary>
    [Theory]
    [MemberData(nameof(各处回答))]
    public void 依次询问_第一个有用的算数(HttpReply?[] 回答, long 应得, int 问了几处)
    {
        环境.启动();
        环境.经过(1);
        // Start-up may ask for the time as well, so earlier calls are dropped before counting.
        环境.网络.Calls.Clear();
        // The order must match the order in which the services are asked, because Zip pairs
        // replies by position. It stops at the shorter list, leaving the remaining services
        // without a reply.
        string[] 地址 = [程序设置.美团时间, 程序设置.淘宝时间, 程序设置.哔哩哔哩时间, 程序设置.百度首页, 程序设置.腾讯首页];
        foreach (var (处, 答) in 地址.Zip(回答))
            if (答 != null) 环境.网络.On(处, 答);

        List<long> 得到 = [];
        时间戳.自动获取时间戳(得到.Add);
        Assert.Empty(得到);
        环境.经过(1);
        Assert.Equal([应得], 得到);
        Assert.Equal(问了几处, 环境.网络.Calls.Count);
    }

    [Fact]
    public void 北京过了零点_每日次数重新开始并多算一天()
    {
        环境.网络.On(程序设置.美团时间, new HttpReply(200, $$"""{"data":"{{毫秒}}"}"""));
        存档系统 存档 = 环境.启动();
        环境.经过(1);
        游戏数据 树 = 存档.数据!;
        Assert.True(存档系统.服务器时间可用);
        Assert.Equal(("2026-03-01", 1), (树.通用.上次每日重置日期, 树.成就.累计登录天数));

        树.通用.今日离线收益广告次数 = 3;
        树.通用.VIP每日奖励已领取 = true;
        树.限购商店.每日购买次数[0] = 2;
        // The array element was written directly, so the code protecting the purchase counts has
        // to be recomputed.
        树.限购商店.更新数据认证码();
        // The clock began at 23:59:00, so after 1 and 50 seconds it is 23:59:51 and nothing may
        // reset yet. The next 70 seconds lead to 00:01:01.
        环境.经过(50);
        Assert.Equal(3, 树.通用.今日离线收益广告次数);

        环境.经过(70);
        Assert.Equal(("2026-03-02", 2, 0, false, 0),
            (树.通用.上次每日重置日期, 树.成就.累计登录天数, 树.通用.今日离线收益广告次数, 树.通用.VIP每日奖励已领取, 树.限购商店.每日购买次数[0]));
        Assert.True(树.验证登录奖励完整性());
    }

    /// <summary>名字里写着每天的，第二天都得从头数；添了一个却忘了让它归零，这里会说。</summary>
    [Fact]
    public void 凡是每天计数的_第二天都归零()
    {
        环境.有网络时间();
        存档系统 存档 = 环境.启动();
        环境.经过(1);
        (存档块 块, PropertyInfo 计数)[] 各个 = [.. from 块 in 存档.数据!.各块
            from 计数 in 块.GetType().GetProperties()
            where 计数.CanWrite && (计数.Name.Contains("今日") || 计数.Name.Contains("每日"))
            where 计数.PropertyType != typeof(string) && !计数.PropertyType.IsSubclassOf(typeof(存档块))
            select (块, 计数)];
        // Without a lower bound, a filter that matched nothing would let the final check pass on
        // an empty list.
        Assert.InRange(各个.Length, 10, 100);
        foreach (var (块, 计数) in 各个)
        {
            // Arrays are filled in place; for the rest, Convert turns 1 into the property's own
            // type, which gives true for a bool.
            if (计数.GetValue(块) is int[] 一排) Array.Fill(一排, 1);
            else 计数.SetValue(块, Convert.ChangeType(1, 计数.PropertyType));
            块.记下改动();
        }

        环境.过几天(1);
        商店系统.获取妖市商品();
        // Only int, long, bool and int array zeros are recognised, so a daily counter of another
        // type fails here until it is added.
        Assert.All(各个, static 项 => Assert.True(项.计数.GetValue(项.块) is 0 or 0L or false || 项.计数.GetValue(项.块) is int[] 一排 && 一排.All(static 数 => 数 == 0), 项.计数.Name));
    }

    [Fact]
    public void 时间问到之前_限次的不能用_神迹不升级也不开始()
    {
        // The handler reads this variable when called, so assigning a new reply later changes what
        // the next start receives.
        HttpReply 答 = new(200, $$"""{"data":"{{毫秒}}"}""");
        环境.网络.On(程序设置.美团时间, _ => 答);
        环境.启动();
        环境.经过(1);
        快捷_货币.妖晶 = 快捷_货币.神迹能量 = 100_000;
        快捷_物品.添加物品(物品编号.神迹加速卷, 1);
        // Forty hours ahead is still in the future when the server later answers with a time only
        // 24 hours further on.
        快捷_存档.存档.神迹.升级完成时间戳 = 毫秒 / 1000 + 40 * 3600;
        存档系统.实例!.强制保存();

        // 过了一天再打开：服务器迟迟不答，设备时钟又走快了许多。
        var 管道 = new Pipe(new(readerScheduler: PipeScheduler.Inline, writerScheduler: PipeScheduler.Inline));
        // Nothing has been written to the pipe yet, so the reply has begun but its body stays open
        // until the writer completes.
        答 = new() { Body = 管道.Reader.AsStream() };
        环境.启动();
        环境.经过(3);
        神迹数据 神迹 = 快捷_存档.存档.神迹;
        // While the answer is pending, the date remains the one last saved, not the device's.
        Assert.Equal("2026-03-01", 存档系统.获取北京时间日期());
        Assert.Equal((false, false), (神迹.尝试完成升级(), 神迹.使用加速卷()));
        Assert.Equal((1, 1), (神迹.等级, 快捷_物品.获取物品数量(物品编号.神迹加速卷)));
        Assert.False(试炼之地副本系统.可挑战(试炼之地副本类型.龙宫秘地, 1, out _));
        Assert.Equal(0, 每样用到底());
        Assert.Equal([存档系统.正在校对时间], 环境.提示.Distinct());

        管道.Writer.Write(Encoding.UTF8.GetBytes($$"""{"data":"{{毫秒 + 86400_000}}"}"""));
        管道.Writer.Complete();
        // The body may finish on another thread, so real time has to pass as well as game time.
        // The limit of 1000 rounds makes a lost reply fail instead of hanging.
        for (int 帧 = 0; !存档系统.时间源已确定 && 帧 < 1000; 帧++)
        {
            Thread.Sleep(1);
            环境.经过(0.1);
        }
        Assert.Equal("2026-03-02", 存档系统.获取北京时间日期());
        // Eight of the 36 attempts succeed once the time is known, and the repeat shows that the
        // limits are then used up.
        Assert.Equal(5 + 3, 每样用到底());
        Assert.Equal(0, 每样用到底());

        static int 每样用到底() => Enumerable.Range(0, 9).Count(_ => 限购商店系统.购买(每日: true, 0))
            + Enumerable.Range(0, 9).Count(_ => 活动签到系统.领取普通签到奖励())
            + Enumerable.Range(0, 9).Count(_ => VIP.尝试领取每日VIP奖励())
            + Enumerable.Range(0, 9).Count(_ => 特权卡.各卡[0].购买());
    }

    [Fact]
    public void 网络来得晚_过一会儿就照它的时间()
    {
        环境.启动();
        环境.经过(60);
        // After a minute without any reply, the time source counts as settled although no server
        // time is available; a later answer still takes over.
        Assert.Equal((true, false), (存档系统.时间源已确定, 存档系统.服务器时间可用));
        环境.网络.On(程序设置.美团时间, new HttpReply(200, $$"""{"data":"{{毫秒}}"}"""));
        环境.经过(600);
        Assert.Equal((true, "2026-03-01"), (存档系统.服务器时间可用, 存档系统.实例!.数据!.通用.上次每日重置日期));
        int 问过 = 环境.网络.Calls.Count;
        环境.经过(1300);
        // Once a server has answered, a further 1300 seconds must bring no more requests.
        Assert.Equal(问过, 环境.网络.Calls.Count);
    }

    /// <summary>电脑断过电，没有网络，设备时钟退回到几年前。</summary>
    [Fact]
    public void 时钟退回去了_月卡留得住_签到也不会多一次()
    {
        const long 网络上的今天 = 4070908800_000; // 2099-01-01，设备时钟总比它早
        long? 网络说 = 网络上的今天;
        环境.网络.On(程序设置.美团时间, _ => 网络说 is { } 现在 ? new HttpReply(200, $$"""{"data":{{现在}}}""") : new HttpReply(500, ""));
        重开(网络上的今天);
        快捷_货币.妖晶 = 100_000;
        Assert.True(活动签到系统.领取普通签到奖励());

        重开(null);
        // Offline, the remembered network date wins over the earlier device clock, so the day's
        // sign-in stays used.
        Assert.Equal((false, "2099-01-01"), (存档系统.服务器时间可用, 存档系统.获取北京时间日期()));
        Assert.False(活动签到系统.领取普通签到奖励());
        Assert.True(特权卡.各卡[0].购买());

        重开(网络上的今天 + 86400_000);
        Assert.True(特权卡.各卡[0].拥有);
        Assert.True(活动签到系统.领取普通签到奖励());

        // 网络上说错过一天，改口了就听新的。
        重开(毫秒);
        // The previous start accepted an earlier network time, so 2099 must no longer be
        // remembered when the network disappears again.
        重开(null);
        Assert.True(存档系统.获取北京日期().Year < 2099);

        void 重开(long? 现在)
        {
            网络说 = 现在;
            环境.启动();
            环境.经过(1);
        }
    }

    [Fact]
    public void 该重置时有事务_等事务结束马上重置_写不进去就整个撤销()
    {
        存档系统 存档 = 环境.启动();
        环境.经过(1);
        存档.数据!.通用.上次每日重置日期 = "2020-01-01";
        // The reset cannot save inside the transaction, so it runs right after it. The day count
        // goes from 1 to 2 however many years were skipped.
        Assert.True(存档.执行立即保存事务(存档.检查每日重置, null));
        Assert.Equal((存档系统.获取北京时间日期(), 2), (存档.数据.通用.上次每日重置日期, 存档.数据.成就.累计登录天数));

        存档.数据.通用.上次每日重置日期 = "2020-01-01";
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        存档.检查每日重置();
        // A failed save puts back both the old date and the day count, so the reset can be tried
        // again.
        Assert.Equal(("2020-01-01", 2), (存档.数据.通用.上次每日重置日期, 存档.数据.成就.累计登录天数));
        Assert.Equal(["每日重置保存失败，重置已撤销"], 环境.提示);
    }
}
