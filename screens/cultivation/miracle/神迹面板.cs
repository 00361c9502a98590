/*
 * Shows the upgrade page and carries out its actions: starting an upgrade, switching automatic
 * upgrades on or off, and spending speed-up items. 刷新显示 rebuilds the labels and buttons from 神迹
 * and the item and currency counts, and the handlers change the data first and then call it. A
 * hold on the speed-up button runs a repeating routine while a short press goes through Clicked;
 * 已触发长按 keeps one press from counting both ways.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>神迹：花能量和时间升级，掉落的装备品质越来越好。</summary>
public sealed class 神迹面板 : 常新面板
{
    const double 长按启动延迟 = 0.5, 初始连发间隔 = 0.5, 最快连发间隔 = 0.1, 加速到最快耗时 = 3;

    bool 已触发长按;
    Routine? 长按;

    public Text 当前等级文本 { get; set; } = null!;
    public Text 下一等级文本 { get; set; } = null!;
    public Node 概率表 { get; set; } = null!;
    public Text 能量文本 { get; set; } = null!;
    public Text 时间文本 { get; set; } = null!;
    public Slider 进度条 { get; set; } = null!;
    public Text 加速卷文本 { get; set; } = null!;
    public Button 加速按钮 { get; set; } = null!;
    public 长按按钮监听器 加速监听 { get; set; } = null!;
    public Node 满级说明 { get; set; } = null!;
    public Toggle 自动升级选择按钮 { get; set; } = null!;
    public Button 升级按钮 { get; set; } = null!;
    public 广告按钮 广告获取加速卷按钮 { get; set; } = null!;

    static 神迹数据 神迹 => 快捷_存档.存档.神迹;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记("神迹", static () => 神迹.可以开始升级(快捷_货币.神迹能量));

    protected override void OnCreated()
    {
        // Set silently so that loading the saved choice is not treated as the player changing it.
        自动升级选择按钮.SetSilently(神迹.自动升级);
        自动升级选择按钮.Changed = 设置自动升级;
        升级按钮.Clicked = 开始升级;
        加速监听.按下回调 = 开始长按加速;
        加速监听.抬起回调 = 加速监听.移出回调 = () => 长按?.Stop();
        加速按钮.Clicked = () =>
        {
            // A hold that has already spent items must not spend one more through the click on
            // release.
            if (!已触发长按) 使用加速卷();
        };
    }

    protected override void 刷新显示()
    {
        // Settles an upgrade whose time has run out before anything is read, so the level, costs
        // and remaining time below all describe the same state.
        神迹.尝试完成升级();
        int 等级 = 神迹.等级, 加速卷 = 快捷_物品.获取物品数量(物品编号.神迹加速卷);
        bool 满级 = 等级 >= 神迹数据.最大等级;
        long 能量 = 快捷_货币.神迹能量, 所需能量 = 神迹.获取升级所需能量(), 所需秒数 = 神迹.获取升级所需秒数(), 剩余秒数 = 神迹.获取剩余秒数();

        当前等级文本.Value = $"当前等级：{等级}";
        下一等级文本.Value = 满级 ? "已达到最高等级" : $"下一等级：{等级 + 1}";
        能量文本.Value = 满级 ? $"神迹能量：{能量}（已满级）" : $"神迹能量：{能量}/{所需能量}";
        // Remaining time depends on the clock, so it is withheld until the time source is settled.
        // 3725 seconds reads as 1小时2分5秒.
        时间文本.Value = 满级 ? "升级时间：已满级" : 神迹.正在升级 ? $"升级剩余：{(存档系统.时间源已确定 ? 格式化时间(剩余秒数) : "正在校对时间")}" : $"升级时间：{格式化时间(所需秒数)}";
        // The casts to double avoid integer division. With 600 seconds needed and 150 left the bar
        // stands at 0.75; when idle it shows energy against the cost instead.
        进度条.Value = 满级 ? 1 : 神迹.正在升级 ? 1 - (剩余秒数 / (double)所需秒数) : 能量 / (double)所需能量;
        加速卷文本.Value = $"神迹加速卷：{加速卷}（每张5分钟）";

        满级说明.Active = 满级;
        升级按钮.显示("升级", !满级 && !神迹.正在升级, 为何不能: 满级 ? "已达到最高等级" : "正在升级，到了时间自己升上去");
        // Lack of energy greys the button without entering the condition passed to 显示, and 开始升级
        // answers such a press with a message.
        升级按钮.Grey = 能量 < 所需能量;
        加速按钮.显示("加速", 神迹.正在升级, 为何不能: 满级 ? "已达到最高等级" : "先升级，才用得上加速卷");
        加速按钮.Grey = 加速卷 == 0;
        广告获取加速卷按钮.亮红点 = !满级;
        红点UI工具.显示(升级按钮.Node, 神迹.可以开始升级(能量));
        显示概率(等级, 满级);
    }

    void 显示概率(int 等级, bool 满级)
    {
        // 获取神迹品质概率 is also asked for the level after the last one; at full level that row is
        // replaced by "--".
        IReadOnlyList<float> 当前 = 装备生成器.获取神迹品质概率(等级), 下级 = 装备生成器.获取神迹品质概率(等级 + 1);
        概率表.铺开(Enum.GetValues<装备品质>(), (行, 品质) =>
        {
            // The enum value indexes both probability lists and the colour table, so all three
            // must keep the same order.
            int 第几 = (int)品质;
            Text 名称 = 行.Find<Text>("品质")!, 下级概率 = 行.Find<Text>("下级概率")!;
            (名称.Value, 名称.Color) = ($"{品质}", 色板.品质字[第几]);
            行.Find<Text>("当前概率")!.Value = $"{当前[第几] * 100:0.000}%";
            下级概率.Value = 满级 ? "--" : $"{下级[第几] * 100:0.000}%";
            下级概率.Color = !满级 && 下级[第几] > 当前[第几] ? 色板.玉 : 色板.次字;
        });
    }

    /// <summary>满一小时才写小时；小时可以过二十四。</summary>
    static string 格式化时间(long 秒) => 秒 >= 3600 ? $"{秒 / 3600}小时{秒 / 60 % 60}分{秒 % 60}秒" : $"{秒 / 60}分{秒 % 60}秒";

    void 开始升级()
    {
        if (神迹.可以开始升级(快捷_货币.神迹能量)) 神迹.开始升级();
        else if (!神迹.正在升级) UI管理器.文本提示("能量不足，无法升级");
        刷新显示();
    }

    void 设置自动升级(bool 开)
    {
        神迹.自动升级 = 开;
        快捷_存档.标记数据变动();
        // Runs after the flag is stored, so switching it on can start an upgrade at once.
        神迹.尝试自动开始升级();
        刷新显示();
    }

    /// <summary>按住不放就一张接一张，越来越快。</summary>
    void 开始长按加速()
    {
        // Reset before the early return, so a flag left by an earlier hold cannot swallow the next
        // click.
        已触发长按 = false;
        if (!加速按钮.Interactable) return;
        // The gap shrinks with holding time: 0.5 s at first, 0.3 s after 1.5 s, and 0.1 s from 3 s
        // on, where Math.Min caps the blend.
        长按 = Run(Hold.Repeat(长按启动延迟, static 已过 => double.Lerp(初始连发间隔, 最快连发间隔, Math.Min(1, 已过 / 加速到最快耗时)), () =>
        {
            已触发长按 = true;
            return 使用加速卷();
        }));
    }

    /// <summary>用一张；升级还没有完就是真。</summary>
    bool 使用加速卷()
    {
        // A failed use during an upgrade returns false without a refresh. Otherwise the page is
        // redrawn, and the result is false once the upgrade has finished, which also feeds the
        // hold routine.
        if (!神迹.使用加速卷() && 神迹.正在升级)
        {
            if (快捷_物品.获取物品数量(物品编号.神迹加速卷) == 0) UI管理器.文本提示("卷不足加速失败");
            return false;
        }
        刷新显示();
        return 神迹.正在升级;
    }
}
