/*
 * Stores owned and broken treasures and renders both as text for the integrity check. 验证集合结构
 * demands known ids, levels within range and no id twice. Data not yet migrated is first brought
 * into that shape by 修正旧记录, then handed to the base class.
 */
using System.Text;

namespace 青砚山;

/// <summary>拥有的异宝，和破碎后还能复原的异宝。</summary>
public sealed class 异宝数据() : 集合认证记录(认证标签.异宝, 损坏: "异宝集合完整性校验失败", 无效: "异宝集合完整性校验失败", 初值: null)
{
    public List<存档异宝类> 已拥有 { get; set; } = [];
    public List<存档异宝类> 破碎库 { get; set; } = [];

    protected override void 补全()
    {
        已拥有 ??= [];
        破碎库 ??= [];
    }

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
    /// The lists are checked as one, so an id may not be both owned and broken.
    /// </summary>
    public override bool 验证集合结构() =>
        已拥有 is not null && 破碎库 is not null
        && 已拥有.Concat(破碎库).ToList() is var 全部
        && 全部.All(有效) && 全部.互不重复(项 => 项.id);

    /// <summary>旧记录直接签上；认不出、重复或超出等级上限的先修好，否则下次读档会被拒绝。</summary>
    public override bool 确保集合完整性已迁移()
    {
        if (!已迁移集合完整性) 修正旧记录();
        return base.确保集合完整性已迁移();
    }

    void 修正旧记录()
    {
        var 已见 = new HashSet<int>();
        // 已见 is shared and the owned list goes first, so a treasure found in both stays owned.
        已拥有 = 修正(已拥有);
        破碎库 = 修正(破碎库);

        List<存档异宝类> 修正(List<存档异宝类>? 列表)
        {
            var 留下 = new List<存档异宝类>();
            foreach (存档异宝类 项 in 列表 ?? [])
            {
                if (项 is null || 异宝配置库.根据ID获取(项.id) is not { } 配置 || !已见.Add(项.id)) continue;
                项.等级 = Math.Clamp(项.等级, 1, 配置.上限等级);
                留下.Add(项);
            }
            return 留下;
        }
    }

    static bool 有效(存档异宝类? 项) =>
        项 is { 等级: >= 1 } && 异宝配置库.根据ID获取(项.id) is { } 配置 && 项.等级 <= 配置.上限等级;
}
