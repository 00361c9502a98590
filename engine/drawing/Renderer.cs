using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Draws the scene onto a canvas of the screen's size. It remembers what it drew, so that the next picture costs only what changed.</summary>
public static class Renderer
{
    static readonly List<(Graphic Graphic, Veil? Veil)> order = [], former = [];
    static readonly List<Veil> veils = [];
    static readonly Damage damage = new();
    static int version = -1, round;

    /// <summary>What shows where nothing is drawn.</summary>
    public static SKColor Background { get; set; } = SKColors.Black;

    /// <summary>Draws everything.</summary>
    public static void Draw(SKCanvas canvas)
    {
        Compare();
        foreach ((Graphic graphic, _) in order) graphic.Last.Moving = false;
        Paint(canvas, Whole);
        // The next refresh is of another canvas.
        Redraw.All();
    }

    /// <summary>Brings the canvas that holds the last picture up to date and tells which parts changed, in pixels; none when nothing did.</summary>
    public static IReadOnlyList<SKRectI> Refresh(SKCanvas canvas)
    {
        damage.Clear();
        if (!Redraw.Needed) return damage.Areas;
        bool whole = Redraw.Whole;
        // Whoever is marked from here on, by moving or by his own drawing, is drawn again in the next frame.
        Redraw.Done();
        Compare();
        if (whole) damage.Add(Whole);
        foreach (SKRectI area in damage.Areas) Paint(canvas, area);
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

    static void Compare()
    {
        if (version != Scene.Version) Reorder();
        foreach (Veil veil in veils) veil.Update();
        SKRectI screen = Whole;
        foreach ((Graphic graphic, Veil? veil) in order)
        {
            Drawn before = graphic.Last, now = Measure(graphic, veil, screen, before);
            bool same = !graphic.Stale && now == before;
            graphic.Last = now;
            graphic.Stale = false;
            if (same) continue;
            if (!before.Hidden) damage.Add(before.Area);
            if (!now.Hidden)
            {
                damage.Add(now.Area);
                graphic.Foresee();
            }
            if (!now.Moving) continue;
            // Once more when it has come to rest.
            graphic.Stale = true;
            Redraw.Mark();
        }
        PictureStore.Fetch();
    }

    static Drawn Measure(Graphic graphic, Veil? veil, SKRectI screen, in Drawn before)
    {
        if (!graphic.Shown) return default;
        SKColorF tint = graphic.Color.WithAlpha(graphic.Color.Alpha * (veil?.Opacity ?? 1));
        if (tint.Alpha <= 0) return default;
        SKMatrix place = Place(graphic.Node);
        Vector2 size = graphic.Node.Size;
        var rect = new SKRect(0, 0, size.X, size.Y);
        SKRect reach = place.MapRect(graphic.Reach(rect));
        SKRectI area = SKRectI.Intersect(SKRectI.Ceiling(SKRect.Inflate(reach, 1, 1), outwards: true), veil == null ? screen : SKRectI.Intersect(screen, veil.Area));
        return new(place, rect, tint, area, Moving: !before.Hidden && before.Place != place);
    }

    /// <summary>Lists the graphics anew; whoever came, went or changed places has left a mark in the picture.</summary>
    static void Reorder()
    {
        version = Scene.Version;
        round++;
        former.Clear();
        former.AddRange(order);
        order.Clear();
        veils.Clear();
        foreach (Node sheet in DrawOrder.Sheets) List(sheet, Fading(sheet));

        for (int i = 0; i < order.Count; i++) order[i].Graphic.Rank = i;
        foreach ((Graphic graphic, _) in former)
        {
            if (graphic.Seen == round) continue;
            if (!graphic.Last.Hidden) damage.Add(graphic.Last.Area);
            graphic.Last = default;
            graphic.FormerRank = -1;
        }
        MarkMoved();
        for (int i = 0; i < order.Count; i++) order[i].Graphic.FormerRank = i;
    }

    /// <summary>Those who kept their places relative to each other stay as they are; the few who moved past them are drawn again.</summary>
    static void MarkMoved()
    {
        for (int i = 0, j = 0; i < former.Count && j < order.Count;)
        {
            Graphic old = former[i].Graphic, now = order[j].Graphic;
            if (old == now) (i, j) = (i + 1, j + 1);
            else if (old.Seen != round || old.Stale) i++;
            else if (now.FormerRank < 0 || now.Stale) j++;
            else if (now.FormerRank - i <= old.Rank - j) old.Stale = true;
            else now.Stale = true;
        }
    }

    static void List(Node node, Veil? veil)
    {
        Mask? mask = null;
        CanvasGroup? group = null;
        foreach (Behaviour behaviour in node.Behaviours)
            if (behaviour is Mask m) mask = m;
            else if (behaviour is CanvasGroup g) group = g;
        if (group != null) veil = Add(new(veil, null, group));
        foreach (Behaviour behaviour in node.Behaviours)
            if (behaviour is Graphic graphic)
            {
                graphic.Seen = round;
                order.Add((graphic, veil));
            }
        if (mask != null) veil = Add(new(veil, mask, null));
        foreach (Node child in node.Children)
            if (child.Active && !child.StartsSheet) List(child, veil);
    }

    /// <summary>A sheet leaves the masks above it, but fades with the groups.</summary>
    static Veil? Fading(Node sheet)
    {
        Veil? veil = null;
        for (Node? node = sheet.Parent; node != null; node = node.Parent)
            if (node.Get<CanvasGroup>() is { } group) veil = Add(new(veil, null, group));
        return veil;
    }

    static Veil Add(Veil veil)
    {
        veils.Add(veil);
        return veil;
    }

    // Painting

    static readonly SKPaint tinted = new();

    static void Paint(SKCanvas canvas, SKRectI area)
    {
        int start = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area);
        canvas.Clear(Background);
        int clear = canvas.Save();
        Veil? clipped = null;
        foreach ((Graphic graphic, Veil? veil) in order)
        {
            if (graphic.Last.Hidden || !graphic.Last.Area.IntersectsWith(area)) continue;
            Veil? clip = veil is { Clips: true } ? veil : null;
            if (clip != clipped)
            {
                canvas.RestoreToCount(clear);
                canvas.Save();
                clip?.Clip(canvas);
                clipped = clip;
            }
            int before = canvas.Save();
            canvas.SetMatrix(graphic.Last.Place);
            try
            {
                if (!graphic.TintsItself && graphic.Tint != White) StartTint(canvas, graphic);
                graphic.Draw(canvas, graphic.Last.Rect);
                graphic.Failing = false;
            }
            catch (Exception error)
            {
                if (!graphic.Failing) graphic.Report(error);
                graphic.Failing = true;
            }
            canvas.RestoreToCount(before);
        }
        canvas.RestoreToCount(start);
    }

    static readonly SKColorF White = SKColors.White;

    static void StartTint(SKCanvas canvas, Graphic graphic)
    {
        using SKColorFilter filter = SKColorFilter.CreateBlendMode((SKColor)graphic.Tint, SKBlendMode.Modulate);
        tinted.ColorFilter = filter;
        canvas.SaveLayer(graphic.Reach(graphic.Last.Rect), tinted);
    }
}
