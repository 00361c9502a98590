/*
 * Claims permanent ad-free for players whose local VIP progress is enough. 守着领取VIP免广告 looks every
 * second and, when 可以领取 agrees and something has changed, runs 领取VIP免广告: log in, fetch or create
 * the stored request, post it, record the outcome through 记下领取. Pending request, next allowed time
 * and block mark live in the save, so a claim continues after a restart.
 */
using System.Globalization;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>
/// VIP 升满的玩家向服务器领永久免广告。领到哪一步全记在存档里：送出的请求、何时能再问、是不是不许再问。
/// </summary>
public static partial class 账号权益客户端
{
    const int VIP免广告所需经验 = 300, VIP免广告所需广告次数 = 300, 最低构建号 = 2;
    const double 查看间隔 = 1;
    /// <summary>
    /// Stored as the next allowed time, it is never reached by the clock, so only a changed client
    /// can lift it.
    /// </summary>
    const long 不再 = long.MaxValue;
    const string 永久阻止 = "BLOCKED";

    static readonly Version 最低客户端版本 = new(1, 0, 1);

    static string 获取当前客户端签名() => $"{App.Version}|{程序设置.构建号}";
    static bool 客户端够新 => 客户端版本达到最低要求(App.Version) && 程序设置.构建号 >= 最低构建号;
    /// <summary>
    /// Compares number by number, so 1.0.10 is newer than 1.0.1. Text that is no version counts as
    /// too old.
    /// </summary>
    static bool 客户端版本达到最低要求(string? 版本) => Version.TryParse(版本, out Version? 现在) && 现在 >= 最低客户端版本;

    /// <summary>没有领出结果，就等这两样变了再试：又看了一段广告，或者换了存档。</summary>
    static (游戏数据? 树, int 经验) 时机 => (存档系统.实例?.数据, VIP.VIP经验);

    static IEnumerator<Wait> 守着领取VIP免广告()
    {
        (游戏数据?, int) 试过 = default;
        while (true)
        {
            yield return Wait.RealSeconds(查看间隔);
            // An attempt that brought no result is not repeated while save and VIP experience stay
            // the same.
            if (时机 == 试过 || !存档系统.服务器时间可用 || 存档系统.实例 is not { 存档可读写: true, 数据: { } 树 } || !可以领取(树)) continue;
            试过 = 时机;
            // A recorded result resets 试过, and from then on the time stored in the save decides
            // when to ask again.
            yield return Wait.For(领取VIP免广告(有结果: () => 试过 = default));
        }
    }

    /// <summary>
    /// A block that carries a client signature ends once version or build differs; one marked 永久阻止
    /// does not end that way.
    /// </summary>
    static bool 可以领取(游戏数据 树) =>
        !树.本地VIP永久免广告已解锁 && 本地VIP进度满足领取条件(树) && 客户端够新
        && (树.VIP免广告下次允许时间戳 == 不再 ? 换过版本(树.VIP免广告阻止客户端) : 树.VIP免广告下次允许时间戳 <= 存档系统.获取当前可靠时间戳());

    static bool 本地VIP进度满足领取条件(游戏数据 树) =>
        树.通用 is { VIP经验: >= VIP免广告所需经验, 累计广告观看次数: >= VIP免广告所需广告次数, VIP等级: >= VIP.最大VIP等级 };

    /// <summary>要求更新客户端的拒绝，更新了就作废。</summary>
    static bool 换过版本(string? 阻止客户端) => 阻止客户端 is not (null or "" or 永久阻止) && 阻止客户端 != 获取当前客户端签名();

    static IEnumerator<Wait> 领取VIP免广告(Action 有结果)
    {
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(答 => 错误 = 答));
        if (错误 != null) Log.Warning("[VIP免广告] 暂无法领取：{0}", 错误);
        // The login message is only logged; whether to go on depends on the session itself.
        if (云存档Api客户端.会话 is not { 有效: true } 会话 || 尝试获取或创建待确认VIP领取请求() is not { } 正文) yield break;

        服务器答复<VIP免广告领取响应> 答 = null!;
        yield return Wait.For(服务器请求.交<VIP免广告领取响应>("/api/v1/account/vip-ad-free/claim", 正文, 会话, 说法, 这个 => 答 = 这个, 能再送: true));
        // No answer, or a refusal without a word, settles nothing: the pending request stays as it
        // is for the next attempt.
        if (答 is { 状态: 0 or >= 400, 拒绝的话.Length: 0 }) yield break;

