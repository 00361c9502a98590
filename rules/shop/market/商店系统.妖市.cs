/*
 * Sells, refreshes and upgrades the daily market, whose goods, level and refresh count live in the
 * saved 商店 record. Reads of goods and refresh price go through 今日妖市. A purchase checks that the
 * slot still holds what the player saw, then hands over to 成交 with a callback that takes the item
 * off the shelf. An upgrade is vetted by 为何不能升级妖市 and then charged and recorded in one
 * transaction.
 */
using Ink;
using static 青砚山.数值显示工具;

namespace 青砚山;

/// <summary>妖市每天换一批货，打着折，每件只卖一次；等级越高货越好。</summary>
public static partial class 商店系统
{
    /// <summary>
    /// Multiplied by the number of refreshes already made today: the first costs 0, the second 10,
    /// the third 20.
    /// </summary>
    const int 每次刷新加价 = 10;

    public static event Action? 妖市已升级;

    /// <summary>
    /// Levels start at 1, so with the table in level order, using the level as a zero-based index
    /// yields the next one: level 1 reads index 1, which is level 2.
    /// </summary>
    public static int 获取妖市等级() => 快捷_存档.存档.商店.妖市等级;

    /// <summary>到顶了为空。</summary>
    public static 妖市等级配置? 妖市下一级 => 妖市等级配置表.全部.ElementAtOrDefault(获取妖市等级());

    public static IReadOnlyList<商店商品实例> 获取妖市商品() =>
        [.. 今日妖市().妖市商品列表.Select(static 件 => new 商店商品实例(妖市货单.获取商品模板(件.商品模板ID)!, 件.目标ID, 件.数量, 件.折扣百分比))];

    /// <summary>每天头一次不要钱，以后一次比一次贵。</summary>
    public static int 获取妖市刷新价格() => 今日妖市().妖市今日刷新次数 * 每次刷新加价;

    /// <summary>买下整件，它就不在妖市里了。返回买到的，没有买成为空。</summary>
    /// <param name="看到的">换过货，这一格已经不是它，就不卖。</param>
    public static 奖励数据? 购买妖市商品(int 第几格, 商店商品实例 看到的)
    {
        if (!存档系统.时间作数()) return null;
        // Records compare by value, so a newly built instance matches when template, target,
        // quantity and discount all agree. An index out of range gives null and is refused as
        // well.
        if (获取妖市商品().ElementAtOrDefault(第几格) != 看到的) return 不卖("商品状态已变化或余额不足");
        return 成交(看到的, 1, "购买失败，货币、奖励和商品状态未发生变化", () =>
        {
            商店存档数据 市 = 快捷_存档.存档.商店;
            // Later goods move down one index, so a caller still holding an old index is caught by
            // the comparison above.
            市.妖市商品列表.RemoveAt(第几格);
            市.记下改动();
        });
    }

    public static bool 刷新妖市商品()
    {
        if (!存档系统.时间作数()) return false;
        int 价钱 = 获取妖市刷新价格();
        // A free refresh skips the charge, and a failed charge returns before the count or the
        // goods change.
        if (价钱 > 0 && !快捷_货币.扣妖晶(价钱))
        {
            告诉玩家.文本提示($"妖晶不足，刷新需要 {格式化(价钱)} 妖晶");
            return false;
        }
        商店存档数据 市 = 快捷_存档.存档.商店;
        市.妖市今日刷新次数++;
        重新生成妖市商品(市);
        Log.Info(价钱 == 0 ? "妖市刷新成功，本次免费" : "妖市刷新成功，消耗 {0} 妖晶", 价钱);
        return true;
    }

    /// <summary>到顶了，或者还缺什么；能升就是空的。</summary>
    public static string? 为何不能升级妖市 => 妖市下一级 is not { } 下一级 ? "妖市已达到最高等级"
        : 快捷_物品.获取物品数量(物品编号.妖市石) < 下一级.升级需要妖市石 ? $"妖市石不足，需要 {下一级.升级需要妖市石}"
        : 快捷_货币.妖晶 < 下一级.升级需要妖晶 ? $"妖晶不足，需要 {格式化(下一级.升级需要妖晶)}"
        : null;

    /// <summary>升一级。今天的货不变，下一批才按新的等级进。</summary>
    public static bool 解锁妖市等级()
    {
        if (为何不能升级妖市 is { } 原因)
        {
            告诉玩家.文本提示(原因);
            return false;
        }
        妖市等级配置 下一级 = 妖市下一级!;
        bool 已保存 = 存档系统.实例!.执行立即保存事务(() =>
        {
            // Crystals may already be deducted when the stones fall short, so this throws to make
            // the whole transaction fail instead of returning.
            if (!快捷_货币.扣妖晶(下一级.升级需要妖晶) || !快捷_物品.扣除物品(物品编号.妖市石, 下一级.升级需要妖市石))
                throw new InvalidOperationException("妖市升级材料扣除失败");
            商店存档数据 市 = 快捷_存档.存档.商店;
            市.妖市等级 = 下一级.等级;
            市.记下改动();
            妖市已升级?.Invoke();
        }, "妖市升级失败，消耗和等级未发生变化");
        if (已保存) 告诉玩家.文本提示($"妖市升级成功，当前等级 {下一级.等级}");
        return 已保存;
    }
}
