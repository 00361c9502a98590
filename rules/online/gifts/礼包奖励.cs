/*
 * Pays reward entries in the order given. Items, and currencies whose names parse as the reward
 * enum, go through the shared granting code and are collected for display; two other currencies
 * are added straight to their balances.
 */
namespace 青砚山;

/// <summary>礼包里的一份：货币有名字，物品有编号。</summary>
public readonly record struct 礼包奖励(string? 货币, int 物品ID, long 数量)
{
    /// <summary>通用妖灵和广告积分只加余额，不摆给玩家看。</summary>
    奖励数据? 摆出来的 =>
        货币 == null ? 奖励数据.物(物品ID, 数量)
        : Enum.TryParse(货币, out 奖励 种类) ? new(种类, 数量)
        : null;

    /// <summary>在事务里用：有一份给不了就出错，整笔撤销。返回要摆给玩家看的。</summary>
    public static List<奖励数据> 发放(IEnumerable<礼包奖励> 各份)
    {
        List<奖励数据> 摆出 = [];
        foreach (礼包奖励 份 in 各份)
            if (份.摆出来的 is { } 奖励)
            {
                奖励发放.发放([奖励]);
                摆出.Add(奖励);
            }
            else if (份.货币 == nameof(快捷_货币.通用妖灵)) 快捷_货币.加通用妖灵(份.数量);
            else if (份.货币 == nameof(快捷_货币.广告积分)) 快捷_货币.加广告积分(份.数量);
            else throw new InvalidOperationException("未知货币奖励：" + 份.货币);
        return 摆出;
    }
}
