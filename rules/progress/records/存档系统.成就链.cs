/*
 * Cuts a list of achievement IDs down to unbroken runs from each chain's first entry in 成就配置表:
 * with 1→2→3 configured and 1 and 3 held, only 1 stays.
 */
namespace 青砚山;

public partial class 存档系统
{
    /// <summary>一串成就只留下从头连续达成的；表里没有的和重复的去掉，次序不变。</summary>
    internal static List<int> 规范化已达成成就链(List<int> 原始ID)
    {
        var 已达成 = 原始ID.Where(成就ID => 成就配置表.查找(成就ID) is not null).ToHashSet();
        var 后续 = 成就配置表.所有成就.Select(成就 => 成就.下一阶段成就ID).ToHashSet();
        var 留下 = new HashSet<int>();
        foreach (成就配置定义 开头 in 成就配置表.所有成就.Where(成就 => !后续.Contains(成就.ID)))
        {
            for (成就配置定义? 成就 = 开头; 成就 is not null && 已达成.Contains(成就.ID) && 留下.Add(成就.ID);) 成就 = 成就配置表.查找(成就.下一阶段成就ID);
        }
        return [.. 原始ID.Where(留下.Contains).Distinct()];
    }
}
