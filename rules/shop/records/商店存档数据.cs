/*
 * Saved market state, together with the text used to authenticate it and the rules that decide
 * whether it is valid. 补全 turns null lists into empty ones, while 生成集合认证内容 copes with null lists
 * by itself and 验证集合结构 rejects them. A new saved field needs a place in the text, and in the
 * validation if its range matters.
 */
using System.Text;

namespace 青砚山;

/// <summary>妖市的等级、当天的商品和掉过妖市石的里程碑。</summary>
public sealed class 商店存档数据() : 集合认证记录(认证标签.商店, 损坏: "妖市库存完整性校验失败", 无效: "妖市库存数据无效")
{
    public const int 最多商品数 = 20;

    public int 妖市等级 { get; set; } = 1;
    /// <summary>旧档存在这里的妖市石，妖市会把它移进背包。</summary>
    public int 妖市石 { get; set; }
    public string 妖市刷新日期 { get; set; } = "";
    public int 妖市今日刷新次数 { get; set; }
    public List<int> 妖市石已掉落里程碑 { get; set; } = [];
    public List<妖市商品存档> 妖市商品列表 { get; set; } = [];
    public bool 妖市商品已生成 { get; set; }

    protected override void 补全()
    {
        妖市石已掉落里程碑 ??= [];
        妖市商品列表 ??= [];
    }

    public override string 生成集合认证内容()
    {
        // Field order and separators shape the result, so changing either gives a different text
        // for the same saved data.
        var 文 = new StringBuilder($"{妖市等级},{妖市石},{妖市刷新日期},{妖市今日刷新次数},{妖市商品已生成.数位()}|");
        // A null list writes -1 and an empty one 0, which keeps the two apart.
        文.Append(妖市石已掉落里程碑?.Count ?? -1).Append(':');
        // Sorted, so milestones 3, 1 and 1, 3 give the same text; goods keep their order and carry
        // their index, because their position matters.
        foreach (int 里程碑 in (妖市石已掉落里程碑 ?? []).Order()) 文.Append($"{里程碑};");
        文.Append('|').Append(妖市商品列表?.Count ?? -1).Append(':');
        foreach (var (序号, 商品) in (妖市商品列表 ?? []).Index())
        {
            if (商品 is null) 文.Append("null;");
            else 文.Append($"{序号},{商品.商品模板ID},{商品.目标ID},{商品.数量},{商品.折扣百分比},{商品.已售出.数位()};");
        }
        return 文.ToString();
    }

    /// <summary>
    /// The level is bounded by the config table that 妖市下一级 indexes. Goods may be present only once
    /// 妖市商品已生成 is set, and 20 of them pass while 21 fail.
    /// </summary>
    public override bool 验证集合结构() =>
        妖市等级 >= 1 && 妖市等级 <= 妖市等级配置表.全部.Count && 妖市石 >= 0 && 妖市今日刷新次数 >= 0
        && 妖市石已掉落里程碑 is not null && 妖市石已掉落里程碑.All(里程碑 => 里程碑 > 0) && 妖市石已掉落里程碑.互不重复(里程碑 => 里程碑)
        && 妖市商品列表 is { Count: <= 最多商品数 } && (妖市商品已生成 || 妖市商品列表.Count == 0)
        && 妖市商品列表.All(商品 => 商品 is { 商品模板ID: >= 1, 目标ID: >= 0, 数量: >= 1, 折扣百分比: 50 or 60 or 70 or 80 or 90 or 100 });
}
