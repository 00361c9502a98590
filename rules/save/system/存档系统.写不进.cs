using Ink;

namespace 青砚山;

/// <summary>磁盘不让写的时候：游戏照玩，写也一直在试，玩家听得到是为什么。</summary>
public partial class 存档系统
{
    const int 先试几次 = 3;
    const double 提醒间隔 = 60;

    int 连续写入失败;
    double? 上次提醒时刻;
    double 上次写成时刻 = Clock.RealNow;

    /// <summary>为什么写不进去，写给玩家看；写成了就是空。</summary>
    public string? 写入失败原因 { get; private set; }

    /// <summary>现在丢下不管，会丢掉多少秒的进度。</summary>
    public double 未写入秒数 => Clock.RealNow - 上次写成时刻;

    void 写入失败(Exception 错误)
    {
        Log.Error("保存失败: {0}", 错误);
        写入失败原因 = DiskTrouble.Of(错误);
        // 事务没做成，事务自己会说。
        if (++连续写入失败 < 先试几次 || 正在执行立即保存事务 || Clock.RealNow < 上次提醒时刻 + 提醒间隔) return;
        上次提醒时刻 = Clock.RealNow;
        告诉玩家.文本提示($"进度存不下来：{写入失败原因}\n游戏会一直再试");
    }

    void 写入成功()
    {
        if (上次提醒时刻 != null) 告诉玩家.文本提示("进度又存好了");
        (写入失败原因, 连续写入失败, 上次提醒时刻, 上次写成时刻) = (null, 0, null, Clock.RealNow);
    }
}
