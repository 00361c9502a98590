/*
 * Polls the account and the save once a second and writes nickname and VIP title, so no one has to
 * announce a change.
 */
using Ink;

namespace 青砚山;

/// <summary>左上角的玩家：昵称和 VIP 称号。</summary>
public sealed class Tap用户信息显示 : Behaviour
{
    const double 刷新间隔 = 1;

    double 下次刷新;

    public Text 用户昵称文本 { get; set; } = null!;
    public Text VIP等级文本 { get; set; } = null!;

    protected override void OnUpdate()
    {
        if (Clock.UnscaledNow < 下次刷新) return;
        // Unscaled time keeps the refresh at one second whatever the game speed.
        下次刷新 = Clock.UnscaledNow + 刷新间隔;
        用户昵称文本.Value = 游戏账户状态.昵称 is { Length: > 0 } 昵称 ? 昵称 : "未登录";
        // Without a save level 1 is shown; the title comes from the row at level minus 1, so the
        // level must lie within the table.
        int 等级 = 存档系统.实例?.数据?.通用?.VIP等级 ?? 1;
        VIP等级文本.Value = $"VIP{等级} {VIP.VIP等级表[等级 - 1].名称}";
    }
}
