/*
 * Shows the player's VIP level and experience, and pages through the perks and gifts of each level
 * by button or swipe. 切换查看等级 moves the viewed level and writes what depends on it, then calls 刷新显示
 * for what depends on the save. The base class repeats only that second part while the panel is
 * open.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>现在的 VIP 等级和经验；左右翻看每一级的特权和福利。</summary>
public sealed class VIP面板 : 常新面板, IPress
{
    const float 滑动切换阈值 = 80;

    int 当前查看VIP等级;

    public Text 当前VIP等级文本 { get; set; } = null!;
    public Text 下一级VIP等级文本 { get; set; } = null!;
    public Slider VIP经验滑动条 { get; set; } = null!;
    public Text VIP经验文本 { get; set; } = null!;
    public Text 广告说明文本 { get; set; } = null!;
    public Text 每日福利标题 { get; set; } = null!;
    public Text VIP特权等级标题 { get; set; } = null!;
    public Text VIP特权文本 { get; set; } = null!;
    public Button 上一级按钮 { get; set; } = null!;
    public Button 下一级按钮 { get; set; } = null!;
    public 奖励格组 奖励物品列表 { get; set; } = null!;
    public Button 领取每日奖励按钮 { get; set; } = null!;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记("VIP福利", static () => VIP.可领取每日奖励);

    protected override void OnCreated()
    {
        上一级按钮.Clicked = () => 切换查看等级(当前查看VIP等级 - 1);
        下一级按钮.Clicked = () => 切换查看等级(当前查看VIP等级 + 1);
        领取每日奖励按钮.Clicked = 领取;
        // The viewed level is still 0 and the clamp gives at least 1, so this first call gets past
        // the equality check and fills the panel.
        切换查看等级(VIP.VIP等级);
    }

    /// <summary>往左滑看下一级，往右滑看上一级。</summary>
    public void OnRelease(Pointer pointer)
    {
        Vector2 滑动 = Node.ToLocal(pointer.Point) - Node.ToLocal(pointer.PressedAt);
        // A swipe must be at least 80 wide and no less wide than tall: (-100, 40) goes one level
        // up, (100, 120) does nothing.
        if (Math.Abs(滑动.X) >= Math.Max(滑动切换阈值, Math.Abs(滑动.Y))) 切换查看等级(当前查看VIP等级 - Math.Sign(滑动.X));
    }

    protected override void 刷新显示()
    {
        int 等级 = VIP.VIP等级;
        bool 满级 = 等级 == VIP.最大VIP等级;
        VIP等级信息 下一级 = VIP.获取VIP等级信息(等级 + 1);
        当前VIP等级文本.Value = $"当前等级：{VIP.当前等级信息.名称}";
        下一级VIP等级文本.Value = 满级 ? "已满级" : $"下一等级：{下一级.名称}";
        VIP经验文本.Value = $"经验：{VIP.VIP经验}/{下一级.经验阈值}";
        VIP经验滑动条.Value = VIP.VIP经验 / (double)下一级.经验阈值;
        广告说明文本.Value = $"有效广告+1点VIP经验\n每个有效广告+{VIP.每个广告积分}广告积分卷\n每日有效广告为{VIP.每日有效广告}个，每日看{广告奖励系统.每日免广告所需观看次数}个广告当天免广告。\n当前有效广告:{VIP.今日有效广告}/{VIP.每日有效广告}";

        // A claim pays for the player's own level, whichever is being viewed, so the title says so
        // when the two differ.
        每日福利标题.Value = 当前查看VIP等级 == 等级 ? "每日福利" : $"{VIP.获取VIP等级信息(当前查看VIP等级).名称}的每日福利；现在领的是{VIP.当前等级信息.名称}的";
        领取每日奖励按钮.显示领取(VIP.可领取每日奖励 ? "领取每日福利" : "今日已领取", VIP.可领取每日奖励);
    }

    void 切换查看等级(int 等级)
    {
        等级 = Math.Clamp(等级, 1, VIP.最大VIP等级);
        if (等级 == 当前查看VIP等级) return;
        当前查看VIP等级 = 等级;
        VIP等级信息 信息 = VIP.获取VIP等级信息(等级);
        VIP特权等级标题.Value = $"{信息.名称} 特权:";
        // Levels count from 1, the perk texts from 0.
        VIP特权文本.Value = VIP.VIP特权信息[等级 - 1];
        奖励物品列表.显示(信息.每日奖励);
        上一级按钮.Interactable = 等级 > 1;
        下一级按钮.Interactable = 等级 < VIP.最大VIP等级;
        刷新显示();
    }

    void 领取()
    {
        // Read before the claim, so the reward panel lists the gifts of the level held when the
        // button was pressed.
        IReadOnlyList<奖励数据> 奖励列表 = VIP.当前等级信息.每日奖励;
        if (!VIP.尝试领取每日VIP奖励()) return;
        刷新显示();
        UI管理器.显示奖励面板(奖励列表);
    }
}
