using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Words on the screen. Marks inside them count only where <see cref="Rich"/> is set: names and texts of other people are shown as they stand.</summary>
public sealed class Text : Graphic, ISized
{
    /// <summary>Keeps what stands on both sides of it in one line.</summary>
    public const char Joiner = '\u2060';

    string words = "", font = "";
    float size = 40, smallest, outline, shadow;
    bool bold, wrap = true, clip, rich, outlineMarked;
    TextAlign align = TextAlign.Center;
    VerticalAlign vertical = VerticalAlign.Middle;
    SKColorF outlineColor = SKColors.Black, shadowColor = new(0, 0, 0, 0.8f);
    TextLayout? layout;
    SKImage? written;
    SKPointI corner;
    float writtenAt;
    Vector2 laidOutFor;

    public string Value { get => words; set => Set(ref words, value ?? ""); }

    /// <summary>A font family; empty: the house's.</summary>
    public string Font { get => font; set => Set(ref font, value); }

    public float FontSize { get => size; set => Set(ref size, value); }

    /// <summary>Above 0: letters shrink down to this size until the text fits.</summary>
    public float MinFontSize { get => smallest; set => Set(ref smallest, value); }

    public bool Bold { get => bold; set => Set(ref bold, value); }
    public TextAlign Align { get => align; set => Set(ref align, value); }
    public VerticalAlign VerticalAlign { get => vertical; set => Set(ref vertical, value); }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get => wrap; set => Set(ref wrap, value); }

    /// <summary>Shows nothing outside the rectangle; otherwise long texts run over it.</summary>
    public bool Clip { get => clip; set => Change(ref clip, value); }

    /// <summary>Understands &lt;color=#RRGGBB&gt;, &lt;b&gt; and &lt;size=n&gt;.</summary>
    public bool Rich { get => rich; set => Set(ref rich, value); }

    /// <summary>Thickness of a rim around the letters, as a share of their size.</summary>
    public float Outline { get => outline; set => Change(ref outline, value); }
    public SKColorF OutlineColor { get => outlineColor; set => Change(ref outlineColor, value); }

    /// <summary>Only what a mark colours has the rim.</summary>
    public bool OutlineMarked { get => outlineMarked; set => Change(ref outlineMarked, value); }

    /// <summary>How far a shadow falls below the letters, as a share of their size.</summary>
    public float Shadow { get => shadow; set => Change(ref shadow, value); }
    public SKColorF ShadowColor { get => shadowColor; set => Change(ref shadowColor, value); }

    /// <summary>Whether the text needs more room than its node has.</summary>
    public bool CutOff
    {
        get
        {
            Vector2 room = Node.Size, needed = Layout.Size;
            return needed.X > room.X + 1 || needed.Y > room.Y + 1;
        }
    }

    /// <summary>The words as one that is never broken, unless a line is too short for them.</summary>
    public static string Unbroken(string words) => string.Join(Joiner, words.EnumerateRunes());

    /// <summary>Height of its letters on the screen, in pixels: less than its font size says where that did not fit.</summary>
    public float ShownSize => Layout.FontSize * MathF.Sqrt(Math.Abs(Node.World.GetDeterminant()));

    /// <summary>Width and height at full size when lines may be this long.</summary>
    public Vector2 PreferredSize(float width)
    {
        using TextLayout free = Lay(size, wrap ? width : float.PositiveInfinity, 0);
        return new(MathF.Ceiling(free.Size.X - 0.01f), MathF.Ceiling(free.Size.Y - 0.01f));
    }

    /// <summary>Where the caret before a character stands, in drawing units: y downward from the upper left corner.</summary>
    public SKRect Caret(int index)
    {
        SKRect caret = Layout.Caret(index);
        caret.Offset(0, Top);
        return caret;
    }

    /// <summary>The character before which a caret set at this point stands; drawing units again.</summary>
    public int IndexAt(Vector2 point) => Layout.IndexAt(point.X, point.Y - Top);

    void Set<T>(ref T field, T value)
    {
        if (!Take(ref field, value)) return;
        layout?.Dispose();
        layout = null;
        if (Node == null) return;
        Node.LayoutChanged();
        Repaint();
    }

    // Layout

    TextLayout Layout
    {
        get
        {
            Vector2 room = Node.Size;
            if (layout != null && laidOutFor == room) return layout;
            layout?.Dispose();
            Forget();
            laidOutFor = room;
            float width = wrap ? room.X : float.PositiveInfinity;
            layout = Lay(size, width, room.X);
            if (smallest <= 0 || Fits(layout)) return layout;
            // The largest whole size that fits.
            float low = Math.Min(smallest, size), high = size;
            while (high - low > 1)
            {
                float middle = MathF.Floor((low + high) / 2);
                using TextLayout attempt = Lay(middle, width, room.X);
                if (Fits(attempt)) low = middle;
                else high = middle;
            }
            layout.Dispose();
            return layout = Lay(low, width, room.X);
            bool Fits(TextLayout attempt) => attempt.Size.X <= room.X + 0.5f && attempt.Size.Y <= room.Y + 0.5f;
        }
    }

    TextLayout Lay(float size, float width, float box) => new(words, font, new(null, bold, size), rich, width, align, box);

    float Top => vertical switch
    {
        VerticalAlign.Top => 0,
        VerticalAlign.Bottom => Node.Size.Y - Layout.Size.Y,
        _ => (Node.Size.Y - Layout.Size.Y) / 2,
    };

    // Drawing

    protected internal override bool TintsItself => true;

    protected internal override SKRect Reach(SKRect rect)
    {
        if (clip || words == "") return rect;
        Vector2 needed = Layout.Size;
        float more = Math.Max(0, needed.X - rect.Width), edge = Layout.FontSize * (0.1f + Math.Max(outline, shadow));
        return new(-more - edge, Math.Min(0, Top) - edge, rect.Width + more + edge, Math.Max(rect.Height, Top + needed.Y) + edge);
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (words == "") return;
        if (clip) canvas.ClipRect(rect);
        SKMatrix place = canvas.TotalMatrix;
        if (!Upright(place))
        {
            Write(canvas);
            return;
        }
        _ = Layout;
        float scale = place.ScaleX;
        bool again = writtenAt == scale;
        // While it grows or shrinks, letters of about the right size will do.
        if (Growing && !again && written != null && writtenAt >= scale * 0.8f && writtenAt <= scale * 1.25f)
        {
            canvas.Scale(1 / writtenAt);
            canvas.DrawImage(written, corner.X, corner.Y, new SKSamplingOptions(SKFilterMode.Linear));
            return;
        }
        if (!again) Forget();
        writtenAt = scale;
        // Letters look the same wherever the text stands, so that a text that only moves is written once.
        if (again || Growing) written ??= Keep(scale, rect);
        (place.TransX, place.TransY) = (MathF.Round(place.TransX), MathF.Round(place.TransY));
        if (written != null)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(written, place.TransX + corner.X, place.TransY + corner.Y, SKSamplingOptions.Default);
            return;
        }
        canvas.SetMatrix(place);
        Write(canvas);
    }

    /// <summary>The text as a picture, for the next times; none when it is much longer than the screen.</summary>
    SKImage? Keep(float scale, SKRect rect)
    {
        SKRectI area = Area(scale, rect);
        if (TooLarge(area)) return null;
        corner = area.Location;
        return Picture(Now, scale, area);
    }

    SKRectI Area(float scale, SKRect rect)
    {
        SKRect reach = Reach(rect);
        return SKRectI.Ceiling(new SKRect(reach.Left * scale, reach.Top * scale, reach.Right * scale, reach.Bottom * scale), outwards: true);
    }

    static bool TooLarge(SKRectI area) => (long)area.Width * area.Height > Screen.Size.X * Screen.Size.Y;

    static SKImage Picture(Writing text, float scale, SKRectI area)
    {
        using var surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height));
        surface.Canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, -area.Left, -area.Top));
        text.On(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>A page full of new words is written on all processors. Letters that were shown before are quicker written at once.</summary>
    internal override void Foresee()
    {
        if (Renderer.PageOpens && words != "" && written == null && Upright(Last.Place) && Layout.HasNewLetters(Last.Place.ScaleX, outline > 0))
            WriteAside(Last.Place.ScaleX, Area(Last.Place.ScaleX, Last.Rect));
    }

    void WriteAside(float scale, SKRectI area)
    {
        if (TooLarge(area)) return;
        TextLayout writtenNow = Layout;
        Writing text = Now;
        writtenNow.Lent = true;
        PictureStore.Want(this, () =>
        {
            SKImage picture = Picture(text, scale, area);
            GC.KeepAlive(writtenNow);
            return picture;
        }, picture =>
        {
            if (layout == writtenNow && written == null && text == Now) (written, writtenAt, corner) = (picture, scale, area.Location);
            else picture.Dispose();
        });
    }

    // What was flattened and set upright again is off by a rounding error.
    static bool Upright(in SKMatrix place) => place.SkewX == 0 && place.SkewY == 0 && place.ScaleX > 0 && MathF.Abs(place.ScaleX - place.ScaleY) <= place.ScaleX * 0.001f;

    void Forget()
    {
        written?.Dispose();
        written = null;
        writtenAt = 0;
    }

    public override void Repaint()
    {
        Forget();
        base.Repaint();
    }

    protected override void OnHidden() => Forget();

    void Write(SKCanvas canvas) => Now.On(canvas);

    Writing Now => new(Layout.Parts, Top, Layout.FontSize, Color, shadow, shadowColor, outline, outlineColor, outlineMarked);

    /// <summary>All that writing needs, so that it can go on beside the game.</summary>
    readonly record struct Writing(
        IReadOnlyList<TextLayout.Part> Parts, float Top, float Letter, SKColorF Color,
        float Shadow, SKColorF ShadowColor, float Outline, SKColorF OutlineColor, bool OutlineMarked)
    {
        [ThreadStatic] static SKPaint? own;

        public void On(SKCanvas canvas)
        {
            SKPaint paint = own ??= new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
            if (Shadow > 0)
            {
                paint.ColorF = Faded(ShadowColor);
                foreach (TextLayout.Part part in Parts) canvas.DrawText(part.Shape, 0, Top + (Letter * Shadow), paint);
            }
            if (Outline > 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = Letter * Outline;
                paint.ColorF = Faded(OutlineColor);
                foreach (TextLayout.Part part in Parts)
                    if (part.Color != null || !OutlineMarked) canvas.DrawText(part.Shape, 0, Top, paint);
                paint.Style = SKPaintStyle.Fill;
            }
            foreach (TextLayout.Part part in Parts)
            {
                paint.ColorF = part.Color is { } marked ? Faded(marked) : Color;
                canvas.DrawText(part.Shape, 0, Top, paint);
            }
        }

        SKColorF Faded(SKColorF color) => color.WithAlpha(color.Alpha * Color.Alpha);
    }
}
