/*
 * Holds the bag's stacks and gives the base record its text to authenticate and its shape check.
 */
using System.Text;

namespace 青砚山;

/// <summary>背包里的物品。</summary>
public sealed class 物品数据() : 集合认证记录(认证标签.物品, 损坏: "背包物品集合完整性校验失败", 无效: "背包物品数据无效")
{
    public List<存档物品类> 已拥有 { get; set; } = [];

    protected override void 补全() => 已拥有 ??= [];

    public override string 生成集合认证内容() => new StringBuilder()
        .添加列表(已拥有, '|', "-2147483648,-1;", static (文, 项) => 文.Append($"{项.ID},{项.数量};"))
        .ToString();

    /// <summary>
    /// IDs must be positive and unique; a count of zero passes, while a negative count or a null
    /// entry fails.
    /// </summary>
    public override bool 验证集合结构() =>
        已拥有 is not null && 已拥有.All(项 => 项 is { ID: > 0, 数量: >= 0 }) && 已拥有.互不重复(项 => 项.ID);
}
