using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>What masks and groups above some nodes do to all of them.</summary>
sealed class Veil(Veil? above, Mask? mask, CanvasGroup? group)
{
    static readonly SKRectI Everywhere = new(int.MinValue / 2, int.MinValue / 2, int.MaxValue / 2, int.MaxValue / 2);

    SKMatrix place;
    SKRect rect;

    public float Opacity { get; private set; }

    /// <summary>The pixels that the masks leave.</summary>
    public SKRectI Area { get; private set; }

    /// <summary>Brings it up to date; those above come first.</summary>
    public void Update()
    {
        Opacity = above?.Opacity ?? 1;
        Area = above?.Area ?? Everywhere;
        if (group is { Shown: true }) Opacity *= Math.Clamp(group.Alpha, 0, 1);
        if (mask is not { Shown: true }) return;
        place = Renderer.Place(mask.Node);
        Vector2 size = mask.Node.Size;
        rect = new(0, 0, size.X, size.Y);
        SKRect box = place.MapRect(rect);
        Area = SKRectI.Intersect(Area, new((int)MathF.Round(box.Left), (int)MathF.Round(box.Top), (int)MathF.Round(box.Right), (int)MathF.Round(box.Bottom)));
    }

    /// <summary>Clips the canvas to what the masks leave.</summary>
    public void Clip(SKCanvas canvas)
    {
        above?.Clip(canvas);
        if (mask is not { Shown: true }) return;
        if (mask.Radius <= 0 && place.SkewX == 0)
        {
            canvas.ResetMatrix();
            canvas.ClipRect(Area);
            return;
        }
        canvas.SetMatrix(place);
        using var shape = new SKRoundRect(rect, mask.Radius);
        canvas.ClipRoundRect(shape, antialias: true);
    }

    /// <summary>Whether the masks leave exactly <see cref="Area"/>: they are upright and have no round corners.</summary>
    public bool Straight => (mask is not { Shown: true } || (mask.Radius <= 0 && place.SkewX == 0)) && above is not { Straight: false };

    public bool Clips => mask is { Shown: true } || above is { Clips: true };
}
