using SkiaSharp;

namespace Ink;

/// <summary>One weight of a font, with what it knows about its characters kept at hand.</summary>
sealed class Face(SKTypeface typeface)
{
    /// <summary>From this size on bold letters are thickened a little more, so that titles carry.</summary>
    const float TitleSize = 48;

    const float Unit = 256;
    readonly SKFont measure = new(typeface, Unit) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
    readonly Dictionary<int, (ushort Glyph, float Width)> characters = [];
    readonly Dictionary<(float, bool), SKFont> sizes = [];
    readonly HashSet<(int Character, int Pixels, bool Outlined)> shown = [];

    public SKTypeface Typeface => typeface;

    /// <summary>The character's picture in the font; 0 when it has none.</summary>
    public ushort Glyph(int character) => Look(character).Glyph;

    /// <summary>Width at size 1.</summary>
    public float Width(int character) => Look(character).Width;

    (ushort Glyph, float Width) Look(int character)
    {
        if (characters.TryGetValue(character, out var known)) return known;
        ushort glyph = measure.GetGlyph(character);
        return characters[character] = (glyph, measure.MeasureText([glyph]) / Unit);
    }

    /// <summary>Whether the character is shown in this size for the first time: only then its shape has to be filled.</summary>
    public bool IsNew(int character, float pixels, bool outlined) => shown.Add((character, (int)pixels, outlined));

    public SKFont At(float size, bool bold)
    {
        if (sizes.TryGetValue((size, bold), out SKFont? font)) return font;
        return sizes[(size, bold)] = new SKFont(typeface, size)
        {
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            Embolden = bold && (size >= TitleSize || !typeface.IsBold),
        };
    }
}
