/*
 * Runs the login at the entrance and hands a usable account on to 开始合规认证. Showing the node tries
 * the current account quietly, and the button asks for a real login; both go through the coroutine
 * 登录, which lets one attempt run at a time. If the quiet way yields nothing, the login panel
 * appears, and with the local service the save picker as well.
 */
using Ink;

namespace 青砚山;

/// <summary>入口的登录：先悄悄登录，不成才请玩家按按钮。商店的账号还要过「合规」那一关。</summary>
public sealed partial class Tap登录脚本 : Behaviour
{
    readonly 渠道登录服务 服务 = 渠道登录服务.当前;

    Tap账号? currentAccount;
    /// <summary>
    /// The first flag spans login and compliance: 登录 raises it, and a failed login or 放行 lowers it.
    /// The second is raised by ResetToLogin and stays up, which blocks further logins and
    /// callbacks.
    /// </summary>
    bool 正在登录或验证, 账号流程已终止;

    public Node 登录面板 { get; set; } = null!;
    public Node 游戏面板 { get; set; } = null!;
    public Button 登录按钮 { get; set; } = null!;
    public Button 退出登录按钮 { get; set; } = null!;
    public Button 换存档按钮 { get; set; } = null!;
    public Text 登录说明 { get; set; } = null!;

    public bool 已通过合规验证 { get; private set; }

    protected override void OnCreated()
    {
        // The async lambda turns an exception thrown straight away by the service into a faulted
        // task, so 登录 can report it.
        登录按钮.Clicked = () => Run(登录(async () => await 服务.登录(), "登录失败，请重试"));
        退出登录按钮.Clicked = () => ResetToLogin("账号已退出，请重新启动游戏");
        换存档按钮.Clicked = 请玩家挑存档;
        if (服务.合规 is { } 合规) 合规.已回话 += OnComplianceCallback;
    }

    /// <summary>
    /// A null message keeps a failed quiet attempt from showing a toast.
    /// </summary>
    protected override void OnShown() => Run(登录(async () => await 服务.获取当前账号(), null));

    protected override void OnDestroyed()
    {
        if (服务.合规 is { } 合规) 合规.已回话 -= OnComplianceCallback;
    }

    IEnumerator<Wait> 登录(Func<Task<Tap账号?>> 请求, string? 失败时说)
    {
        if (正在登录或验证 || 账号流程已终止) yield break;
        正在登录或验证 = true;
        登录按钮.Interactable = false;
        Task<Tap账号?> 回话 = 请求();
        if (!回话.IsCompleted) yield return Wait.Until(() => 回话.IsCompleted);
        if (账号流程已终止) yield break;

        // An account with a blank unionId counts as a failed login even though the task succeeded.
        if (回话 is { IsCompletedSuccessfully: true, Result: { } 来者 } && !string.IsNullOrWhiteSpace(来者.unionId)) 开始合规认证(来者);
        else
        {
            正在登录或验证 = false;
            登录面板.Active = 登录按钮.Interactable = true;
            if (回话.Exception?.InnerException is { } 错误)
            {
                Log.Error("登录失败: {0}", 错误);
                // Disk errors are spelled out because the player can act on them; others only
                // clear the text.
                登录说明.Value = 错误 is IOException or UnauthorizedAccessException ? $"登录不了：{DiskTrouble.Of(错误)}" : "";
            }
            else if (在本机)
            {
                请玩家挑存档();
                yield break;
            }
            if (失败时说 != null) UI管理器.文本提示(失败时说);
        }
    }

    bool 在本机 => 服务 is 本地登录服务;

    void 请玩家挑存档() => 选择存档面板.打开(开始合规认证);

    void ShowGameButtons(bool 显示)
    {
        游戏面板.Active = 显示;
        退出登录按钮.Node.Active = 显示 && 服务.合规 != null;
        // Switching needs a second save to switch to, so one save alone hides the button.
        换存档按钮.Node.Active = 显示 && 在本机 && 本机存档.全部().Count > 1;
        if (显示) 登录面板.Active = false;
    }
}
