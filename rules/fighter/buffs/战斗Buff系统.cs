/*
 * Keeps a fighter's buffs in one list that merging, totals and spending all scan. 添加Buff lets the
 * newcomer's strategy choose between appending, replacing and summing, and the totals skip buffs
 * that are not active.
 */
namespace 青砚山;

/// <summary>一名战斗者身上的 Buff，按加上的先后排列。合计都是现算的，改了立刻见效。</summary>
public sealed partial class 战斗Buff系统
{
    readonly List<战斗Buff实例> buff列表 = [];

    public IReadOnlyList<战斗Buff实例> Buff列表 => buff列表;

    public void 清空() => buff列表.Clear();

    /// <summary>加上一个，或并入同编号的那个；留下的是复本。</summary>
    public void 添加Buff(战斗Buff实例 新Buff)
    {
        // 独立叠加 skips the lookup, so several entries may share an ID; a later merge meets the
        // oldest of them, because 查找 returns the first match.
        int 位置 = 新Buff.叠加策略 == Buff叠加策略.独立叠加 ? -1 : 查找(新Buff.BuffID);
        if (位置 < 0)
        {
            // The copy keeps later counter changes away from the caller's instance.
            buff列表.Add(新Buff with { });
            return;
        }
        if (新Buff.叠加策略 == Buff叠加策略.覆盖)
        {
            buff列表[位置] = 新Buff with { };
            return;
        }

        战斗Buff实例 原有 = buff列表[位置];
        if (新Buff.叠加策略 == Buff叠加策略.数值叠加层数刷新)
        {
            if (新Buff.效果类型.是整数效果) 原有.整数数值 = 战斗数值.饱和相加(原有.整数数值, 新Buff.整数数值);
            else 原有.浮点数值 += 新Buff.浮点数值;
        }
        // Both remaining strategies end here; effect type and consumption mode stay those of the
        // existing buff.
        原有.剩余触发次数 = 战斗数值.饱和相加(原有.剩余触发次数, 新Buff.剩余触发次数);
    }

    public float 获取效果总加成(Buff效果类型 效果类型)
    {
        float 合计 = 0;
        foreach (战斗Buff实例 buff in buff列表)
        {
            if (buff.效果类型 == 效果类型 && buff.是否生效) 合计 += buff.浮点数值;
        }
        return 合计;
    }

    public long 获取整数效果总值(Buff效果类型 效果类型)
    {
        long 合计 = 0;
        foreach (战斗Buff实例 buff in buff列表)
        {
            if (buff.效果类型 == 效果类型 && buff.是否生效) 合计 = 战斗数值.饱和相加(合计, buff.整数数值);
        }
        return 合计;
    }

    public int 获取层数(Buff效果类型 效果类型) => (int)Math.Clamp(获取整数效果总值(效果类型), 0, int.MaxValue);

    int 查找(string BuffID)
    {
        for (int 位置 = 0; 位置 < buff列表.Count; 位置++)
        {
            if (buff列表[位置].BuffID == BuffID) return 位置;
        }
        return -1;
    }
}
