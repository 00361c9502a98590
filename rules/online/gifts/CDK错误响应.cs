/*
 * Turns the server's refusal code into a message for the player; an unknown or missing code gets
 * the general retry text.
 */
namespace 青砚山;

sealed record CDK错误响应(string? error_code)
{
    public string 用户提示 => error_code switch
    {
        "INVALID_CODE" => "兑换码无效",
        "EXPIRED" => "兑换码已过期",
        "NOT_STARTED" => "兑换活动尚未开始",
        "OUT_OF_STOCK" => "兑换码库存已用完",
        "ALREADY_REDEEMED" => "您已兑换过该礼包",
        "CHANNEL_NOT_ALLOWED" => "该兑换码不适用于当前渠道",
        "RATE_LIMITED" => "操作太频繁，请稍后重试",
        "UNAUTHORIZED" => "登录已失效，请重新登录",
        "ALREADY_ENTITLED" => "当前账号已拥有永久免广告权益",
        _ => "兑换失败，请稍后重试",
    };
}
