/*
 * Opens and closes panels by name and keeps the static state that says what is open. 创建UI and 关闭UI
 * work on a dictionary from name to node; the exclusive page is an entry there too, with its node
 * and name also held apart. A node can be destroyed without going through here, so lookups pass
 * through 获取已打开UI实例, which drops dead entries as it meets them. Each new manager resets this state
 * and then finds the scene's UI root, without which panels have no default parent.
 */
using Ink;

namespace 青砚山;

/// <summary>
/// 所有界面从这里开、从这里关：按名字记着开着的面板、唯一的互斥面板、层层叠放的弹层、确认弹窗和文字提示。
/// 名字对应的预制体在「界面名录」。
/// </summary>
public sealed partial class UI管理器 : Behaviour
{
    public const string 点击关闭面板 = "点击关闭面板", 战斗 = "战斗";
    const string 设置面板 = "设置面板", 文本提示名 = "文本提示";

    /// <summary>
    /// Panels created with 是否添加实例 false are not in here and can't be found or closed by name.
    /// </summary>
    static readonly Dictionary<string, Node> 已经打开的UI实例 = [];
    static UI管理器? 实例;
    static Node? 当前打开的互斥面板;
    static string? 当前打开的互斥面板名;
    /// <summary>
    /// The clock reading at which an exclusive page was last closed. 创建互斥面板 compares it for
    /// equality to tell a page swap from a fresh opening.
    /// </summary>
    static double 关页时刻;

    /// <summary>界面的根，弹窗和提示挂在它下面。换场景时，旧的已经没了，新的还没搭好。</summary>
    public static Node? UI场景 { get => field.IsAlive() ? field : null; private set; }

    /// <summary>面板所在的一层。</summary>
    public static Node? 中层 => UI场景?.Find("中层");

    protected override void OnCreated()
    {
        // A second living manager must leave before the reset below, or it would wipe the first
        // one's records. One left from a destroyed scene is no longer alive and doesn't block its
        // successor.
        if (实例.IsAlive() && 实例 != this)
        {
            Log.Warning("检测到重复的UI管理器实例，已禁用后创建的实例。");
            Enabled = false;
            return;
        }
        // Has to come before the two assignments, because it sets both of them to null.
        复位静态状态();
        实例 = this;
        UI场景 = Scene.Find("UI场景");
    }

    /// <summary>
    /// Forgets nodes without destroying them.
    /// </summary>
    [BeforeFirstScene]
    public static void 复位静态状态()
    {
        已经打开的UI实例.Clear();
        临时确认弹窗实例.Clear();
        活动点击关闭面板实例.Clear();
        (当前打开的互斥面板, 当前打开的互斥面板名, UI场景, 实例) = (null, null, null, null);
    }

    /// <summary>
    /// Lets game rules reach the interface through delegates they own. The += lines would stack up
    /// if this ran twice.
    /// </summary>
    [BeforeFirstScene]
    static void 听规则()
    {
        告诉玩家.文本提示 = 文本提示;
        存档系统.界面已过时 += 处理存档数据已替换;
        快捷_货币.余额已变 += 显示余额;
    }

    protected override void OnFirstFrame() => 快捷_货币.刷新货币UI();

    /// <summary>主界面上边的数字。</summary>
    public static void 显示余额(string 货币, long 余额)
    {
        if (UI场景?.Find<Text>($"中层/货币/{货币}/数量文本") is { } 文本) 文本.Value = 数值显示工具.格式化(余额);
    }

    // 按名字开关

    /// <summary>开一个面板；已经开着就给出开着的那个，要求重开则先关掉。没有预制体时为空。</summary>
    public static Node? 创建UI(string UI名称, Node? 父组件 = null, bool 是否添加实例 = true, bool 存在重开 = false)
    {
        // An open panel is handed back as it is, and 父组件 is then ignored.
        if (获取已打开UI实例(UI名称) is { } 已开)
        {
            if (!存在重开)
            {
                Log.Warning("UI【{0}】已存在，不重复创建", UI名称);
                return 已开;
            }
            关闭UI(UI名称, 已开);
        }
        // A missing parent and a missing prefab both end in null, so callers must check the
        // result.
        if ((父组件 ?? UI场景) is not { } 父 || Panels.Instantiate(界面名录.路径(UI名称), 父) is not { } 面板)
        {
            Log.Error("创建UI失败：未找到预制体 {0}", UI名称);
            return null;
        }
        if (是否添加实例) 已经打开的UI实例[UI名称] = 面板;
        Log.Info("创建UI成功：{0}", UI名称);
        return 面板;
    }

    public static bool 关闭UI(string UI名称)
    {
        if (获取已打开UI实例(UI名称) is { } 面板) return 关闭UI(UI名称, 面板);
        Log.Warning("尝试关闭UI失败：未找到已打开的UI {0}", UI名称);
        return false;
    }

