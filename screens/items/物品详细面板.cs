/*
 * Shows one item and, when opened from the bag, lets the player use a chosen number. 打开 sets the
 * two inputs before the first update. OnUpdate redraws or closes on item or pill data changes,
 * while 使用 runs as a coroutine across frames and redraws at the end. 进度区 being active marks a use
 * in progress.
 */
using Ink;

namespace 青砚山;

/// <summary>一种物品的详情。从背包打开的写着有多少，能用的可以挑个数使用；用完了自己关上。</summary>
public sealed class 物品详细面板 : Behaviour
{
    物品类 物品 = null!;
    bool 允许背包交互, 用过;
    改动哨 物品改动, 丹药改动;

    public Text 物品名称文本 { get; set; } = null!;
    public 物品按钮 物品背景图 { get; set; } = null!;
    public Text 物品品质文本 { get; set; } = null!;
    public Text 物品介绍文本 { get; set; } = null!;
    public Text 物品来源文本 { get; set; } = null!;
    public Node 使用区 { get; set; } = null!;
    public 数量选择 使用数量 { get; set; } = null!;
    public Button 使用按钮 { get; set; } = null!;
    public Text 还不能用文本 { get; set; } = null!;
    public Node 进度区 { get; set; } = null!;
    public Slider 进度条 { get; set; } = null!;
    public Text 进度文本 { get; set; } = null!;

    /// <summary>
    /// Reads as 0 outside the bag, which also keeps 使用区 hidden there.
    /// </summary>
    int 有几个 => 允许背包交互 ? 快捷_物品.获取物品数量(物品.id) : 0;

    public static void 打开(物品类 物品, bool 允许背包交互)
    {
        if (UI管理器.创建叠加点击关闭面板("预制体/物品/物品详细面板预制体")?.Get<物品详细面板>() is { } 面板) (面板.物品, 面板.允许背包交互) = (物品, 允许背包交互);
    }

    protected override void OnFirstFrame() => 使用按钮.Clicked = () => Run(使用());

    /// <summary>一帧走一步；多半一步就用完了。</summary>
    IEnumerator<Wait> 使用()
    {
        // Fixed at the start, so changes to the selector midway do not alter the run or its
        // progress text.
        int 几个 = 使用数量.数量;
        foreach (float 几成 in 物品使用系统.分步使用(物品.id, 几个))
        {
            // A share of 1 means finished. When it comes first, the loop ends without showing the
            // progress bar or waiting a frame.
            if (几成 == 1)
            {
                用过 = true;
                break;
            }
            (使用区.Active, 进度区.Active) = (false, true);
            (进度条.Value, 进度文本.Value) = (几成, $"正在孵化 {MathF.Round(几成 * 几个)} / {几个}");
            yield return Wait.NextFrame;
        }
        // Must come before 刷新, which keeps 使用区 hidden while 进度区 is active.
        进度区.Active = false;
        刷新(有几个);
    }

    protected override void OnUpdate()
    {
        // The single | asks both sentinels; with || a change in items would leave the pill change
        // unrecorded and cause another redraw next frame.
        if (!(物品改动.变了(快捷_物品.当前数据) | 丹药改动.变了(快捷_丹药.当前数据))) return;
        // Closing applies only to bag use, because 有几个 is also 0 for a view opened elsewhere.
        if (允许背包交互 && 有几个 == 0) 点击关闭.关上(Node);
        else 刷新(有几个);
    }

    void 刷新(int 有)
    {
        物品名称文本.Value = 物品.名称;
        // The exact count is shown until something has been used here; after that it is the
        // formatted number.
        物品背景图.显示(游戏图标.获取物品图标(物品.id), 游戏图标.获取品质背景(物品.品质), 数量: !允许背包交互 ? "" : 用过 ? 数值显示工具.格式化(有) : $"{有}");
        (物品品质文本.Value, 物品品质文本.Color) = (物品.品质.ToString(), 品质字色.返回品质字体颜色(物品.品质));
        物品介绍文本.Value = (物品.介绍 == "" ? "暂无物品介绍" : 物品.介绍) + (快捷_丹药.获取配置(物品.id) == null ? "" : $"\n\n已使用:{快捷_丹药.获取使用次数(物品.id)}/+∞");
        物品来源文本.Value = 物品.来源说明;
        使用区.Active = 物品.可使用 && 有 > 0 && !进度区.Active;
        使用数量.设置(使用数量.数量, 有);
        还不能用文本.Node.Active = 使用按钮.Grey = 物品使用系统.还没有收益(物品);
    }
}
