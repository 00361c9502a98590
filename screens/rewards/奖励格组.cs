/*
 * Fills one cell per reward by copying the hidden first child, which must therefore stay in place.
 */
using Ink;

namespace 青砚山;

/// <summary>把一串奖励一格格摆在自己下面，第一格是藏着的样板。还没得到的是预告：物品点开，看它自己的来历。</summary>
public sealed class 奖励格组 : Behaviour
{
    public bool 预告 { get; set; }

    public void 显示(IEnumerable<奖励数据> 奖励列表) => Node.铺开([.. 奖励列表], (格, 数据) =>
    {
        物品按钮 格子 = 格.Get<物品按钮>()!;
        // A previewed item without a configuration falls back to the ordinary filling; a quantity
        // of zero or less shows no number.
        if (预告 && 数据.奖励类型 == 奖励.物品 && 快捷_物品.获取物品配置(数据.ID) is { } 物品) 格子.显示物品(物品, 数据.数量 > 0 ? 数据.数量 : null);
        else 奖励脚本.填充奖励格子(格子, 数据);
        if (预告 && 数据.奖励类型 == 奖励.装备) 格子.物品数量文本.Value = "预计";
    });

    public 物品按钮 添加() => Node.Children[0].Copy(Node).Get<物品按钮>()!;
}
