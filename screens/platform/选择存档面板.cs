/*
 * Lists the local saves and returns the chosen account to whoever opened the panel, through the
 * callback given to 打开.
 */
using Ink;

namespace 青砚山;

/// <summary>这台电脑上的存档都摆出来，玩家认出自己的那一份，接着玩。</summary>
public sealed class 选择存档面板 : Behaviour
{
    Action<Tap账号> 选好了 = static _ => { };

    public Node 列表 { get; set; } = null!;
    public Button 重新开始按钮 { get; set; } = null!;

    public static void 打开(Action<Tap账号> 选好了) => UI管理器.创建点击关闭面板("预制体/入口/选择存档", UI管理器.UI场景)?.Get<选择存档面板>()?.选好了 = 选好了;

    protected override void OnCreated()
    {
        重新开始按钮.Clicked = () => 选(本地登录服务.重新开始);
        // Latest daily reset date first, compared as plain text. A save that can't be read has no
        // date and sorts last, but is still listed and can be chosen.
        列表.铺开([.. 本机存档.全部().Select(static 存档 => (存档, 内容: 存档.看一眼())).OrderByDescending(static 份 => 份.内容?.通用.上次每日重置日期, StringComparer.Ordinal)], (行, 份) =>
        {
            行.Find<Text>("名字")!.Value = 份.存档.主人?.name ?? 本地登录服务.默认名字;
            行.Find<Text>("走到哪里")!.Value = 份.内容?.简介 ?? "文件坏了，进去以后可以试着恢复";
            行.Get<Button>()!.Clicked = () => 选(() => 本地登录服务.接着玩(份.存档));
        });
    }

    void 选(Func<Tap账号> 定下)
    {
        try
        {
            // The choice is settled before the panel closes, so a disk error leaves it open for
            // another try.
            Tap账号 账号 = 定下();
            点击关闭.关上(Node);
            选好了(账号);
        }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException) { UI管理器.文本提示("登录不了：" + DiskTrouble.Of(错误)); }
    }
}
