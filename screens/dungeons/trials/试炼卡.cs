/*
 * Draws one trial card from the save record and the configuration of the given difficulty. 显示
 * rewrites the card on each call and sets no handlers; 试炼之地副本选择面板 wires the buttons and calls it
 * again after a change.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>试炼之地的一张卡：难度、给什么、今天还有几次。</summary>
public sealed class 试炼卡 : Behaviour
{
    public Text 难度显示文本 { get; set; } = null!;
    public Text 敌情文本 { get; set; } = null!;
    public 奖励格组 奖励列表 { get; set; } = null!;
    public Text 挑战次数文本 { get; set; } = null!;
    public Button 减少难度按钮 { get; set; } = null!;
    public Button 增加难度按钮 { get; set; } = null!;
    public Button 挑战按钮 { get; set; } = null!;
    public Button 扫荡按钮 { get; set; } = null!;
    public Button 广告增加次数按钮 { get; set; } = null!;
    public Text 开放前 { get; set; } = null!;
    public Node 开放后 { get; set; } = null!;

    public void 显示(试炼之地副本类型 类型, int 难度)
    {
        试炼之地存档数据 记录 = 快捷_存档.存档.试炼之地;
        试炼之地难度配置 配置 = 试炼之地配置.获取难度配置(类型, 难度);
        开放后.Active = 试炼之地副本系统.已开放(类型);
        开放前.Node.Active = !开放后.Active;
        开放前.Value = 试炼之地配置.何时开放(类型);
        int 最高可选 = 试炼之地副本系统.最高可选难度(类型);
        难度显示文本.Value = $"难度{难度}" + (难度 > 最高可选 ? "(未解锁)" : ""); // 换过存档
        (减少难度按钮.Interactable, 增加难度按钮.Interactable) = (难度 > 1, 难度 < 试炼之地存档数据.最大难度);
        // Interactable follows the absolute limits, while Grey follows what is unlocked, so 切换难度
        // can still answer a press with the reason.
        增加难度按钮.Grey = 难度 >= 最高可选;
        敌情文本.Value = (配置.小怪数量 > 0 ? $"小怪{配置.小怪数量}只，" : "") + $"首领{配置.Boss数量}只，和主线第{配置.关卡强度}关一样强"
            + (难度 < 记录.获取最高已通关难度(类型) ? $"（已通关到难度{记录.获取最高已通关难度(类型)}）" : "");
        挑战次数文本.Value = $"挑战次数:{记录.获取今日剩余次数(类型)}/{记录.获取今日总次数(类型)}";
        扫荡按钮.显示("扫荡", 试炼之地副本系统.可扫荡(类型, 难度, out string 为何不能), 为何不能);
        广告增加次数按钮.显示("看广告+1", 记录.获取今日广告剩余次数(类型) > 0, "今日广告次数已用完");
        挑战按钮.Grey = !试炼之地副本系统.可挑战(类型, 难度, out _);

        奖励列表.显示(配置.奖励列表);
        // 装备品质权重 is indexed by 装备品质, and index 0 is left out: a list of four adds cells for 1, 2
        // and 3, even where the weight is 0.
        for (int 品质 = 1; 品质 < 配置.装备品质权重.Count; 品质++) 显示装备(奖励列表.添加(), (装备品质)品质, 配置.装备品质权重[品质]);
    }

    /// <summary>
    /// One piece of the quality serves as a sample for the picture; its name and colour are then
    /// replaced.
    /// </summary>
    static void 显示装备(物品按钮 格子, 装备品质 品质, int 百分比) =>
        格子.显示(奖励样子.看(new(品质, 1)) with { 名称 = $"{品质}装备", 颜色 = 色板.品质字[(int)品质] }, $"{百分比}%");
}
