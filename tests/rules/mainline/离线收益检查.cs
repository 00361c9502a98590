/*
 * Checks offline earnings: the estimate, its split into qualities, and the asynchronous settlement
 * that asks for network time, pays, saves and shows the rewards. The constructor serves a fake
 * time, starts the save and leaves stage 37 running for an hour. Tests start a settlement through
 * 管理, let time pass with 环境.经过, then inspect the callback, the save and the rewards gathered in
 * 摆出. Interrupted settlements are compared with a snapshot from 全部进度.
 */
using System.Text.Json;
using Ink;

namespace 青砚山.检查;

public sealed class 离线收益检查 : IDisposable
{
    const long 现在 = 1_800_000_000;

    readonly 存档环境 环境 = new();
    readonly 存档系统 存档;
    readonly List<奖励数据> 摆出 = [];

    public 离线收益检查()
    {
        // The answer is built per request from 时间, so a test can change the clock after setup. The
        // service counts in milliseconds, the save in seconds.
        环境.网络.On(程序设置.美团时间, _ => new HttpReply(200, $$"""{"data":"{{时间}}"}"""));
        存档 = 环境.启动();
        环境.经过(1);
        告诉玩家.显示奖励 = 奖励 => 摆出.AddRange(奖励 ?? []);
        Scene.Add(new Node("离线结算")).Add<离线结算>();
        存档.数据!.大关卡最快通关时长[37] = 8;
        // The record was written by hand, so its authentication code is recomputed to match.
        存档.数据.更新最快通关时长认证码();
        (通用.离线关卡, 通用.离线关卡开始时间戳) = (37, 现在 - 3600);
        Assert.True(存档.立即保存());
    }

    public void Dispose()
    {
        告诉玩家.显示奖励 = _ => { };
        环境.Dispose();
    }

    long 时间 { get; set; } = 现在 * 1000;
    通用数据基类 通用 => 存档.数据!.通用;
    static 离线结算 管理 => 离线结算.实例!;
    /// <summary>
    /// Covers what a settlement may touch: currencies, items, equipment count, stage, start time
    /// and daily use. Equal strings mean that nothing was paid or used up.
    /// </summary>
    string 全部进度 => JsonSerializer.Serialize(存档.数据!.货币) + JsonSerializer.Serialize(存档.数据.物品.已拥有) + 存档.数据.装备.装备背包.Count
        + $"|{通用.离线关卡}|{通用.离线关卡开始时间戳}|{通用.今日离线收益广告次数}";

    /// <summary>
    /// Stage 37 has a record of 8 seconds, so 800 seconds make 100 rounds. A round with 8 minions
    /// and a boss gives 148 × 18 = 2664 coins and 1.8 pieces of equipment, hence 266400 and 180.
    /// Stage 1 expects 1.5 pieces and gets 2.
    /// </summary>
    [Theory]
    // 没有记录的关卡，一小时算一轮：五只小怪和一个首领
    [InlineData(1, 3600, "铜币0x15 内力精华0x1 异宝碎片0x1 神迹能量0x15 装备0x2")]
    [InlineData(37, 800, "铜币0x266400 内力精华0x3700 异宝碎片0x5400 神迹能量0x66600 物品58x43 物品59x43 物品60x43 物品61x43 物品62x43 物品63x43 物品65x1 物品66x1 物品67x1 物品68x1 物品134x25 装备0x180")]
    [InlineData(0, 3600, "")]
    [InlineData(1, 0, "")]
    public void 估算_离开多久就打多少轮(int 关卡, long 秒数, string 应得) =>
        Assert.Equal(应得, 写出(离线结算.计算离线收益(关卡, 秒数)));

    [Fact]
    public void 收益道具只有铜币和异宝碎片_广告只翻碎片的倍()
    {
        Assert.Equal((266400, 5400), 离线结算.计算道具收益(37, 800));
        通用.铜币收益双倍已激活 = 通用.异宝碎片收益双倍已激活 = true;
        Assert.Equal((266400, 10800), 离线结算.计算道具收益(37, 800));
        Assert.Equal((0, 0), 离线结算.计算道具收益(0, 800));
    }

    /// <summary>
    /// Whole parts are given first and the rest goes to the largest fractions, earlier qualities
    /// winning ties. For 3 pieces the shares 0.3, 1.5 and 1.2 give 0, 1 and 1, and the last piece
    /// goes to the 0.5.
    /// </summary>
    [Theory]
    [InlineData(10, new[] { 0.25f, 0.25f, 0.25f, 0.25f, 0, 0 }, new[] { 3, 3, 2, 2, 0, 0 })]
    [InlineData(3, new[] { 0, 0.1f, 0.5f, 0.4f, 0, 0 }, new[] { 0, 0, 2, 1, 0, 0 })]
    [InlineData(0, new[] { 1f, 0, 0, 0, 0, 0 }, new[] { 0, 0, 0, 0, 0, 0 })]
    public void 装备按概率分给各品质_零头大的先得(int 总数, float[] 概率, int[] 应得) =>
        Assert.Equal(应得, 离线结算.计算装备品质配额(总数, 概率));

