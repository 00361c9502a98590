/*
 * Keeps the delivered purchases that 小游戏积分购买 checks before paying, and gives the base record its
 * text to authenticate and its shape check.
 */
using System.Text;

namespace 青砚山;

/// <summary>积分商店已经送达的购买，使同一次不会送两回。</summary>
public sealed class 小游戏积分商店存档数据() : 集合认证记录(认证标签.小游戏积分商店, 损坏: "小游戏积分购买记录完整性校验失败", 无效: "小游戏积分购买记录无效")
{
    public List<小游戏积分已处理购买记录> 已处理购买 { get; set; } = [];

    protected override void 补全()
    {
        已处理购买 ??= [];
        if (!已迁移集合完整性) 已处理购买.RemoveAll(记录 => 记录 is null);
    }

    /// <summary>比版本信息来得晚，旧档里没有要作废的。</summary>
    internal override void 作废认证() { }

    public override string 生成集合认证内容()
    {
        var 文 = new StringBuilder();
        // Ordinal sorting makes the text independent of list order and of the machine's culture.
        foreach (小游戏积分已处理购买记录 项 in (已处理购买 ?? []).OrderBy(项 => 项.purchase_id, StringComparer.Ordinal))
            文.Append($"{项.purchase_id}|{项.product_id}|{项.catalog_version};");
        return 文.ToString();
    }

    /// <summary>
    /// purchase_id must be unique, as it is the key that prevents double delivery.
    /// </summary>
    public override bool 验证集合结构() =>
        已处理购买 is not null
        && 已处理购买.All(项 => 项 is { catalog_version: >= 1 } && 内容校验.是有效编号(项.purchase_id) && 内容校验.是有效编号(项.product_id))
        && 已处理购买.互不重复(项 => 项.purchase_id);
}
