using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Shows a sprite, tinted with its colour. Without a sprite it shows nothing, but still catches touches.</summary>
public sealed class Image : Graphic, ISized
{
    Sprite? sprite;
    bool keepAspect;
    float border, fill = 1;
    FillDirection direction;

    public Sprite? Sprite { get => sprite; set => Change(ref sprite, value); }

    /// <summary>Fits the picture into the rectangle instead of stretching it.</summary>
    public bool KeepAspect { get => keepAspect; set => Change(ref keepAspect, value); }

    /// <summary>Width of the edge, in the sprite's pixels, that keeps its size while the middle is stretched.</summary>
    public float Border { get => border; set => Change(ref border, value); }

    /// <summary>How much of the picture shows, from 0 to 1.</summary>
    public float Fill { get => fill; set => Change(ref fill, Math.Clamp(value, 0, 1)); }

    public FillDirection FillDirection { get => direction; set => Change(ref direction, value); }

    /// <summary>Gives the node the picture's own size.</summary>
    public void SetNativeSize()
    {
        if (sprite != null) Node.Size = sprite.Size;
    }

    public Vector2 PreferredSize(float width) => sprite?.Size ?? Vector2.Zero;

    protected internal override bool TintsItself => true;

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (sprite == null || fill <= 0) return;
        if (keepAspect) rect = sprite.Fit(rect);
        if (fill < 1) direction.Clip(canvas, rect, fill);
        if (border > 0) sprite.DrawSliced(canvas, rect, Tint, border);
        else sprite.Draw(canvas, rect, Tint, Moving);
    }
}
