using SkiaSharp;

namespace Ink;

/// <summary>Shows nothing and catches touches: a larger area for a small button, or a shield for what lies behind.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(SKCanvas canvas, SKRect rect) { }
}
