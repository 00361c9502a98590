/*
 * Presents one 圣地 with its depth, cleared mark and the actions to enter, sweep or view rewards. 显示
 * fills the row and wires the buttons, and entering goes through the static 尝试进入副本.
 */
using Ink;

namespace 青砚山;

/// <summary>一处圣地：有多强，有多深，走通过没有。</summary>
public sealed class 圣地难度项 : Behaviour
{
    public Text 难度名称文本 { get; set; } = null!;
    public Text 难度等级文本 { get; set; } = null!;
    public Text 副本说明文本 { get; set; } = null!;
    public Text 秘境层数文本 { get; set; } = null!;
    public Node 是否通关图标 { get; set; } = null!;
    public Node 未通关 { get; set; } = null!;
    public Button 奖励按钮 { get; set; } = null!;
    public Button 扫荡按钮 { get; set; } = null!;
    public Button 进入按钮 { get; set; } = null!;

    public void 显示(妖族圣地难度 圣地)
    {
        难度名称文本.Value = $"【{圣地.难度名称}】";
        难度等级文本.Value = $"难度等级:{圣地.难度}\n(约{圣地.主线关卡}关主线BOSS)";
        副本说明文本.Value = 圣地.难度介绍;
        秘境层数文本.Value = $"秘境层数:{数值显示工具.转换中文数字(圣地.总层数)}层";
        // Entering needs a ticket; sweeping needs a ticket and an earlier clear. Missing either
        // greys the button.
        bool 已通关 = 妖族圣地副本系统.已通关(圣地.难度), 有门票 = 快捷_物品.是否拥有物品(物品编号.圣地门票);
        (是否通关图标.Active, 未通关.Active) = (已通关, !已通关);
        (扫荡按钮.Grey, 进入按钮.Grey) = (!已通关 || !有门票, !有门票);
        进入按钮.Clicked = () => 尝试进入副本(圣地);
        扫荡按钮.Clicked = () => 妖族圣地副本系统.扫荡副本(圣地.难度);
        奖励按钮.Clicked = () => 妖族圣地掉落详情面板.打开(圣地);
    }

    public static void 尝试进入副本(妖族圣地难度 圣地)
    {
        // A refused entry leaves the current screens open. After success the selection panel is
        // closed before the run's page is created.
        if (!妖族圣地副本系统.进入副本(圣地.难度)) return;
        UI管理器.关闭UI(UI管理器.点击关闭面板);
        UI管理器.创建UI(妖族圣地副本面板.副本UI名称);
    }
}
