/*
 * Unpacks a reward's look into the button's longer 显示 overload, taking icon, quality background,
 * name and colour from it.
 */
namespace 青砚山;

public sealed partial class 物品按钮
{
    public void 显示(奖励样子 样子, string 数量 = "", string 种类 = "", Action? 按下 = null) => 显示(样子.图标, 样子.品质背景, 样子.名称, 样子.颜色, 数量, 种类, 按下);
}
