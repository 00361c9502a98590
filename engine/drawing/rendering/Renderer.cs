using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Draws the scene onto a canvas of the screen's size. It remembers what it drew, so that the next picture costs only what changed.</summary>
public static class Renderer
{
    static readonly GraphicOrder order = new();
    static readonly Damage damage = new();
    static bool waiting;

    /// <summary>Draws everything.</summary>
    public static void Draw(SKCanvas canvas)
    {
        Compare();
        PictureStore.Fetch(wait: true);
        foreach ((Graphic graphic, _) in order.Graphics) graphic.Last.Growing = false;
        Paint(canvas, Whole);
        // The next refresh is of another canvas.
        Redraw.All();
    }

    /// <summary>
    /// Brings the canvas that holds the last picture up to date and tells which parts changed, in pixels; none when nothing did.
    /// What has never been seen takes a moment to make: so long the last picture stays, and the game goes on.
    /// </summary>
    public static IReadOnlyList<SKRectI> Refresh(SKCanvas canvas)
    {
        if (!waiting) damage.Clear();
        if (!Redraw.Needed) return damage.Areas;
        bool whole = Redraw.Whole;
        // Whoever is marked from here on, by moving or by his own drawing, is drawn again in the next frame.
        Redraw.Done();
        Compare();
        if (order.Fewer > PageSize) Memory.ClearAway();
        if (whole) damage.Add(Whole);
        waiting = !PictureStore.Fetch(wait: whole);
        if (waiting)
        {
            Redraw.Mark();
            return [];
        }
        for (int i = 0; i < damage.Areas.Count; i++) Paint(canvas, damage.Areas[i]);
        return damage.Areas;
    }

