/*
 * Lists the goods of the shops and carries out purchases. Fixed shops check the count and the
 * unlock level first, the market checks its slot, and both then go through 成交. There the price is
 * compared with the balance, and one immediately saved transaction deducts, grants, unshelves and
 * raises 已成交. Null means nothing was bought.
 */
using static 青砚山.数值显示工具;

namespace 青砚山;

/// <summary>四家商店怎么买。没有买成，原因已经告诉玩家。</summary>
public static partial class 商店系统
{
    /// <summary>买到了什么。存档还没有写好。</summary>
    public static event Action<奖励数据>? 已成交;

    public static IReadOnlyList<商店商品实例> 获取商品(商店类型 类型) => 类型 switch
    {
        商店类型.妖晶商店 => 获取固定商店商品(妖晶商店),
        商店类型.神秘商店 => 获取固定商店商品(神秘商店),
        商店类型.积分商店 => 获取固定商店商品(积分商店),
        _ => 获取妖市商品(),
    };

    static 商店商品实例[] 获取固定商店商品(商店商品模板[] 货架) => [.. 货架.Select(static 模板 => new 商店商品实例(模板))];

    /// <summary>
    /// Has to map currencies exactly as 尝试扣除货币 does; otherwise one balance would be checked and
    /// another charged.
    /// </summary>
    public static long 获取货币数量(商店货币类型 货币) => 货币 switch
    {
        商店货币类型.妖晶 => 快捷_货币.妖晶,
        商店货币类型.内力精华 => 快捷_货币.内力精华,
        _ => 快捷_货币.广告积分,
    };

    static bool 尝试扣除货币(商店货币类型 货币, long 数量) => 货币 switch
    {
        商店货币类型.妖晶 => 快捷_货币.扣妖晶(数量),
        商店货币类型.内力精华 => 快捷_货币.扣内力精华(数量),
        _ => 快捷_货币.扣广告积分(数量),
    };

    /// <summary>返回买到的，没有买成为空。</summary>
    public static 奖励数据? 购买固定商店商品(商店商品实例 商品, int 份数)
    {
        if (份数 <= 0) return 不卖("购买次数必须大于0");
        if (!商品.已解锁) return 不卖($"通关第 {商品.模板.解锁关卡} 关后开放");
        return 成交(商品, 份数, "购买失败，货币和奖励未发生变化");
    }

    static 奖励数据? 成交(商店商品实例 商品, int 份数, string 失败提示, Action? 下架 = null)
    {
        商店货币类型 货币 = 商品.模板.货币类型;
        long 价钱 = 商品.计算总价() * 份数;
        // Checked ahead of the transaction so the player hears the amount needed instead of the
        // general failure text.
        if (获取货币数量(货币) < 价钱) return 不卖($"{货币}不足，需要 {格式化(价钱)}");
        奖励数据 所得 = 商品.内容(份数);
        bool 已保存 = 存档系统.实例!.执行立即保存事务(() =>
        {
            // Throws before anything is granted, which makes the transaction fail.
            if (!尝试扣除货币(货币, 价钱)) throw new InvalidOperationException($"商品货币扣除失败：{所得}");
            奖励发放.发放([所得]);
            下架?.Invoke();
            // Raised inside the transaction, so an exception from a handler also happens there,
            // before the save is confirmed.
            已成交?.Invoke(所得);
        }, 失败提示);
        return 已保存 ? 所得 : null;
    }

    static 奖励数据? 不卖(string 原因)
    {
        告诉玩家.文本提示(原因);
        return null;
    }
}
