/*
 * Draws a blink as sword light through 格子数 + 1 points on the inner path, wrapping round past the
 * last cell.
 */
using System.Numerics;

namespace 青砚山;

public sealed partial class 人物移动
{
    partial void 显示瞬移(int 起点, int 格子数)
    {
        if (格子数 < 1 || !战斗画面.有人看) return;
        Vector2 腰 = new(0, 角色脚本.身形.Size.Y * 0.4f);
        战场.出招.剑光.划过(Enumerable.Range(起点, 格子数 + 1).Select(格 => 技能格子预制体.ToWorld(内圈身位.里侧(需要移动的坐标[格 % 需要移动的坐标.Length].Node.Position) + 腰)), new(0.7f, 0.95f, 1));
    }
}
