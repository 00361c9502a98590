/*
 * Stores the collected spirits and supplies the text and rules for their integrity check.
 */
using System.Text;

namespace 青砚山;

/// <summary>锁妖塔里收着的妖灵。</summary>
public sealed class 锁妖塔数据() : 集合认证记录(认证标签.锁妖塔, 损坏: "锁妖塔集合完整性校验失败", 无效: "锁妖塔集合数据无效")
{
    public List<存档锁妖塔类> 已拥有 { get; set; } = [];

    protected override void 补全() => 已拥有 ??= [];

    /// <summary>
    /// Ids are compared with the table only when the base check returned no error.
    /// </summary>
    protected override string? 校验() => base.校验()
        ?? (已拥有.Any(项 => 锁妖塔表.全部.All(妖灵 => 妖灵.id != 项.id)) ? "锁妖塔数据中存在未知ID或无效数量" : null);

    public override string 生成集合认证内容() => new StringBuilder()
        .添加列表(已拥有, '|', "-2147483648,-1;", static (文, 项) => 文.Append($"{项.id},{项.数量};"))
        .ToString();

    /// <summary>
    /// There is no upper bound, so counts above a spirit's cap stay valid and can still be broken
    /// down.
    /// </summary>
    public override bool 验证集合结构() =>
        已拥有 is not null && 已拥有.All(项 => 项 is { id: > 0, 数量: >= 0 }) && 已拥有.互不重复(项 => 项.id);
}
