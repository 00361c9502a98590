/*
 * Fills one achievement row from its current state and wires the claim. The row's own button and
 * the small claim button share one action, supplied by 成就UI, and both work only while the reward
 * can be claimed.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一个成就。可以领的时候，按哪里都领。</summary>
public sealed class 成就行 : Behaviour
{
    public Image 图标 { get; set; } = null!;
    public Text 名称 { get; set; } = null!;
    public Text 点数 { get; set; } = null!;
    public Text 介绍 { get; set; } = null!;
    public Text 进度 { get; set; } = null!;
    public Button 领取 { get; set; } = null!;

    public void 显示(成就配置定义 成就, Action 领取成就)
    {
        bool 可领取 = 成就系统.是否可领取(成就.ID);
        图标.Sprite = 游戏图标.获取成就图标(成就系统.获取成就系列首个ID(成就.ID));
        (名称.Value, 点数.Value, 介绍.Value) = (成就.名称, $"+{成就.奖励成就点}成就点", 成就.描述);
        // Claimable is tested first, so a reached achievement shows 已领取 only once nothing is left
        // to claim; before that the progress is shown.
        进度.Value = 可领取 ? "已完成" : 成就系统.是否已达成(成就.ID) ? "已领取" : $"{成就系统.检查成就条件(成就)}";
        进度.Color = 可领取 ? 色板.词缀[0] : 色板.墨;
        进度.Node.Position = 进度.Node.Position with { X = 可领取 ? -206 : -30 }; // 让开按钮
        领取.Node.Active = 可领取;
        Button 整行 = Node.Get<Button>()!;
        整行.Interactable = 可领取;
        整行.Clicked = 领取.Clicked = 领取成就;
        红点UI工具.显示(领取.Node, 可领取, 偏移: new(14, 6));
    }
}
