/*
 * Redeems gift codes and tracks their delivery. A redemption is stored as a grant together with
 * its whole reply, listed as pending until acknowledged and as history afterwards.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

public static partial class 本机服务器
{
    static HttpReply 兑换(本机账号 账号, JsonObject 内容)
    {
        string? 请求编号 = (string?)内容["request_id"];
        if (Array.Find(本机礼包.全部, 礼包 => 礼包.兑换码 == (string?)内容["code"]) is not { } 礼包) return 拒绝(404, "INVALID_CODE");
        // One grant per code and account. The same request_id gets the stored reply, so a lost
        // answer can be retried; a different one gets 409.
        if (账号.各次发放.Find(发放 => 发放.兑换码 == 礼包.兑换码) is { } 从前的)
            return 从前的.请求编号 == 请求编号 ? 答(从前的.内容) : 拒绝(409, "ALREADY_REDEEMED");

        // Projected into anonymous objects because System.Text.Json does not write tuple fields by
        // default.
        JsonNode 奖励 = JsonSerializer.SerializeToNode(礼包.奖励.Select(static 项 => new { 项.type, 项.id, 项.amount }))!;
        // The reward hash is computed from the JSON read back as CDK奖励项, not from the catalogue
        // tuples.
        JsonObject 发放 = new()
        {
            ["ok"] = true,
            ["grant_id"] = 礼包.发放编号(账号.unionId),
            ["grant_kind"] = "client_reward",
            ["rewards"] = 奖励,
            ["rewards_hash"] = 自建CDK客户端.计算奖励哈希(奖励.Deserialize<List<CDK奖励项>>()!),
            ["grant_version"] = 1,
        };
        账号.各次发放.Add(new() { 兑换码 = 礼包.兑换码, 请求编号 = 请求编号, 内容 = 发放 });
        return 答(发放);
    }

    /// <summary>礼包没有几个，一页就够。</summary>
    static HttpReply 列出(本机账号 账号, bool 已确认) =>
        答(new { ok = true, items = 账号.各次发放.Where(发放 => 发放.已确认 == 已确认).Select(static 发放 => 发放.内容), has_more = false });

    static HttpReply 确认(本机账号 账号, string 编号)
    {
        if (账号.各次发放.Find(发放 => (string?)发放.内容["grant_id"] == 编号) is not { } 发放) return 拒绝(404, "NOT_FOUND");
        发放.已确认 = true;
        return 答(new { ok = true });
    }
}
