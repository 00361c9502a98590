/*
 * Shows an item's details and, when opened from the backpack, lets the player choose how many to
 * use. 打开 creates the panel and sets its item. OnUpdate watches item and pill data, rereads the
 * stock on a change, and then either redraws or closes. Slider and buttons all go through
 * 设置当前使用数量, which keeps number, slider and text in step.
 */
using Ink;

namespace 青砚山;

/// <summary>一种物品的详情。从背包打开的写着有多少，能用的可以挑个数使用；用完了自己关上。</summary>
public sealed class 物品详细面板 : Behaviour
{
    const double 长按开始延迟 = 0.5, 连续增加间隔 = 0.1;

    物品类 物品 = null!;
    bool 从背包;
    int 最大数量, 当前使用数量 = 1;
    改动哨 物品改动, 丹药改动;

    public Text 物品名称文本 { get; set; } = null!;
    public 物品格 物品背景图 { get; set; } = null!;
    public Text 物品品质文本 { get; set; } = null!;
    public Text 物品介绍文本 { get; set; } = null!;
    public Text 物品来源文本 { get; set; } = null!;
    public Node 使用区 { get; set; } = null!;
    public Text 使用数量以及上限文本 { get; set; } = null!;
    public Slider 使用数量滑动条 { get; set; } = null!;
    public Button 使用按钮 { get; set; } = null!;
    public Button 增加数量按钮 { get; set; } = null!;
    public Button 减少数量按钮 { get; set; } = null!;

    public static void 打开(物品类 物品, bool 从背包)
    {
        // Set right after creation, because the first frame already reads both.
        if (UI管理器.创建叠加点击关闭面板("预制体/物品/物品详细面板预制体")?.Get<物品详细面板>() is { } 面板) (面板.物品, 面板.从背包) = (物品, 从背包);
    }

    protected override void OnFirstFrame()
    {
        使用按钮.Clicked = () => 物品使用系统.使用物品(物品.id, 当前使用数量);
        使用数量滑动条.Changed = 值 => 设置当前使用数量((int)Math.Round(值));
        绑定长按(增加数量按钮, 1);
        绑定长按(减少数量按钮, -1);
    }

    protected override void OnUpdate()
    {
        // The single | asks both watchers every time, so neither keeps an old change for a later
        // frame.
        if (!(物品改动.变了(快捷_物品.当前数据) | 丹药改动.变了(快捷_丹药.当前数据))) return;
        // Outside the backpack the maximum is 0, which hides the amount and the use area.
        最大数量 = 从背包 ? 快捷_物品.获取物品数量(物品.id) : 0;
        if (从背包 && 最大数量 == 0) Node.GetAbove<点击关闭>()?.点击事件();
        else 刷新();
    }

    void 刷新()
    {
        物品名称文本.Value = 物品.名称;
        物品背景图.显示(游戏图标.获取物品图标(物品.id), 游戏图标.获取品质背景(物品.品质), "", default, 从背包 ? 数值显示工具.格式化(最大数量) : "");
        (物品品质文本.Value, 物品品质文本.Color) = (物品.品质.ToString(), 综合数据管理.返回品质字体颜色(物品.品质));
        物品介绍文本.Value = (物品.介绍 == "" ? "暂无物品介绍" : 物品.介绍) + (快捷_丹药.获取配置(物品.id) == null ? "" : $"\n\n已使用:{快捷_丹药.获取使用次数(物品.id)}/+∞");
        物品来源文本.Value = "来源：" + (string.IsNullOrWhiteSpace(物品.来源) ? "当前版本暂无稳定获取途径" : 物品.来源.Trim());
        使用区.Active = 物品.可使用 && 最大数量 > 0;
        // The slider's range is set before its value.
        使用数量滑动条.Max = Math.Max(1, 最大数量);
        设置当前使用数量(当前使用数量);
    }

    void 设置当前使用数量(int 数量)
    {
        // With 10 chosen and only 2 left, the choice falls to 2. The upper bound is at least 1,
        // because Clamp throws when it is below the lower.
        当前使用数量 = Math.Clamp(数量, 1, Math.Max(1, 最大数量));
        // Set silently so that the slider does not call back into this method.
        使用数量滑动条.SetSilently(当前使用数量);
        使用数量以及上限文本.Value = $"{当前使用数量}/{最大数量}";
    }

    /// <summary>点一下走一步，按住不放一直走。</summary>
    void 绑定长按(Button 按钮, int 增量)
    {
        // Each button captures its own variable, so releasing one does not stop the other.
        Routine? 连续 = null;
        长按按钮监听器 监听 = 按钮.Node.GetOrAdd<长按按钮监听器>();
        监听.按下回调 = () => 连续 = Run(Hold.Repeat(长按开始延迟, 连续增加间隔, () =>
        {
            设置当前使用数量(当前使用数量 + 增量);
            return true;
        }));
        // Leaving the button also stops the repeat.
        监听.抬起回调 = 监听.移出回调 = () => 连续?.Stop();
        按钮.Clicked = () => 设置当前使用数量(当前使用数量 + 增量);
    }
}
