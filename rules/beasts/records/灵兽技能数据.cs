/*
 * Stores owned skill books as a signed collection, with rules for repair, validity and signed
 * content.
 */
using System.Text;

namespace 青砚山;

/// <summary>拥有的灵兽技能书。</summary>
public sealed partial class 灵兽技能数据() : 集合认证记录(认证标签.灵兽技能书, 损坏: "灵兽技能书集合完整性校验失败", 无效: "灵兽技能书数据无效")
{
    public List<存档灵兽技能类> 已拥有 { get; set; } = [];

    protected override void 补全() => 已拥有 ??= [];

    /// <summary>
    /// Looks up IDs only after the base check has passed.
    /// </summary>
    protected override string? 校验() => base.校验()
        ?? (已拥有.Any(书 => 灵兽技能名录.根据ID获得技能数据(书.技能ID) is null) ? "灵兽技能书中存在未知ID或无效数量" : null);

    public override string 生成集合认证内容() => new StringBuilder()
        .添加列表(已拥有, '|', "-2147483648,-1;", static (文, 项) => 文.Append($"{项.技能ID},{项.技能数量};"))
        .ToString();

    /// <summary>
    /// IDs must be positive and unique; a quantity of zero is allowed.
    /// </summary>
    public override bool 验证集合结构() =>
        已拥有 is not null && 已拥有.All(项 => 项 is { 技能ID: > 0, 技能数量: >= 0 }) && 已拥有.互不重复(项 => 项.技能ID);
}
