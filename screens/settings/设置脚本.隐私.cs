/*
 * Opens the privacy policy and carries out a withdrawal of consent. Once confirmed, the withdrawal
 * clears consent, stops ads, closes the cloud session, saves, leaves the channel login and quits,
 * in that order.
 */
using Ink;

namespace 青砚山;

public sealed partial class 设置脚本
{
    public Button 隐私政策按钮 { get; set; } = null!;
    public Button 撤回隐私同意按钮 { get; set; } = null!;

    void 接上隐私()
    {
        隐私政策按钮.Clicked = 当隐私政策按钮点击;
        撤回隐私同意按钮.Clicked = () => UI管理器.显示确认弹窗(
            "撤回后将停止广告等可选服务、注销当前游戏会话并立即退出游戏。下次启动时，您需要重新阅读并同意隐私协议后才能进入游戏。撤回不等于注销账号或删除游戏数据。\n\n是否继续？",
            () =>
            {
                撤回隐私同意按钮.Interactable = false;
                协程运行器.运行协程(撤回隐私同意协程());
            }, 标题: "确认撤回隐私同意？");
    }

    static void 当隐私政策按钮点击()
    {
        if (程序设置.隐私政策地址 != "") Device.Current.Open(程序设置.隐私政策地址);
        else UI管理器.创建叠加点击关闭面板("预制体/设置/隐私说明");
    }

    /// <summary>说撤就撤；关掉面板也不会停在半路。</summary>
    static IEnumerator<Wait> 撤回隐私同意协程()
    {
        // Comes first, so trouble in a later step can't leave the consent standing.
        隐私同意状态.已同意 = false;
        广告服务入口.服务.停止服务();
        yield return Wait.For(云存档Api客户端.注销(static 错误 =>
        {
            // A failed logout is only logged; the withdrawal goes on.
            if (错误 != null) Log.Warning("[隐私] 注销游戏会话失败 {0}", 错误);
        }));
        // Only an actual false stops here and skips the sign-out below; with no save system there
        // is nothing to save, and the quit goes ahead.
        if (存档系统.实例?.强制保存并确认() == false)
        {
            Log.Warning("[隐私] 同意已撤回，本地存档保存失败");
            App.Leave(); // 走不走，玩家定
            yield break;
        }
        渠道登录服务.当前.离开();
        服务器会话状态.渠道账号已退出();
        Tap账户临时数据.清除();
        App.Quit();
    }
}
