/*
 * Checks the daily and one-time rewards: that each is given once, opens on the right day and
 * leaves nothing behind when saving fails. The constructor fixes the date at 2026-01-30, starts
 * the game and swaps in a fake ad service. Tests move the date with 过几天 and decide with 放完 when a
 * requested ad ends, so a day can pass or the save can change in between. Claims are judged by
 * their return value and by the items and currency they add.
 */
using System.Text;
using Ink;

namespace 青砚山.检查;

/// <summary>签到、特权卡、限购、登录奖励和 VIP 每日奖励：该给的给一次，日子一换重新来过。</summary>
public sealed class 福利检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 假视频 视频 = new();

    public 福利检查()
    {
        环境.有网络时间(1_769_745_600_000); // 北京时间 2026-01-30 12:00
        环境.启动();
        环境.经过(1);
        广告服务入口.服务 = 视频;
        快捷_货币.妖晶 = 100_000;
    }

    public void Dispose() => 环境.Dispose();

    static 游戏数据 存档 => 快捷_存档.存档;
    static int 有(int 物品ID) => 快捷_物品.获取物品数量(物品ID);

    [Fact]
    public void 签到一天一次_漏签不清零_攒够的按次序一份份领()
    {
        Assert.Equal((true, false), (活动签到系统.领取普通签到奖励(), 活动签到系统.领取普通签到奖励()));
        Assert.Equal(2, 有(物品编号.圣地门票));
        环境.过几天(3);
        Assert.True(活动签到系统.领取普通签到奖励());
        环境.过几天(1);
        Assert.True(活动签到系统.领取普通签到奖励());

        (long 原有, int 原石) = (快捷_货币.妖晶, 有(物品编号.能量石));
        // Select claims in the order given: 3 is refused while 1 is unclaimed, then 1 and 3
        // succeed once each, and 5 is refused because there are only three sign-ins.
        Assert.Equal([false, true, false, true, false, false], new long[] { 3, 1, 1, 3, 3, 5 }.Select(活动签到系统.领取累计签到奖励));
        Assert.Equal((原有 + 300, 原石 + 4), (快捷_货币.妖晶, 有(物品编号.能量石)));
        Assert.False(活动签到系统.是否有奖励可领取());
        存档核对.完好();
    }

    [Fact]
    public void 累计奖励的日子()
    {
        long 天 = 0;
        // Each result is fed back as the next starting day, so 0 gives 1, 1 gives 3, and so on.
        Assert.Equal([1, 3, 5, 7, 10, 15, 20, 25], Enumerable.Range(0, 8).Select(_ => 天 = 活动签到系统.获取下一累计奖励天数(天)));
        Assert.Equal([15, 25], ((long[])[10, 15, 20, 25, 30]).Where(static 日 => 活动签到系统.获取累计奖励(日).Any(static 份 => 份.ID == 物品编号.魔盒)));
    }

    [Fact]
    public void 看广告再领一次_过了零点或换了存档就不算()
    {
        活动签到系统.请求签到广告();
        环境.过几天(1);
        视频.放完(true);
        Assert.Equal(0, 有(物品编号.圣地门票));

        活动签到系统.请求签到广告();
        // The throwing transaction returns false, and the ad requested before it must no longer
        // pay out.
        Assert.False(存档系统.实例!.执行立即保存事务(static () => throw new InvalidOperationException(), null));
        视频.放完(true);
        Assert.Equal(0, 有(物品编号.圣地门票));

        活动签到系统.请求签到广告();
        视频.放完(true);
        // The ad reward is separate from the ordinary sign-in, which is still open afterwards.
        Assert.Equal((2, 1, false, true), (有(物品编号.圣地门票), VIP.VIP经验, 活动签到系统.今日已签到, 活动签到系统.今日广告已领取));
        存档核对.完好();
    }

    [Fact]
    public void 月卡管三十天_到期再买_每天领一次()
    {
        特权卡 月卡 = 特权卡.各卡[0];
        Assert.True(月卡.购买());
        Assert.False(月卡.购买());
        // The day of purchase counts as the first of 30, so the last is 28 February.
        Assert.Equal("2026-02-28", 存档.每日特权.月卡到期日期);
        Assert.Equal((true, false), (月卡.领取(), 月卡.领取()));
        Assert.Equal(100_000 - 3280 + 150, 快捷_货币.妖晶);
        // 29 days on is that last day, when the claim and the extra attempts still work; one more
        // day ends them all.
        环境.过几天(29);
        Assert.Equal((true, 1, 1), (月卡.领取(), 存档.每日特权.获取试炼每日额外次数(), 存档.每日特权.获取两小时离线收益额外次数()));
        环境.过几天(1);
        Assert.Equal((false, false, 0), (月卡.拥有, 月卡.领取(), 存档.每日特权.获取试炼每日额外次数()));
        Assert.True(月卡.购买());
        存档核对.完好();
    }

    [Fact]
    public void 限购卖完为止_每日的第二天又有()
    {
        const int 魔盒 = 2, 神速 = 13;
        (存档.限购商店.每日购买日期, 存档.限购商店.每日购买次数[魔盒]) = ("2026-01-29", 5); // 昨天也买完了，每日重置还没有轮到
        for (int i = 0; i < 6; i++) 限购商店系统.购买(每日: true, 魔盒);
        Assert.Equal((5, "该商品已达到限购上限"), (有(物品编号.魔盒), 环境.提示.Single()));
        // Setting the reset date back makes the reset run late, after today's five purchases. It
        // must not wipe them, or the player could buy five more.
        存档.通用.上次每日重置日期 = "2026-01-29"; // 零点刚过就买完了，每日重置才轮到
        环境.经过(2);
        Assert.False(限购商店系统.购买(每日: true, 魔盒));
        环境.过几天(1);
        Assert.True(限购商店系统.购买(每日: true, 魔盒));

        Assert.Equal((true, false), (限购商店系统.购买(每日: false, 神速), 限购商店系统.购买(每日: false, 神速)));
        Assert.Equal(200, 存档.技能.获取技能(1077)!.技能数量);
        快捷_货币.妖晶 = 79;
        Assert.False(限购商店系统.购买(每日: true, 魔盒));
        Assert.Equal((79, "妖晶不足"), (快捷_货币.妖晶, 环境.提示[^1]));
        存档核对.完好();
    }

    [Fact]
    public void 登录奖励到了日子才开()
    {
        // Tuple elements run from left to right, so the second call meets a reward already taken
        // and the third one that opens tomorrow.
        Assert.Equal((true, false, false), (登录奖励系统.领取(0), 登录奖励系统.领取(0), 登录奖励系统.领取(1)));
        Assert.False(登录奖励系统.是否有奖励可领取());
        环境.过几天(1);
        Assert.True(登录奖励系统.是否有奖励可领取());
        登录奖励系统.请求登录奖励广告(1);
        视频.放完(true);
        Assert.Equal((5 + 5, 5), (有(物品编号.圣地门票), 有(物品编号.破限石)));
        // Taking the reward through the ad leaves the ordinary claim for the same day open.
        Assert.Equal((true, true), (登录奖励系统.可领取(1), 登录奖励系统.广告已领取(1)));
        存档核对.完好();
    }

    [Fact]
    public void VIP每天按当时的等级领()
    {
        存档.通用.VIP经验 = 300;
        Assert.Equal((true, false), (VIP.尝试领取每日VIP奖励(), VIP.尝试领取每日VIP奖励()));
        Assert.Equal((8, 2000), (有(物品编号.圣地门票), 有(物品编号.强化石)));
        环境.过几天(1);
        Assert.True(VIP.可领取每日奖励);
    }

    [Fact]
    public void 写不进磁盘_什么也没有发生()
    {
        // Bought while the disk still works, so that claiming from this card below can fail only
        // on the write.
        Assert.True(特权卡.各卡[1].购买());
        string 原样 = 写出();
        Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
        Assert.False(活动签到系统.领取普通签到奖励());
        Assert.False(特权卡.各卡[0].购买());
        Assert.False(特权卡.各卡[1].领取());
        Assert.False(限购商店系统.购买(每日: true, 0));
        Assert.False(登录奖励系统.领取(0));
        Assert.False(VIP.尝试领取每日VIP奖励());
        // The ad reward is covered as well: the video plays to the end, but its payout cannot be
        // saved.
        广告服务入口.请求(广告位.妖晶);
        视频.放完(true);
        Disk.BeforeStep = null;
        Assert.Equal(原样, 写出());

        static string 写出() => Encoding.UTF8.GetString(存档Json.写出(存档));
    }
}
