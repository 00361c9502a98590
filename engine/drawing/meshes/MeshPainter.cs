using SkiaSharp;

namespace Ink;

/// <summary>
/// Fills triangles with a picture. The general way costs ten times as much, too much for a beast that breathes all day:
/// here the picture is smoothed once, at twice its size, and then only looked up.
/// </summary>
static unsafe class MeshPainter
{
    const int Finer = 2;

    /// <summary>Clear texels all round: they catch what falls just outside.</summary>
    const int Rim = 1;

    static readonly SKPixmap pixels = new();
    static uint* buffer, texels;
    static int stride;

    /// <summary>Width or height of the smoothed picture that shows a side of this many pixels.</summary>
    public static int Side(float shown) => ((int)MathF.Ceiling(shown) * Finer) + (2 * Rim);

    /// <summary>Makes the smoothed picture, of such sides.</summary>
    public static SKImage? Smooth(Sprite sprite, int width, int height) => sprite.MakeInto((width - (2 * Rim)) / Finer, (height - (2 * Rim)) / Finer, picture =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.DrawImage(picture, new SKRect(Rim, Rim, width - Rim, height - Rim), new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    });

    /// <summary>Fills triangles out of a smoothed picture, as far as they lie in an area; points are pixels of the canvas, places go from 0 to 1 across the picture.</summary>
    public static SKImage? Paint(Dye room, SKRectI area, SKImage picture, SKPoint[] points, SKPoint[] places, SKColorF tint, SKColorF light)
    {
        if (!picture.PeekPixels(pixels)) return null;
        stride = pixels.RowBytes / sizeof(uint);
        texels = (uint*)pixels.GetPixels() + (Rim * (stride + 1));
        for (int i = 0; i < places.Length; i++) places[i] = new(places[i].X * (picture.Width - (2 * Rim)), places[i].Y * (picture.Height - (2 * Rim)));
        int size = area.Width * area.Height;
        buffer = room.Room(size);
        new Span<uint>(buffer, size).Clear();
        for (int i = 0; i + 2 < points.Length; i += 3)
            Fill(area, (points[i], places[i]), (points[i + 1], places[i + 1]), (points[i + 2], places[i + 2]));
        return room.Finish(area.Width, area.Height, tint, light);
    }

    /// <summary>The pixels that the triangles may touch.</summary>
    public static SKRectI Bounds(SKPoint[] points)
    {
        float left = float.MaxValue, top = float.MaxValue, right = float.MinValue, bottom = float.MinValue;
        foreach (SKPoint point in points)
        {
            (left, right) = (Math.Min(left, point.X), Math.Max(right, point.X));
            (top, bottom) = (Math.Min(top, point.Y), Math.Max(bottom, point.Y));
        }
        return SKRectI.Ceiling(new SKRect(left, top, right, bottom), outwards: true);
    }

    static void Fill(SKRectI area, (SKPoint At, SKPoint Place) a, (SKPoint At, SKPoint Place) b, (SKPoint At, SKPoint Place) c)
    {
        if (b.At.Y < a.At.Y) (a, b) = (b, a);
        if (c.At.Y < a.At.Y) (a, c) = (c, a);
        if (c.At.Y < b.At.Y) (b, c) = (c, b);
        SKPoint ab = b.At - a.At, ac = c.At - a.At, placeAb = b.Place - a.Place, placeAc = c.Place - a.Place;
        float twice = (ab.X * ac.Y) - (ac.X * ab.Y);
        if (Math.Abs(twice) < 0.001f) return;
        // How the place in the picture changes from pixel to pixel.
        float acrossU = ((placeAb.X * ac.Y) - (placeAc.X * ab.Y)) / twice, downU = ((placeAc.X * ab.X) - (placeAb.X * ac.X)) / twice;
        float acrossV = ((placeAb.Y * ac.Y) - (placeAc.Y * ab.Y)) / twice, downV = ((placeAc.Y * ab.X) - (placeAb.Y * ac.X)) / twice;

        // A pixel belongs to the triangle that holds its middle, so neighbours neither overlap nor part.
        int first = Math.Max(area.Top, Whole(a.At.Y)), end = Math.Min(area.Bottom, Whole(c.At.Y));
        for (int y = first; y < end; y++)
        {
            float middle = y + 0.5f;
            float one = Along(a.At, c.At, middle), other = middle < b.At.Y ? Along(a.At, b.At, middle) : Along(b.At, c.At, middle);
            int left = Math.Max(area.Left, Whole(Math.Min(one, other))), right = Math.Min(area.Right, Whole(Math.Max(one, other)));
            if (left >= right) continue;
            float x = left + 0.5f - a.At.X, under = middle - a.At.Y;
            Row(buffer + ((long)(y - area.Top) * area.Width) + left - area.Left, right - left,
                Fixed(a.Place.X + (acrossU * x) + (downU * under)), Fixed(a.Place.Y + (acrossV * x) + (downV * under)), Fixed(acrossU), Fixed(acrossV));
        }
    }

    static void Row(uint* target, int count, int u, int v, int stepU, int stepV)
    {
        uint* end = target + count, line = texels + ((v >> 16) * stride);
        // Whatever only sways and grows stays on one line of the picture.
        if (stepV == 0)
            for (; target < end; target++, u += stepU) *target = line[u >> 16];
        else
            for (; target < end; target++, u += stepU, v += stepV) *target = texels[((v >> 16) * stride) + (u >> 16)];
    }

    static int Whole(float edge) => (int)MathF.Ceiling(edge - 0.5f);
    static int Fixed(float value) => (int)(value * 65536);
    static float Along(SKPoint from, SKPoint to, float y) => to.Y == from.Y ? from.X : from.X + ((to.X - from.X) * (y - from.Y) / (to.Y - from.Y));
}
