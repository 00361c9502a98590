/*
 * Keeps one cloud save per account under a daily allowance shared by reads and writes. Both answer
 * with 云存档情形, built after the counters change, so the client sees a remaining count that includes
 * this call.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

public static partial class 本机服务器
{
    const int 每天次数 = 20;

    static DateTimeOffset 北京现在 => DateTimeOffset.UtcNow.ToOffset(存档系统.北京时差);

    static JsonObject 云存档情形(本机账号 账号) => new()
    {
        ["exists"] = 账号.云存档 != null,
        ["save_version"] = 1,
        ["server_revision"] = 账号.云存档版本,
        ["updated_at"] = 账号.更新时间,
        ["used_cloud_save_ops"] = 账号.已用次数,
        ["remaining_cloud_save_ops"] = 每天次数 - 账号.已用次数,
        ["max_daily_cloud_save_ops"] = 每天次数,
        ["reset_at"] = 写时刻(new(账号.次数日期.AddDays(1).ToDateTime(TimeOnly.MinValue), 存档系统.北京时差)),
    };

    static string 写时刻(DateTimeOffset 时刻) => 时刻.ToString("O", CultureInfo.InvariantCulture);

    static HttpReply 读云存档(本机账号 账号)
    {
        // 同一份当天再读不另算：也许上次的答复丢了，或者没有换成。
        if (账号.云存档 != null && 账号.今天读过的版本 != 账号.云存档版本)
        {
            // Reached for a version not yet read today; when no save is stored, nothing is
            // charged.
            if (账号.已用次数 >= 每天次数) return 拒绝(429, "RATE_LIMITED");
            账号.已用次数++;
            账号.今天读过的版本 = 账号.云存档版本;
        }
        JsonObject 情形 = 云存档情形(账号);
        // A JsonNode can have one parent at a time, so attaching the stored save itself would
        // throw.
        情形["save_data"] = 账号.云存档?.DeepClone();
        return 答(情形);
    }

    static HttpReply 写云存档(本机账号 账号, JsonObject 内容)
    {
        if (内容["save_data"] is not JsonObject 存档 || (string?)内容["request_id"] is not { Length: > 0 } 编号) return 拒绝(422, "INVALID_REQUEST");
        // Both are worked out before the write below overwrites what they compare. Repeating the
        // latest request_id costs nothing and reports replayed; older ids are not remembered and
        // count as new writes.
        bool 重复 = 编号 == 账号.最后写入编号, 原来有 = 账号.云存档 != null;
        if (!重复)
        {
            if (账号.已用次数 >= 每天次数) return 拒绝(429, "RATE_LIMITED");
            账号.已用次数++;
            账号.云存档版本++;
            (账号.云存档, 账号.更新时间, 账号.最后写入编号) = ((JsonObject)存档.DeepClone(), 写时刻(北京现在), 编号);
        }
        JsonObject 情形 = 云存档情形(账号);
        (情形["ok"], 情形["forced"], 情形["overwritten"], 情形["replayed"]) = (true, true, 原来有, 重复);
        return 答(情形);
    }
}
