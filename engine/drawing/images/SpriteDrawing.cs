using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Puts sprites on a canvas, pixel for pixel wherever that is possible.</summary>
public static class SpriteDrawing
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    static readonly SKPaint paint = new(), plain = new() { IsAntialias = true };

    /// <summary>The largest rectangle of the sprite's shape in the middle of another.</summary>
    public static SKRect Fit(this Sprite sprite, SKRect rect)
    {
        Vector2 size = sprite.Size;
        if (size.X <= 0 || size.Y <= 0) return rect;
        float scale = Math.Min(rect.Width / size.X, rect.Height / size.Y);
        return SKRect.Create(rect.MidX - (size.X * scale / 2), rect.MidY - (size.Y * scale / 2), size.X * scale, size.Y * scale);
    }

    /// <summary>How large a rectangle is on the screen.</summary>
    static (int Width, int Height) Pixels(SKMatrix place, SKRect rect)
    {
        float across = MathF.Sqrt((place.ScaleX * place.ScaleX) + (place.SkewY * place.SkewY));
        float down = MathF.Sqrt((place.ScaleY * place.ScaleY) + (place.SkewX * place.SkewX));
        return ((int)MathF.Round(rect.Width * across), (int)MathF.Round(rect.Height * down));
    }

    /// <summary>Tells beforehand that the sprite is going to be drawn.</summary>
    internal static void Expect(this Sprite sprite, SKMatrix place, SKRect rect, bool moving)
    {
        if (sprite == Sprite.White) return;
        (int width, int height) = Pixels(place, rect);
        PictureStore.Want(sprite, width, height, rough: moving);
    }

    /// <summary>
    /// Draws the whole sprite into a rectangle. While it grows or shrinks a picture of about the right size will do. Who is patient may have to come again.
    /// On a canvas that shows nothing it only tells that it is going to be drawn.
    /// </summary>
    public static void Draw(this Sprite sprite, SKCanvas canvas, SKRect rect, SKColorF tint, bool moving = false, SKColorF light = default, bool patient = false)
    {
        if (sprite == Sprite.White)
        {
            plain.ColorF = tint;
            canvas.DrawRect(rect, plain);
            return;
        }
        SKMatrix place = canvas.TotalMatrix;
        if (canvas is SKNoDrawCanvas)
        {
            sprite.Expect(place, rect, moving);
            return;
        }
        (int width, int height) = Pixels(place, rect);
        if (sprite.At(width, height, rough: moving, patient) is not { } picture) return;
        bool pixelForPixel = place.SkewX == 0 && place.SkewY == 0 && place.ScaleY > 0 && picture.Width == width && picture.Height == height;
        if (pixelForPixel && place.ScaleX < 0) picture = sprite.Mirrored.At(width, height) ?? picture;
        picture = Dye.On(picture, tint, light);
        if (pixelForPixel)
        {
            SKPoint corner = place.MapPoint(place.ScaleX > 0 ? rect.Left : rect.Right, rect.Top);
            canvas.ResetMatrix();
            canvas.DrawImage(picture, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default, Faded(tint));
            canvas.SetMatrix(place);
        }
        else canvas.DrawImage(picture, rect, smooth, Faded(tint));
    }

    /// <summary>Lays a picture on as strongly as a colour is opaque.</summary>
    internal static SKPaint Faded(SKColorF color)
    {
        paint.ColorF = new SKColorF(0, 0, 0, color.Alpha);
        return paint;
    }
}
