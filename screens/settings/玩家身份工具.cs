/*
 * Gives the shop account's number as display text, or a "not logged in" text when it is null or
 * empty.
 */
namespace 青砚山;

public static class 玩家身份工具
{
    /// <summary>客服凭它找人：商店账号的编号。</summary>
    public static string 获取显示ID() => Tap账户临时数据.unionId is { Length: > 0 } 编号 ? 编号 : "未登录";
}
