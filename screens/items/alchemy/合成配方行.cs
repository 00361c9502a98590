/*
 * Fills one row of the recipe list from the product's item configuration and the number that can
 * be made now. The row keeps no recipe of its own; the caller supplies the craft action and calls
 * 显示 again to refresh it.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>列表里的一份配方：做出什么，有什么用，现在够做几份。</summary>
public sealed class 合成配方行 : Behaviour
{
    public 物品按钮 图标 { get; set; } = null!;
    public Text 名称 { get; set; } = null!;
    public Text 品质文本 { get; set; } = null!;
    public Text 属性文本 { get; set; } = null!;
    public Text 可做文本 { get; set; } = null!;
    public Button 炼制按钮 { get; set; } = null!;

    public void 显示(合成配方 配方, Action 炼制)
    {
        物品类 产物 = 快捷_物品.获取物品配置(配方.产出ID)!;
        图标.显示(游戏图标.获取物品图标(产物.id), 游戏图标.获取品质背景(产物.品质), 按下: () => 物品详细面板.打开(产物, 允许背包交互: false));
        名称.Value = 产物.名称;
        (品质文本.Value, 品质文本.Color) = ($"{产物.品质}", 品质字色.返回品质字体颜色(产物.品质));
        // Drops the lead-in and breaks at each 、, so 使用后，甲、乙 becomes two lines, 甲 and 乙.
        属性文本.Value = 产物.介绍.Replace("使用后，", "").Replace('、', '\n');
        int 可做 = 物品合成系统.计算可合成上限(配方);
        (可做文本.Value, 可做文本.Color) = 可做 > 0 ? ($"可做{可做}份", 色板.词缀[0]) : ("材料不足", 色板.淡墨);
        炼制按钮.Label!.Value = 配方.做法;
        炼制按钮.Clicked = 炼制;
    }
}
