/*
 * Checks paying for, speeding up and finishing miracle upgrades, by hand and automatically. An
 * upgrade is stored as a finish timestamp and judged against reliable network time, so the
 * constructor lets a second pass to fetch that time before any test begins.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 神迹检查 : IDisposable
{
    readonly 存档环境 环境 = new();

    public 神迹检查()
    {
        环境.启动();
        环境.经过(1); // 问到时间
    }

    public void Dispose() => 环境.Dispose();

    static 神迹数据 神迹 => 快捷_存档.存档.神迹;

    [Fact]
    public void 付足能量才开始_加速到时就升一级()
    {
        快捷_货币.神迹能量 = 199;
        Assert.False(神迹.开始升级());
        快捷_货币.神迹能量 = 200;
        快捷_物品.添加物品(物品编号.神迹加速卷, 3);
        // With no upgrade running a card is refused and kept, so only one of the three is gone at
        // the end.
        Assert.False(神迹.使用加速卷());
        Assert.True(神迹.开始升级());
        Assert.Equal((0, true, 1), (快捷_货币.神迹能量, 神迹.正在升级, 神迹.等级));
        // The first upgrade takes 30 s; the range allows for a second passing.
        Assert.InRange(神迹.获取剩余秒数(), 29, 30);

        Assert.True(神迹.使用加速卷());
        Assert.Equal((false, 2, 2), (神迹.正在升级, 神迹.等级, 快捷_物品.获取物品数量(物品编号.神迹加速卷)));
        存档核对.完好();
    }

    [Fact]
    public void 已经到时的升级不再费加速卷()
    {
        快捷_物品.添加物品(物品编号.神迹加速卷, 1);
        // The call notices that the upgrade is over, finishes it and returns false without using
        // the card.
        神迹.升级完成时间戳 = 存档系统.获取当前可靠时间戳() - 1;
        Assert.False(神迹.使用加速卷());
        Assert.Equal((2, 1), (神迹.等级, 快捷_物品.获取物品数量(物品编号.神迹加速卷)));
    }

    [Fact]
    public void 自动升级一级接一级_满级后不再花能量()
    {
        (神迹.等级, 神迹.自动升级, 神迹.升级完成时间戳) = (53, true, 存档系统.获取当前可靠时间戳() - 1_000_000);
        快捷_货币.神迹能量 = long.MaxValue;
        环境.经过(1.5);
        Assert.Equal((54, true, long.MaxValue - 231_423_872), (神迹.等级, 神迹.正在升级, 快捷_货币.神迹能量));

        // A long past finish time ends this upgrade at once. Level 55 is the last, so automatic
        // upgrading pays nothing more.
        神迹.升级完成时间戳 = 1;
        环境.经过(1.5);
        long 剩下 = 快捷_货币.神迹能量;
        环境.经过(3);
        Assert.Equal((55, false, 剩下), (神迹.等级, 神迹.正在升级, 快捷_货币.神迹能量));
    }

    [Fact]
    public void 设备时钟不准_不白升一级_也不多等()
    {
        神迹.自动升级 = true;
        快捷_货币.神迹能量 = 100_000;
        神迹.升级完成时间戳 = DateTimeOffset.UtcNow.ToUnixTimeSeconds() - 1; // 设备以为已经到时
        存档系统.实例!.强制保存();
        // Network time now lies far behind the device clock that wrote the finish time. The level
        // must not rise for free, and the wait is cut to at most 30 s.
        环境.网络.On(程序设置.美团时间, new HttpReply(Text: """{"data":"1700000000000"}"""));
        环境.启动();
        环境.经过(3);
        Assert.Equal((1, true), (神迹.等级, 神迹.正在升级));
        Assert.InRange(神迹.获取剩余秒数(), 20, 30);
        环境.经过(40);
        Assert.Equal(2, 神迹.等级);
    }
}
