/*
 * Keeps the main-line battle panel running and gives way while another node borrows the battle.
 * 确保主线战斗运行 does nothing when no start is needed, so OnUpdate can call it every time, and a panel
 * or borrower that has gone leads to a restart. Closing, returning and leaving a borrowed battle
 * first settle a falling enemy through 算完倒下的.
 */
using Ink;

namespace 青砚山;

/// <summary>
/// 战斗归谁：平常是主线，它一直打着，断了就接上。副本借走战斗时主线停下；副本归还，或者面板不论怎样关掉了，主线就回来。
/// </summary>
public sealed class 战斗场景载入 : Behaviour
{
    Node? 主线战斗, 借用者;

    public static 战斗场景载入? 实例 { get; private set; }

    [BeforeFirstScene]
    static void 听存档()
    {
        实例 = null;
        存档系统.战斗可继续 += static () => 实例?.确保主线战斗运行();
        存档系统.带走之前 += 算完倒下的;
        存档系统.正在持续战斗 = static () => UI管理器.获取已打开UI实例(UI管理器.战斗)?.Get<战斗流程管理器>() is { Shown: true, 是否正在通用战斗流程: true };
    }

    /// <summary>副本正打着。</summary>
    public bool 借出中 => 借用者.IsAlive();

    protected override void OnCreated() => 实例 = this;

    protected override void OnUpdate()
    {
        if (借用者 is { Destroyed: true }) 借用者 = null;
        确保主线战斗运行();
    }

    /// <summary>主线正打着，战斗借出去了，或者没有能用的存档，就什么也不做。</summary>
    public void 确保主线战斗运行()
    {
        if (主线战斗.IsAlive() || 借用者.IsAlive() || 存档系统.实例?.数据 is null) return;
        // 主线战斗 is not alive at this point, so a panel found open is a different one and is closed
        // before a new one is made.
        if (UI管理器.获取已打开UI实例(UI管理器.战斗) is { } 别处的战斗) UI管理器.关闭UI(UI管理器.战斗, 别处的战斗);
        主线战斗 = UI管理器.创建UI(UI管理器.战斗, Node);
        if (主线战斗?.Get<战斗流程管理器>() is { } 流程) 流程.初始化适配器(new 主线战斗流程适配器());
        else
        {
            Log.Error("主线战斗启动失败：战斗界面不能用");
            // Stops the retry in OnUpdate, which would log the same error again each time.
            Enabled = false;
        }
    }

    /// <summary>主线停下，直到借用的面板归还或关掉。</summary>
    public void 借出战斗(Node 借用者)
    {
        // Recorded before closing, so a call to 确保主线战斗运行 during the settlement finds the battle
        // lent and returns.
        this.借用者 = 借用者;
        关闭战斗();
    }

    public void 归还战斗()
    {
        算完倒下的();
        借用者 = null;
        确保主线战斗运行();
    }

    /// <summary>玩家要去看别的页，副本的面板就要关掉。</summary>
    public void 准备离开副本()
    {
        if (借出中) 算完倒下的();
    }

    /// <summary>主线停下；要它从另一关打起，停下之后再写关卡。</summary>
    public void 关闭战斗()
    {
        // Settling looks the panel up among the open ones, so it must precede the close.
        算完倒下的();
        if (主线战斗.IsAlive()) UI管理器.关闭UI(UI管理器.战斗, 主线战斗);
        主线战斗 = null;
    }

    /// <summary>敌人已经倒下，只是还没碎完：赢的这一场先记下。</summary>
    static void 算完倒下的() => UI管理器.获取已打开UI实例(UI管理器.战斗)?.Get<战斗管理器>()?.收场();
}
