/*
 * Listens to the store SDK's anti-addiction notices and controls who may be in the game. SDK
 * messages are queued and handled in the update loop, where a code leads either to an event for
 * listeners or to a forced exit. A forced exit saves progress, then shares the account-leaving
 * path, which clears the login state, ends the server session and schedules the quit.
 */
using System.Collections.Concurrent;
using Ink;

namespace 青砚山;

/// <summary>从登录到退出一直听着好游快爆的防沉迷：记着谁获准进入；它要求退出时，存好进度、注销、说明原因再退。</summary>
public sealed class HYKB防沉迷守护 : Behaviour
{
    const int 必须退出 = 1102, 禁止进入 = 2005;
    public const int 登录失效 = 2006;

    static HYKB防沉迷守护? 实例;
    static (string 用户ID, int 年龄段)? 准入;

    /// <summary>
    /// SDK callbacks only add to this queue, so they are handled during the update whichever thread
    /// they arrive on.
    /// </summary>
    readonly ConcurrentQueue<快爆回话> 回话 = [];

    /// <summary>不必退出的那些。</summary>
    public static event Action<int, string>? 防沉迷状态回调;

    /// <summary>账号已经离开，一秒后游戏也退出：这以后什么都不再理会。</summary>
    public static bool 正在退出 { get; private set; }

    public static bool SDK已初始化 { get; set; }

    /// <summary>
    /// Admission is tied to a user ID, so one granted to a previous account does not carry over to
    /// the next.
    /// </summary>
    public static bool 已允许进入游戏 => SDK已初始化 && 服务器会话状态.已登录 && 准入?.用户ID == 服务器会话状态.ProviderUserId;

    [BeforeFirstScene]
    static void 重置静态状态() => (实例, 准入, 正在退出, SDK已初始化) = (null, null, false, false);

    public static void 确保创建()
    {
        if (!实例.IsAlive()) 实例 = Scene.Keep(new Node("HYKB防沉迷守护")).Add<HYKB防沉迷守护>();
    }

    public static void 标记准入通过(string 用户ID, int 年龄段) => 准入 = (用户ID, 年龄段);
    public static void 撤销准入() => 准入 = null;

    protected override void OnCreated() => 好游快爆SDK.当前!.已回话 += 回话.Enqueue;

    protected override void OnDestroyed() => 好游快爆SDK.当前!.已回话 -= 回话.Enqueue;

    protected override void OnQuit() => 好游快爆SDK.当前!.释放();

    protected override void OnUpdate()
    {
        while (回话.TryDequeue(out 快爆回话? 一句))
            if (!正在退出 && 一句.事 == 快爆事.防沉迷) 处理防沉迷回调(一句.码, 一句.说明);
    }

    /// <summary>登录失败的返回码也可能是防沉迷的意思。</summary>
    public static bool 管得着(int 码) => 码 is 必须退出 or 禁止进入 or 登录失效;

    public static void 处理防沉迷回调(int 码, string 说明)
    {
        // An expired login removes admission in either case, but forces an exit only once an
        // account's save context exists; before that, listeners are told.
        if (码 == 登录失效) 撤销准入();
        if (码 is 必须退出 or 禁止进入) 开始强制退出(码, 说明);
        else if (码 == 登录失效 && 账号存档上下文.已建立) 开始强制退出(码, 说明 == "" ? "登录状态已失效" : 说明);
        else 防沉迷状态回调?.Invoke(码, 说明);
    }

    /// <summary>进度写不成也得退。</summary>
    static void 开始强制退出(int 码, string 说明)
    {
        if (正在退出) return;
        Log.Warning("[HYKB防沉迷] SDK要求退出 code={0} message={1}", 码, 说明);
        if (!账号存档上下文.准备退出当前账号(out string? 错误)) Log.Warning("[HYKB防沉迷] 退出前保存失败：{0}", 错误);
        离开账号(好游快爆SDK.当前!.注销, 说明 == "" ? "根据防沉迷要求退出游戏" : 说明);
    }

    /// <summary>商店、服务器和本机都忘掉这个账号，然后退出游戏。</summary>
    public static void 离开账号(Action 离开商店, string 告别)
    {
        if (正在退出) return;
        // Set before the steps below, so notices set off by leaving the store are ignored and a
        // second call returns at once.
        正在退出 = true;
        撤销准入();
        // Read before the session state is told of the exit, because the logout request still
        // needs the token.
        string? 会话 = 服务器会话状态.SessionToken;
        离开商店();
        服务器会话状态.渠道账号已退出();
        游戏账户状态.清除();
        协程运行器.运行协程(HYKB服务器登录客户端.注销(会话, static 错误 =>
        {
            if (错误 != null) Log.Warning("[HYKB服务器] 注销失败 {0}", 错误);
        }));
        告诉玩家.文本提示(告别);
        协程运行器.稍后退出游戏();
    }
}
