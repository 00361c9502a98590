using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角出手时掠过的一道光。</summary>
public sealed class 剑光 : Behaviour
{
    const int 段数 = 10;
    const float 秒数 = 0.22f;

    static readonly Curve 粗细 = new((0, 0), (0.6f, 1), (1, 0));

    float _已过 = 秒数;

    LineStrip 线 => Node.Get<LineStrip>()!;

    /// <summary>从一处弯弯地划到另一处，都是世界坐标。</summary>
    public void 划过(Vector2 从, Vector2 到, SKColorF 颜色)
    {
        Vector2 起 = Node.ToLocal(从), 止 = Node.ToLocal(到), 路 = 止 - 起;
        Vector2 弯 = ((起 + 止) / 2) + (new Vector2(-路.Y, 路.X) * Dice.Looks.Float(-0.35f, 0.35f));
        线.Points = [.. Enumerable.Range(0, 段数 + 1).Select(i => 弧(i / (float)段数))];
        (线.Widths, 线.Color, _已过) = (粗细, 颜色, 0);
        Node.Active = true;

        Vector2 弧(float 程) => Vector2.Lerp(Vector2.Lerp(起, 弯, 程), Vector2.Lerp(弯, 止, 程), 程);
    }

    protected override void OnUpdate()
    {
        _已过 += (float)Clock.Delta;
        float 余 = 1 - (_已过 / 秒数);
        if (余 <= 0) Node.Active = false;
        else (线.Width, 线.Color) = (60 * 余, 线.Color.WithAlpha(余));
    }
}
