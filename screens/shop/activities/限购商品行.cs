/*
 * Fills one row of limited goods from a list flag and an index. The shared reward code draws the
 * item cell, and the row then takes over its name.
 */
using Ink;

namespace 青砚山;

/// <summary>一种限购商品：是什么，打几折，还能买几次。</summary>
public sealed class 限购商品行 : Behaviour
{
    public 物品按钮 格子 { get; set; } = null!;
    public Text 折扣文本 { get; set; } = null!;
    public Text 名称文本 { get; set; } = null!;
    public Text 原价文本 { get; set; } = null!;
    public Text 限购价文本 { get; set; } = null!;
    public Text 限购次数文本 { get; set; } = null!;
    public Button 购买按钮 { get; set; } = null!;

    public void 显示(bool 每日, int 第几, Action 购买)
    {
        限购商品 商品 = 限购商店系统.获取商品(每日, 第几);
        bool 还有 = 限购商店系统.还能买(每日, 第几);

        奖励脚本.填充奖励格子(格子, 商品.内容);
        格子.种类签.Active = false;
        // The name has to be read before the next line blanks it in the cell.
        名称文本.Value = 格子.物品名称文本.Value;
        格子.物品名称文本.Value = "";
        折扣文本.Value = $"{商品.折扣}折";
        原价文本.Value = $"原价:{数值显示工具.格式化(商品.原价)}妖晶";
        限购价文本.Value = $"现价:{数值显示工具.格式化(商品.现价)}妖晶";
        限购次数文本.Value = $"{(每日 ? "每日" : "永久")}限购:{限购商店系统.获取已购次数(每日, 第几)}/{商品.限购次数}";
        购买按钮.显示(还有 ? "购买" : "已售罄", 还有);
        // Grey means too little 妖晶, separately from being sold out.
        购买按钮.Grey = 快捷_货币.妖晶 < 商品.现价;
        购买按钮.Clicked = 购买;
    }
}
