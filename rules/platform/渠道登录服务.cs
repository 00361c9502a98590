/*
 * Defines how the game signs in and out, with 本地登录服务 as the starting implementation and the one
 * restored before the first scene.
 */
using Ink;

namespace 青砚山;

/// <summary>商店的登录。桌面上没有商店，账号在本机。</summary>
public interface 渠道登录服务
{
    public static 渠道登录服务 当前 { get; set; } = new 本地登录服务();

    /// <summary>登录以后的实名和防沉迷认证；本机账号没有商店，也就没有这一关。</summary>
    商店合规认证? 合规 => null;

    /// <summary>这台设备上已经登录着的账号，没有则为空。</summary>
    Task<Tap账号?> 获取当前账号();
    Task<Tap账号?> 登录();
    void 退出登录();

    /// <summary>离开商店，连同它的认证。</summary>
    public void 离开()
    {
        // A null 合规 merely skips this step; the sign-out still follows.
        合规?.退出();
        退出登录();
    }

    [BeforeFirstScene]
    private static void 重置() => 当前 = new 本地登录服务();
}
