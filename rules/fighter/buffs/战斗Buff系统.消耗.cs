/*
 * Spends trigger counts and layers from the buff list. 处理消耗事件 turns a combat event into one or two
 * consumption modes and takes one use from each match, while the 消耗指定效果 methods draw a total from
 * buffs of one effect. The loops run from the end, so removing a spent entry does not shift those
 * still to be visited.
 */
using static 青砚山.Buff消耗方式;

namespace 青砚山;

/// <summary>用掉次数和层数，都从最新的开始；用完的立刻离开。</summary>
public sealed partial class 战斗Buff系统
{
    public void 处理消耗事件(Buff消耗事件 消耗事件)
    {
        switch (消耗事件)
        {
            case Buff消耗事件.经过格子: 消耗指定方式触发次数(按经过格子次数); break;
            case Buff消耗事件.造成伤害: 消耗指定方式触发次数(按造成伤害次数); break;
            // A typed hit also spends the general mode, so raising 造成伤害 for the same hit would
            // spend that mode twice.
            case Buff消耗事件.造成物理伤害: 消耗指定方式触发次数(按造成伤害次数, 按物理伤害次数); break;
            case Buff消耗事件.造成法术伤害: 消耗指定方式触发次数(按造成伤害次数, 按法术伤害次数); break;
            case Buff消耗事件.受到伤害: 消耗指定方式触发次数(按受击伤害次数); break;
            case Buff消耗事件.受到物理伤害: 消耗指定方式触发次数(按受击伤害次数, 按受击物理伤害次数); break;
            case Buff消耗事件.受到法术伤害: 消耗指定方式触发次数(按受击伤害次数, 按受击法术伤害次数); break;
            case Buff消耗事件.普攻: 消耗指定方式触发次数(按普攻次数); break;
        }
    }

    /// <summary>这些消耗方式的，每个各用掉一次。</summary>
    void 消耗指定方式触发次数(Buff消耗方式 方式, Buff消耗方式 另一方式 = 不消耗)
    {
        for (int 位置 = buff列表.Count - 1; 位置 >= 0; 位置--)
        {
            战斗Buff实例 buff = buff列表[位置];
            // The second mode defaults to 不消耗, so buffs of that mode must be ruled out first or
            // they would match it.
            if (buff.消耗方式 == 不消耗 || (buff.消耗方式 != 方式 && buff.消耗方式 != 另一方式)) continue;
            if (--buff.剩余触发次数 < 1) buff列表.RemoveAt(位置);
        }
    }

    /// <summary>这种效果一共用掉这么多次，几个同效果的接着用。</summary>
    public void 消耗指定效果触发次数(Buff效果类型 效果类型, int 次数)
    {
        // A request of 0 or less still spends one use.
        次数 = Math.Max(1, 次数);
        for (int 位置 = buff列表.Count - 1; 位置 >= 0 && 次数 > 0; 位置--)
        {
            战斗Buff实例 buff = buff列表[位置];
            if (buff.效果类型 != 效果类型 || buff.消耗方式 == 不消耗) continue;

            // Spending 5 on counts of 3 (newest) and 4 removes the first buff and leaves 2 on the
            // other.
            int 用掉 = Math.Clamp(buff.剩余触发次数, 0, 次数);
            次数 -= 用掉;
            buff.剩余触发次数 -= 用掉;
            if (buff.剩余触发次数 < 1) buff列表.RemoveAt(位置);
        }
    }

    /// <summary>消耗总层数的一部分，返回消耗了几层。</summary>
    public int 消耗指定效果层数百分比(Buff效果类型 效果类型, float 百分比, int 最低消耗层数)
    {
        long 总层数 = 获取整数效果总值(效果类型);
        if (总层数 < 1) return 0;

        // 25% of 10 layers with a minimum of 4 spends 4; with only 3 layers in total it spends 3.
        long 消耗 = Math.Min(总层数, Math.Max(Math.Max(1, 最低消耗层数), 战斗数值.量化((double)百分比 * 总层数)));
        long 剩余 = 消耗;
        for (int 位置 = buff列表.Count - 1; 位置 >= 0 && 剩余 > 0; 位置--)
        {
            战斗Buff实例 buff = buff列表[位置];
            if (buff.效果类型 != 效果类型 || !buff.是否生效 || buff.整数数值 < 1) continue;

            long 用掉 = Math.Min(buff.整数数值, 剩余);
            剩余 -= 用掉;
            buff.整数数值 -= 用掉;
            if (buff.整数数值 < 1) buff列表.RemoveAt(位置);
        }
        return (int)Math.Min(消耗, int.MaxValue);
    }
}
