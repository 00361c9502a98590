/*
 * Buys with points and delivers what was paid for. 买 places an order and 逐份补领 fetches those still
 * pending; both hand each purchase to 发放并确认. That checks it against the catalogue, pays and
 * records it in one save transaction, and only then acknowledges it.
 */
using Ink;

namespace 青砚山;

/// <summary>用小游戏积分换东西。积分在服务器上扣，东西发进存档，发过的编号同时记下；然后才告诉服务器领到了。没领到的，服务器会一直记着。</summary>
public static class 小游戏积分购买
{
    /// <summary>关掉商店也会买完、发完。给出服务器的记录、新得到的，和要告诉玩家的话。</summary>
    public static Routine 购买(小游戏积分商品配置 商品, int 数量, Action<小游戏积分购买响应?, 奖励数据?, string> 回调) => 协程运行器.运行协程(买(商品, 数量, 回调));

    /// <summary>扣了积分却没发到的，这时补发。</summary>
    public static Routine 处理待发放购买() => 协程运行器.运行协程(逐份补领());

    static IEnumerator<Wait> 买(小游戏积分商品配置 商品, int 数量, Action<小游戏积分购买响应?, 奖励数据?, string> 回调)
    {
        小游戏积分购买响应? 购买 = null;
        string? 错误 = null;
        yield return Wait.For(猜词小游戏Api客户端.购买小游戏积分商品(商品.ProductId, 数量, Guid.NewGuid().ToString("N"), (答, 原因) => (购买, 错误) = (答, 原因)));
        if (购买 != null) yield return Wait.For(发放并确认(购买, (所得, 话) => 回调(购买, 所得, 话)));
        else 回调(null, null, 错误 ?? "购买失败");
    }

    static IEnumerator<Wait> 逐份补领()
    {
        小游戏积分购买响应?[] 各份 = [];
        yield return Wait.For(猜词小游戏Api客户端.获取待处理小游戏积分购买((答, _) => 各份 = 答?.items ?? []));
        // OfType also drops null entries, and each delivery finishes before the next begins.
        foreach (小游戏积分购买响应 购买 in 各份.OfType<小游戏积分购买响应>())
            yield return Wait.For(发放并确认(购买, static (_, _) => { }));
    }

    static IEnumerator<Wait> 发放并确认(小游戏积分购买响应 购买, Action<奖励数据?, string> 回调)
    {
        if (小游戏积分商品配置.获取商品(购买.product_id) is not { } 商品 || !对得上(购买, 商品))
        {
            回调(null, "发现无法识别的服务器商品，未确认领取");
            yield break;
        }
        if (云存档Api客户端.会话?.可发放的存档 is not { } 树)
        {
            回调(null, "本地存档尚未准备好，稍后将自动补领");
            yield break;
        }

        // Still null after a successful save if the purchase had been delivered before; the choice
        // of message below relies on that.
        奖励数据? 所得 = null;
        bool 已保存 = 存档系统.实例!.执行立即保存事务(() => 所得 = 发放(树.小游戏积分商店, 购买, 商品), "积分商品发放失败，本次购买将保留待补领");
        if (!已保存)
        {
            回调(null, "本地保存失败，购买会在下次打开时补领");
            yield break;
        }

        string? 错误 = null;
        // If this fails, the purchase can come back through 逐份补领; 发放 then finds its id and only
        // the acknowledgement is repeated.
        yield return Wait.For(猜词小游戏Api客户端.确认小游戏积分购买(购买.purchase_id!, 原因 => 错误 = 原因));
        回调(所得, 错误 != null ? "商品已保存，服务器确认失败，将自动重试" : 所得 == null ? "购买已确认" : "兑换成功：" + 商品.Name);
    }

    /// <summary>
    /// Three 强化石 at 10 must show a unit cost of 10 and a total of 30; long arithmetic keeps the
    /// product from overflowing.
    /// </summary>
    static bool 对得上(小游戏积分购买响应 购买, 小游戏积分商品配置 商品) =>
        购买 is { catalog_version: 小游戏积分商品配置.目录版本, quantity: >= 1 and <= 小游戏积分商品配置.最大批量购买数量 }
        && 内容校验.是有效编号(购买.purchase_id) && 购买.unit_points_cost == 商品.Cost && 购买.points_cost == (long)商品.Cost * 购买.quantity;

    /// <summary>同一个编号只发一次。</summary>
    static 奖励数据? 发放(小游戏积分商店存档数据 记录, 小游戏积分购买响应 购买, 小游戏积分商品配置 商品)
    {
        if (记录.已处理购买.Exists(项 => 项.purchase_id == 购买.purchase_id)) return null;
        奖励数据 所得 = 商品.内容(购买.quantity);
        奖励发放.发放([所得]);
        // Recorded in the same transaction as the payout, so that neither is saved without the
        // other.
        记录.已处理购买.Add(new() { purchase_id = 购买.purchase_id, product_id = 购买.product_id, catalog_version = 购买.catalog_version });
        记录.记下改动();
        return 所得;
    }
}
