using System.Text;

namespace 青砚山;

/// <summary>积分商店已经送达的购买，使同一次不会送两回。</summary>
public sealed class 小游戏积分商店存档数据() : 集合认证记录(认证标签.小游戏积分商店)
{
    public List<小游戏积分已处理购买记录> 已处理购买 { get; set; } = [];

    public override string 生成集合认证内容()
    {
        var 文 = new StringBuilder();
        foreach (var 项 in (已处理购买 ?? []).OrderBy(项 => 项.purchase_id, StringComparer.Ordinal))
            文.Append($"{项.purchase_id}|{项.product_id}|{项.catalog_version};");
        return 文.ToString();
    }

    public override bool 验证集合结构() =>
        已处理购买 is not null
        && 已处理购买.All(项 => 项 is { catalog_version: >= 1 } && 认证文本.是有效编号(项.purchase_id) && 认证文本.是有效编号(项.product_id))
        && 已处理购买.互不重复(项 => 项.purchase_id);
}
