/*
 * Owns the session shared by the whole game. 确保登录 reuses a valid one or waits on the Tap登录
 * coroutine, then reports null or a message for the player. Tap登录 sends the Tap credentials and
 * creates the session; 登录错误 carries its outcome to everyone waiting. 注销 and 清除失效会话 take the
 * session away again.
 */
using Ink;

namespace 青砚山;

/// <summary>登录自家服务器。整个游戏共用一个会话，几处同时要登录也只登录一次。</summary>
public static partial class 云存档Api客户端
{
    const string 账号已变化 = "登录账号已变化，本次云存档登录已取消";

    static readonly 服务器说法 登录说法 = new("云存档登录");

    static Routine? 登录中;
    static string? 登录错误;

    public static 服务器会话? 会话 { get; private set; }
    public static int PlayerId => 会话?.PlayerId ?? 0;

    [BeforeFirstScene]
    static void 重置() => (会话, 登录中) = (null, null);

    public static IEnumerator<Wait> 确保登录(Action<string?> 回调)
    {
        if (会话 is not { 有效: true })
        {
            会话 = null;
            if (Tap账户临时数据.accessToken == null)
            {
                回调("请先完成 Tap 登录");
                yield break;
            }
            // Callers arriving during a login wait on the same routine; a finished one is
            // replaced.
            if (登录中 is not { Running: true }) 登录中 = 协程运行器.运行协程(Tap登录());
            yield return Wait.For(登录中);
        }
        // Validity is tested again here, because the account may have changed between the login's
        // end and this step.
        回调(会话 is { 有效: true } ? null : 登录错误 ?? 账号已变化);
    }

    static IEnumerator<Wait> Tap登录()
    {
        // Set in advance, so leaving early because the account changed already has its message.
        登录错误 = 账号已变化;
        string? unionId = Tap账户临时数据.unionId, 指纹 = 账号存档上下文.账号指纹;
        Tap访问令牌 访问 = Tap账户临时数据.accessToken!;
        服务器答复<云存档登录响应> 答 = null!;
        yield return Wait.For(服务器请求.登录<云存档登录响应>("/api/auth/tap", new
        {
            union_id = unionId,
            open_id = Tap账户临时数据.openId,
            name = Tap账户临时数据.name,
            avatar_url = Tap账户临时数据.avatar,
            访问.kid,
            mac_key = 访问.macKey,
            mac_algorithm = 访问.macAlgorithm,
        }, 令牌: null, 登录说法, 这个 => 答 = 这个));

        // Both marks were noted before the wait; if either differs now, the answer belongs to
        // another account and creates no session.
        if (Tap账户临时数据.unionId != unionId || 账号存档上下文.账号指纹 != 指纹) yield break;
        if (答.内容 is { session_token: { Length: > 0 } 令牌, player_id: > 0 and var 玩家ID }) (会话, 登录错误) = (new(令牌, 玩家ID, unionId!, 指纹), null);
        else 登录错误 = 答.错误 ?? "服务器未返回有效登录信息";
    }

    /// <summary>请服务器忘掉这个会话；没有登录就没有事做。</summary>
    public static IEnumerator<Wait> 注销(Action<string?> 回调)
    {
        string? 错误 = null;
        if (会话 is { } 原来的)
        {
            // Cleared before asking, so the session stops being valid at once even if the server
            // cannot be reached.
            会话 = null;
            yield return Wait.For(服务器请求.登录<object>("/api/v1/auth/logout", "", 原来的.SessionToken, 登录说法, 答 => 错误 = 答.错误));
        }
        回调(错误);
    }

    /// <summary>服务器不再认这个会话；已经换了新的就不动。</summary>
    public static void 清除失效会话(服务器会话? 失效的)
    {
        if (会话 == 失效的) 会话 = null;
    }
}
