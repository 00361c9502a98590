/*
 * Fetches grants page by page, validates each one and applies it to the save. A grant must pass
 * the protocol, item and hash checks and the check of the local record before its rewards and ID
 * are written in one transaction. Pending grants are then acknowledged, while history is only
 * replayed. Rewards accumulate across pages and are shown together at the end, even if the run
 * stopped early.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>一次发放只进存档一次：奖励和它的编号在同一笔事务里记下，此后再来多少遍都只是确认。</summary>
public static partial class 自建CDK客户端
{
    const int 支持版本 = 1, 最多奖励数 = 20, 最多页数 = 500;
    const long 最多物品数 = 10_000_000;

    static readonly Dictionary<string, string> 货币名 = new()
    {
        ["copper"] = "铜币",
        ["yaojing"] = "妖晶",
        ["treasure_shard"] = "异宝碎片",
        ["inner_power_essence"] = "内力精华",
        ["divine_energy"] = "神迹能量",
        ["universal_yaoling"] = "通用妖灵",
        ["ad_points"] = "广告积分",
    };

    /// <summary>待领的发一份确认一份，有一份发不成就留着。补历史的要份份发成，中途换了存档就下次重来。</summary>
    static IEnumerator<Wait> 逐页领取(服务器会话 会话, bool 历史, Action? 全部领完 = null)
    {
        List<奖励数据> 所得 = [];
        yield return Wait.For(逐份领取(会话, 历史, 所得, 全部领完));
        告诉玩家.显示奖励(所得);
    }

    static IEnumerator<Wait> 逐份领取(服务器会话 会话, bool 历史, List<奖励数据> 所得, Action? 全部领完)
    {
        string 类 = 历史 ? "history" : "pending";
        游戏数据? 原树 = 会话.可发放的存档;
        // Pending grants may go into whichever save the session can currently pay into, but
        // history must stay with the save it began with, or neither save would receive the full
        // set.
        bool 可以领() => 会话.可发放的存档 is { } 树 && (树 == 原树 || !历史);

        HashSet<string> 看过的页 = [];
        // An empty cursor asks for the first page and null ends the loop.
        for (string? 游标 = ""; 游标 != null;)
        {
            if (!可以领()) yield break;
            CDK分页响应? 页 = null;
            yield return Wait.For(服务器请求.问<CDK分页响应>($"/api/v1/reward-grants/{类}?limit=20" + (游标 == "" ? "" : "&cursor=" + Uri.EscapeDataString(游标)), 会话, 说法, 答 => 页 = 答.内容));
            if (页 == null || !可以领()) yield break;
            // A page that promises more must give a cursor not seen before, which prevents endless
            // loops. The 501st new cursor is refused, and a bad page is dropped before any of its
            // grants are applied.
            if (页 is not { ok: true, items: { } 各份 } || (页.has_more && (string.IsNullOrWhiteSpace(页.next_cursor) || !看过的页.Add(页.next_cursor) || 看过的页.Count > 最多页数)))
            {
                Log.Error("[自建CDK] {0} 响应无效", 类);
                yield break;
            }
            foreach (CDKGrant? 发放 in 各份)
            {
                if (!可以领()) yield break;
                string? 错误 = 处理Grant(发放, 会话, out List<奖励数据>? 这份);
                所得.合并奖励(这份 ?? []);
                if (错误 != null) Log.Error("[自建CDK] {0} 奖励处理失败 grant={1}: {2}", 类, 发放?.grant_id, 错误);
                // One failed grant ends a history run, so the completion callback is not called. A
                // pending run goes on to the next grant and leaves the failed one unacknowledged.
                if (错误 != null && 历史) yield break;
                if (错误 == null && !历史) yield return Wait.For(Ack(发放!, 会话));
            }
            游标 = 页.has_more ? 页.next_cursor : null;
        }
        // Reached only when the last page has been handled; each early exit skips it.
        全部领完?.Invoke();
    }

    /// <summary>答复丢了也不要紧：它会再出现在待领里，那时只确认，不再发。</summary>
    static IEnumerator<Wait> Ack(CDKGrant 发放, 服务器会话 会话) => 服务器请求.交<object>($"/api/v1/reward-grants/{Uri.EscapeDataString(发放.grant_id!)}/ack",
        new { client_version = App.Version, ack_source = "android", 发放.rewards_hash, 发放.grant_version }, 会话, 说法, static _ => { });

    /// <summary>没发成就给出原因；已经发过的也算成，只是没有所得。</summary>
    static string? 处理Grant(CDKGrant? 发放, 服务器会话 会话, out List<奖励数据>? 所得)
    {
        所得 = null;
        if (会话.可发放的存档 is not { } 树) return "登录账号或本地存档已变化";
        // A missing or empty kind is treated as a client reward. The list must hold 1 to 20
        // entries.
        if (发放 is not { grant_version: 支持版本, grant_kind: null or "" or "client_reward", rewards: { Count: > 0 and <= 最多奖励数 } 奖励 }
            || !内容校验.是有效编号(发放.grant_id)) return "奖励协议不受支持";
        List<礼包奖励> 各份 = [];
        foreach (CDK奖励项? 项 in 奖励)
        {
            if (验证奖励项(项, out string? 错误) is not { } 一份) return 错误;
            各份.Add(一份);
        }
        string 哈希 = 计算奖励哈希(奖励);
        if (!固定时间相等(哈希, 发放.rewards_hash)) return "奖励数据校验失败";

        自建CDK存档数据 记录 = 树.自建CDK;
        // Checked before the lookup, because a damaged record cannot show whether this grant was
        // already paid.
        if (!记录.验证集合完整性()) return "本地奖励记录异常";
        // A known ID with the same hash and version returns success with no rewards, so the caller
        // can acknowledge it again. Any difference is a conflict and pays nothing.
        if (记录.已处理奖励.Find(项 => 项.grant_id == 发放.grant_id) is { } 已发)
            return 已发.rewards_hash == 哈希 && 已发.grant_version == 发放.grant_version ? null : "奖励记录发生冲突";

        List<奖励数据> 摆出 = [];
        bool 已保存 = 存档系统.实例!.执行立即保存事务(() =>
        {
            摆出 = 礼包奖励.发放(各份);
            记录.已处理奖励.Add(new() { grant_id = 发放.grant_id, rewards_hash = 哈希, grant_version = 发放.grant_version });
            记录.记下改动();
        }, "兑换奖励保存失败");
        if (!已保存) return "奖励保存失败，请稍后重试";
        所得 = 摆出;
        return null;
    }

    /// <summary>
    /// An entitlement must carry an empty reward list, so its hash is that of the text [].
    /// </summary>
    static string? 验证服务端权益Grant(CDKGrant 发放) =>
        发放 is not { grant_id.Length: > 0, grant_version: 支持版本, rewards: { Count: 0 } 没有奖励 } ? "权益协议不受支持"
        : !固定时间相等(计算奖励哈希(没有奖励), 发放.rewards_hash) ? "权益响应校验失败"
        : null;

    static 礼包奖励? 验证奖励项(CDK奖励项? 项, out string? 错误)
    {
        错误 = null;
        if (项 is not { type.Length: > 0, id.ValueKind: not JsonValueKind.Undefined } || 尝试读取正整数(项.amount) is not { } 数量)
        {
            错误 = "奖励数据无效";
            return null;
        }
        switch (项.type)
        {
            // For example, 10,000,000 of an item passes, while 10,000,001 fails this guard and
            // falls to the default branch as an invalid item reward.
            case "item" when 数量 <= 最多物品数 && 尝试读取正整数(项.id) is { } 编号 and <= int.MaxValue: return new(null, (int)编号, 数量);
            case "currency" when 项.id.ValueKind == JsonValueKind.String && 货币名.TryGetValue(项.id.GetString()!, out string? 货币): return new(货币, 0, 数量);
            default:
                错误 = 项.type switch { "item" => "物品奖励无效", "currency" => "货币奖励ID无效", _ => "奖励类型无效" };
                return null;
        }
    }

    /// <summary>
    /// Accepts only JSON numbers that fit a long and exceed zero: 1.5, 0 and a quoted "5" all give
    /// null.
    /// </summary>
    static long? 尝试读取正整数(JsonElement 值) => 值.ValueKind == JsonValueKind.Number && 值.TryGetInt64(out long 数) && 数 > 0 ? 数 : null;

    /// <summary>服务器照同样的写法算。</summary>
    public static string 计算奖励哈希(IEnumerable<CDK奖励项?> 奖励)
    {
        // The key order, the lack of spaces and the raw number text all affect the hash. 100
        // copper gives [{"amount":100,"id":"copper","type":"currency"}].
        string 文 = $"[{string.Join(',', 奖励.Select(static 项 => $$"""{"amount":{{项!.amount.GetRawText()}},"id":{{项.id.GetRawText()}},"type":"{{项.type}}"}"""))}]";
        return 加密工具.计算SHA256(文);
    }

    /// <summary>
    /// Different lengths give false rather than an error, so a missing hash counts as a mismatch.
    /// </summary>
    static bool 固定时间相等(string 甲, string? 乙) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(甲), Encoding.UTF8.GetBytes(乙 ?? ""));
}
