/*
 * Counts, adds and removes bag items in the loaded save's 已拥有 list. Checks go through 合计, which
 * adds up the stacks sharing an ID, and config comes from 物品表, so that table must be loaded before
 * 添加物品 can succeed. With no save loaded, counts are zero and changes report failure or zero.
 */
using Ink;

namespace 青砚山;

/// <summary>背包里的物品：查数量、增加、扣除。</summary>
public static class 快捷_物品
{
    public static 物品数据? 当前数据 => 存档系统.实例?.数据?.物品;

    /// <summary>
    /// With no save this is a fresh empty list, so anything added to it is lost.
    /// </summary>
    public static List<存档物品类> 所有背包物品 => 当前数据?.已拥有 ?? [];

    public static 物品类? 获取物品配置(int 物品ID) => 物品表.查找(物品ID);

    public static int 获取物品数量(int 物品ID) => (int)Math.Min(int.MaxValue, 合计(物品ID));

    public static bool 是否拥有物品(int 物品ID) => 合计(物品ID) > 0;

    /// <summary>每堆一项，配置里没有的不列。</summary>
    public static List<(物品类 配置, int 数量)> 获取背包完整物品列表() =>
        [.. from 堆 in 所有背包物品
            let 配置 = 获取物品配置(堆.ID)
            where 配置 != null
            select (配置, (int)Math.Min(int.MaxValue, 堆.数量))];

    public static bool 添加物品(int 物品ID, long 数量)
    {
        if (数量 <= 0) return false;
        if (获取物品配置(物品ID) == null)
        {
            Log.Error("添加物品失败：未找到物品ID {0}", 物品ID);
            return false;
        }
        if (当前数据 is not { } 数据) return false;

        if (数据.已拥有.Find(堆 => 堆.ID == 物品ID) is { } 已有) 已有.数量 = 战斗数值.饱和相加(已有.数量, 数量);
        else 数据.已拥有.Add(new() { ID = 物品ID, 数量 = 数量 });
        数据.记下改动();
        return true;
    }

    /// <summary>从最后一堆扣起，不够就一个也不扣。</summary>
    public static bool 扣除物品(int 物品ID, long 数量)
    {
        if (数量 <= 0 || 当前数据 is not { } 数据) return false;
        if (合计(物品ID) < 数量)
        {
            Log.Warning("物品不足：ID {0}", 物品ID);
            return false;
        }
        // Walking backwards keeps RemoveAt from shifting stacks not yet visited. Taking 6 from
        // stacks of 3 and 5 removes the 5, then leaves 2 of the 3.
        for (int i = 数据.已拥有.Count - 1; i >= 0 && 数量 > 0; i--)
        {
            存档物品类 堆 = 数据.已拥有[i];
            if (堆.ID != 物品ID) continue;
            long 取走 = Math.Clamp(堆.数量, 0, 数量);
            堆.数量 -= 取走;
            数量 -= 取走;
            if (堆.数量 <= 0) 数据.已拥有.RemoveAt(i);
        }
        数据.记下改动();
        return true;
    }

    /// <summary>返回清掉的堆数。</summary>
    public static int 清空所有物品()
    {
        if (当前数据 is not { } 数据) return 0;
        int 堆数 = 数据.已拥有.Count;
        数据.已拥有.Clear();
        数据.记下改动();
        return 堆数;
    }

    static long 合计(int 物品ID) =>
        所有背包物品.Where(堆 => 堆.ID == 物品ID).Aggregate(0L, (和, 堆) => 战斗数值.饱和相加(和, Math.Max(0, 堆.数量)));
}
