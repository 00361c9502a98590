using SkiaSharp;

namespace Ink;

/// <summary>A colour that changes along the way from 0 to 1; colours and opacities have keys of their own.</summary>
public sealed class Gradient((float At, SKColorF Color)[] colors, (float At, float Alpha)[] alphas)
{
    readonly Curve red = new(Array.ConvertAll(colors, static key => (key.At, key.Color.Red)));
    readonly Curve green = new(Array.ConvertAll(colors, static key => (key.At, key.Color.Green)));
    readonly Curve blue = new(Array.ConvertAll(colors, static key => (key.At, key.Color.Blue)));
    readonly Curve alpha = new(alphas);

    /// <summary>Straight from one colour to another.</summary>
    public Gradient(SKColorF from, SKColorF to) : this([(0, from), (1, to)], [(0, from.Alpha), (1, to.Alpha)]) { }

    public SKColorF this[float at] => new(red[at], green[at], blue[at], alpha[at]);
}
