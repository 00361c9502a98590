/*
 * Runs the shop screen and its tabs. Choosing a tab stores the shop type and redraws; 刷新显示
 * rebuilds goods, title, currency and the 妖市 bar from 商店系统. Pressing a product opens 商品详情脚本, whose
 * callback comes back to 购买商品回调 to buy by the current shop's rules.
 */
using Ink;
using static 青砚山.数值显示工具;

namespace 青砚山;

/// <summary>四家商店，一家一个页签。点一件商品细看，再决定买几份。</summary>
public sealed class 商店UI : 常新面板
{
    public 商店类型 当前商店类型 { get; private set; }

    public Text 商店标题文本 { get; set; } = null!;
    /// <summary>页签的次序就是商店的次序。</summary>
    public Node 商店类别列表 { get; set; } = null!;
    public Image 当前货币图标 { get; set; } = null!;
    public Text 当前货币数量文本 { get; set; } = null!;
    public Node 妖晶广告按钮 { get; set; } = null!;
    /// <summary>这种货币怎样来。</summary>
    public Text 来处文本 { get; set; } = null!;

    public Node 妖市栏 { get; set; } = null!;
    public Text 妖市等级文本 { get; set; } = null!;
    public Button 妖市升级按钮 { get; set; } = null!;
    public Button 妖市刷新按钮 { get; set; } = null!;
    public Text 妖市刷新所需妖晶文本 { get; set; } = null!;

    public ScrollView 商店物品列表 { get; set; } = null!;
    public Node 商品容器 { get; set; } = null!;
    public Text 卖完了文本 { get; set; } = null!;

    protected override void OnCreated()
    {
        // The tab's position is cast to 商店类型, so tabs and enum values have to keep the same order.
        商店类别列表.打开时(第几家 => 商店商品展示((商店类型)第几家));
        妖市刷新按钮.Clicked = 问要不要刷新妖市;
        妖市升级按钮.Clicked = 问要不要升级妖市;
        刷新显示();
    }

    void 商店商品展示(商店类型 类型)
    {
        当前商店类型 = 类型;
        // Otherwise a new shop would open at the place the last one was scrolled to.
        商店物品列表.ScrollTo(default);
        刷新显示();
    }

    protected override void 刷新显示()
    {
        商店物品生成(商店系统.获取商品(当前商店类型));
        商店标题文本.Value = 当前商店类型 == 商店类型.神秘商店 ? "技能商店" : $"{当前商店类型}";
        商店货币类型 货币 = 当前商店类型 switch
        {
            商店类型.神秘商店 => 商店货币类型.内力精华,
            商店类型.积分商店 => 商店货币类型.广告积分,
            _ => 商店货币类型.妖晶,
        };
        当前货币图标.Sprite = Resources.Sprite($"图标/货币/{货币}");
        当前货币数量文本.Value = $"{货币}:{格式化(商店系统.获取货币数量(货币))}";
        妖晶广告按钮.Active = 当前商店类型 == 商店类型.妖晶商店;
        来处文本.Value = 货币 switch
        {
            商店货币类型.内力精华 => "分解技能书得内力精华",
            商店货币类型.广告积分 => $"看广告得积分，每天前{VIP.每日有效广告}段各{VIP.每个广告积分}",
            _ => "",
        };
        更新妖市面板();
    }

    void 商店物品生成(IReadOnlyList<商店商品实例> 各件)
    {
        // Pairs each product with its position, since 购买妖市商品 needs both.
        商品容器.铺开([.. 各件.Index()], (格, 项) => 格.Get<商品脚本>()!.显示(项.Item, () => 打开详情(项.Index, 项.Item)));
        卖完了文本.Node.Active = 各件.Count == 0;
    }

    void 更新妖市面板()
    {
        妖市栏.Active = 当前商店类型 == 商店类型.妖市商店;
        // The levels, prices and reasons below concern only 妖市, so the other shops stop here.
        if (!妖市栏.Active) return;
        妖市等级文本.Value = $"妖市等级：{商店系统.获取妖市等级()}";
        // Null means the upgrade can go ahead; any text is the reason it can't and turns the
        // button grey.
        string? 为何不能升级 = 商店系统.为何不能升级妖市;
        妖市升级按钮.显示("升级", 商店系统.妖市下一级 != null, 为何不能升级);
        妖市升级按钮.Grey = 为何不能升级 != null;
        int 刷新价格 = 商店系统.获取妖市刷新价格();
        妖市刷新按钮.Grey = 快捷_货币.妖晶 < 刷新价格;
        妖市刷新所需妖晶文本.Value = $"妖晶*{格式化(刷新价格)}";
    }

    void 打开详情(int 商品索引, 商店商品实例 商品)
    {
        商店货币类型 货币 = 商品.模板.货币类型;
        // The balance function keeps this product's currency. 妖市 goods are sold whole, so their
        // amount stays at one.
        商品详情脚本.打开(商品.内容(), 商品.计算总价(), $"{货币}", () => 商店系统.获取货币数量(货币),
            整件卖: 当前商店类型 == 商店类型.妖市商店, 购买次数 => 购买商品回调(商品索引, 商品, 购买次数));
    }

    void 购买商品回调(int 商品索引, 商店商品实例 商品, int 购买次数)
    {
        // 妖市 buys by position and ignores the count, while the other shops take the number of
        // portions.
        奖励数据? 所得 = 当前商店类型 == 商店类型.妖市商店
            ? 商店系统.购买妖市商品(商品索引, 商品)
            : 商店系统.购买固定商店商品(商品, 购买次数);
        // Null means nothing was bought, so no reward is shown.
        if (所得 != null) UI管理器.显示奖励面板([所得]);
        // The shop may have been closed by now, and a destroyed screen must not be redrawn.
        if (Node.IsAlive()) 刷新显示();
    }

    void 问要不要刷新妖市() =>
        UI管理器.显示确认弹窗($"是否消耗 {格式化(商店系统.获取妖市刷新价格())} 妖晶刷新妖市商品？", () =>
        {
            if (商店系统.刷新妖市商品()) 刷新显示();
        });

    void 问要不要升级妖市()
    {
        // At the top level there is no next one and nothing to ask.
        if (商店系统.妖市下一级 is not { } 下一级) return;
        string 要花 = $"消耗妖市石/已有妖市石：{下一级.升级需要妖市石}/{快捷_物品.获取物品数量(物品编号.妖市石)}\n消耗妖晶/已有妖晶：{格式化(下一级.升级需要妖晶)}/{格式化(快捷_货币.妖晶)}";
        UI管理器.显示确认弹窗($"是否升级妖市到等级 {下一级.等级}？\n{要花}", () =>
        {
            // The confirmed upgrade may still be refused, and then the screen stays as it is.
            if (商店系统.解锁妖市等级()) 刷新显示();
        });
    }
}
