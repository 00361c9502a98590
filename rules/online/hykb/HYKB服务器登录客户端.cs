/*
 * Exchanges a store account's credentials for a game server session and ends that session on
 * logout. Both go through the shared request code and report through a callback, where a null
 * error means success.
 */
using Ink;

namespace 青砚山;

/// <summary>拿好游快爆的账号换游戏服务器的会话，离开时注销。每次回一次话；没有错误就是成了。</summary>
public static class HYKB服务器登录客户端
{
    static readonly 服务器说法 说法 = new("快爆登录")
    {
        超时秒数 = 10,
        读不懂 = "服务器登录响应格式错误，请稍后重试",
        拒绝 =
        {
            [401] = "服务器拒绝了好游快爆登录凭证",
            [422] = "好游快爆登录参数无效",
            [429] = "登录请求过于频繁，请稍后再试",
            [503] = "好游快爆验证服务暂时不可用，请稍后再试",
        },
    };

    public static IEnumerator<Wait> 登录(快爆用户 用户, Action<HYKB服务器登录响应?, string?> 回调)
    {
        if (string.IsNullOrEmpty(用户.用户ID) || string.IsNullOrEmpty(用户.AccessToken))
        {
            回调(null, "快爆登录凭证不完整");
            yield break;
        }
        // 别人留下的会话不带去。
        string? 旧会话 = 服务器会话状态.ProviderUserId == 用户.用户ID ? 服务器会话状态.SessionToken : null;
        yield return Wait.For(服务器请求.登录<HYKB服务器登录响应>("/api/v1/auth/hykb/login", new { uid = 用户.用户ID, access_token = 用户.AccessToken }, 旧会话, 说法, 答 =>
        {
            // An OK answer without a token is still a failure; with no error text to show, the
            // fallback message is used.
            if (答.内容 is { ok: true, session_token.Length: > 0 } 响应) 回调(响应, null);
            else 回调(null, 错误文本(答) ?? "服务器未返回有效登录会话");
        }));
    }

    public static IEnumerator<Wait> 注销(string? 会话, Action<string?> 回调)
    {
        // With no session there is nothing to end, so success is reported without a request.
        if (string.IsNullOrEmpty(会话)) 回调(null);
        else yield return Wait.For(服务器请求.登录<object>("/api/v1/auth/logout", "", 会话, 说法, 答 => 回调(答.错误)));
    }

    /// <summary>
    /// Statuses with their own wording above keep it; for others the server's message comes first,
    /// then the general error.
    /// </summary>
    static string? 错误文本(服务器答复<HYKB服务器登录响应> 答) =>
        !说法.拒绝.ContainsKey(答.状态) && 答.读拒绝<HYKB服务器登录响应>()?.message is { Length: > 0 } 说明 ? 说明 : 答.错误;
}
