/*
 * Answers HTTP calls inside the process. 回答 sends paths outside 基础路径 to the public handler; the
 * rest run inside 翻开记录, which loads the accounts under one lock, lets 分派 change them and saves if
 * anything differs. Handlers therefore just change account objects and return a reply. Login
 * issues the token by which later requests find their account.
 */
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>
/// 住在程序里的游戏服务器：账号、云存档、礼包码和权益都记在数据目录的一个文件里。
/// 「程序设置.游戏服务器」换成别处，它就让位给真的那一台。
/// </summary>
public static partial class 本机服务器
{
    public const string 地址 = 程序设置.本机地址;

    static readonly Lock 门 = new();

    [BeforeFirstScene]
    static void 开门() => Http.Inside[地址] = 回答;

    public static HttpReply 回答(HttpCall 问)
    {
        if (!问.Address.AbsolutePath.StartsWith(服务器请求.基础路径, StringComparison.Ordinal)) return 公开的(问.Address.AbsolutePath);
        HttpReply 答 = null!;
        // A failed save also ends here, so the caller gets 500 instead of a success reply for a
        // change that was not kept.
        if (!翻开记录(各账号 => 答 = 分派(问, 各账号))) return new(500, "本机服务器打不开它的记录");
        // The exchange takes the notice and clears it in one step, so concurrent replies cannot
        // both carry it. It is percent-escaped because the text is not ASCII.
        if (Interlocked.Exchange(ref 通知, null) is { } 话) 答.Headers[服务器请求.通知头] = Uri.EscapeDataString(话);
        return 答;
    }

    /// <summary>一次做一件；记下的写进了磁盘才算做成。</summary>
    static bool 翻开记录(Action<List<本机账号>> 做)
    {
        // Held from reading to writing: two interleaved calls would each save a full list, and one
        // would lose the other's change.
        lock (门)
        {
            // The list is local, so changes made before an exception are dropped with it. Casting
            // a JSON field of the wrong kind throws InvalidOperationException and is caught here
            // too.
            try
            {
                List<本机账号> 各账号 = 读记录(out byte[] 原文);
                做(各账号);
                byte[] 现在 = JsonSerializer.SerializeToUtf8Bytes(各账号, 存档系统.中文不转义);
                // Requests that changed nothing leave the disk alone. An empty 原文 differs from any
                // serialised list, even `[]`, and so forces a write.
                if (!现在.AsSpan().SequenceEqual(原文)) 写记录(现在);
                return true;
            }
            catch (Exception 错误) when (错误 is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
            {
                Log.Error("[本机服务器] {0}", 错误.Message);
                return false;
            }
        }
    }

    static HttpReply 分派(HttpCall 问, List<本机账号> 各账号)
    {
        string 事 = $"{问.Method} {问.Address.AbsolutePath[服务器请求.基础路径.Length..]}";
        // An empty body, or JSON that is not an object, becomes an empty object whose fields read
        // as null; malformed JSON throws and ends as a 500.
        JsonObject 内容 = 问.Body.Length == 0 ? [] : JsonNode.Parse(问.Body) as JsonObject ?? [];
        // Handled before the token check, because a caller logging in has no token yet.
        if (事 == "POST /api/auth/tap") return 登录(内容, 各账号);

        // Accounts store the token's hash, so the header is hashed before comparing. Logout sets
        // the stored hash to null, which a computed hash does not match.
        string 令牌哈希 = 加密工具.计算SHA256(问.Headers.GetValueOrDefault(服务器请求.会话头) ?? "");
        if (各账号.Find(账号 => 账号.令牌哈希 == 令牌哈希) is not { } 账号) return 拒绝(401, "UNAUTHORIZED");
        账号.走到(存档系统.获取北京日期());
        return 事 switch
        {
            "POST /api/v1/auth/logout" => 注销(账号),
            "GET /api/cloud-save/status" => 答(云存档情形(账号)),
            "GET /api/cloud-save/current" => 读云存档(账号),
            "POST /api/cloud-save/upsert" => 写云存档(账号, 内容),
            "POST /api/v1/cdk/redeem" => 兑换(账号, 内容),
            "GET /api/v1/reward-grants/pending" => 列出(账号, 已确认: false),
            "GET /api/v1/reward-grants/history" => 列出(账号, 已确认: true),
            "GET /api/v1/account/entitlements" => 答(new { ok = true, entitlements = new { ad_free = new { enabled = 账号.永久免广告 } } }),
            "POST /api/v1/account/vip-ad-free/claim" => 领永久免广告(账号, 内容),
            _ when 事.Split('/') is ["POST ", "api", "v1", "reward-grants", var 编号, "ack"] => 确认(账号, Uri.UnescapeDataString(编号)),
            _ => 小游戏(事, 账号, 内容, 各账号),
        };
    }

    static string 写成Json(object 内容) => JsonSerializer.Serialize(内容, 存档系统.中文不转义);

    static HttpReply 答(object 内容, int 状态 = 200) =>
        new(状态, 写成Json(内容)) { Headers = { ["Content-Type"] = "application/json; charset=utf-8" } };

    static HttpReply 拒绝(int 状态, string 原因) => 答(new { ok = false, error_code = 原因 }, 状态);

    static HttpReply 登录(JsonObject 内容, List<本机账号> 各账号)
    {
        string? unionId = (string?)内容["union_id"];
        if (string.IsNullOrWhiteSpace(unionId)) return 拒绝(400, "INVALID_REQUEST");
        本机账号? 账号 = 各账号.Find(账号 => 账号.unionId == unionId);
        // The count is read before the account is added, so the first account gets 10001 and the
        // third 10003.
        if (账号 == null) 各账号.Add(账号 = new() { unionId = unionId, 玩家ID = 10001 + 各账号.Count });
        // The new hash replaces the stored one, which ends the earlier session. The plain token
        // goes into the reply and is not recorded.
        string 令牌 = RandomNumberGenerator.GetHexString(64, lowercase: true);
        (账号.令牌哈希, 账号.名字) = (加密工具.计算SHA256(令牌), (string?)内容["name"]);
        return 答(new { session_token = 令牌, player_id = 账号.玩家ID, player_name = 账号.名字 });
    }

    static HttpReply 注销(本机账号 账号)
    {
        账号.令牌哈希 = null;
        return 答(new { ok = true });
    }

    /// <summary>本机的记录就是它自己的凭据：进度够了就给。</summary>
    static HttpReply 领永久免广告(本机账号 账号, JsonObject 内容)
    {
        if ((int?)内容["vip_level"] < VIP.最大VIP等级) return 拒绝(403, "LOCAL_PROGRESS_NOT_MET");
        // Read before it is set, so the reply can tell a first claim from a repeat.
        bool 早已领过 = 账号.永久免广告;
        账号.永久免广告 = true;
        return 答(new { ok = true, qualified = true, granted = !早已领过, replayed = 早已领过, ad_free_enabled = true });
    }
}
