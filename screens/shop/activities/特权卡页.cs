/*
 * Shows one privilege card and swaps its price button for a claim button once it is owned. Buying
 * passes a balance check and a confirm popup before 卡.购买; claiming calls 卡.领取 directly.
 */
using Ink;

namespace 青砚山;

/// <summary>一张特权卡：没有就买，有了天天来领。</summary>
public sealed class 特权卡页 : 常新面板
{
    /// <summary>「特权卡.各卡」里的第几张。</summary>
    public int 第几张 { get; set; }
    public Text 状态文本 { get; set; } = null!;
    public 奖励格组 每日奖励列表 { get; set; } = null!;
    public Button 领取按钮 { get; set; } = null!;
    public Button 价格按钮 { get; set; } = null!;
    public Text 价格文本 { get; set; } = null!;

    /// <summary>
    /// 第几张 has to be a valid index before OnCreated, which already reads the card.
    /// </summary>
    特权卡 卡 => 特权卡.各卡[第几张];

    protected override void OnCreated()
    {
        每日奖励列表.显示(卡.每日奖励);
        价格文本.Value = 数值显示工具.格式化(卡.价格);
        价格按钮.Clicked = 问要不要买;
        领取按钮.Clicked = 领取;
    }

    protected override void 刷新显示()
    {
        状态文本.Value = 卡.状态;
        价格按钮.Node.Active = !卡.拥有;
        价格按钮.Grey = 快捷_货币.妖晶 < 卡.价格;
        领取按钮.Node.Active = 卡.拥有;
        领取按钮.显示领取(卡.可领取 ? "领取" : "已领取", 卡.可领取);
    }

    void 问要不要买()
    {
        if (快捷_货币.够妖晶(卡.价格)) UI管理器.显示确认弹窗(卡.购买问句, 购买, 标题: $"购买{卡.名称}");
    }

    void 购买()
    {
        // The purchase can still be refused after the confirmation, so success is announced only
        // on true.
        if (!卡.购买()) return;
        刷新显示();
        UI管理器.文本提示($"{卡.名称}购买成功，今日奖励可领取");
    }

    void 领取()
    {
        if (!卡.领取()) return;
        刷新显示();
        UI管理器.显示奖励面板(卡.每日奖励);
    }
}
