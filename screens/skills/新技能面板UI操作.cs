/*
 * Lists owned skills by type and quality. Each tab bar hands over an index that is cast straight
 * to an enum; the handler stores it and calls 重新筛选, which picks the text for an empty list and
 * then has the base class pull the query. A skill must match both filters to show.
 */
using Ink;

namespace 青砚山;

/// <summary>拥有的技能，按门类分栏，再按品质筛选。带着的在前，能升级的其次。</summary>
public sealed class 新技能面板UI操作 : 技能列表面板
{
    /// <summary>
    /// The order is that of the tabs, and 凡品 to 仙品 must run as in 品质, because 匹配当前筛选 converts by
    /// subtraction: 玄品 is 2 here, less 1 for 凡品, giving 1.
    /// </summary>
    public enum 品质筛选 { 全部, 凡品, 玄品, 天品, 仙品, 特殊 }

    技能类型 当前类型 = 技能类型.物理;
    品质筛选 当前品质 = 品质筛选.全部;

    /// <summary>三个页签，依次是各门类。</summary>
    public Node 技能类型切换栏 { get; set; } = null!;
    /// <summary>六个页签，依次是各种筛选。</summary>
    public Node 品质切换栏 { get; set; } = null!;

    protected override void OnCreated()
    {
        技能类型切换栏.打开时(第几个 => 切换类型((技能类型)第几个));
        品质切换栏.打开时(第几个 => 切换品质((品质筛选)第几个));
        重新筛选();
    }

    /// <summary>特殊技能只有通用的：在别处找不到，也买不到。</summary>
    void 重新筛选()
    {
        // Looked up for the 全部 filter alone: if a type is empty there, a learned skill must belong
        // to another type, and the hint can name it.
        技能基类? 学会的 = 当前品质 != 品质筛选.全部 ? null : 技能表.全部.FirstOrDefault(static 技能 => !技能.是否是特殊技能 && 快捷_存档.存档.技能.获取技能(技能.技能ID) != null);
        空列表提示.Value = 当前品质 == 品质筛选.特殊 ? "特殊技能都在「通用技能」里"
            : "这一类还没有学到\n" + (学会的 == null ? "菜单里的商店卖技能书" : $"学会的在「{学会的.类型}技能」里");
        从头列出();
    }

    void 切换类型(技能类型 类型)
    {
        当前类型 = 类型;
        if (当前品质 == 品质筛选.特殊)
        {
            当前品质 = 品质筛选.凡品;
            // Moves the tab to match without its handler, as 重新筛选 below already rebuilds the list.
            品质切换栏.Children[(int)当前品质].Get<Toggle>()!.SetSilently(true);
        }
        重新筛选();
    }

    void 切换品质(品质筛选 品质)
    {
        当前品质 = 品质;
        重新筛选();
    }

    protected override IEnumerable<技能基类> 获取当前筛选技能() =>
        from 技能 in 技能表.全部
        let 拥有 = 快捷_存档.存档.技能.获取技能(技能.技能ID)
        where 拥有 != null && 匹配当前筛选(技能)
        orderby 快捷_存档.存档.技能已携带(技能.技能ID) descending, 拥有.是否可升级() descending, 技能.技能ID
        select 技能;

    bool 匹配当前筛选(技能基类 技能) => 技能.类型 == 当前类型 && 当前品质 switch
    {
        品质筛选.全部 => true,
        品质筛选.特殊 => 技能.是否是特殊技能,
        _ => 技能.技能品质 == (品质)(当前品质 - 品质筛选.凡品),
    };
}
