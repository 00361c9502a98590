/*
 * Records which server grants this save has received, so the claiming code can recognise a repeat
 * by its ID. It also flags a new save whose past grants must still be fetched.
 */
using System.Text;

namespace 青砚山;

/// <summary>服务器发放过、已经领进这份存档的奖励，使同一份不会领两次。</summary>
public sealed class 自建CDK存档数据() : 集合认证记录(认证标签.自建CDK, 损坏: "自建CDK记录完整性校验失败", 无效: "自建CDK旧档数据无效")
{
    public List<自建CDK已处理记录> 已处理奖励 { get; set; } = [];
    /// <summary>新建的存档还要把账号从前的礼包领回来。</summary>
    public bool 新档历史奖励待恢复 { get; set; }

    static bool 有效SHA256(string? value) => value is { Length: 64 } && value.All(char.IsAsciiHexDigitLower);

    internal override void 开局() => 新档历史奖励待恢复 = true;

    protected override void 补全()
    {
        已处理奖励 ??= [];
        if (!已迁移集合完整性) 已处理奖励.RemoveAll(记录 => 记录 is null);
    }

    public override string 生成集合认证内容()
    {
        var 文 = new StringBuilder();
        // Ordered by grant ID so that the same set gives the same text in whatever order it was
        // received.
        foreach (自建CDK已处理记录 项 in (已处理奖励 ?? []).OrderBy(项 => 项.grant_id, StringComparer.Ordinal))
            文.Append($"{项.grant_id}|{项.rewards_hash}|{项.grant_version};");
        return 文.ToString();
    }

    /// <summary>
    /// Each record needs a valid, unique ID, a version of at least 1 and a 64-digit lowercase hash.
    /// </summary>
    public override bool 验证集合结构() =>
        已处理奖励 is not null
        && 已处理奖励.All(项 => 项 is { grant_version: >= 1 } && 内容校验.是有效编号(项.grant_id) && 有效SHA256(项.rewards_hash))
        && 已处理奖励.互不重复(项 => 项.grant_id);
}
