/*
 * Shows today's sign-in, a second helping for watching an ad, and the next four cumulative
 * rewards. Direct claims go through 活动签到系统; an accepted one redraws the panel and pops up what was
 * received.
 */
using Ink;

namespace 青砚山;

/// <summary>今天的签到，和攒够天数的奖励。</summary>
public sealed class 活动签到面板 : 常新面板
{
    const int 累计奖励显示数量 = 4;

    public Text 每日签到天数文本 { get; set; } = null!;
    public 奖励格组 签到奖励列表 { get; set; } = null!;
    public Button 签到按钮 { get; set; } = null!;
    public Button 广告领取按钮 { get; set; } = null!;
    public Node 累计奖励列表 { get; set; } = null!;

    protected override void OnCreated()
    {
        签到奖励列表.显示(活动签到系统.每日签到奖励);
        签到按钮.Clicked = 领取普通签到奖励;
        广告领取按钮.Clicked = static () => 广告按钮.问(广告位.活动签到, 活动签到系统.请求签到广告);
    }

    protected override void 刷新显示()
    {
        刷新累计奖励列表();
        每日签到天数文本.Value = $"已签到:{数值显示工具.格式化(快捷_存档.存档.活动签到.累计签到天数)}天";
        签到按钮.显示领取(活动签到系统.今日已签到 ? "已签到" : "签到", !活动签到系统.今日已签到);
        广告领取按钮.显示领取(活动签到系统.今日广告已领取 ? "已领取" : "再领一次", !活动签到系统.今日广告已领取, 看广告: true);
    }

    void 刷新累计奖励列表()
    {
        long 天数 = 快捷_存档.存档.活动签到.已领取累计奖励天数;
        // Feeds each result into the next lookup, starting from the last claimed tier. If tiers
        // stood at 7, 14, 21, 28 and 35 days with 7 claimed, the rows would be 14, 21, 28 and 35.
        long[] 各档 = [.. Enumerable.Range(0, 累计奖励显示数量).Select(_ => 天数 = 活动签到系统.获取下一累计奖励天数(天数))];
        累计奖励列表.铺开(各档, (行, 一档) => 行.Get<累计签到行>()!.显示(一档, () => 领取累计签到奖励(一档)));
    }

    void 领取普通签到奖励()
    {
        if (活动签到系统.领取普通签到奖励()) 领到了(活动签到系统.每日签到奖励);
    }

    void 领取累计签到奖励(long 天数)
    {
        // A refusal points the player to the tier that has to be claimed first.
        if (活动签到系统.领取累计签到奖励(天数)) 领到了(活动签到系统.获取累计奖励(天数));
        else UI管理器.文本提示($"先领取累计签到{活动签到系统.下一累计奖励天数}天的奖励");
    }

    void 领到了(IReadOnlyCollection<奖励数据> 所得)
    {
        刷新显示();
        UI管理器.显示奖励面板(所得);
    }
}
