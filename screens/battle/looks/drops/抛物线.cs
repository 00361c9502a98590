/*
 * Gives the points of a quadratic curve between 起点 and 落点.
 */
using System.Numerics;

namespace 青砚山;

/// <summary>掉落物从敌人身上迸出来，划一道弧落地。</summary>
public readonly record struct 抛物线(Vector2 起点, Vector2 落点, float 横向, float 高度)
{
    /// <summary>程从零到一。</summary>
    public Vector2 在(float 程)
    {
        // A control point the curve does not reach: at 程 0.5 it has risen by half of 高度.
        Vector2 顶 = ((起点 + 落点) / 2) + new Vector2(横向, 高度);
        return Vector2.Lerp(Vector2.Lerp(起点, 顶, 程), Vector2.Lerp(顶, 落点, 程), 程);
    }
}
