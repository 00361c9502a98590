/*
 * Spends word-game points. 余额 computes the current balance from total points earned minus the cost
 * of recorded purchases, so adding a purchase is itself the charge. Purchases stay pending until
 * the game acknowledges them.
 */
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>猜词得来的积分，和用它买东西。</summary>
public static partial class 本机服务器
{
    static int 余额(本机账号 账号) => 账号.猜词.累计积分 - 账号.各次购买.Sum(static 购买 => 购买.内容.points_cost);

    static HttpReply 买积分商品(本机账号 账号, JsonObject 内容)
    {
        int 数量 = (int?)内容["quantity"] ?? 0;
        if (小游戏积分商品配置.获取商品((string?)内容["product_id"]) is not { } 商品 || 数量 is < 1 or > 小游戏积分商品配置.最大批量购买数量
            || (string?)内容["request_id"] is not { Length: > 0 } 编号) return new(422, "没有这种商品");
        // A repeated request_id gets the first purchase's reply and is not charged again. It comes
        // before the balance check, so a retry still succeeds when the points are spent.
        if (账号.各次购买.Find(购买 => 购买.请求编号 == 编号) is { } 从前的) return 答(从前的.内容);

        int 总价 = 商品.Cost * 数量, 余下 = 余额(账号) - 总价;
        if (余下 < 0) return new(409, $"小游戏积分不足，还差 {-余下} 分");
        var 购买 = new 小游戏积分购买响应(Guid.NewGuid().ToString("N"), 商品.ProductId, 数量, 商品.Cost, 总价, 小游戏积分商品配置.目录版本, 余下);
        账号.各次购买.Add(new() { 请求编号 = 编号, 内容 = 购买 });
        return 答(购买);
    }

    /// <summary>
    /// Gives at most the 20 oldest unconfirmed purchases; confirming them lets later ones through.
    /// </summary>
    static HttpReply 待领的购买(本机账号 账号) =>
        答(new 小游戏积分待处理响应([.. 账号.各次购买.Where(static 购买 => !购买.已确认).Take(20).Select(static 购买 => 购买.内容)]));

    static HttpReply 确认购买(本机账号 账号, string 编号)
    {
        if (账号.各次购买.Find(购买 => 购买.内容.purchase_id == 编号) is not { } 购买) return 拒绝(404, "NOT_FOUND");
        购买.已确认 = true;
        return 答(new { ok = true });
    }
}
