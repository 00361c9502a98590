/*
 * Normalises the retention settings so that later code can rely on non-null lists, limits in range
 * and an entry for each slot.
 */
namespace 青砚山;

public sealed partial class 装备保留设置
{
    /// <summary>每个部位都有一条设置；没有设过的，凡是可洗练的词条都留。</summary>
    public void 确保默认值()
    {
        分解等阶上限 = Math.Max(0, 分解等阶上限);
        分解强化次数上限 = Math.Max(-1, 分解强化次数上限);
        最低固定词条数量 = Math.Max(0, 最低固定词条数量);
        分解品质 ??= [];
        部位词条设置 ??= [];
        foreach (装备类型 部位 in Enum.GetValues<装备类型>())
        {
            // A null entry in a loaded list compares as unequal here instead of throwing.
            装备部位保留词条设置? 设置 = 部位词条设置.Find(设置 => 设置?.装备类型 == 部位);
            if (设置 == null) 部位词条设置.Add(设置 = new() { 装备类型 = 部位 });
            设置.保留词条 ??= [.. 装备配置库.获取可洗练属性列表(部位)];
        }
    }
}
