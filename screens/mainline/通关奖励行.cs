/*
 * Draws one reward row as claimable, claimed or not reached, and passes the claim click back to
 * the caller.
 */
using Ink;

namespace 青砚山;

/// <summary>通关奖励里的一行：要过哪一关，领了没有。</summary>
public sealed class 通关奖励行 : Behaviour
{
    public Text 说明 { get; set; } = null!;
    public Button 领取按钮 { get; set; } = null!;

    public void 显示(int 关卡, Action 领取)
    {
        bool 可领取 = 通关奖励系统.是否可领取(关卡), 已领取 = 通关奖励系统.是否已领取(关卡);
        // Claimable is tested first, then claimed; what remains is not reached.
        说明.Value = $"通关关卡：第{关卡}关（{(可领取 ? "<color=#00B050>已达成</color>" : 已领取 ? "已达成" : "未达成")}）";
        领取按钮.显示领取(可领取 ? "领取" : 已领取 ? "已领取" : "未通关", 可领取);
        领取按钮.Clicked = 领取;
    }
}
