/*
 * Plays ten days in a row with a scripted server clock and checks that daily rewards can be
 * claimed once a day. 过这一天 claims everything for the day; the loop then moves 打开时 forward, saves
 * and restarts the game.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>一天天地回来：夜里关着，早上打开，有一回正玩着就过了零点。</summary>
public sealed class 许多天检查 : IDisposable
{
    const long 一天 = 86400, 头一天早上八点 = 1_789_948_800;

    long 打开时 = 头一天早上八点;

    public void Dispose() => Http.Script = null;

    [Fact]
    public void 每天的都领得到_只领一次_存档完好()
    {
        // The reply is worked out at each request, in milliseconds, so it follows both 打开时 and the
        // time passed in the game.
        Http.Script = new HttpScript().On(程序设置.美团时间, _ => new HttpReply(Text: $$"""{"data":"{{(打开时 + (long)Clock.UnscaledNow) * 1000}}"}"""));
        Dice.Rules = new(7);
        using var 游戏 = new Windowless(typeof(场景).Assembly, 场景.直接进入);
        游戏.Pass(300, frame: 0.1);
        for (int 第几天 = 1; 第几天 <= 10; 第几天++)
        {
            过这一天(第几天);
            打开时 = 头一天早上八点 + (第几天 * 一天);
            // Eight o'clock minus 8 hours and 60 seconds is 23:59 the evening before, so the 180
            // seconds played next run past midnight.
            if (第几天 == 4) 打开时 -= 8 * 3600 + 60; // 还有一分钟到零点
            if (第几天 == 6) 快捷_存档.存档.通用.离线关卡开始时间戳 += 30 * 一天; // 没有网络，设备时钟快了一个月
            快捷_存档.强制保存();
            游戏.Restart();
            游戏.Pass(第几天 == 4 ? 180 : 10, frame: 0.1);
        }
        // The last restart opens an eleventh day, which counts as a login but is never signed in.
        Assert.Equal((11, 10L), (快捷_存档.存档.成就.累计登录天数, 快捷_存档.存档.活动签到.累计签到天数));
        Assert.Empty(游戏.Errors);

        void 过这一天(int 第几天)
        {
            long 铜币 = 快捷_货币.铜币;
            bool? 已结算 = null;
            离线结算.实例!.结算离线收益(成功 => 已结算 = 成功);
            游戏.Pass(5);
            Assert.True(已结算);
            Assert.True(快捷_货币.铜币 > 铜币);

            Assert.Equal((true, false), (活动签到系统.领取普通签到奖励(), 活动签到系统.领取普通签到奖励()));
            Assert.Equal((true, false), (VIP.尝试领取每日VIP奖励(), VIP.尝试领取每日VIP奖励()));
            // Count calls 领取 for each index, so this line does the claiming as well as the
            // counting.
            Assert.Equal(第几天 <= 游戏数据.登录奖励天数, Enumerable.Range(0, 游戏数据.登录奖励天数).Count(登录奖励系统.领取) == 1);
            Assert.False(登录奖励系统.是否有奖励可领取());
            Assert.Equal((0, true, 1), (限购商店系统.获取已购次数(每日: true, 1), 限购商店系统.购买(每日: true, 1), 限购商店系统.获取已购次数(每日: true, 1)));
            存档核对.完好();
        }
    }
}
