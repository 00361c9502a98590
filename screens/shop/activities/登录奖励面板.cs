/*
 * Shows the login rewards day by day, each with a plain and an ad claim. Choosing a tab sets 当前天数,
 * fills both lists and redraws; the two claim buttons then act on that day.
 */
using Ink;

namespace 青砚山;

/// <summary>头七个登录日的奖励，选一天来看。</summary>
public sealed class 登录奖励面板 : 常新面板
{
    /// <summary>
    /// Counts from zero and indexes both reward tables, so the first day is 0.
    /// </summary>
    int 当前天数;

    /// <summary>七个页签，从第一天起。</summary>
    public Node 天数选择 { get; set; } = null!;
    public 奖励格组 普通奖励列表 { get; set; } = null!;
    public Button 普通领取按钮 { get; set; } = null!;
    public 奖励格组 广告奖励列表 { get; set; } = null!;
    public Button 广告领取按钮 { get; set; } = null!;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记("登录奖励", 登录奖励系统.是否有奖励可领取);

    protected override void OnCreated()
    {
        天数选择.打开时(切换天数);
        普通领取按钮.Clicked = 领取普通奖励;
        广告领取按钮.Clicked = 领取广告奖励;
    }

    protected override void OnFirstFrame() => 切换天数(0);

    void 切换天数(int 天)
    {
        当前天数 = 天;
        普通奖励列表.显示(登录奖励系统.普通奖励表[天]);
        广告奖励列表.显示(登录奖励系统.广告奖励表[天]);
        刷新显示();
    }

    protected override void 刷新显示()
    {
        foreach ((int 天, Node 页签) in 天数选择.Children.Index())
        {
            红点UI工具.显示(页签, 登录奖励系统.可领取(天), 尺寸: 32, 偏移: new(-4, 2));
            // The mark needs both claims; with only the plain one taken it stays off.
            页签.Find("已领")!.Active = 登录奖励系统.已领取(天) && 登录奖励系统.广告已领取(天);
        }
        显示(普通领取按钮, 登录奖励系统.已领取(当前天数), "领取奖励", 看广告: false);
        显示(广告领取按钮, 登录奖励系统.广告已领取(当前天数), "广告领取", 看广告: true);
    }

    void 显示(Button 按钮, bool 已领取, string 领取, bool 看广告)
    {
        bool 当前奖励已解锁 = 登录奖励系统.已解锁(当前天数);
        // Claimed is tested before locked. The button works only for an unlocked, unclaimed
        // reward.
        按钮.显示领取(已领取 ? "已领取" : 当前奖励已解锁 ? 领取 : "未解锁", 当前奖励已解锁 && !已领取, 看广告: 看广告);
    }

    void 领取普通奖励()
    {
        if (!登录奖励系统.领取(当前天数)) return;
        刷新显示();
        UI管理器.显示奖励面板(登录奖励系统.普通奖励表[当前天数]);
    }

    void 领取广告奖励()
    {
        // Keeps the day the player pressed on, so switching tabs before the ad is requested can't
        // change which day it is for.
        int 天 = 当前天数;
        广告按钮.问(广告奖励系统.获取确认文本(广告位.登录奖励), () => 登录奖励系统.请求登录奖励广告(天), 标题: "确认操作");
    }
}
