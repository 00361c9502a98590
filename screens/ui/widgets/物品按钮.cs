/*
 * Fills one item cell from plain values. Everything is overwritten on each call, so a cell can be
 * reused without traces of its last item.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>装一样东西的格子：品质框里是图标和数量，左上角的签写种类，下面是名字。</summary>
public sealed partial class 物品按钮 : Behaviour
{
    public Image 物品图标 { get; set; } = null!;
    public Text 物品名称文本 { get; set; } = null!;
    public Text 物品数量文本 { get; set; } = null!;
    public Node 种类签 { get; set; } = null!;

    /// <summary>没有品质的用凡品的框；图标自己带框的，两样给同一张。没有给按下做什么，就按不动。</summary>
    public void 显示(Sprite? 图标, Sprite? 品质背景, string 名称 = "", SKColorF 名称颜色 = default, string 数量 = "", string 种类 = "", Action? 按下 = null)
    {
        // When icon and frame are the same picture it goes in the frame alone, not drawn twice.
        物品图标.Sprite = 图标 == 品质背景 ? null : 图标;
        Node.Get<Image>()!.Sprite = 品质背景 ?? 游戏图标.获取品质背景(品质.凡品);
        (物品名称文本.Value, 物品名称文本.Color, 物品数量文本.Value) = (名称, 名称颜色, 数量);
        // 物品和货币一看便知
        种类签.Active = 种类 is not ("" or "物品" or "货币");
        种类签.GetBelow<Text>()!.Value = 种类;
        Button 按钮 = Node.Get<Button>()!;
        (按钮.Clicked, 按钮.Interactable) = (按下, 按下 != null);
    }
}
