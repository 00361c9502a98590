/*
 * Draws a stroke that thins and fades within 0.22 seconds. 劈 bends a path and passes it to 划过,
 * which converts it to local points and restarts the time.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角出手或瞬移时掠过的一道光。</summary>
public sealed class 剑光 : Behaviour
{
    const int 段数 = 10;
    const float 秒数 = 0.22f, 最粗 = 60;

    static readonly Curve 粗细 = new((0, 0), (0.6f, 1), (1, 0));

    /// <summary>
    /// Starts as already run out, so an update before the first stroke hides the node.
    /// </summary>
    float _已过 = 秒数;

    LineStrip 线 => Node.Get<LineStrip>()!;

    /// <summary>弯弯地劈过去。</summary>
    public void 劈(Vector2 起, Vector2 止, SKColorF 颜色)
    {
        // The control point lies up to 0.35 of the length sideways; the curve bulges half as far,
        // at most 35 for a length of 200.
        Vector2 路 = 止 - 起, 弯 = ((起 + 止) / 2) + (new Vector2(-路.Y, 路.X) * Dice.Looks.Float(-0.35f, 0.35f));
        划过([.. Enumerable.Range(0, 段数 + 1).Select(i => 弧(i / (float)段数))], 颜色);

        Vector2 弧(float 程) => Vector2.Lerp(Vector2.Lerp(起, 弯, 程), Vector2.Lerp(弯, 止, 程), 程);
    }

    /// <summary>沿着这些世界里的点。</summary>
    public void 划过(IEnumerable<Vector2> 路, SKColorF 颜色)
    {
        (线.Points, 线.Widths, 线.Color, 线.Width) = ([.. 路.Select(Node.ToLocal)], 粗细, 颜色, 最粗);
        (_已过, Node.Active) = (0, true);
    }

    protected override void OnUpdate()
    {
        _已过 += (float)Clock.Delta;
        float 余 = 1 - (_已过 / 秒数);
        if (余 <= 0) Node.Active = false;
        else (线.Width, 线.Color) = (最粗 * 余, 线.Color.WithAlpha(余));
    }
}
