using SkiaSharp;

namespace Ink;

/// <summary>
/// A picture as large as the screen, on which something is put together before it goes onto the canvas: what fades as one, or is tinted afterwards.
/// It is kept, since touching that much new memory every time takes longer than all the drawing.
/// </summary>
sealed class Layer
{
    static readonly List<Layer> all = [];
    static int open;

    readonly SKBitmap pixels = new(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
    readonly SKCanvas canvas;
    readonly SKImage picture;

    Layer()
    {
        canvas = new(pixels);
        picture = SKImage.FromPixels(pixels.PeekPixels());
    }

    bool Fits => (pixels.Width, pixels.Height) == ((int)Screen.Size.X, (int)Screen.Size.Y);

    /// <summary>What is drawn from now on goes onto the canvas returned, as far as it lies in an area of the screen.</summary>
    public static SKCanvas Begin(SKCanvas below, SKRectI area)
    {
        if (open == all.Count) all.Add(new());
        else if (!all[open].Fits)
        {
            all[open].Drop();
            all[open] = new();
        }
        SKCanvas canvas = all[open++].canvas;
        canvas.Save();
        canvas.ClipRect(SKRectI.Intersect(area, below.DeviceClipBounds));
        canvas.Clear(SKColors.Transparent);
        return canvas;
    }

    /// <summary>Lays what was drawn since the beginning onto the canvas below.</summary>
    public static void End(SKCanvas below, SKPaint paint)
    {
        Layer layer = all[--open];
        below.Save();
        below.ResetMatrix();
        below.ClipRect(layer.canvas.DeviceClipBounds);
        below.DrawImage(layer.picture, 0, 0, SKSamplingOptions.Default, paint);
        below.Restore();
        layer.canvas.RestoreToCount(1);
    }

    void Drop()
    {
        picture.Dispose();
        canvas.Dispose();
        pixels.Dispose();
    }
}
