/*
 * Sets the contract for store sign-in: asking for the current account and signing in are tasks,
 * signing out is immediate.
 */
namespace 青砚山;

/// <summary>商店的登录。</summary>
public interface 渠道登录服务
{
    /// <summary>这台设备上已经登录着的账号，没有则为空。</summary>
    Task<Tap账号?> 获取当前账号();
    Task<Tap账号> 登录();
    void 退出登录();
}
