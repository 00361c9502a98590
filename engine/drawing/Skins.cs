using SkiaSharp;

namespace Ink;

/// <summary>How a part of the interface draws itself, by name; the game brings the drawings.</summary>
public static class Skins
{
    public delegate void Drawing(SKCanvas canvas, SKRect rect, SkinState state);

    static readonly Dictionary<string, (Drawing Drawing, float Spill, bool Opaque)> skins = [];

    /// <summary>Whoever is being drawn grows, shrinks or turns: it may be drawn quickly rather than sharply.</summary>
    public static bool Growing { get; internal set; }

    /// <summary>Spill: how far shadows and glows reach over the rectangle, in the node's own units. Opaque: nothing behind it can be seen.</summary>
    public static void Add(string name, Drawing drawing, float spill = 0, bool opaque = false) => skins[name] = (drawing, spill, opaque);

    public static bool Has(string name) => skins.ContainsKey(name);

    public static void Draw(string name, SKCanvas canvas, SKRect rect, SkinState state)
    {
        if (skins.TryGetValue(name, out var skin)) skin.Drawing(canvas, rect, state);
    }

    internal static bool Opaque(string name) => skins.GetValueOrDefault(name).Opaque;

    internal static float Spill(string name) => skins.GetValueOrDefault(name).Spill;
}
