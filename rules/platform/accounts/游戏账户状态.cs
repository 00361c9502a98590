/*
 * Holds the nickname and avatar on show; 设置 raises 数据变更 even when the values are unchanged, and 清除
 * goes through it as well.
 */
using Ink;

namespace 青砚山;

/// <summary>玩家资料上显示的昵称和头像；哪个渠道最后登录就是哪个的。</summary>
public static class 游戏账户状态
{
    public static event Action? 数据变更;

    public static string? 昵称 { get; private set; }
    public static string? 头像地址 { get; private set; }

    public static void 设置(string? 昵称, string? 头像地址)
    {
        (游戏账户状态.昵称, 游戏账户状态.头像地址) = (昵称, 头像地址);
        数据变更?.Invoke();
    }

    [BeforeFirstScene]
    public static void 清除() => 设置(null, null);
}
