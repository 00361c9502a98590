/*
 * Binds a token to the account it was issued for. 有效 compares by reference with the shared session
 * and checks both account marks afresh, so logging out or switching accounts invalidates every
 * holder's copy at once.
 */
namespace 青砚山;

/// <summary>登录一次得一个。答复到来时还是这一个、账号也没有换过，才算数。</summary>
public sealed class 服务器会话(string SessionToken, int PlayerId, string 已登录账号标识, string? 账号指纹)
{
    /// <summary>只放进请求头，从不写进日志和存档。</summary>
    public string SessionToken { get; } = SessionToken;
    public int PlayerId { get; } = PlayerId;
    public string? 账号指纹 { get; } = 账号指纹;

    public bool 有效 => 云存档Api客户端.会话 == this && Tap账户临时数据.unionId == 已登录账号标识 && 账号存档上下文.账号指纹 == 账号指纹;

    /// <summary>会话还是这一个、存档也属于它的账号时，才有地方发东西。</summary>
    public 游戏数据? 可发放的存档 =>
        有效 && 存档系统.实例 is { 存档可读写: true, 数据: { } 树 } && 树.账号指纹 == 账号指纹 ? 树 : null;
}
