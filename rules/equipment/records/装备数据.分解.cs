/*
 * Breaks items down for copper and stones. 分解背包装备 narrows the request, totals the yield, removes
 * the items, pays out and records the change. Drop handling shares the yield methods for loot that
 * never enters the backpack.
 */
namespace 青砚山;

public sealed partial class 装备数据
{
    /// <summary>只分解背包里没有锁定的；收益一次发放。</summary>
    public 装备分解结果 分解背包装备(params IEnumerable<装备实例> 各件)
    {
        // The set is a snapshot, so a query over 装备背包 can be passed although items are removed
        // later; an item given twice pays once.
        var 要分解 = 各件.Where(装备 => !装备.已锁定).ToHashSet();
        要分解.IntersectWith(装备背包);
        if (要分解.Count == 0) return default;

        装备分解结果 合计 = 计算分解收益(要分解);
        装备背包.RemoveAll(要分解.Contains);
        // Runs after the removal because 背包空格 reads the current count.
        装不下的.有地方了(背包空格);
        发放分解收益(合计);
        确认改动();
        红点系统.批量标记已读(红点Key.新入包装备, 要分解.Select(装备 => 装备.装备ID!));
        return 合计;
    }

    /// <summary>背包里照保留设置不该留的。</summary>
    public List<装备实例> 查找不保留的装备()
    {
        确保装备保留设置();
        return 装备背包.FindAll(保留设置.是否分解);
    }

    /// <summary>分解得铜币，和强化时花掉的强化石的一半。</summary>
    static 装备分解结果 计算分解收益(装备实例 装备)
    {
        // The sum is halved once, so at most half a stone is lost to rounding: costs of 3 and 4
        // return 3.
        long 强化石 = Enumerable.Range(1, 装备.已强化次数).Sum(次 => (long)装备.获取强化石消耗(次)) / 2;
        return new(1, 10L * 装备生成器.获取品质倍率(装备.品质) * 装备.当前等级 * 装备.当前等级, 强化石);
    }

    static 装备分解结果 计算分解收益(IEnumerable<装备实例> 各件) => 各件.Select(计算分解收益).Aggregate(default(装备分解结果), static (甲, 乙) => 甲 + 乙);

    static void 发放分解收益(装备分解结果 收益)
    {
        if (收益.铜币 > 0) 快捷_货币.加铜币(收益.铜币);
        快捷_物品.添加物品(物品编号.强化石, 收益.强化石);
    }
}