        bool 领到了 = 答.内容 is { 已领到: true };
        // A refusal has no 内容, so its error_code is read from the refused body instead.
        bool 记下了 = 领到了 ? 记下领取("VIP永久免广告状态保存失败", 已解锁: true) : 记录VIP领取失败(答.状态, 答.内容 ?? 答.读拒绝<VIP免广告领取响应>());
        // If the outcome could not be saved, 有结果 is not called, which keeps the loop from asking
        // again every second.
        if (!记下了) yield break;
        有结果();
        if (!领到了) yield break;
        yield return Wait.For(同步());
        告诉玩家.文本提示("VIP7永久免广告权益已生效");
    }

    /// <summary>没有存进存档的请求不送：丢了答复时要靠它认出是同一次。</summary>
    static string? 尝试获取或创建待确认VIP领取请求()
    {
        // Checked again because the login took time and the save may have changed meanwhile.
        if (存档系统.实例 is not { 数据: { } 树 } 存档 || !可以领取(树)) return null;
        // Reusing the stored text keeps its request_id, by which the server can recognise a
        // repeat.
        if (还能用(树.VIP免广告待确认请求Json)) return 树.VIP免广告待确认请求Json;
        通用数据基类 通用 = 树.通用;
        string 新的 = JsonSerializer.Serialize(new VIP免广告领取请求(Guid.NewGuid().ToString(), App.Version, 程序设置.构建号,
            通用.VIP经验, 通用.累计广告观看次数, 通用.VIP等级, 树.已修复VIP升满异常));
        return 存档.执行立即保存事务(() => 树.VIP免广告待确认请求Json = 新的, "VIP免广告领取请求保存失败") ? 新的 : null;
    }

    static bool 还能用(string? 请求)
    {
        try
        {
            // A stored request that falls short of today's thresholds, or has no proper id or
            // version, is replaced by a new one. Unreadable JSON counts the same.
            return !string.IsNullOrWhiteSpace(请求)
                && JsonSerializer.Deserialize<VIP免广告领取请求>(请求) is { client_build: >= 最低构建号, vip_exp: >= VIP免广告所需经验, total_verified_local_ads: >= VIP免广告所需广告次数, vip_level: >= VIP.最大VIP等级 } 原来的
                && Guid.TryParse(原来的.request_id, out _) && 客户端版本达到最低要求(原来的.client_version);
        }
        catch (JsonException)
        {
            return false;
        }
    }

    static bool 记录VIP领取失败(long 状态码, VIP免广告领取响应? 响应)
    {
        string? 原因 = 响应?.error_code;
        Log.Warning("[VIP免广告] 领取未成功 http={0}, error_code={1}", 状态码, 原因 ?? "未知");
        // Times are in seconds: at 1000, RATE_LIMITED allows the next try at 1060 and an unlisted
        // reason at 1300. An eligible_at that is missing or already past means waiting 3600.
        long 现在 = 存档系统.获取当前可靠时间戳();
        (long 何时再问, string? 阻止) = 原因 switch
        {
            "UNAUTHORIZED" or "RATE_LIMITED" or "REQUEST_ID_CONFLICT" => (现在 + 60, null),
            "ACCOUNT_AGE_NOT_MET" => (尝试读取可领取时间戳(响应!.eligible_at) is { } 到期 && 到期 > 现在 ? 到期 : 现在 + 3600, null),
            "LOCAL_PROGRESS_NOT_MET" => (现在 + 21600, null),
            "CLIENT_UPDATE_REQUIRED" => (不再, 获取当前客户端签名()),
            "ENTITLEMENT_AUTO_GRANT_BLOCKED" => (不再, 永久阻止),
            _ => (现在 + 300, (string?)null),
        };
        // 这一次到此为止的，下回另作一个请求。
        bool 应结束VIP领取尝试 = 状态码 is >= 400 and < 500 and not (401 or 429)
            || 原因 is "ACCOUNT_AGE_NOT_MET" or "LOCAL_PROGRESS_NOT_MET" or "CLIENT_UPDATE_REQUIRED" or "ENTITLEMENT_AUTO_GRANT_BLOCKED" or "INVALID_REQUEST" or "REQUEST_ID_CONFLICT";
        // A 429 or 500 without a final reason keeps the request, so the same id is sent again.
        // REQUEST_ID_CONFLICT drops it, because only a new id can get further.
        return 记下领取("VIP免广告领取状态保存失败", 何时再问, 阻止, 留着请求: !应结束VIP领取尝试);
    }

    /// <summary>
    /// A time without an offset is taken as UTC.
    /// </summary>
    static long? 尝试读取可领取时间戳(string? 文本) =>
        DateTimeOffset.TryParse(文本, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset 时刻) ? 时刻.ToUnixTimeSeconds() : null;

    /// <summary>
    /// The defaults describe a finished claim: no waiting time, no block, pending request removed.
    /// False means there was no save or the transaction failed.
    /// </summary>
    static bool 记下领取(string 失败提示, long 何时再问 = 0, string? 阻止 = null, bool 留着请求 = false, bool 已解锁 = false) =>
        存档系统.实例 is { 数据: { } 树 } 存档 && 存档.执行立即保存事务(() =>
        {
            // Combined with or, so recording a later failure cannot take the unlock away.
            树.本地VIP永久免广告已解锁 |= 已解锁;
            (树.VIP免广告下次允许时间戳, 树.VIP免广告阻止客户端) = (何时再问, 阻止);
            if (!留着请求) 树.VIP免广告待确认请求Json = null;
        }, 失败提示);
}
