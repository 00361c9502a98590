/*
 * Lists daily or permanent limited goods and sells them. A press checks the balance, asks, buys,
 * then redraws and shows the reward. Indices are meaningful only together with 每日.
 */
using Ink;

namespace 青砚山;

/// <summary>每日和永久两栏限购商品。</summary>
public sealed class 限购商店面板 : 常新面板
{
    public Toggle 每日按钮 { get; set; } = null!;
    public Toggle 永久按钮 { get; set; } = null!;
    public Node 商品列表 { get; set; } = null!;

    bool 每日 => 每日按钮.On;

    /// <summary>
    /// Redraws follow this toggle while 每日 reads the other, so the two have to switch together.
    /// </summary>
    protected override void OnCreated() => 永久按钮.Changed = _ => 刷新显示();

    protected override void OnShown()
    {
        base.OnShown();
        每日按钮.On = true;
    }

    protected override void 刷新显示()
    {
        // The values are product indices, not row positions; the permanent list comes in an order
        // of its own.
        int[] 次序 = 每日 ? [.. Enumerable.Range(0, 限购商店系统.每日商品.Count)] : 限购商店系统.永久商品次序;
        商品列表.铺开(次序, (行, 第几) => 行.Get<限购商品行>()!.显示(每日, 第几, () => 请求购买(第几)));
    }

    void 请求购买(int 第几)
    {
        限购商品 商品 = 限购商店系统.获取商品(每日, 第几);
        if (!快捷_货币.够妖晶(商品.现价)) return;
        string 名称 = 奖励样子.看(商品.内容).名称;
        UI管理器.显示确认弹窗($"是否消耗{商品.现价}妖晶购买{名称}×{商品.内容.数量}？", () => 执行购买(第几), 标题: "限购商店");
    }

    void 执行购买(int 第几)
    {
        奖励数据 内容 = 限购商店系统.获取商品(每日, 第几).内容;
        if (!限购商店系统.购买(每日, 第几)) return;
        刷新显示();
        UI管理器.显示奖励面板([内容]);
    }
}
