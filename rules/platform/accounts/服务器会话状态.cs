/*
 * Keeps the second channel's server token, player id and user id for this run. 设置 stores the three
 * together, once they are valid and the save context accepts the account. 清除服务器授权 drops the token
 * and player id but keeps ProviderUserId, while 渠道账号已退出 clears all three and ends the save
 * context.
 */
using System.Diagnostics.CodeAnalysis;
using Ink;

namespace 青砚山;

/// <summary>第二渠道（好游快爆）在游戏服务器上的会话。</summary>
public static class 服务器会话状态
{
    public static string? SessionToken { get; private set; }
    public static int PlayerId { get; private set; }
    public static string? ProviderUserId { get; private set; }

    public static bool 已登录 => !string.IsNullOrEmpty(SessionToken);

    public static bool 设置(string? 会话令牌, int 玩家ID, string? 渠道用户ID, [NotNullWhen(false)] out string? 错误)
    {
        if (玩家ID <= 0 || string.IsNullOrWhiteSpace(会话令牌) || string.IsNullOrWhiteSpace(渠道用户ID))
        {
            错误 = "好游快爆服务器登录信息无效";
            return false;
        }
        if (!账号存档上下文.尝试接受渠道账号(账号存档上下文.快爆提供方, 渠道用户ID, out 错误)) return false;
        (SessionToken, PlayerId, ProviderUserId) = (会话令牌, 玩家ID, 渠道用户ID);
        return true;
    }

    /// <summary>令牌已经换新时，迟到的清除不起作用。渠道账号仍算登录着。</summary>
    public static bool 清除服务器授权(string? 会话令牌)
    {
        // A null or empty argument clears whatever is there. Otherwise the tokens must match: a
        // late clear for token A leaves its replacement B alone and returns false.
        if (!string.IsNullOrEmpty(会话令牌) && 会话令牌 != SessionToken) return false;
        (SessionToken, PlayerId) = (null, 0);
        return true;
    }

    public static void 渠道账号已退出()
    {
        重置();
        账号存档上下文.账号已退出();
    }

    [BeforeFirstScene]
    public static void 重置() => (SessionToken, PlayerId, ProviderUserId) = (null, 0, null);
}
