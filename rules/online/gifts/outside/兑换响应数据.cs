/*
 * Carries the outside gift-code service's answer. The rewards arrive as JSON text inside a string
 * field and are parsed anew on each read.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>外面的礼包码服务的答复。字段名是它的。</summary>
sealed record 兑换响应数据(bool success, int error, string? message, string? content)
{
    public sealed record 物品(string? name, long number);

    /// <summary>奖励又是一段 JSON 文本；读不懂就是没有。</summary>
    [JsonIgnore]
    public List<物品?> 各份
    {
        get
        {
            // Absent content and a JSON null both give an empty list, which the redeeming code
            // treats as no recognisable rewards.
            try { return JsonSerializer.Deserialize<List<物品?>>(content ?? "[]") ?? []; }
            catch (JsonException) { return []; }
        }
    }

    public string 获取错误提示() => error switch
    {
        100001 => "兑换码格式有误",
        100005 => "兑换参数错误，请联系管理员",
        100006 => "该礼包码已被领完",
        100008 => "礼包码已过期",
        100009 => "礼包活动尚未开放",
        100010 => "该兑换码不适用于当前服务器",
        100012 => "礼包码库存不足，请稍后重试",
        100013 => "兑换条件校验未通过",
        100016 => "无效的兑换码",
        100017 => "您已兑换过此礼包",
        100018 => "该礼包不支持此兑换方式",
        100022 => "该兑换码不支持当前区域",
        100025 => "该兑换码已被使用",
        500001 => "兑换服务暂时不可用",
        500002 => "兑换服务异常",
        _ => $"兑换失败（错误码：{error}）",
    };
}
