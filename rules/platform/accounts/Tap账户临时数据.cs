/*
 * Holds the store account signed in for this run, along with its fingerprint. 尝试保存 validates the
 * account, has 账号存档上下文 accept its fingerprint, and only then stores both and publishes the name
 * and avatar. 清除 undoes this and also ends the save context, while 重置 empties just the fields
 * here.
 */
using System.Diagnostics.CodeAnalysis;
using Ink;

namespace 青砚山;

/// <summary>这次运行中登录着的商店账号。</summary>
public static class Tap账户临时数据
{
    static Tap账号? 账号;

    public static Tap访问令牌? accessToken => 账号?.accessToken;
    public static string? name => 账号?.name;
    public static string? avatar => 账号?.avatar;
    public static string? openId => 账号?.openId;
    public static string? unionId => 账号?.unionId;

    /// <summary>每次改动存档都会问，所以登录时算好。</summary>
    public static string? 账号指纹 { get; private set; }

    public static bool 已登录 => 账号 is not null;

    public static bool 尝试保存(Tap账号? 新账号, [NotNullWhen(false)] out string? 错误)
    {
        if (string.IsNullOrWhiteSpace(新账号?.unionId))
        {
            错误 = "Tap账号信息无效";
            return false;
        }
        // 计算账号指纹 throws on a blank unionId, so the check above has to come first.
        string 指纹 = 新账号.账号指纹;
        // A refusal leaves the previous account in place, but the running game may already have
        // been told to exit.
        if (!账号存档上下文.尝试接受指纹(指纹, out 错误)) return false;

        (账号, 账号指纹) = (新账号, 指纹);
        游戏账户状态.设置(name, avatar);
        Log.Info("[Tap账户临时数据] 已登录: {0}", name);
        return true;
    }

    public static void 清除()
    {
        重置();
        游戏账户状态.清除();
        账号存档上下文.账号已退出();
        Log.Info("[Tap账户临时数据] 已清除所有账户数据");
    }

    [BeforeFirstScene]
    public static void 重置() => (账号, 账号指纹) = (null, null);
}
