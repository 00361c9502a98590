/*
 * Shows one stage as a card and lets the player fight there, read its drops or pick it for idle
 * farming. 初始化 stores the stage number and wires the buttons, then 刷新显示 derives texts, button
 * states and card height from the save. OnUpdate moves the two stamps by comparing the save's
 * current stages with this card's number. The fight and idle buttons change nothing until a
 * confirmation is accepted.
 */
using Ink;
using SkiaSharp;
using 青砚山.界面;
using static 青砚山.关卡掉落信息;

namespace 青砚山;

/// <summary>一关的卡片：按一下去那里打，也可以看掉落，或者选它来挂机。</summary>
public sealed partial class 关卡详情脚本 : 常新面板
{
    public Text 当前关卡文本 { get; set; } = null!;
    public Text 最快通关时间文本 { get; set; } = null!;
    public Text 铜币掉落文本 { get; set; } = null!;
    public Text 异宝碎片掉落文本 { get; set; } = null!;
    public Text 内力精华掉落文本 { get; set; } = null!;
    public Text 神迹能量掉落文本 { get; set; } = null!;
    public Node 正在战斗 { get; set; } = null!;
    public Node 正在挂机 { get; set; } = null!;
    public Button 选定战斗关卡按钮 { get; set; } = null!;
    public Button 掉落详情按钮 { get; set; } = null!;
    public Button 选定离线关卡按钮 { get; set; } = null!;
    public CanvasGroup 整体 { get; set; } = null!;

    /// <summary>没过的关没有收获可说，卡片矮一截。</summary>
    const float 卡片高 = 268, 矮卡片高 = 130;

    int 当前关卡编号;

    /// <summary>
    /// Sets the number before drawing, because 刷新显示, the stamps and the click handlers read it from
    /// the field.
    /// </summary>
    public void 初始化(int 关卡)
    {
        当前关卡编号 = 关卡;
        选定战斗关卡按钮.Clicked = On选定战斗关卡;
        选定战斗关卡按钮.ClickedDisabled = () => UI管理器.文本提示($"通关第{关卡 - 1}关后开放");
        掉落详情按钮.Clicked = On查看掉落详情;
        选定离线关卡按钮.Clicked = On选定离线关卡;
        刷新显示();
    }

    protected override void 刷新显示()
    {
        int 关卡 = 当前关卡编号;
        游戏数据 树 = 快捷_存档.存档;
        bool 有记录 = 树.获取安全最快通关时长(关卡, out float 最佳通关时长);
        // With 5 as the highest cleared stage, stage 6 can be fought but not farmed unless it has
        // a record, and stage 7 can be neither.
        bool 可选战斗关卡 = 关卡 <= 树.最高已通关大关卡 + 1, 可选离线关卡 = 有记录 || 关卡 <= 树.最高已通关大关卡;
        当前关卡文本.Value = $"第{关卡}关";
        最快通关时间文本.Value = 有记录 ? $"最快通关：{MathF.Round(最佳通关时长)}秒" : "未通关";
        最快通关时间文本.Color = 有记录 ? 色板.淡墨 : SKColors.Red;
        // A 40 second best time gives 60 / 40 = 1.5 rounds a minute; without a record the rate is
        // 0, which avoids dividing by a missing time.
        刷新掉落预览(有记录 ? 60 / 最佳通关时长 : 0);
        // Switching the parent off hides the whole row, not just its number.
        foreach (Text 收获 in (Text[])[铜币掉落文本, 异宝碎片掉落文本, 内力精华掉落文本, 神迹能量掉落文本]) 收获.Node.Parent!.Active = 可选离线关卡;

        选定战斗关卡按钮.Interactable = 可选战斗关卡;
        选定离线关卡按钮.Node.Active = 选定离线关卡按钮.Interactable = 可选离线关卡;
        整体.Alpha = 可选战斗关卡 ? 1 : 0.6f;
        Node.Size = Node.Size with { Y = 可选离线关卡 ? 卡片高 : 矮卡片高 };
    }

    /// <summary>换过关卡，印就跟着走；开着的时候过了一关，卡片也跟着变。</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        通用数据基类 通用 = 快捷_存档.存档.通用;
        (正在战斗.Active, 正在挂机.Active) = (通用.当前战斗关卡 == 当前关卡编号, 通用.离线关卡 == 当前关卡编号);
    }

    void 刷新掉落预览(float 每分钟轮次)
    {
        铜币掉落文本.Value = 每分钟(每分钟轮次 * 计算整关铜币掉落(当前关卡编号) * 快捷_异宝.获取铜币收益倍率());
        异宝碎片掉落文本.Value = 每分钟(快捷_异宝.获取异宝碎片收益倍率() * 每分钟轮次 * 计算异宝碎片掉落(当前关卡编号));
        内力精华掉落文本.Value = 每分钟(每分钟轮次 * 计算内力精华期望掉落数量(当前关卡编号));
        神迹能量掉落文本.Value = 每分钟(每分钟轮次 * 计算整关神迹能量掉落(当前关卡编号));

        static string 每分钟(float 数量) => 数值显示工具.格式化(MathF.Round(数量)) + "/分钟";
    }

    /// <summary>问的是哪一关，答应的就是哪一关：卡片在这当中也许翻到了别处。</summary>
    void On选定战斗关卡()
    {
        int 关卡 = 当前关卡编号;
        UI管理器.显示确认弹窗($"确定要进入第{关卡}关战斗吗？", () =>
        {
            // The running battle is closed before the stage number changes, and the main battle is
            // started after, so it starts with the new number in place.
            战斗场景载入.实例?.关闭战斗();
            快捷_存档.存档.通用.当前战斗关卡 = 关卡;
            快捷_存档.标记数据变动();
            战斗场景载入.实例?.确保主线战斗运行();
        }, 标题: "选择关卡");
    }

    void On查看掉落详情()
    {
        关卡掉落详情面板.打开(当前关卡编号);
        新手任务系统.上报(新手任务条件.查看关卡掉落);
    }

    void On选定离线关卡()
    {
        int 关卡 = 当前关卡编号;
        UI管理器.显示确认弹窗($"确定要切换到第{关卡}关挂机吗？这将先结算当前挂机收益。", () => 离线结算.实例?.选择离线关卡(关卡), 标题: "选择挂机");
    }
}
