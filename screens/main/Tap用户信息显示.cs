/*
 * Shows the nickname, or 未登录 when it is null or empty, together with the VIP title. The click is
 * attached only where the node carries a Button, so the component also works as plain display.
 */
using Ink;

namespace 青砚山;

/// <summary>玩家的昵称和 VIP 称号。在主界面左上角，点了看个人信息。</summary>
public sealed class Tap用户信息显示 : 常新面板
{
    public Text 用户昵称文本 { get; set; } = null!;
    public Text VIP等级文本 { get; set; } = null!;

    protected override void OnCreated()
    {
        if (Node.Get<Button>() is { } 按钮) 按钮.Clicked = static () => UI管理器.创建点击关闭面板("预制体/个人信息/个人信息面板");
    }

    protected override void 刷新显示()
    {
        用户昵称文本.Value = 游戏账户状态.昵称 is { Length: > 0 } 昵称 ? 昵称 : "未登录";
        VIP等级文本.Value = VIP.当前等级信息.名称;
    }
}
