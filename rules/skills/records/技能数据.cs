/*
 * Holds the owned skills as an authenticated save record: the list is turned into text for the
 * base class's check code, and separate checks cover ranges, duplicates and unknown IDs.
 */
using System.Text;

namespace 青砚山;

/// <summary>已拥有的技能。</summary>
public sealed partial class 技能数据() : 集合认证记录(认证标签.人物技能, 损坏: "人物技能集合完整性校验失败", 无效: "人物技能数据无效")
{
    /// <summary>神速：只在商店出售，新游戏自带。</summary>
    public const int 商店专属神速技能ID = 1077;

    public List<存档技能类> 已拥有 { get; set; } = [];

    protected override void 补全() => 已拥有 ??= [];

    /// <summary>
    /// The catalogue lookup runs only when the base check reports no error.
    /// </summary>
    protected override string? 校验() => base.校验()
        ?? (已拥有.Any(技能 => 技能名录.查找(技能.技能ID) is null) ? "已拥有技能中存在未知技能ID" : null);

    /// <summary>
    /// Skill 2009 at level 3 with 2 spare books is written as "2009,3,2;". Changing this layout
    /// makes codes already saved stop matching.
    /// </summary>
    public override string 生成集合认证内容() => new StringBuilder()
        .添加列表(已拥有, '|', "-2147483648,-1,-1;", static (文, 项) => 文.Append($"{项.技能ID},{项.技能等级},{项.技能数量};"))
        .ToString();

    public override bool 验证集合结构() =>
        已拥有 is not null
        && 已拥有.All(项 => 项 is { 技能ID: > 0, 技能等级: >= 1 and <= 技能成长.最高等级, 技能数量: >= 0 })
        && 已拥有.互不重复(项 => 项.技能ID);
}
