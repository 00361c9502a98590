/*
 * Lists pill or synthesis recipes under a category toggle and a quality filter, with the alchemy
 * level above. User changes to either go through 从头列出, which returns to the top; 刷新显示 alone keeps
 * the scroll position. A row opens the detail panel, whose closing callback brings back the
 * quantity and refreshes.
 */
using Ink;

namespace 青砚山;

/// <summary>丹方和合成配方，点一份去做；上面写着炼丹的本事。</summary>
public sealed class 物品合成UI : 常新面板
{
    int 当前合成数量 = 1;

    public Toggle 炼丹分类按钮 { get; set; } = null!;
    public 品质切换栏 品质切换栏 { get; set; } = null!;
    public ScrollView 配方 { get; set; } = null!;
    public Node 内容容器 { get; set; } = null!;
    public Text 炼丹等级文本 { get; set; } = null!;
    public Text 炼丹经验文本 { get; set; } = null!;
    public Slider 经验条 { get; set; } = null!;
    public Text 等级增益文本 { get; set; } = null!;
    public Button 炼丹造化 { get; set; } = null!;

    protected override void OnCreated()
    {
        炼丹分类按钮.Changed = _ =>
        {
            // Clears the filter before listing, so the new category starts unfiltered; the reset
            // is silent, so the list is built once, not twice.
            品质切换栏.看全部();
            从头列出();
        };
        品质切换栏.切换了 = 从头列出;
        炼丹造化.Clicked = static () => UI管理器.创建叠加点击关闭面板("预制体/物品/物品合成/炼丹造化面板");
    }

    void 从头列出()
    {
        配方.ScrollTo(default);
        刷新显示();
    }

    protected override void 刷新显示()
    {
        合成配方[] 各份 = [.. (炼丹分类按钮.On ? 物品合成系统.获取炼丹配方() : 物品合成系统.获取合成配方()).Where(份 => 品质切换栏.通过(份.产出ID))];
        内容容器.铺开(各份, (行, 份) => 行.Get<合成配方行>()!.显示(份, () => 打开详情(份)));
        刷新炼丹等级显示();
    }

    void 刷新炼丹等级显示()
    {
        int 等级 = 快捷_丹药.获取炼丹等级(), 经验 = 快捷_丹药.获取炼丹经验();
        炼丹等级文本.Value = $"炼丹等级：Lv.{等级}";
        // The level is used as a zero-based position, so level 3 reads the fourth row. Past the
        // end the result is null, which means the top level.
        int? 下一级 = 炼丹等级配置表.全部.ElementAtOrDefault(等级)?.经验;
        炼丹经验文本.Value = 下一级 == null ? $"当前经验：{经验}（满级）" : $"当前经验：{经验}/{下一级}";
        // At the top level the experience is divided by itself, which fills the bar.
        经验条.Value = 经验 / (double)(下一级 ?? 经验);
        等级增益文本.Value = $"铜币加成 +{快捷_丹药.获取铜币加成() * 100:0.#}%\n异宝碎片加成 +{快捷_丹药.获取异宝碎片加成() * 100:0.#}%";
    }

    /// <summary>挑好的数量留给下一份。</summary>
    void 打开详情(合成配方 份) => 合成详情面板.打开(份, 当前合成数量, 数量 =>
    {
        当前合成数量 = 数量;
        刷新显示();
    });
}
