/*
 * Keeps the red dots on the sign-in and privilege tabs, and registers an entry dot that lights
 * when either has something to claim.
 */
using Ink;

namespace 青砚山;

/// <summary>签到、特权卡和限购各占一页；页签上的红点说哪一页有东西可领。</summary>
public sealed class 活动面板 : 常新面板
{
    public Toggle 每日签到按钮 { get; set; } = null!;
    public Toggle 每日特权按钮 { get; set; } = null!;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记("活动", static () => 活动签到系统.是否有奖励可领取() || 特权卡.是否有奖励可领取());

    protected override void 刷新显示()
    {
        红点UI工具.显示(每日签到按钮.Node, 活动签到系统.是否有奖励可领取());
        红点UI工具.显示(每日特权按钮.Node, 特权卡.是否有奖励可领取());
    }
}
