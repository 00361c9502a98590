/*
 * Tracks whether saves reach the disk: each failure stores a reason and raises a counter, and one
 * success clears both and restarts the unsaved-time clock.
 */
using Ink;

namespace 青砚山;

/// <summary>磁盘不让写的时候：游戏照玩，写也一直在试，玩家看得到是为什么。</summary>
public partial class 存档系统
{
    /// <summary>
    /// The third failure in a row turns 一直写不进 true; a success in between starts the count again.
    /// </summary>
    const int 先试几次 = 3;

    int 连续写入失败;
    double 上次写成时刻 = Clock.RealNow;

    /// <summary>为什么写不进去，写给玩家看；写成了就是空。</summary>
    public string? 写入失败原因 { get; private set; }

    /// <summary>不是一时的，该让玩家知道了。</summary>
    public bool 一直写不进 => 连续写入失败 >= 先试几次;

    /// <summary>现在丢下不管，会丢掉多少秒的进度。</summary>
    public double 未写入秒数 => Clock.RealNow - 上次写成时刻;

    /// <summary>上次没写成，先看看现在行不行：不行就什么也不改，玩家开着的页也不用跟着还原。</summary>
    bool 还是写不进() => 写入失败原因 != null && 存档可读写 && !立即保存内部();

    /// <summary>一直是同一个原因，日志里有一次就够。</summary>
    void 写入失败(Exception 错误)
    {
        string 原因 = DiskTrouble.Of(错误);
        if (写入失败原因 != 原因) Log.Error("保存失败: {0}", 错误);
        写入失败原因 = 原因;
        连续写入失败++;
    }

    void 写入成功() => (写入失败原因, 连续写入失败, 上次写成时刻) = (null, 0, Clock.RealNow);
}
