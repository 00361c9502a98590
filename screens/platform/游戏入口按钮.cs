/*
 * Wires the entrance buttons and shows the login node of one channel, the Tap one when no 好游快爆SDK
 * is present. Starting the game needs two things in order: a passed compliance check on Tap登录,
 * then a save bound to the current account. Only then does the main scene load.
 */
using Ink;

namespace 青砚山;

/// <summary>入口的几个按钮。进入游戏之前，存档先跟定登录着的账号。</summary>
public sealed partial class 游戏入口按钮 : Behaviour
{
    /// <summary>两个渠道，露面的是这台设备上有的那个。</summary>
    public Tap登录脚本 Tap登录 { get; set; } = null!;
    public Node 快爆登录 { get; set; } = null!;

    public Button 开始游戏按钮 { get; set; } = null!;
    public Button 退出游戏按钮 { get; set; } = null!;
    public Button 适龄年龄提示按钮 { get; set; } = null!;

    /// <summary>玩家群：没有群就不露面。</summary>
    public Node 加群 { get; set; } = null!;
    public Text QQ群文本 { get; set; } = null!;
    public Button 加QQ群按钮 { get; set; } = null!;
    public Button 复制群号按钮 { get; set; } = null!;

    protected override void OnCreated()
    {
        开始游戏按钮.Clicked = 开始游戏按钮事件;
        退出游戏按钮.Clicked = App.Quit;
        适龄年龄提示按钮.Clicked = static () => UI管理器.创建点击关闭面板("预制体/通用/适龄提示", UI管理器.UI场景);
        加QQ群按钮.Clicked = 社区配置服务.打开QQ群;
        复制群号按钮.Clicked = 社区配置服务.复制QQ群号;
        社区配置服务.配置状态已更新 += 刷新QQ群显示;
        社区配置服务.确保初始化();
        // Drawn once by hand, since the event only tells of later changes.
        刷新QQ群显示();
        留意新版();
        (好游快爆SDK.当前 == null ? Tap登录.Node : 快爆登录).Active = true;
    }

    /// <summary>
    /// The events belong to static services that outlive this node, so both handlers must be
    /// removed, including the one 留意新版 added.
    /// </summary>
    protected override void OnDestroyed()
    {
        社区配置服务.配置状态已更新 -= 刷新QQ群显示;
        游戏更新配置服务.状态已更新 -= 刷新更新面板;
    }

    void 刷新QQ群显示()
    {
        QQ群文本.Value = 社区配置服务.QQ群显示文本;
        // An empty text means there is no group, and the whole block hides.
        加群.Active = QQ群文本.Value != "";
    }

    void 开始游戏按钮事件()
    {
        if (!Tap登录.已通过合规验证) UI管理器.文本提示("请先完成 Tap 登录和合规验证");
        else if (!账号存档上下文.尝试建立当前账号(out string? 错误))
        {
            Log.Error("无法进入游戏：{0}", 错误);
            UI管理器.文本提示(错误);
        }
        else
        {
            // Disabled before the short wait, or a second click would load the scene twice.
            开始游戏按钮.Interactable = false;
            Run(进入游戏());
        }
    }

    /// <summary>换场景要停一下：先让玩家看清这句话。</summary>
    static IEnumerator<Wait> 进入游戏()
    {
        UI管理器.文本提示("游戏加载中...");
        yield return Wait.RealSeconds(0.1);
        Scene.Load(场景.主场景);
    }
}
