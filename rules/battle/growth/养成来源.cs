/*
 * Lists the sources of the hero's attributes, each holding a function that is called again on
 * every 汇总, so totals follow current data.
 */
namespace 青砚山;

/// <summary>主角的属性从哪里来，各加多少。</summary>
/// <param name="仅供查看">战斗开始时才由它自己的规则加上，属性总表里只列出来。</param>
public sealed record 养成来源(string 名称, Func<IEnumerable<KeyValuePair<属性列表, float>>> 获取属性, bool 仅供查看 = false)
{
    /// <summary>次序就是属性面板里的次序。多一处来源，就在这里多一行。</summary>
    public static IReadOnlyList<养成来源> 全部 { get; } =
    [
        new("装备", 快捷_装备.获取装备属性汇总),
        new("装备套装", 快捷_装备.获取套装属性汇总),
        new("锁妖塔妖灵", 快捷_锁妖塔.获取妖灵属性汇总),
        new("异宝", 快捷_异宝.获取异宝属性汇总),
        new("经脉", 经脉升级系统.获取全部经脉属性加成),
        new("丹药", 快捷_丹药.获取丹药属性汇总),
        new("炼丹", 快捷_丹药.获取丹药炼制属性汇总),
        new("宠物技能", 灵兽技能基类.获取出战灵兽固定属性加成汇总, 仅供查看: true),
    ];

    /// <summary>各种属性一共加多少。</summary>
    public Dictionary<属性列表, double> 汇总()
    {
        var 合计 = new Dictionary<属性列表, double>();
        // A source may yield the same attribute several times; the values add up in double.
        foreach (var (种类, 数值) in 获取属性())
        {
            // Near-zero values are skipped, so an idle source gives an empty dictionary.
            if (Math.Abs(数值) >= 1e-7f) 合计[种类] = 合计.GetValueOrDefault(种类) + 数值;
        }
        return 合计;
    }
}
