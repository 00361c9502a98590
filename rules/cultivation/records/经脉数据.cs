/*
 * Stores meridian levels and two breakthrough counts, with the text and structure rules for their
 * integrity check.
 */
using System.Text;

namespace 青砚山;

/// <summary>各条经脉的等级与两组的突破次数。</summary>
public sealed class 经脉数据() : 集合认证记录(认证标签.经脉, 损坏: "经脉集合完整性校验失败", 无效: "经脉数据无效")
{
    public List<存档经脉类> 已拥有 { get; set; } = [];
    public int 第一组已突破次数 { get; set; }
    public int 第二组已突破次数 { get; set; }

    protected override void 补全() => 已拥有 ??= [];

    public override string 生成集合认证内容()
    {
        var 文 = new StringBuilder($"{第一组已突破次数},{第二组已突破次数}|");
        // Sorting by ID makes the text independent of the order in which meridians were first
        // opened.
        foreach (存档经脉类 项 in 已拥有.OrderBy(项 => 项.ID)) 文.Append($"{项.ID},{项.等级};");
        return 文.ToString();
    }

    /// <summary>
    /// Level 0 is allowed, but an unknown or repeated ID is not.
    /// </summary>
    public override bool 验证集合结构() =>
        第一组已突破次数 is >= 0 and <= 经脉升级系统.最大突破次数 && 第二组已突破次数 is >= 0 and <= 经脉升级系统.最大突破次数
        && 已拥有 is not null && 已拥有.All(项 => 项 is { 等级: >= 0 and <= 经脉升级系统.最大等级 } && 经脉升级系统.获取经脉配置(项.ID) is not null)
        && 已拥有.互不重复(项 => 项.ID);
}