    /// <summary>只在开着的正是这一个时才关。</summary>
    public static bool 关闭UI(string UI名称, Node 期望实例)
    {
        // Compares nodes, not names, so a late close from an old panel can't take down a newer one
        // of the same name.
        if (获取已打开UI实例(UI名称) != 期望实例) return false;
        // Destroy comes first because 忘掉 clears the exclusive page only once its node is dead.
        期望实例.Destroy();
        忘掉(UI名称);
        Log.Info("关闭UI：{0}", UI名称);
        return true;
    }

    public static Node? 获取已打开UI实例(string UI名称)
    {
        if (!已经打开的UI实例.TryGetValue(UI名称, out Node? 面板)) return null;
        if (面板.IsAlive()) return 面板;
        忘掉(UI名称);
        return null;
    }

    public static bool 是否已打开UI(string UI名称) => 获取已打开UI实例(UI名称) != null;

    static void 忘掉(string UI名称)
    {
        已经打开的UI实例.Remove(UI名称);
        if (UI名称 == 当前打开的互斥面板名 && !当前打开的互斥面板.IsAlive()) (当前打开的互斥面板, 当前打开的互斥面板名) = (null, null);
    }

    // 互斥面板：同时只有一个

    public static bool 有页开着 => 当前打开的互斥面板.IsAlive();

    /// <summary>
    /// Leaves the dungeon, then closes the registered overlay and the old page, then opens the new
    /// one. An empty or null name does just the closing and returns null.
    /// </summary>
    public static Node? 创建互斥面板(string? UI名称, Node? 父组件 = null, bool 关闭点击面板 = true)
    {
        战斗场景载入.实例?.准备离开副本();
        if (关闭点击面板 && 是否已打开UI(点击关闭面板)) 关闭UI(点击关闭面板);
        关闭所有互斥面板();
        if (string.IsNullOrEmpty(UI名称)) return null;
        当前打开的互斥面板 = 创建UI(UI名称, 父组件 ?? 中层);
        当前打开的互斥面板名 = UI名称;
        // 换页时直接换上，中间不露出战斗
        if (关页时刻 != Clock.UnscaledNow) 当前打开的互斥面板?.GetOrAdd<登场>().内容 = 当前打开的互斥面板.Find("面板");
        return 当前打开的互斥面板;
    }

    public static void 关闭所有互斥面板()
    {
        if (当前打开的互斥面板名 is { } 名 && 当前打开的互斥面板.IsAlive())
        {
            关闭UI(名, 当前打开的互斥面板);
            // Set only when a living page was really closed, so opening from the bare battle view
            // still plays the entrance.
            关页时刻 = Clock.UnscaledNow;
        }
        (当前打开的互斥面板, 当前打开的互斥面板名) = (null, null);
    }

    // 存档与战斗

    /// <summary>存档整个换过了：凡是可能还显示旧数据的都关掉，只留设置和文字提示。</summary>
    public static void 处理存档数据已替换()
    {
        关闭所有确认弹窗();
        关闭所有互斥面板();
        // Works on a copy, and spares an overlay that holds the settings panel.
        foreach (Node 弹层 in 活动点击关闭面板实例.ToArray())
            if (弹层.Find(设置面板) == null) 弹层.Destroy();
        // A registered overlay still alive here was spared above and must not be closed now; a
        // dead one goes on to 关闭UI, which merely forgets it.
        foreach ((string 名, Node 面板) in 已经打开的UI实例.ToArray())
            if (名 is not (设置面板 or 文本提示名) && !(名 == 点击关闭面板 && 面板.IsAlive())) 关闭UI(名, 面板);
    }

    /// <summary>有没有哪一页正盖着战斗。副本的战斗在自己的面板里，那个面板不算。</summary>
    public static bool 是否有遮挡战斗的页面打开
    {
        get
        {
            Node? 战场 = 获取已打开UI实例(战斗);
            return 盖着(当前打开的互斥面板)
                || 活动点击关闭面板实例.Exists(盖着)
                || 临时确认弹窗实例.Exists(盖着)
                || 已经打开的UI实例.Any(项 => 项.Key is not (战斗 or 文本提示名) && 盖着(项.Value));

            // A panel covers the battle if it is alive, active and not an ancestor of the battle
            // node. With no registered battle node, each living, active panel counts.
            bool 盖着(Node? 面板) => 面板 is { Destroyed: false, ActiveInScene: true } && 战场?.IsBelow(面板) != true;
        }
    }

    /// <summary>让面板单独排在最上层，按序号叠放。</summary>
    public static void 设置普通面板排序(Node 面板, int 排序顺序 = 100)
    {
        // The canvas gets its own sorting, so 排序顺序 decides the stacking: overlays start at 110 and
        // confirmations use 1000.
        Canvas 画布 = 面板.GetOrAdd<Canvas>();
        (画布.Sorts, 画布.Layer, 画布.Order) = (true, "最后", 排序顺序);
    }
}
