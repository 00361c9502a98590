/*
 * Fills one cumulative sign-in row: 达成 picks the label, 轮到 the dot and the grey. A reached tier
 * not yet claimable reads "领取" but is grey.
 */
using Ink;

namespace 青砚山;

/// <summary>签到攒够这么多天得什么。</summary>
public sealed class 累计签到行 : Behaviour
{
    public Text 累计签到天数文本 { get; set; } = null!;
    public 奖励格组 签到奖励列表 { get; set; } = null!;
    public Button 签到按钮 { get; set; } = null!;

    public void 显示(long 天数, Action 领取)
    {
        bool 达成 = 活动签到系统.已达成(天数), 轮到 = 活动签到系统.可领取累计奖励(天数);
        累计签到天数文本.Value = $"累计签到:{数值显示工具.格式化(天数)}天";
        签到奖励列表.显示(活动签到系统.获取累计奖励(天数));
        签到按钮.显示(达成 ? "领取" : "未达成", 达成);
        签到按钮.Grey = !轮到;
        红点UI工具.显示(签到按钮.Node, 轮到, 尺寸: 30);
        签到按钮.Clicked = 领取;
    }
}
