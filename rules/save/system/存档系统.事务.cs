using Ink;

namespace 青砚山;

/// <summary>购买、领取、升级这类改动要么做完并落盘，要么像没有发生过。</summary>
public partial class 存档系统
{
    public sealed class 立即保存事务上下文(byte[] 快照Json, bool 事务前需要保存)
    {
        internal byte[] 快照Json { get; } = 快照Json;
        internal bool 事务前需要保存 { get; } = 事务前需要保存;
        public bool 已结束 { get; internal set; }
    }

    /// <summary>做完了，或者撤销了：其间还说不准的事，现在定了。</summary>
    public static event Action? 事务已结束;

    立即保存事务上下文? 当前立即保存事务;

    public bool 正在执行立即保存事务 => 当前立即保存事务 is { 已结束: false };

    /// <summary>改动出错或没能写盘时，一切还原，并显示 失败提示。事务不能套事务。</summary>
    public bool 执行立即保存事务(Action 操作, string? 失败提示)
    {
        if (正在执行立即保存事务)
        {
            告诉玩家.文本提示("当前正在结算，请稍后再试");
            return false;
        }
        if (还是写不进())
        {
            if (失败提示 != null) 告诉玩家.文本提示(失败提示);
            return false;
        }
        if (开始立即保存事务() is not { } 上下文) return false;
        try
        {
            操作();
        }
        catch (Exception 错误)
        {
            Log.Error("立即保存事务失败，已恢复内存快照: {0}", 错误);
            回滚立即保存事务(上下文, 失败提示);
            return false;
        }
        return 提交立即保存事务(上下文, 失败提示);
    }

    /// <summary>开始之后每条路都要通向提交或回滚：在那之前没有别的改动会被保存。</summary>
    public 立即保存事务上下文? 开始立即保存事务()
    {
        if (!存档可读写 || 数据 == null || 正在执行立即保存事务) return null;
        当前立即保存事务 = new(存档Json.写出(数据), 事务前需要保存: 需要保存 || 保存协程 is { Running: true });
        取消延迟保存();
        需要保存 = false;
        暂停延迟保存 = true;
        return 当前立即保存事务;
    }

    public bool 提交立即保存事务(立即保存事务上下文? 上下文, string? 失败提示)
    {
        if (!是当前事务(上下文)) return false;
        bool 已写入 = 立即保存内部();
        // 写入时可能发现账号已变：那时事务已随旧账号作废，什么也不能还原。
        if (上下文!.已结束) return false;
        上下文.已结束 = true;
        if (!已写入)
        {
            恢复立即保存事务(上下文, 失败提示);
            return false;
        }
        当前立即保存事务 = null;
        暂停延迟保存 = false;
        执行事务结束后待办();
        return true;
    }

    void 回滚立即保存事务(立即保存事务上下文? 上下文, string? 失败提示)
    {
        if (!是当前事务(上下文)) return;
        上下文!.已结束 = true;
        恢复立即保存事务(上下文, 失败提示);
    }

    bool 是当前事务(立即保存事务上下文? 上下文) => 上下文 is { 已结束: false } && 上下文 == 当前立即保存事务;

    void 恢复立即保存事务(立即保存事务上下文 上下文, string? 失败提示, bool 同步保存事务前变更 = false)
    {
        当前立即保存事务 = null;
        数据 = 存档Json.读入(上下文.快照Json);
        暂停延迟保存 = false;
        try
        {
            界面已过时?.Invoke();
            应用导入后运行时状态(广播数据替换: true, 执行每日重置: false);
            战斗可继续?.Invoke();
        }
        catch (Exception 错误)
        {
            Log.Error("事务回滚后的运行时状态刷新失败: {0}", 错误);
        }

        // 这一笔没写成，就一直试到写得成：磁盘好了，警示也跟着收。
        if (上下文.事务前需要保存 || 写入失败原因 != null)
        {
            需要保存 = true;
            if (!同步保存事务前变更) 启动延迟保存();
            else
            {
                取消延迟保存();
                if (!立即保存内部()) Log.Error("生命周期回滚后同步保存事务前数据失败");
            }
        }
        执行事务结束后待办();
        if (!string.IsNullOrEmpty(失败提示)) 告诉玩家.文本提示(失败提示);
    }

    /// <summary>程序要停了，事务做不完：撤销它，但它之前的改动照样写盘。</summary>
    void 恢复并同步保存活动事务()
    {
        if (当前立即保存事务 is not { 已结束: false } 上下文) return;
        上下文.已结束 = true;
        恢复立即保存事务(上下文, null, 同步保存事务前变更: true);
    }

    void 执行事务结束后待办()
    {
        事务已结束?.Invoke();
        if (_事务结束后检查每日重置 && !正在执行立即保存事务) 检查每日重置();
    }
}
