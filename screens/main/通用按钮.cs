/*
 * Wires the round buttons beside the battle view from one table. The first frame attaches clicks
 * and greys the buttons whose panel does not exist, and a timer refreshes the red dots every
 * second for rows that name a function.
 */
using Ink;

namespace 青砚山;

/// <summary>战斗画面两侧的圆章按钮。</summary>
public sealed class 通用按钮 : Behaviour
{
    /// <summary>界面是名录里的名字，或预制体的路径；红点是功能的名字。</summary>
    static readonly (string 按钮, string 界面, string? 红点)[] 各按钮 = [
        ("关卡选择按钮", "关卡总面板", null),
        ("进入副本按钮", "进入副本按钮", null),
        ("离线收益按钮", "离线收益面板", "离线收益"),
        ("VIP福利按钮", "VIP面板", "VIP福利"),
        ("通关奖励按钮", "通关奖励界面", "通关奖励"),
        ("设置按钮", "设置面板", null),
        ("百晓生按钮", "百科面板", null),
        ("登录奖励按钮", "登录奖励面板", "登录奖励"),
        ("神迹按钮", "神迹面板", "神迹"),
        ("活动按钮", "预制体/活动/活动面板", "活动"),
        ("渠道按钮", "预制体/渠道活动/渠道活动面板", null)];

    限速 下次红点刷新时间 = new(1);

    protected override void OnFirstFrame()
    {
        // Buttons absent from the scene are skipped, and greying is decided once here, not on
        // later refreshes.
        foreach ((string 名, string 界面, _) in 各按钮)
            if (Node.Find<Button>(名) is { } 钮) (钮.Clicked, 钮.Grey) = (() => 打开(界面), !功能开放.有界面(界面));
    }

    protected override void OnUpdate()
    {
        if (下次红点刷新时间.放行()) 刷新红点();
    }

    void 刷新红点()
    {
        foreach ((string 名, _, string? 功能) in 各按钮)
            if (功能 != null && Node.Find(名) is { } 钮) 红点UI工具.显示(钮, 功能红点.有(功能), 偏移: new(-0.6f, -1.8f));
    }

    static void 打开(string 界面)
    {
        // Rows without a panel, such as 进入副本按钮, end here with a notice instead of opening
        // anything.
        if (!功能开放.可以打开(界面)) return;
        Log.Info("打开{0}", 界面);
        UI管理器.创建点击关闭面板(界面名录.路径(界面));
    }
}