    [Fact]
    public void 一夜归来_照上限付清_重新起算_玩家看到的就是到手的()
    {
        通用.离线关卡开始时间戳 = 现在 - 13 * 3600;
        long 原有 = 快捷_货币.铜币;
        bool? 成功 = null;
        管理.结算离线收益(结果 => 成功 = 结果);
        环境.经过(10);

        Assert.True(成功);
        Assert.Equal(现在, 通用.离线关卡开始时间戳);
        // Thirteen hours away are paid as four. Actual drops are random, so the amount may differ
        // from the estimate by a tenth.
        long 上限内的神迹能量 = 离线结算.计算离线收益(37, 4 * 3600).Find(一份 => 一份.奖励类型 == 奖励.神迹能量)!.数量;
        Assert.InRange(快捷_货币.神迹能量, 上限内的神迹能量 * 0.9, 上限内的神迹能量 * 1.1);
        Assert.Equal(快捷_货币.铜币 - 原有, 摆出.Find(一份 => 一份.奖励类型 == 奖励.铜币)!.数量);
        Assert.All(摆出.Where(一份 => 一份.奖励类型 == 奖励.物品), 一份 => Assert.Equal(一份.数量, 快捷_物品.获取物品数量(一份.ID)));
        Assert.Equal(装备数据.装备背包容量, 存档.数据!.装备.装备背包.Count);
        // More equipment arrives than fits; what is kept must be at least as precious as the best
        // piece turned away.
        Assert.True(存档.数据.装备.装备背包.Min(件 => 件.珍贵) >= 存档.数据.装备.装不下的.最好的!.珍贵);
        Assert.Equal(装备数据.装备背包容量, 摆出.Where(一份 => 一份.奖励类型 == 奖励.装备).Sum(一份 => 一份.数量));
        Assert.StartsWith("自动分解", Assert.Single(环境.提示));
        存档核对.完好();

        摆出.Clear();
        管理.结算离线收益(结果 => 成功 = 结果);
        环境.经过(1);
        // The start time has moved to now, so a second request has nothing to pay and reports
        // false.
        Assert.False(成功);
        Assert.Empty(摆出);
    }

    public static TheoryData<string, string?> 各种意外 => new()
    {
        { "电脑睡下", null },
        { "问不到时间", "获取网络时间失败，请检查网络后重试" },
        { "磁盘已满", "离线收益结算保存失败，奖励未发放" },
    };

    [Theory]
    [MemberData(nameof(各种意外))]
    public void 中途出了意外_就像没有领过_还能再领(string 意外, string? 提示)
    {
        string 原来 = 全部进度;
        if (意外 == "问不到时间") 时间 = 0;
        if (意外 == "磁盘已满") Disk.BeforeStep = _ => throw new IOException(意外);
        List<bool> 结果 = [];
        管理.结算离线收益(结果.Add);
        // Half a second in, the settlement is still under way, so pausing the app interrupts it
        // midway.
        环境.经过(0.5);
        if (意外 == "电脑睡下") App.Pause(true);
        else 环境.经过(5);

        // The callback must fire exactly once even on failure, or the caller would wait forever or
        // react twice.
        Assert.Equal([false], 结果);
        Assert.Equal(原来, 全部进度);
        Assert.Equal(提示 == null ? [] : [提示], 环境.提示);
        Assert.Empty(摆出);

        (时间, Disk.BeforeStep) = (现在 * 1000, null);
        管理.结算离线收益(结果.Add);
        环境.经过(5);
        Assert.Equal([false, true], 结果);
        存档核对.完好();
    }

    [Fact]
    public void 快速挂机每天一次_不动攒着的收益_也不受别的请求打扰()
    {
        List<bool> 快速 = [], 别的 = [];
        管理.结算指定时长离线收益(7200, 快速.Add);
        管理.结算离线收益(别的.Add);
        管理.结算指定时长离线收益(7200, 别的.Add);
        // Both requests are refused at once, before any time passes, because the quick settlement
        // is still running.
        Assert.Equal([false, false], 别的);
        环境.经过(5);

        Assert.Equal([true], 快速);
        // Quick earnings use up the daily chance but leave the offline start time alone, so the
        // hour already gathered can still be claimed.
        Assert.Equal((现在 - 3600, 1, 0), (通用.离线关卡开始时间戳, 通用.今日离线收益广告次数, 离线结算.剩余快速挂机次数));
        long 两小时 = 离线结算.计算离线收益(37, 7200).Find(一份 => 一份.奖励类型 == 奖励.神迹能量)!.数量;
        Assert.InRange(快捷_货币.神迹能量, 两小时 * 0.9, 两小时 * 1.1);
        管理.结算指定时长离线收益(7200, 快速.Add);
        Assert.Equal([true, false], 快速);
        存档核对.完好();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void 换一关挂机_先付清原来的_结算时又改主意_照最后选的换(bool 正在快速挂机)
    {
        if (正在快速挂机) 管理.结算指定时长离线收益(7200);
        管理.选择离线关卡(5);
        环境.经过(0.1);
        // Arrives while the first change is still being settled; the later choice must win, and
        // the old stage is paid before the switch.
        管理.选择离线关卡(7);
        环境.经过(10);

        Assert.Equal((7, 现在), (通用.离线关卡, 通用.离线关卡开始时间戳));
        Assert.True(快捷_货币.神迹能量 > 0);

        // 刚换过，没有可付的，也照样换
        管理.选择离线关卡(9);
        环境.经过(1);
        Assert.Equal((9, false), (通用.离线关卡, 管理.正在结算离线收益中));
        存档核对.完好();
    }

    static string 写出(IEnumerable<奖励数据> 奖励) => string.Join(' ', 奖励.Select(一份 => $"{一份.奖励类型}{一份.ID}x{一份.数量}"));
}
