using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>A line through points, with a width and a colour that change along the way; or one stroke of a picture that runs from left to right.</summary>
public sealed class LineStrip : MeshGraphic
{
    /// <summary>A sharp corner reaches out no further than this many half widths.</summary>
    const float LongestCorner = 4;

    IReadOnlyList<Vector2> points = [];
    Curve? widths;
    Gradient? colors;
    float width = 1;

    /// <summary>Local points of the node.</summary>
    public IReadOnlyList<Vector2> Points { get => points; set => Change(ref points, value); }

    /// <summary>Width along the line; none: the same everywhere.</summary>
    public Curve? Widths { get => widths; set => Change(ref widths, value); }

    /// <summary>Multiplies the width everywhere.</summary>
    public float Width { get => width; set => Change(ref width, value); }

    /// <summary>Colour along the line, times the graphic's own.</summary>
    public Gradient? Colors { get => colors; set => Change(ref colors, value); }

    protected override void Build(Mesh mesh)
    {
        if (points.Count < 2) return;
        float length = 0, passed = 0;
        for (int i = 1; i < points.Count; i++) length += Vector2.Distance(points[i - 1], points[i]);
        if (length <= 0) return;
        // The outermost pixel of each side fades, which makes the edge smooth.
        float soft = 1 / Math.Max(0.0001f, MathF.Sqrt(Math.Abs(Node.World.GetDeterminant())));
        Span<Vertex> before = stackalloc Vertex[4], now = stackalloc Vertex[4];
        for (int i = 0; i < points.Count; i++)
        {
            if (i > 0) passed += Vector2.Distance(points[i - 1], points[i]);
            float at = passed / length, half = (widths?[at] ?? 1) * width / 2;
            SKColor color = ColorAt(at), clear = color.WithAlpha(0);
            Vector2 side = Side(i);
            if (Texture != null)
            {
                now[0] = new(points[i] - (side * half), color, new(at, 0));
                now[1] = new(points[i] + (side * half), color, new(at, 1));
                if (i > 0) mesh.AddQuad(before[0], before[1], now[1], now[0]);
                now.CopyTo(before);
                continue;
            }
            now[0] = new(points[i] - (side * (half + (soft / 2))), clear);
            now[1] = new(points[i] - (side * Math.Max(0, half - (soft / 2))), color);
            now[2] = new(points[i] + (side * Math.Max(0, half - (soft / 2))), color);
            now[3] = new(points[i] + (side * (half + (soft / 2))), clear);
            for (int k = 0; i > 0 && k < 3; k++) mesh.AddQuad(before[k], before[k + 1], now[k + 1], now[k]);
            now.CopyTo(before);
        }
    }

    SKColor ColorAt(float at)
    {
        SKColorF along = colors?[at] ?? SKColors.White;
        return (SKColor)new SKColorF(along.Red * Color.Red, along.Green * Color.Green, along.Blue * Color.Blue, along.Alpha * Color.Alpha);
    }

    /// <summary>Across the line at a point, longer where it bends so that the width stays.</summary>
    Vector2 Side(int i)
    {
        Vector2 into = Direction(i > 0 ? points[i] - points[i - 1] : points[1] - points[0]);
        Vector2 outOf = Direction(i < points.Count - 1 ? points[i + 1] - points[i] : points[i] - points[i - 1]);
        Vector2 across = new(-into.Y, into.X), middle = Direction(new(-into.Y - outOf.Y, into.X + outOf.X));
        if (middle == Vector2.Zero) return across;
        float share = Vector2.Dot(middle, across);
        return middle * (share > 1 / LongestCorner ? 1 / share : LongestCorner);
    }

    static Vector2 Direction(Vector2 way) => way.LengthSquared() < 1e-10f ? Vector2.Zero : Vector2.Normalize(way);
}
