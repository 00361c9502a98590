/*
 * Runs the bottom bar: each tab opens an exclusive panel, the last one the menu, and the centre
 * button returns to battle. MayChange decides whether a tab may turn on, Changed then opens or
 * closes panels, and 取消选中 clears the tabs without triggering Changed. Locks and red dots are
 * refreshed every half second.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>底栏：角色、技能、经脉三页，中间回到战斗，右边是菜单。</summary>
public sealed class 底部按钮 : Behaviour
{
    public const string 菜单 = "预制体/通用/菜单面板";

    sealed record 页签(string 节点, string 界面, string? 功能 = null)
    {
        /// <summary>
        /// Tabs without a function key open at stage 0, so they are not held back by progress.
        /// </summary>
        public int 开放关卡 { get; } = 功能 == null ? 0 : 红点系统.功能开放关卡[功能];
    }

    static readonly 页签[] 各页签 = [
        new("1", "角色界面"),
        new("2", "技能界面", 红点Key.技能功能),
        new("4", "经脉界面", 红点Key.经脉功能),
        new("5", 菜单)];

    限速 下次红点刷新时间 = new(0.5);
    Text? 战斗文本;

    Toggle? 按钮(页签 页) => Node.Find<Toggle>(页.节点);

    protected override void OnFirstFrame()
    {
        foreach (页签 页 in 各页签)
        {
            if (按钮(页) is not { } 钮)
            {
                Log.Error("未找到编号为 {0} 的Toggle组件！", 页.节点);
                continue;
            }
            // 锁着的先问，免得把开着的那页关掉。
            钮.MayChange = 打开 => !打开 || 可以打开(页);
            钮.Changed = 打开 => ToggleValueChanged(页, 打开);
        }
        if (Node.Find<Button>("3") is { } 战斗) (战斗.Clicked, 战斗文本) = (切换到战斗标签, 战斗.Label);
        // The event is static, so OnDestroyed has to detach this handler or the event would keep
        // the destroyed bar reachable.
        存档系统.存档数据已替换 += 取消选中;
        刷新红点();
    }

    protected override void OnDestroyed() => 存档系统.存档数据已替换 -= 取消选中;

    protected override void OnUpdate()
    {
        // 金字的只有一个：正看着的那一页，或者战斗
        战斗文本?.Color = UI管理器.有页开着 || Node.Get<ToggleGroup>()?.Chosen() != null ? 色板.字 : 色板.金字;
        if (下次红点刷新时间.放行()) 刷新红点();
    }

    /// <summary>到了关卡，锁也在这时打开。</summary>
    void 刷新红点()
    {
        // Runs before the loop so that the dots drawn below already reflect features opened just
        // now.
        红点系统.检测功能首次开放();
        foreach (页签 页 in 各页签)
        {
            if (按钮(页) is not { } 钮) continue;
            功能开放.配置开放状态(钮.Node, 页.开放关卡);
            红点UI工具.显示(钮.Node, 页.界面 == 菜单 ? 红点系统.是否存在菜单首次开放红点() || 菜单栏按钮.有事可做 : 功能红点.该亮(页.功能), 46, new(-39.8f, -28.5f));
        }
    }

    /// <summary>
    /// The stage is asked first, so a locked tab shows the stage hint and not the missing-panel
    /// notice as well.
    /// </summary>
    static bool 可以打开(页签 页) => 功能开放.通过了(页.开放关卡) && 功能开放.可以打开(页.界面);

    void ToggleValueChanged(页签 页, bool 打开)
    {
        // Switching a tab off closes its page. The menu is a click-to-close panel, so it reports
        // its own closing through the callback, which releases the tab.
        if (!打开) UI管理器.创建互斥面板(null);
        else if (页.界面 == 菜单) UI管理器.创建点击关闭面板(菜单, 回调: 取消选中)?.Get<菜单栏按钮>()?.初始化(this);
        else
        {
            if (页.功能 != null) 红点系统.标记功能已进入(页.功能);
            UI管理器.创建互斥面板(页.界面);
        }
    }

    /// <summary>面板已经由别处关掉，页签跟着放下。</summary>
    public void 取消选中()
    {
        // Silent, because a normal change would call ToggleValueChanged and close panels again,
        // possibly one just opened.
        foreach (页签 页 in 各页签) 按钮(页)?.SetSilently(false);
    }

    /// <summary>关掉所有面板，回到战斗。</summary>
    public void 切换到战斗标签()
    {
        取消选中();
        UI管理器.创建互斥面板(null);
    }
}
