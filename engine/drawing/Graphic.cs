using SkiaSharp;

namespace Ink;

/// <summary>Something that a node shows. It draws into its rectangle; where that lies on the screen is not its business.</summary>
public abstract class Graphic : Behaviour
{
    SKColorF color = SKColors.White;

    /// <summary>Tint and opacity.</summary>
    public SKColorF Color
    {
        get => color;
        set => Change(ref color, value);
    }

    /// <summary>The opacity alone.</summary>
    public float Alpha
    {
        get => color.Alpha;
        set => Color = color.WithAlpha(value);
    }

    /// <summary>Whether it stops a touch; without it the touch goes to what lies behind.</summary>
    public bool CatchesInput { get; set; } = true;

    /// <summary>Draws at (0, 0) to (width, height) in the node's own units, y downward. The canvas is put back afterwards.</summary>
    protected internal abstract void Draw(SKCanvas canvas, SKRect rect);

    /// <summary>Where drawing may leave marks: more than the rectangle for whoever throws shadows or runs over.</summary>
    protected internal virtual SKRect Reach(SKRect rect) => rect;

    /// <summary>Whether it fills its whole rectangle, so that nothing behind it can be seen.</summary>
    protected internal virtual bool Opaque => false;

    /// <summary>Whether <see cref="Draw"/> paints with <see cref="Color"/> itself; otherwise its picture is tinted afterwards, which costs more.</summary>
    protected internal virtual bool TintsItself => false;

    /// <summary>On its way to another size or angle: it may draw quickly rather than sharply, and is drawn once more when it has come to rest.</summary>
    protected bool Growing => Last.Growing;

    /// <summary>Has it drawn again although no property changed.</summary>
    public virtual void Repaint()
    {
        Stale = true;
        if (Node != null) Redraw.Mark(Node);
    }

    /// <summary>Takes a new value and has the picture drawn again when it differs.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (Take(ref field, value)) Repaint();
    }

    /// <summary>It is about to be drawn: tells which pictures it will need.</summary>
    internal virtual void Foresee() { }

    /// <summary>It cannot be drawn: that is logged once, until it can again.</summary>
    internal void Fail(Exception error)
    {
        if (!Failing) Report(error);
        Failing = true;
    }

    // Kept by the renderer
    internal Drawn Last;
    internal bool Stale = true, Failing;
    internal int Seen, Rank, FormerRank = -1;
}
