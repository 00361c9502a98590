using System.Numerics;

namespace Ink;

/// <summary>A single triangle, cut out of a picture: a shard.</summary>
public sealed class Triangle : MeshGraphic
{
    readonly Vector2[] points = new Vector2[3], uvs = new Vector2[3];

    /// <summary>Its corners as local points, and their places in the picture.</summary>
    public void Set(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> places)
    {
        corners[..3].CopyTo(points);
        places[..3].CopyTo(uvs);
        Repaint();
    }

    protected override void Build(Mesh mesh)
    {
        var color = (SkiaSharp.SKColor)Color;
        mesh.AddTriangle(new(points[0], color, uvs[0]), new(points[1], color, uvs[1]), new(points[2], color, uvs[2]));
    }
}
