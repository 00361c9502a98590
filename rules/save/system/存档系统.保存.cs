using Ink;

namespace 青砚山;

/// <summary>改动先作标记，停下来之后再写；要紧的立刻写。</summary>
public partial class 存档系统
{
    /// <summary>打着的时候存得勤些；是不是在打，界面才知道。</summary>
    public static Func<bool> 正在持续战斗 { get; set; } = static () => false;

    /// <summary>玩家要离开了，或者要把进度带走：正算到一半的，现在算完。</summary>
    public static event Action? 带走之前;

    bool 需要保存;
    bool 暂停延迟保存;
    Routine? 保存协程;
    double 首次变动时间;
    double 最后变动时间;

    public bool 存档可读写 => 账号绑定仍有效 && 已有存档;

    bool 已有存档 => 加载状态 is 存档加载状态.已加载 or 存档加载状态.已创建新档;

    public void 标记数据变动()
    {
        if (暂停延迟保存 || !存档可读写) return;
        最后变动时间 = Clock.RealNow;
        if (!需要保存) 首次变动时间 = 最后变动时间;
        需要保存 = true;
        启动延迟保存();
    }

    void 启动延迟保存()
    {
        if (保存协程 is not { Running: true } && Shown) 保存协程 = Run(延迟保存());
    }

    void 取消延迟保存() => 保存协程?.Stop();

    IEnumerator<Wait> 延迟保存()
    {
        while (需要保存)
        {
            double 间隔 = 正在持续战斗() ? 战斗中最长保存间隔 : 最长保存间隔;
            double 到期 = Math.Min(最后变动时间 + Math.Max(0, 保存延迟), 首次变动时间 + Math.Max(0, 间隔));
            if (到期 > Clock.RealNow)
            {
                yield return Wait.RealSeconds(到期 - Clock.RealNow);
                continue;
            }
            if (开始写入(与画面同时: true))
            {
                yield return Wait.For(正在写入!);
                if (完成写入()) continue;
            }
            if (!已有存档) yield break;
            yield return Wait.RealSeconds(Math.Max(保存延迟, 0.1));
        }
    }

    /// <summary>事务之中不写：事务自己会在结束时写。</summary>
    public bool 立即保存()
    {
        if (!存档可读写) return false;
        if (!正在执行立即保存事务) return 立即保存内部();
        Log.Warning("立即保存已被活动事务阻止");
        return false;
    }

    public bool 强制保存()
    {
        if (正在执行立即保存事务)
        {
            Log.Warning("强制保存已被活动事务阻止");
            return false;
        }
        取消延迟保存();
        if (立即保存()) return true;
        if (需要保存) 启动延迟保存();
        return false;
    }

    public bool 强制保存并确认()
    {
        if (!存档可读写 || 正在执行立即保存事务) return false;
        带走之前?.Invoke();
        return 强制保存();
    }

    /// <summary>程序挂起或结束：没做完的事务作废，其余改动落盘。</summary>
    void 退出前保存()
    {
        if (正在执行立即保存事务)
        {
            恢复并同步保存活动事务();
            return;
        }
        try
        {
            if (存档可读写) 带走之前?.Invoke();
        }
        finally
        {
            完成写入();
            if (需要保存) 强制保存();
        }
    }
}
