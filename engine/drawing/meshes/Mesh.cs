using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Triangles in a node's local points. Its list is kept and filled anew, so that a mesh that changes every frame costs no memory.</summary>
public sealed class Mesh
{
    static readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>Three for each triangle.</summary>
    public List<Vertex> Vertices { get; } = [];

    SKPoint[] points = [], places = [];
    SKColor[] colors = [];

    // The picture as it was drawn last, and where; it serves until something about it changes.
    static readonly Dye passing = new();
    Dye? own;
    SKImage? shown;
    (SKImage, SKMatrix, SKColor, SKColorF) shownAs;
    SKRectI area;

    /// <summary>Rarely changes from one frame to the next: worth keeping as it was drawn.</summary>
    internal bool Lasts { get; init; }

    public void Clear()
    {
        Vertices.Clear();
        shown = null;
    }

    public void AddTriangle(Vertex a, Vertex b, Vertex c)
    {
        Vertices.Add(a);
        Vertices.Add(b);
        Vertices.Add(c);
    }

    /// <summary>Two triangles; the corners go round.</summary>
    public void AddQuad(Vertex a, Vertex b, Vertex c, Vertex d)
    {
        AddTriangle(a, b, c);
        AddTriangle(c, d, a);
    }

    /// <summary>What it covers, in local points.</summary>
    internal (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            if (Vertices.Count == 0) return default;
            Vector2 min = Vertices[0].Position, max = min;
            foreach (Vertex vertex in Vertices) (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
            return (min, max);
        }
    }

    /// <summary>Draws on a canvas that counts in local points, with a smoothed picture or none.</summary>
    internal void Draw(SKCanvas canvas, SKImage? picture, SKColorF light)
    {
        int count = Vertices.Count;
        if (count < 3) return;
        if (points.Length != count) (points, places, colors) = (new SKPoint[count], new SKPoint[count], new SKColor[count]);
        if (picture == null) DrawColors(canvas);
        else DrawPicture(canvas, picture, light);
    }

    void DrawColors(SKCanvas canvas)
    {
        for (int i = 0; i < points.Length; i++)
        {
            Vertex vertex = Vertices[i];
            points[i] = new(vertex.Position.X, vertex.Position.Y);
            colors[i] = vertex.Color;
        }
        using SKVertices shape = SKVertices.CreateCopy(SKVertexMode.Triangles, points, null, colors);
        canvas.DrawVertices(shape, SKBlendMode.Dst, paint);
    }

    /// <summary>The whole picture is tinted with the colour of the first vertex.</summary>
    void DrawPicture(SKCanvas canvas, SKImage picture, SKColorF light)
    {
        SKMatrix place = canvas.TotalMatrix;
        SKColor tint = Vertices[0].Color;
        if (shown == null || shownAs != (picture, place, tint, light))
        {
            for (int i = 0; i < points.Length; i++)
            {
                Vertex vertex = Vertices[i];
                points[i] = place.MapPoint(vertex.Position.X, vertex.Position.Y);
                places[i] = new(Math.Clamp(vertex.Uv.X, 0, 1), 1 - Math.Clamp(vertex.Uv.Y, 0, 1));
            }
            area = SKRectI.Intersect(MeshPainter.Bounds(points), Lasts ? new(0, 0, (int)Screen.Size.X, (int)Screen.Size.Y) : canvas.DeviceClipBounds);
            if (area.Width <= 0 || area.Height <= 0) return;
            shown = MeshPainter.Paint(Lasts ? own ??= new() : passing, area, picture, points, places, tint, light);
            shownAs = (picture, place, tint, light);
        }
        canvas.ResetMatrix();
        if (shown != null) canvas.DrawImage(shown, area.Left, area.Top, SKSamplingOptions.Default, SpriteDrawing.Faded(tint));
        if (!Lasts) shown = null;
    }
}
