/*
 * Draws one tower cell with its count, selection ring and full seal, dimming it while none is
 * held. 显影 is static because the tower page applies the same silhouette treatment to its large
 * picture.
 */
using Ink;
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>塔里的一格。还没有收服的只见影子，收满的盖印。</summary>
public sealed class 锁妖塔按钮 : Behaviour
{
    public Node 选中圈 { get; set; } = null!;
    public Node 圆满印 { get; set; } = null!;

    public void 显示(锁妖塔类 妖灵, bool 选中, Action 点击)
    {
        int 数量 = 快捷_锁妖塔.获取锁妖塔数量(妖灵.id);
        物品按钮 格 = Node.Get<物品按钮>()!;
        格.显示(游戏图标.获取妖灵图标(妖灵.id), 游戏图标.获取品质背景(妖灵.品质), 妖灵.名称, 数量 > 0 ? 色板.字 : 色板.次字, $"{数量}/{妖灵.数量上限}", 按下: 点击);
        显影(格.物品图标, 数量 > 0);
        Node.Get<Image>()!.Color = 数量 > 0 ? SKColors.White : SKColors.Gray;
        Node.Name = 妖灵.名称;
        选中圈.Active = 选中;
        圆满印.Active = 快捷_锁妖塔.收满(妖灵.id);
    }

    /// <summary>
    /// An unowned picture first has any running flash replaced by an empty one of zero length, then
    /// gets its shadow colour; an owned one has the tint cleared.
    /// </summary>
    public static void 显影(Image 图, bool 收服了)
    {
        // 上一只也许还在亮相
        if (!收服了) 图.Node.Get<图像闪光>()?.闪(default, 0);
        图.Light = 收服了 ? SKColors.Transparent : 色板.暮青;
    }
}
