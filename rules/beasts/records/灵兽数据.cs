/*
 * Stores owned beasts in a collection whose signature covers each beast's own skill-list code.
 * Signing therefore runs from the inside out: beasts first, then the collection. Changing a name,
 * lock or deployment also changes the signed content.
 */
using System.Text;

namespace 青砚山;

/// <summary>拥有的灵兽，至多一只出战。</summary>
public sealed class 灵兽数据() : 集合认证记录(认证标签.灵兽, 损坏: "灵兽拥有列表完整性校验失败", 无效: "灵兽拥有列表数据无效")
{
    public List<灵兽基类> 灵兽列表 { get; set; } = [];

    protected override void 补全()
    {
        灵兽列表 ??= [];
        // Null entries go first, because the loops here use each beast without a check.
        灵兽列表.RemoveAll(兽 => 兽 is null);
        foreach (灵兽基类 兽 in 灵兽列表) 兽.补全();
    }

    /// <summary>
    /// Checks each beast first, so the message can name the one that failed.
    /// </summary>
    protected override string? 校验() =>
        灵兽列表.Find(兽 => !兽.验证技能列表完整性()) is { } 坏的 ? $"灵兽 {坏的.灵兽ID} 的技能列表完整性校验失败" : base.校验();

    internal override void 作废认证()
    {
        base.作废认证();
        // Copes with a null list and null entries, so it does not depend on 补全.
        foreach (灵兽基类 兽 in 灵兽列表 ?? []) 兽?.作废认证();
    }

    protected override void 重新签名()
    {
        foreach (灵兽基类 兽 in 灵兽列表) 兽.重新签名();
        base.重新签名();
    }

    public override string 生成集合认证内容() => new StringBuilder()
        .添加列表(灵兽列表, '|', "null;", static (文, 兽) =>
            文.Append($"{兽.灵兽ID},{兽.灵兽名称},{兽.是否出战.数位()},{兽.是否锁定.数位()},{兽.技能列表认证码};"))
        .ToString();

    public override bool 验证集合结构() =>
        灵兽列表 is not null
        && 灵兽列表.All(兽 => 兽 is { 灵兽ID: > 0 } && 兽.验证技能列表完整性())
        && 灵兽列表.互不重复(兽 => 兽.灵兽ID)
        && 灵兽列表.Count(兽 => 兽.是否出战) <= 1;

    /// <summary>新得的灵兽还没有技能列表的认证码，而集合的认证内容要用到它。</summary>
    public override void 更新集合认证码()
    {
        // Only beasts without a skill-list code are handled here.
        foreach (灵兽基类 兽 in 灵兽列表)
            if (兽 is { 已迁移技能列表完整性: false }) 兽.确保技能列表完整性已迁移();
        base.更新集合认证码();
    }

    /// <summary>没有指定谁出战时，是第一只。</summary>
    public 灵兽基类? 获取出战灵兽() => 灵兽列表.Find(兽 => 兽.是否出战) ?? 灵兽列表.FirstOrDefault();
}
