/*
 * Stores pill counts and alchemy experience, and supplies the text and structure check used for
 * authentication. 炼丹经验 is left out of that text, so it can change without a new signature.
 */
using System.Text;

namespace 青砚山;

/// <summary>丹药的服用、炼制次数和炼丹经验。经验不在认证之列。</summary>
public sealed class 丹药数据() : 集合认证记录(认证标签.丹药, 损坏: "丹药记录完整性校验失败", 无效: "丹药记录数据无效")
{
    const string 缺项 = "-2147483648,-1;";

    public List<存档丹药使用类> 已使用 { get; set; } = [];
    public List<存档丹药炼制类> 已炼制 { get; set; } = [];
    public int 炼丹经验 { get; set; }

    protected override void 补全()
    {
        // The setters accept null, so the lists are made usable again here.
        已使用 ??= [];
        已炼制 ??= [];
    }

    public override string 生成集合认证内容() => new StringBuilder("used:")
        .添加列表(已使用, '|', 缺项, static (文, 项) => 文.Append($"{项.物品ID},{项.使用次数};"))
        .Append("crafted:")
        .添加列表(已炼制, '|', 缺项, static (文, 项) => 文.Append($"{项.物品ID},{项.炼制次数};"))
        .ToString();

    /// <summary>
    /// IDs must be positive and unique within each list and counts not negative; a null entry fails
    /// too, because the property pattern does not match it.
    /// </summary>
    public override bool 验证集合结构() =>
        已使用 is not null && 已炼制 is not null
        && 已使用.All(项 => 项 is { 物品ID: > 0, 使用次数: >= 0 }) && 已使用.互不重复(项 => 项.物品ID)
        && 已炼制.All(项 => 项 is { 物品ID: > 0, 炼制次数: >= 0 }) && 已炼制.互不重复(项 => 项.物品ID);
}
