/*
 * Decides whether a logged-in account may play and how its session ends. 开始合规认证 either admits at
 * once, when the service has no compliance step, or starts it and waits for OnComplianceCallback.
 * 放行 admits by saving the account, and ResetToLogin ends the flow for good and quits the game.
 */
using Ink;

namespace 青砚山;

public sealed partial class Tap登录脚本
{
    const int 通过 = 500, 限制时段 = 1030, 时长用尽 = 1050;

    void 开始合规认证(Tap账号 来者)
    {
        currentAccount = 来者;
        if (服务.合规 is not { } 合规)
        {
            放行();
            return;
        }
        ShowGameButtons(false);
        UI管理器.文本提示("正在验证...");
        合规.开始(来者.unionId!);
    }

    /// <summary>通过以后也可能再来：玩家在商店的浮窗里换了账号，或者今天的时间到了。</summary>
    void OnComplianceCallback(int 结果, string 说明)
    {
        Log.Info("合规回调 - Code: {0}, Message: {1}", 结果, 说明);
        if (账号流程已终止) return;
        // Codes can arrive repeatedly. After 1030 the buttons hide and the pass is withdrawn, so a
        // later 500 admits again; a second 500 while already passed does nothing.
        if (currentAccount == null) Log.Warning("已忽略无待处理账号的合规回调: {0}", 结果);
        else if (结果 is 限制时段 or 时长用尽)
        {
            // 怎么说、何时能玩，由商店自己的弹窗告诉玩家；过后它会再来通过。
            已通过合规验证 = false;
            ShowGameButtons(false);
        }
        else if (结果 != 通过) ResetToLogin(结果 switch
        {
            1000 or 1001 => "账号已切换，请重新启动游戏后登录",
            1100 => "您的年龄不符合本游戏的适龄要求",
            1200 => "网络异常，请重新启动游戏后重试",
            9002 => "实名认证未完成，请重新启动游戏后重试",
            _ => "合规验证未完成，请重新启动游戏后重试",
        });
        else if (!已通过合规验证 && 放行()) UI管理器.文本提示("合规验证通过，欢迎进入游戏！");
    }

    /// <summary>
    /// Admission holds only if the account could be saved; otherwise the game buttons stay hidden
    /// and the error is shown.
    /// </summary>
    bool 放行()
    {
        正在登录或验证 = false;
        已通过合规验证 = Tap账户临时数据.尝试保存(currentAccount, out string? 错误);
        ShowGameButtons(已通过合规验证);
        if (错误 != null) UI管理器.文本提示(错误);
        return 已通过合规验证;
    }

    /// <summary>从商店退出登录，说明缘由，然后退出游戏：下一个账号总是从头开始。</summary>
    void ResetToLogin(string 告别)
    {
        if (账号流程已终止) return;
        // Leaving must be prepared before anything is torn down: if it fails, the player stays
        // logged in with the reason on screen.
        if (!账号存档上下文.准备退出当前账号(out string? 错误))
        {
            UI管理器.文本提示(错误!);
            return;
        }
        // Raised before 离开, so a compliance callback that arrives from here on is ignored.
        账号流程已终止 = true;
        已通过合规验证 = false;
        ShowGameButtons(false);
        登录面板.Active = false;
        服务.离开();
        Tap账户临时数据.清除();
        UI管理器.文本提示(告别);
        协程运行器.稍后退出游戏();
    }
}
