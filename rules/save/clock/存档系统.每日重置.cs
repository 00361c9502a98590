/*
 * Starts a new day once the Beijing date differs from the one in the save. The timed check waits
 * for the time source and the startup reset, then calls 检查每日重置 at intervals. That method resets
 * all blocks in one transaction and announces the login day after the save has succeeded.
 */
using Ink;

namespace 青砚山;

/// <summary>北京时间的日期一变，各项每日次数重新开始。日期倒退也算变，改错过的时钟因此能恢复。</summary>
public partial class 存档系统
{
    const double 每日重置检查间隔 = 1, 重置失败后再试 = 60;

    public static event Action? 登录天数已增加;

    bool _启动每日重置已执行;
    bool _事务结束后检查每日重置;
    double _下次每日重置检查时间;

    void 定时检查每日重置()
    {
        if (!_时间源已确定 || !_启动每日重置已执行 || Clock.RealNow < _下次每日重置检查时间) return;
        _下次每日重置检查时间 = Clock.RealNow + 每日重置检查间隔;
        检查每日重置();
    }

    void 执行启动每日重置一次()
    {
        if (!_启动每日重置已执行) 恢复后执行每日重置();
    }

    void 恢复后执行每日重置()
    {
        if (!_时间源已确定) return;
        _启动每日重置已执行 = true;
        _下次每日重置检查时间 = Clock.RealNow + 每日重置检查间隔;
        检查每日重置();
    }

    public void 检查每日重置()
    {
        // Within another transaction only the flag is set, and the reset is left for later.
        _事务结束后检查每日重置 = 正在执行立即保存事务;
        if (_事务结束后检查每日重置 || 数据?.通用 is not { } 通用) return;

        string 今天 = 写日期(日历上的今天);
        记下网络日期(今天);
        if (通用.上次每日重置日期 == 今天) return;
        bool 首次 = string.IsNullOrEmpty(通用.上次每日重置日期);
        if (!执行立即保存事务(() => 重置每日数据(数据, 今天, 首次), "每日重置保存失败，重置已撤销"))
        {
            // Replaces the usual one-second interval, so a failing save is not retried every
            // second.
            _下次每日重置检查时间 = Clock.RealNow + 重置失败后再试;
            return;
        }
        if (首次) return;
        Log.Info("📅 累计登录天数: {0}", 数据.成就.累计登录天数);
        登录天数已增加?.Invoke();
    }

    static void 重置每日数据(游戏数据 树, string 今天, bool 首次)
    {
        foreach (存档块 块 in 树.各块) 块.新的一天(今天, 首次);
    }
}
