using SkiaSharp;

namespace Ink;

/// <summary>How the last picture shows a graphic: whatever differs from it is drawn again.</summary>
record struct Drawn(SKMatrix Place, SKRect Rect, SKColorF Tint, SKRectI Area, bool Growing)
{
    public readonly bool Hidden => Area.Width <= 0 || Area.Height <= 0 || Tint.Alpha <= 0;
}
