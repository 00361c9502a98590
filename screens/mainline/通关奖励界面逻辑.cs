/*
 * Lists the stage-clear rewards beside the contents of the selected one. Selecting a row or
 * claiming a reward changes 选中关卡 and redraws everything through 刷新显示.
 */
using Ink;

namespace 青砚山;

/// <summary>二十四个通关奖励：没领的在前，点一行看里面有什么。</summary>
public sealed class 通关奖励界面逻辑 : 常新面板
{
    /// <summary>空着就是头一行。</summary>
    int? 选中关卡;

    public Text 通关关卡文本 { get; set; } = null!;
    public Text 通关奖励文本 { get; set; } = null!;
    public Text 山顶文本 { get; set; } = null!;
    public 奖励格组 奖励列表容器 { get; set; } = null!;
    public Node 任务列表容器 { get; set; } = null!;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记("通关奖励", 通关奖励系统.是否有可领取奖励);

    protected override void 刷新显示()
    {
        通关关卡文本.Value = $"当前已通过关卡：{快捷_存档.存档.最高已通关大关卡}关";
        山顶文本.Value = 通关奖励系统.是否已领取(游戏数据.主线关卡上限) ? "已到山顶，奖励都领完了" : "";
        // False sorts before true and OrderBy is stable, so unclaimed rewards lead and each group
        // keeps its configured order.
        通关奖励节点配置[] 各节点 = [.. 通关奖励系统.获取所有奖励节点().OrderBy(节点 => 通关奖励系统.是否已领取(节点.关卡))];
        // 各节点[0] is evaluated even when a match exists, so the list must not be empty.
        通关奖励节点配置 选中 = 各节点.FirstOrDefault(节点 => 节点.关卡 == 选中关卡, 各节点[0]);
        任务列表容器.铺开(各节点, (行, 节点) =>
        {
            行.Name = $"通关所需关卡_{节点.关卡}";
            行.Get<通关奖励行>()!.显示(节点.关卡, 领取: () => 领取奖励(节点));
            Toggle 开关 = 行.Get<Toggle>()!;
            开关.SetSilently(节点 == 选中);
            开关.打开时(() => 选中节点(节点.关卡));
        });
        通关奖励文本.Value = 通关奖励系统.是否可领取(选中.关卡) ? "通关奖励(可领取)：" : "通关奖励(不可领取)：";
        奖励列表容器.显示(选中.奖励列表);
    }

    void 选中节点(int? 关卡)
    {
        选中关卡 = 关卡;
        刷新显示();
    }

    void 领取奖励(通关奖励节点配置 节点)
    {
        List<奖励数据> 所得 = 通关奖励系统.领取奖励(节点.关卡);
        if (所得.Count == 0) return;
        UI管理器.显示奖励面板(所得);
        // Clearing the selection moves on to the new first row after the claimed one sinks.
        选中节点(null);
    }
}
