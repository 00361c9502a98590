/*
 * Stores owned and broken treasures, turns both lists into the text used for authentication, and
 * checks their structure.
 */
using System.Text;

namespace 青砚山;

/// <summary>拥有的异宝，和破碎后还能复原的异宝。</summary>
public sealed class 异宝数据() : 集合认证记录(认证标签.异宝, 初值: null)
{
    public List<存档异宝类> 已拥有 { get; set; } = [];
    public List<存档异宝类> 破碎库 { get; set; } = [];

    public override string 生成集合认证内容()
    {
        var 文 = new StringBuilder();
        添加(文.Append("owned:"), 已拥有);
        添加(文.Append("broken:"), 破碎库);
        return 文.ToString();

        static void 添加(StringBuilder 文, List<存档异宝类> 列表) =>
            文.添加列表(列表, '|', "-2147483648,0;", static (文, 项) => 文.Append($"{项.id},{项.等级};"));
    }

    /// <summary>
    /// Null entries and levels below 1 fail, and an ID may occur only once across both lists
    /// together.
    /// </summary>
    public override bool 验证集合结构() =>
        已拥有 is not null && 破碎库 is not null
        && 已拥有.Concat(破碎库).All(项 => 项 is { 等级: >= 1 })
        && 已拥有.Concat(破碎库).ToList().互不重复(项 => 项.id);
}
