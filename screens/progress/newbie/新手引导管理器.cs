/*
 * Polls the newbie task at intervals and keeps the card in step with it. A replaced save resets
 * 已兼容, so the compatibility pass runs once more before steps are checked.
 */
using Ink;

namespace 青砚山;

/// <summary>新手任务的卡片跟着存档走：还有任务就摆出来，做完就撤掉。</summary>
public sealed class 新手引导管理器 : Behaviour
{
    新手任务面板? 面板;
    限速 检查时刻 = new(0.25);
    bool 已兼容;

    protected override void OnCreated() => 存档系统.存档数据已替换 += 换了存档;

    protected override void OnDestroyed() => 存档系统.存档数据已替换 -= 换了存档;

    /// <summary>导入的也许是旧档。</summary>
    void 换了存档() => 已兼容 = false;

    protected override void OnUpdate()
    {
        if (存档系统.实例?.数据 == null || !检查时刻.放行()) return;
        if (!已兼容) 新手任务系统.兼容已有存档();
        已兼容 = true;

        新手任务系统.检查步骤完成();
        if (新手任务系统.当前任务 is not { } 任务)
        {
            Node.Clear();
            return;
        }
        // Clearing the node destroys the card, so a later task builds a new one here.
        if (!面板.IsAlive()) 面板 = Panels.Instantiate("预制体/新手引导/新手引导", Node)?.Get<新手任务面板>();
        面板?.刷新步骤显示(任务);
    }
}
