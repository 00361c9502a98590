/*
 * Flips a mesh's local points, where y grows upwards, into drawing units, where y grows downwards
 * from the node's top edge. Expect and DrawOn size the smoothed picture by the same sum, so under
 * an equal matrix the one wanted ahead is the one drawn. DrawOn leaves the canvas matrix changed;
 * the caller has to restore it.
 */
using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Takes meshes from local points to a node's drawing units.</summary>
static class MeshDrawing
{
    /// <summary>What the mesh covers.</summary>
    public static SKRect ReachOn(this Mesh mesh, Node node)
    {
        (Vector2 min, Vector2 max) = mesh.Bounds;
        Vector2 corner = node.Corner;
        float top = corner.Y + node.Size.Y;
        // The highest y becomes the upper edge: with corner.Y -50 and height 100, y 50 lands on 0
        // and y -50 on 100.
        return new(min.X - corner.X, top - max.Y, max.X - corner.X, top - min.Y);
    }

    /// <summary>Tells beforehand that the mesh is going to be drawn.</summary>
    public static void Expect(this Mesh mesh, Sprite? texture, SKMatrix place)
    {
        if (texture == null || texture == Sprite.White || mesh.Vertices.Count < 3) return;
        (int width, int height) = Pixels(mesh, texture, place);
        PictureStore.Want(texture.Smooth, width, height, rough: true);
    }

    public static void DrawOn(this Mesh mesh, Node node, SKCanvas canvas, Sprite? texture, SKColorF light = default, bool patient = false)
    {
        if (mesh.Vertices.Count < 3) return;
        SKImage? picture = null;
        if (texture != null && texture != Sprite.White)
        {
            (int width, int height) = Pixels(mesh, texture, canvas.TotalMatrix);
            picture = texture.Smooth.At(width, height, rough: true, patient);
            // Passing null on would paint the bare vertex colours instead.
            if (picture == null) return;
        }
        Vector2 corner = node.Corner;
        canvas.Translate(-corner.X, corner.Y + node.Size.Y);
        canvas.Scale(1, -1);
        mesh.Draw(canvas, picture, light);
    }

    /// <summary>The smoothed texture's size, for about as many pixels as the first triangle shows it with.</summary>
    static (int Width, int Height) Pixels(Mesh mesh, Sprite texture, SKMatrix place)
    {
        Vertex a = mesh.Vertices[0], b = mesh.Vertices[1], c = mesh.Vertices[2];
        float shown = Area(a.Position, b.Position, c.Position) * Math.Abs((place.ScaleX * place.ScaleY) - (place.SkewX * place.SkewY));
        float part = Area(a.Uv, b.Uv, c.Uv);
        Vector2 size = texture.Size;
        // Both areas are doubled, which cancels out. If the whole 200 by 100 texture would cover
        // 5000 pixels, the scale is sqrt(5000 / 20000) = 0.5; without any Uv area it stays 1.
        float scale = part > 0 && size.X > 0 ? Math.Clamp(MathF.Sqrt(shown / part / (size.X * size.Y)), 0.05f, 1) : 1;
        return (MeshPainter.Side(size.X * scale), MeshPainter.Side(size.Y * scale));
    }

    static float Area(Vector2 a, Vector2 b, Vector2 c) => Math.Abs(((b.X - a.X) * (c.Y - a.Y)) - ((c.X - a.X) * (b.Y - a.Y)));
}
