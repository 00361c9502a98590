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

    /// <summary>Whether it stops a touch; without it the touch goes to what lies behind.</summary>
    public bool CatchesInput { get; set; } = true;

    /// <summary>Draws at (0, 0) to (width, height) in the node's own units, y downward.</summary>
    protected internal abstract void Draw(SKCanvas canvas, SKRect rect);

    /// <summary>Takes a new value and has the picture drawn again when it differs.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Node != null) Redraw.Mark(Node);
    }
}
