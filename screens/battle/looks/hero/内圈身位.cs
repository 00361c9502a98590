/*
 * Shifts the body node from the hero's feet on the outer ring to the inner ellipse, in the late
 * update.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>主角沿战斗环走格子，身形跑在环的里侧：贴着敌人，不挡任何一格。</summary>
public sealed class 内圈身位 : Behaviour
{
    // 脚走的两个椭圆，都以环心为原点
    static readonly Vector2 环半径 = new(520, 740), 圈心 = new(0, -285), 圈半径 = new(240, 385);

    public 人物移动 主角 { get; set; } = null!;

    /// <summary>脚在环上的这一处时，身形立在哪里。</summary>
    public static Vector2 里侧(Vector2 脚)
    {
        // Dividing by the radii turns the ellipse into a circle; the very centre has no direction
        // and is returned as it is.
        Vector2 向 = 脚 / 环半径;
        return 向 == Vector2.Zero ? 脚 : 圈心 + (圈半径 * Vector2.Normalize(向));
    }

    protected override void OnLateUpdate()
    {
        if (!Screen.Watched) return;
        Vector2 脚 = 主角.Node.Position - new Vector2(0, 主角.脚底UI偏移);
        Node.Position = 里侧(脚) - 脚;
    }
}
