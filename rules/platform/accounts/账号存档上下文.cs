/*
 * Binds the running game to one account fingerprint, which names the save folder. Logins pass
 * through 尝试接受指纹, which lets any fingerprint by until one is established. 尝试建立当前账号 then fixes it
 * from the signed-in Tap account, and 尝试确保当前账号 verifies it later. From then on a different account
 * makes the running save exit. On sign-out, 准备退出当前账号 belongs before 账号已退出, which drops the
 * binding.
 */
using System.Diagnostics.CodeAnalysis;
using Ink;

namespace 青砚山;

/// <summary>登录与存档之间的枢纽：账号指纹把本机存档绑定到一个渠道账号，两个账号的存档从不相混。</summary>
public static class 账号存档上下文
{
    /// <summary>
    /// Part of the hashed text: a change gives accounts new fingerprints, and their existing
    /// folders no longer match.
    /// </summary>
    const string 指纹版本 = "local-save-account.v1";
    public const string Tap提供方 = "tap", 快爆提供方 = "hykb";

    /// <summary>六十四位小写十六进制，没有建立时为空。</summary>
    public static string? 账号指纹 { get; private set; }

    [MemberNotNullWhen(true, nameof(账号指纹))]
    public static bool 已建立 => !string.IsNullOrEmpty(账号指纹);

    public static bool 当前账号匹配 => 已建立 && 账号指纹 == Tap账户临时数据.账号指纹;

    public static string 计算账号指纹(string? 提供方, string? 渠道账号ID)
    {
        if (string.IsNullOrWhiteSpace(提供方)) throw new ArgumentException("账号提供方为空", nameof(提供方));
        if (string.IsNullOrWhiteSpace(渠道账号ID)) throw new ArgumentException("渠道账号ID为空", nameof(渠道账号ID));
        // For provider tap and id abc this is local-save-account.v1|tap.prod.v1|tap|abc. Trimming
        // keeps stray spaces from producing a second account.
        string 内容 = $"{指纹版本}|{渠道存储.存档域}|{提供方.Trim()}|{渠道账号ID.Trim()}";
        return 加密工具.计算SHA256(内容);
    }

    /// <summary>进入游戏之前调用，从此存档跟着这个账号。</summary>
    public static bool 尝试建立当前账号([NotNullWhen(false)] out string? 错误)
    {
        // A live save bound to another fingerprint blocks the switch. With no save running, the
        // signed-in account is taken even if another fingerprint was set before.
        错误 = !Tap账户临时数据.已登录 ? "请先完成 Tap 账号登录"
            : 存档系统.实例 is { } 存档 && 存档.绑定账号指纹 != Tap账户临时数据.账号指纹 ? "检测到其他账号的游戏存档仍在运行，请重启游戏后再切换账号"
            : null;
        if (错误 is null) 账号指纹 = Tap账户临时数据.账号指纹;
        return 错误 is null;
    }

    public static bool 尝试确保当前账号([NotNullWhen(false)] out string? 错误)
    {
        if (!已建立) return 尝试建立当前账号(out 错误);
        错误 = 当前账号匹配 ? null : "登录账号已发生变化，不能继续使用当前存档";
        return 错误 is null;
    }

    /// <summary>每次渠道登录都先过这一关；建立之后换了账号，正在运行的游戏就要退出。</summary>
    public static bool 尝试接受渠道账号(string 提供方, string 渠道账号ID, [NotNullWhen(false)] out string? 错误)
    {
        try
        {
            return 尝试接受指纹(计算账号指纹(提供方, 渠道账号ID), out 错误);
        }
        catch (ArgumentException 异常)
        {
            // A blank id becomes an ordinary refusal, so login code gets a message to show instead
            // of an exception.
            错误 = 异常.Message;
            return false;
        }
    }

    internal static bool 尝试接受指纹(string 来者, [NotNullWhen(false)] out string? 错误)
    {
        错误 = null;
        // Before a fingerprint is established there is no save to protect, so the player may still
        // change accounts.
        if (!已建立 || 来者 == 账号指纹) return true;
        错误 = "检测到渠道账号已发生变化，当前游戏将退出以保护存档";
        存档系统.实例?.检测到账号变化并退出(错误);
        return false;
    }

    /// <summary>退出登录前先把进度写好；写不成时返回 false，由调用者决定是否仍要退出。</summary>
    public static bool 准备退出当前账号(out string? 错误)
    {
        错误 = null;
        // With no save system there is nothing to write, which counts as success.
        return 存档系统.实例?.准备账号退出(out 错误) ?? true;
    }

    public static void 账号已退出()
    {
        // The exit is requested while 账号指纹 is still set, because 渠道存储.获取存档目录 throws once it is
        // null.
        存档系统.实例?.检测到账号变化并退出("渠道账号已退出，当前游戏将退出以保护存档");
        账号指纹 = null;
    }

    [BeforeFirstScene]
    public static void 重置() => 账号指纹 = null;
}
