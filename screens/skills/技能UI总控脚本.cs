/*
 * Lists the whole skill table one quality at a time, owned or not; a tab press stores the quality
 * and has the base class pull the query again.
 */
using Ink;

namespace 青砚山;

/// <summary>按品质看全部技能：拥有的在前，还没有的暗着，让人知道还有什么可求。</summary>
public sealed class 技能UI总控脚本 : 技能列表面板
{
    品质 当前品质 = 品质.凡品;

    /// <summary>四个页签，依次是凡品到仙品。</summary>
    public Node 技能品质筛选面板 { get; set; } = null!;

    protected override void OnCreated()
    {
        技能品质筛选面板.打开时(第几个 => 切换品质((品质)第几个));
        刷新技能列表();
    }

    void 切换品质(品质 品质)
    {
        当前品质 = 品质;
        从头列出();
    }

    /// <summary>
    /// A skill not owned counts as level 0 and sorts with key 0 instead of its ID, so the stable
    /// sort leaves those rows in table order.
    /// </summary>
    protected override IEnumerable<技能基类> 获取当前筛选技能() =>
        from 技能 in 技能表.全部
        where 技能.技能品质 == 当前品质
        let 等级 = 快捷_存档.存档.技能.获取技能(技能.技能ID)?.技能等级 ?? 0
        orderby 快捷_存档.存档.技能已携带(技能.技能ID) descending, 等级 descending, 等级 > 0 ? 技能.技能ID : 0
        select 技能;
}