    /// <summary>The scene as a picture file.</summary>
    public static byte[] Png()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Whole.Width, Whole.Height));
        Draw(surface.Canvas);
        using SKImage picture = surface.Snapshot();
        using SKData file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    static SKRectI Whole => new(0, 0, (int)Screen.Size.X, (int)Screen.Size.Y);

    /// <summary>From a node's drawing units, (0, 0) its upper left corner, to pixels.</summary>
    internal static SKMatrix Place(Node node)
    {
        Matrix3x2 world = node.World;
        Vector2 corner = node.Corner;
        Vector2 origin = Vector2.Transform(corner + new Vector2(0, node.Size.Y), world);
        return new(world.M11, -world.M21, origin.X, -world.M12, world.M22, Screen.Size.Y - origin.Y, 0, 0, 1);
    }

    // What changed

    /// <summary>So many things that come or go at once are a page.</summary>
    const int PageSize = 40;

    /// <summary>A whole page has come into view: so many words are better written beside the game.</summary>
    internal static bool PageOpens => order.Newcomers > PageSize;

    /// <summary>Part of the picture that something opaque fills.</summary>
    static SKRectI covered;

    static void Compare()
    {
        order.Update(damage);
        SKRectI screen = Whole;
        covered = SKRectI.Empty;
        // From the top down: whoever is wholly behind something opaque need not be drawn.
        for (int i = order.Graphics.Count - 1; i >= 0; i--)
        {
            (Graphic graphic, Veil? veil) = order.Graphics[i];
            Drawn before = graphic.Last, now = Measure(graphic, veil, screen, before);
            if (!now.Hidden && covered.Contains(now.Area)) now = default;
            else if (graphic.Opaque) covered = Larger(covered, Covered(now, veil));
            bool same = !graphic.Stale && now == before;
            graphic.Last = now;
            graphic.Stale = graphic.Failing;
            if (!now.Hidden) veil?.Cover(now.Area);
            if (same) continue;
            if (!before.Hidden) damage.Add(before.Area);
            if (!now.Hidden)
            {
                damage.Add(now.Area);
                try { graphic.Foresee(); }
                catch (Exception error) { graphic.Fail(error); }
            }
            if (!now.Growing) continue;
            // Once more when it has come to rest.
            graphic.Stale = true;
            Redraw.Mark();
        }
    }

    static SKRectI Covered(in Drawn cover, Veil? veil)
    {
        if (cover.Hidden || cover.Tint.Alpha < 1 || cover.Place.SkewX != 0 || veil is { Straight: false }) return SKRectI.Empty;
        // A hair's breadth is a rounding error.
        SKRect box = SKRect.Inflate(cover.Place.MapRect(cover.Rect), 0.01f, 0.01f);
        return SKRectI.Intersect(cover.Area, new((int)MathF.Ceiling(box.Left), (int)MathF.Ceiling(box.Top), (int)MathF.Floor(box.Right), (int)MathF.Floor(box.Bottom)));
    }

    static SKRectI Larger(SKRectI a, SKRectI b) => (long)a.Width * a.Height >= (long)b.Width * b.Height ? a : b;

    static Drawn Measure(Graphic graphic, Veil? veil, SKRectI screen, in Drawn before)
    {
        if (!graphic.Shown) return default;
        SKColorF tint = graphic.Color.WithAlpha(graphic.Color.Alpha * (veil?.Opacity ?? 1));
        if (tint.Alpha <= 0) return default;
        SKMatrix place = Place(graphic.Node);
        Vector2 size = graphic.Node.Size;
        var rect = new SKRect(0, 0, size.X, size.Y);
        SKRect reach;
        try { reach = place.MapRect(graphic.Reach(rect)); }
        catch (Exception error)
        {
            graphic.Fail(error);
            return default;
        }
        SKRectI area = SKRectI.Intersect(SKRectI.Ceiling(SKRect.Inflate(reach, 1, 1), outwards: true), veil == null ? screen : SKRectI.Intersect(screen, veil.Area));
        return new(place, rect, tint, area, Growing: !before.Hidden && !SameSize(before.Place, place));
    }

    static bool SameSize(in SKMatrix a, in SKMatrix b) => (a.ScaleX, a.ScaleY, a.SkewX, a.SkewY) == (b.ScaleX, b.ScaleY, b.SkewX, b.SkewY);

    // Painting

    static readonly SKColorF White = SKColors.White;
    static readonly SKPaint tinted = new();

    // What is drawn stands behind these, the outermost first; with each the canvas that lies below it.
    static readonly Stack<(Veil Veil, SKCanvas Below)> entered = [];

    static void Paint(SKCanvas canvas, SKRectI area)
    {
        int start = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area);
        if (!covered.Contains(area)) canvas.Clear(SKColors.Black);
        SKCanvas current = canvas;
        foreach ((Graphic graphic, Veil? veil) in order.Graphics)
        {
            if (graphic.Last.Hidden || !graphic.Last.Area.IntersectsWith(area)) continue;
            LeaveAllBut(veil, ref current);
            Enter(veil, ref current);
            Paint(current, graphic);
        }
        LeaveAllBut(null, ref current);
        canvas.RestoreToCount(start);
    }

    static void Paint(SKCanvas canvas, Graphic graphic)
    {
        bool tint = !graphic.TintsItself && graphic.Color != White;
        SKCanvas own = tint ? Layer.Begin(canvas, graphic.Last.Area) : canvas;
        int before = own.Save();
        own.SetMatrix(graphic.Last.Place);
        try
        {
            graphic.Draw(own, graphic.Last.Rect);
            graphic.Failing = false;
        }
        catch (Exception error) { graphic.Fail(error); }
        own.RestoreToCount(before);
        if (tint) Tint(canvas, graphic.Color);
    }

    static void LeaveAllBut(Veil? next, ref SKCanvas canvas)
    {
        while (entered.TryPeek(out var last) && next?.IsWithin(last.Veil) != true)
        {
            entered.Pop();
            canvas = last.Below;
            last.Veil.End(canvas);
        }
    }

    static void Enter(Veil? veil, ref SKCanvas canvas)
    {
        if (veil == null || (entered.TryPeek(out var last) && last.Veil == veil)) return;
        Enter(veil.Above, ref canvas);
        entered.Push((veil, canvas));
        canvas = veil.Begin(canvas);
    }

    /// <summary>Lays on what was drawn, in a colour.</summary>
    static void Tint(SKCanvas canvas, SKColorF color)
    {
        // Opacity alone needs no filter, which would take ten times as long.
        using SKColorFilter? filter = color.WithAlpha(1) == White ? null : SKColorFilter.CreateBlendMode((SKColor)color.WithAlpha(1), SKBlendMode.Modulate);
        (tinted.ColorFilter, tinted.ColorF) = (filter, White.WithAlpha(color.Alpha));
        Layer.End(canvas, tinted);
    }
}
