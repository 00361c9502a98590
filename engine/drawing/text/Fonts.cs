using SkiaSharp;

namespace Ink;

/// <summary>Finds a font for every character: the game's own first, then whatever the computer has.</summary>
public static class Fonts
{
    /// <summary>The game's own fonts, in the resources folder.</summary>
    const string Folder = "字体";

    static readonly Dictionary<(string, bool), Face> families = [];
    static readonly Dictionary<(int, bool), Face> fallbacks = [];
    static List<SKTypeface>? brought;

    /// <summary>The font that texts use unless they name another.</summary>
    public static SKTypeface Main(bool bold) => Find("", bold).Typeface;

    /// <summary>A family's face; the house's where there is no such family.</summary>
    internal static Face Find(string family, bool bold)
    {
        if (families.TryGetValue((family, bold), out Face? face)) return face;
        SKTypeface? typeface = family == "" ? Own(bold) : SKFontManager.Default.MatchFamily(family, Style(bold));
        return families[(family, bold)] = typeface == null ? Find("", bold) : new Face(typeface);
    }

    /// <summary>The face itself when it has the character, else one that has it.</summary>
    internal static Face With(int character, Face face, bool bold)
    {
        if (face.Glyph(character) != 0) return face;
        if (fallbacks.TryGetValue((character, bold), out Face? other)) return other;
        SKTypeface? typeface = SKFontManager.Default.MatchCharacter(null, Style(bold), ["zh-Hans"], character);
        return fallbacks[(character, bold)] = typeface != null ? Known(typeface, bold) : Search(character, bold) ?? face;
    }

    /// <summary>On Linux the system names none for a character: there each family is asked.</summary>
    static Face? Search(int character, bool bold) => SKFontManager.Default.FontFamilies.Select(family => Find(family, bold)).FirstOrDefault(face => face.Glyph(character) != 0);

    static Face Known(SKTypeface typeface, bool bold)
    {
        if (!families.TryGetValue((typeface.FamilyName, bold), out Face? face)) families[(typeface.FamilyName, bold)] = face = new Face(typeface);
        return face;
    }

    static SKTypeface Own(bool bold)
    {
        brought ??= [.. LoadBrought()];
        return brought.Find(typeface => typeface.IsBold == bold) ?? brought.FirstOrDefault() ?? SKTypeface.Default;
    }

    static IEnumerable<SKTypeface> LoadBrought()
    {
        string folder = Path.Combine(Resources.Root, Folder);
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.ttf") : [];
        if (files.Length == 0) Log.Error("No font in {0}", folder);
        foreach (string file in files)
            if (SKTypeface.FromFile(file) is { GlyphCount: > 0 } typeface) yield return typeface;
            else Log.Error("Font {0} cannot be read", file);
    }

    static SKFontStyle Style(bool bold) => bold ? SKFontStyle.Bold : SKFontStyle.Normal;
}
