/*
 * Stores a save's pending gift-code records and the IDs of completed ones, and supplies what the
 * base class needs to authenticate them: cleanup of old data, a text form of the contents, and
 * structural rules. The same type also serves as the per-account queue in preferences.
 */
using System.Text;

namespace 青砚山;

/// <summary>等待补发和已经补发的礼包码奖励。</summary>
public sealed class 兑换码补发数据() : 集合认证记录(认证标签.兑换码补发, 损坏: "兑换码补发记录完整性校验失败", 无效: "兑换码补发旧档数据无效")
{
    public List<兑换码待补发记录> 待补发列表 { get; set; } = [];
    public List<string> 已完成记录ID { get; set; } = [];

    /// <summary>四十位小写十六进制。</summary>
    static bool 是有效记录ID(string? 记录ID) => 记录ID is { Length: 40 } && 记录ID.All(char.IsAsciiHexDigitLower);

    /// <summary>
    /// An item named A with ID 7 and quantity 2 adds "|A:物品::7:2". Changing this format would
    /// invalidate signatures already stored.
    /// </summary>
    public static string 生成记录认证内容(兑换码待补发记录 记录)
    {
        var 文 = new StringBuilder($"{记录.记录ID}|{记录.账号ID}|{记录.礼包码?.Trim()}");
        foreach (兑换码待补发奖励 奖励 in 记录.奖励列表 ?? [])
        {
            if (奖励 is null) 文.Append("|null");
            else 文.Append($"|{奖励.物品名}:{奖励.游戏奖励类型}:{奖励.货币类型}:{奖励.游戏ID}:{奖励.数量}");
        }
        return 文.ToString();
    }

    protected override void 补全()
    {
        待补发列表 ??= [];
        已完成记录ID ??= [];
        // Filtering applies only before migration; afterwards bad entries stay in place for the
        // structure check to reject.
        if (已迁移集合完整性) return;
        已完成记录ID = [.. 已完成记录ID.Where(记录ID => !string.IsNullOrWhiteSpace(记录ID)).Distinct()];
        待补发列表 = [.. 待补发列表.Where(记录 => !string.IsNullOrEmpty(记录?.认证码) && !已完成记录ID.Contains(记录.记录ID!)).DistinctBy(记录 => 记录.记录ID)];
    }

    public override string 生成集合认证内容()
    {
        var 文 = new StringBuilder();
        // Sorting by ID makes the text independent of list order.
        foreach (兑换码待补发记录 记录 in (待补发列表 ?? []).OrderBy(记录 => 记录.记录ID, StringComparer.Ordinal))
        {
            文.Append($"{记录.记录ID}|{记录.账号ID}|{记录.礼包码?.Trim()}|");
            foreach (兑换码待补发奖励 奖励 in 记录.奖励列表 ?? [])
            {
                if (奖励 is null) 文.Append("null;");
                else 文.Append($"{奖励.物品名},{奖励.游戏奖励类型},{奖励.货币类型},{奖励.游戏ID},{奖励.数量};");
            }
            文.Append($"|{记录.认证码}#");
        }
        文.Append("done|");
        foreach (string 记录ID in (已完成记录ID ?? []).Order(StringComparer.Ordinal)) 文.Append($"{记录ID};");
        return 文.ToString();
    }

    /// <summary>
    /// Pending and completed IDs are checked as one list, so an ID present in both fails, as does a
    /// duplicate in either.
    /// </summary>
    public override bool 验证集合结构() =>
        待补发列表 is not null && 已完成记录ID is not null
        && 待补发列表.All(记录 => 记录 is { 奖励列表.Count: > 0 }
            && !string.IsNullOrEmpty(记录.账号ID) && !string.IsNullOrWhiteSpace(记录.礼包码)
            && 记录.签名有效 && 记录.奖励列表.All(奖励 => 奖励 is { 数量: > 0 }))
        && 待补发列表.Select(记录 => 记录.记录ID).Concat(已完成记录ID).ToList() is var 全部ID
        && 全部ID.All(是有效记录ID) && 全部ID.互不重复(记录ID => 记录ID);
}
