/*
 * Drives the store login page. SDK replies are queued as they arrive and handled in OnUpdate,
 * where a user leads to 处理用户 and a failure to 作罢. Failure codes that belong to the anti-addiction
 * guard are passed on to it, and its state changes come back through a static event. 作罢 is the
 * common way back to the logged-out view.
 */
using System.Collections.Concurrent;
using Ink;

namespace 青砚山;

/// <summary>好游快爆的登录：商店登录，读年龄段，换游戏服务器的会话，防沉迷放行。这个渠道还不能进游戏。</summary>
public sealed partial class HYKB登录测试入口 : Behaviour
{
    const int 玩家取消 = 2003;

    /// <summary>
    /// A concurrent queue lets SDK replies be added from another thread while the page takes them
    /// out.
    /// </summary>
    readonly ConcurrentQueue<快爆回话> 回话 = [];
    readonly 好游快爆SDK 商店 = 好游快爆SDK.当前!;

    /// <summary>换了人或者登录失效，就停在半路。</summary>
    Routine? 验证中;

    public string 游戏ID { get; set; } = "";
    public Node 游戏面板 { get; set; } = null!;
    public Button 登录按钮 { get; set; } = null!;
    public Button 退出登录按钮 { get; set; } = null!;
    public Button 切换账号按钮 { get; set; } = null!;

    protected override void OnCreated()
    {
        登录按钮.Clicked = 登录;
        退出登录按钮.Clicked = () => 离开(商店.注销, "已注销好游快爆账号，游戏即将退出");
        切换账号按钮.Clicked = () => 离开(商店.切换账号, "账号已切换，请重新启动游戏后登录");
        HYKB防沉迷守护.确保创建();
        HYKB防沉迷守护.防沉迷状态回调 += 处理防沉迷状态回调;
        // Subscribed before initialisation, so that its reply isn't missed.
        商店.已回话 += 回话.Enqueue;
        商店.初始化(游戏ID);
    }

    protected override void OnDestroyed()
    {
        // The static event would otherwise keep this destroyed page referenced and go on calling
        // it.
        HYKB防沉迷守护.防沉迷状态回调 -= 处理防沉迷状态回调;
        商店.已回话 -= 回话.Enqueue;
    }

    protected override void OnUpdate()
    {
        // While the game is exiting, replies are still taken off the queue but ignored.
        while (回话.TryDequeue(out 快爆回话? 一句))
            if (!HYKB防沉迷守护.正在退出) 处理(一句);
    }

    void 处理(快爆回话 一句)
    {
        switch (一句.事)
        {
            case 快爆事.初始化成功:
                HYKB防沉迷守护.SDK已初始化 = true;
                // A user the store already knows goes straight on without pressing login.
                if (商店.当前用户 is { } 已有) 处理用户(已有);
                break;
            case 快爆事.登录成功:
                处理用户(一句.用户);
                break;
            case 快爆事.初始化失败:
                处理SDK返回码(一句, $"SDK 初始化失败：{一句.码} {一句.说明}");
                break;
            case 快爆事.登录失败:
                // A cancelled login passes null, so the page resets without a message.
                处理SDK返回码(一句, 一句.码 == 玩家取消 ? null : "登录失败，请重试");
                break;
        }
    }

    void 处理SDK返回码(快爆回话 一句, string? 提示)
    {
        bool 归守护管 = HYKB防沉迷守护.管得着(一句.码);
        // Resets the page before the guard reacts; for codes the guard handles, this page's own
        // message is withheld.
        作罢(归守护管 ? null : 提示);
        if (归守护管) HYKB防沉迷守护.处理防沉迷回调(一句.码, 一句.说明);
    }

    void 处理防沉迷状态回调(int 码, string 说明)
    {
        if (码 == HYKB防沉迷守护.登录失效)
        {
            作罢("登录状态已失效，请重新登录");
            // An expired login reopens the store login at once, after the old admission has been
            // withdrawn.
            商店.登录();
        }
        else 设置状态($"防沉迷回调：{码} {说明}");
    }

    void 登录()
    {
        if (商店.当前用户 is { } 用户) 处理用户(用户);
        else
        {
            设置状态("正在打开好游快爆登录...");
            商店.登录();
        }
    }

    /// <summary>进度写不成就不离开。</summary>
    void 离开(Action 离开商店, string 告别)
    {
        // On failure the account stays logged in and the reason is shown.
        if (!账号存档上下文.准备退出当前账号(out string? 错误))
        {
            设置状态(错误!);
            return;
        }
        作罢(null);
        HYKB防沉迷守护.离开账号(离开商店, 告别);
    }

    void 作罢(string? 缘由)
    {
        // Stops a verification still under way, so that it can't carry on for the old user after
        // admission is withdrawn.
        验证中?.Stop();
        HYKB防沉迷守护.撤销准入();
        显示游戏面板(false);
        if (缘由 != null) 设置状态(缘由);
    }

    void 显示游戏面板(bool 显示)
    {
        游戏面板.Active = 退出登录按钮.Node.Active = 切换账号按钮.Node.Active = 显示;
        登录按钮.Node.Active = !显示;
    }

    static void 设置状态(string 文)
    {
        Log.Info("[HYKB测试] {0}", 文.Replace("\n", " | "));
        UI管理器.文本提示(文);
    }
}
