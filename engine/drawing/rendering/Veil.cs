using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>What a mask or a group does to everything that hangs below its node, together with those above it.</summary>
sealed class Veil(Veil? above, Mask? mask, CanvasGroup? group)
{
    static readonly SKRectI Everywhere = new(int.MinValue / 2, int.MinValue / 2, int.MaxValue / 2, int.MaxValue / 2);
    static readonly SKPaint faded = new();

    SKMatrix place;
    SKRect rect;
    SKRectI covered;
    float alpha;

    public Veil? Above => above;

    public float Opacity { get; private set; }

    /// <summary>The pixels that the masks leave.</summary>
    public SKRectI Area { get; private set; }

    /// <summary>Whether the masks leave exactly <see cref="Area"/>: they are upright and have no round corners.</summary>
    public bool Straight => (mask is not { Shown: true } || Upright) && above is not { Straight: false };

    bool Upright => mask!.Radius <= 0 && place.SkewX == 0;

    /// <summary>Brings it up to date; those above come first.</summary>
    public void Update()
    {
        alpha = group is { Shown: true } ? Math.Clamp(group.Alpha, 0, 1) : 1;
        Opacity = alpha * (above?.Opacity ?? 1);
        Area = above?.Area ?? Everywhere;
        covered = SKRectI.Empty;
        if (mask is not { Shown: true }) return;
        place = Renderer.Place(mask.Node);
        Vector2 size = mask.Node.Size;
        rect = new(0, 0, size.X, size.Y);
        SKRect box = place.MapRect(rect);
        Area = SKRectI.Intersect(Area, new((int)MathF.Round(box.Left), (int)MathF.Round(box.Top), (int)MathF.Round(box.Right), (int)MathF.Round(box.Bottom)));
    }

    /// <summary>Something behind it shows here.</summary>
    public void Cover(SKRectI area)
    {
        if (alpha < 1) covered = covered.IsEmpty ? area : SKRectI.Union(covered, area);
        above?.Cover(area);
    }

    public bool IsWithin(Veil other) => this == other || above?.IsWithin(other) == true;

    /// <summary>Holds for what is drawn from now on, on the canvas returned, until its end. A group fades as one picture, so that nothing in it shines through the rest.</summary>
    public SKCanvas Begin(SKCanvas canvas)
    {
        if (alpha < 1) return Layer.Begin(canvas, covered);
        canvas.Save();
        if (mask is not { Shown: true }) return canvas;
        canvas.ResetMatrix();
        if (Upright)
        {
            canvas.ClipRect(Area);
            return canvas;
        }
        canvas.SetMatrix(place);
        using var shape = new SKRoundRect(rect, mask.Radius);
        canvas.ClipRoundRect(shape, antialias: true);
        return canvas;
    }

    public void End(SKCanvas canvas)
    {
        if (alpha < 1)
        {
            faded.ColorF = SKColorF.Empty.WithAlpha(alpha);
            Layer.End(canvas, faded);
        }
        else canvas.Restore();
    }
}
