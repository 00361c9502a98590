/*
 * Repairs applied to a tree while it is validated: helpers that normalise arrays and claimed
 * tiers, and two one-time migrations. Each migration is guarded by a flag stored in the tree and
 * returns true when it ran, which tells the caller to write the tree back.
 */
using Ink;

namespace 青砚山;

/// <summary>校验时顺带做的整理：推算得出的值重新推算，认不出的去掉。</summary>
public partial class 存档系统
{
    static readonly DateOnly VIP修复起点 = new(2026, 8, 11);

    /// <summary>领到哪一档不会超过实际攒到的。</summary>
    internal static int 最高节点(IEnumerable<int> 各节点, int 已攒到, int 已领到) =>
        各节点.Where(节点 => 节点 <= 已攒到 && 节点 <= 已领到).DefaultIfEmpty().Max();

    /// <summary>没有的技能带不了。</summary>
    internal static void 清理无效携带技能(int[] 技能栏, HashSet<int> 已拥有技能ID)
    {
        // Iterating by ref over the span writes the 0 into the caller's own array.
        foreach (ref int 技能ID in 技能栏.AsSpan())
            if (!已拥有技能ID.Contains(技能ID)) 技能ID = 0;
    }

    internal static 项[] 规范化固定数组<项>(项[]? 原数组, int 长度)
    {
        // Null becomes a default-filled array; a longer array is cut and a shorter one padded, in
        // a new array.
        if (原数组?.Length == 长度) return 原数组;
        Array.Resize(ref 原数组, 长度);
        return 原数组;
    }

    /// <summary>快速挂机的广告次数换过含义，当天的旧次数作废一次。</summary>
    static bool 尝试补偿快速挂机次数语义迁移(游戏数据 树)
    {
        if (树.已补偿快速挂机次数语义迁移) return false;
        树.通用.今日离线收益广告次数 = 0;
        树.已补偿快速挂机次数语义迁移 = true;
        return true;
    }

    /// <summary>1.0.0 版会把 VIP 经验一下加满，按开服天数退回。</summary>
    internal static bool 尝试修复VIP升满异常(游戏数据 树, DateOnly 北京日期)
    {
        if (树.已修复VIP升满异常 || 树.游戏版本 != "1.0.0") return false;
        int 原经验 = 树.通用.VIP经验;
        if (原经验 >= VIP.VIP等级表[^1].经验阈值)
        {
            int 天数 = 北京日期.DayNumber - VIP修复起点.DayNumber;
            // Day 0 gives 10, raised to 30; day 2 gives 30, day 3 gives 40, and day 4 onwards
            // stays at 50.
            树.通用.VIP经验 = Math.Clamp(10 * 天数 + 10, 30, 50);
            Log.Warning("已修复1.0.0版本VIP异常经验：{0} -> {1}", 原经验, 树.通用.VIP经验);
        }
        // Set even when the experience was below the threshold, so reaching the top tier later is
        // not rolled back.
        树.已修复VIP升满异常 = true;
        return true;
    }
}
