using SkiaSharp;

namespace Ink;

/// <summary>Finds a font for every character: the house's own first, then whatever the computer has.</summary>
public static class Fonts
{
    /// <summary>Font files brought along, in the resources folder.</summary>
    const string Folder = "字体";

    static readonly string[] preferred = [
        "LXGW WenKai", "霞鹜文楷",
        "KaiTi", "楷体", "Kaiti SC", "STKaiti", "AR PL UKai CN", "AR PL KaitiM GB",
        "Noto Serif CJK SC", "Source Han Serif SC", "Songti SC", "STSong", "SimSun", "AR PL UMing CN"];

    static readonly Dictionary<(string, bool), Face> families = [];
    static readonly Dictionary<(int, bool), Face> fallbacks = [];
    static List<SKTypeface>? brought;

    /// <summary>The font that texts use unless they name another.</summary>
    public static SKTypeface Main(bool bold) => Find("", bold).Typeface;

    /// <summary>A family's face; the house's where there is no such family.</summary>
    internal static Face Find(string family, bool bold)
    {
        if (families.TryGetValue((family, bold), out Face? face)) return face;
        SKTypeface? typeface = family == "" ? Best(bold) : SKFontManager.Default.MatchFamily(family, Style(bold));
        return families[(family, bold)] = typeface == null ? Find("", bold) : new Face(typeface);
    }

    /// <summary>The face itself when it has the character, else one that has it.</summary>
    internal static Face With(int character, Face face, bool bold)
    {
        if (face.Glyph(character) != 0) return face;
        if (fallbacks.TryGetValue((character, bold), out Face? other)) return other;
        SKTypeface? typeface = SKFontManager.Default.MatchCharacter(null, Style(bold), null, character);
        return fallbacks[(character, bold)] = typeface == null ? face : Known(typeface, bold);
    }

    static Face Known(SKTypeface typeface, bool bold)
    {
        if (!families.TryGetValue((typeface.FamilyName, bold), out Face? face)) families[(typeface.FamilyName, bold)] = face = new Face(typeface);
        return face;
    }

    static SKTypeface Best(bool bold)
    {
        SKFontManager system = SKFontManager.Default;
        brought ??= [.. LoadBrought()];
        SKTypeface? best = brought.Find(typeface => typeface.IsBold == bold) ?? brought.FirstOrDefault()
            ?? preferred.Concat(system.FontFamilies).Select(family => system.MatchFamily(family, Style(bold))).FirstOrDefault(HasChinese);
        if (best == null) Log.Error("没有找到中文字体，文字无法显示。请安装霞鹜文楷（fonts-lxgw-wenkai）");
        return best ?? SKTypeface.Default;
    }

    static IEnumerable<SKTypeface> LoadBrought()
    {
        string folder = Path.Combine(Resources.Root, Folder);
        if (!Directory.Exists(folder)) yield break;
        foreach (string file in Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal))
            if (SKTypeface.FromFile(file) is { GlyphCount: > 0 } typeface) yield return typeface;
            else Log.Error("Font {0} cannot be read", file);
    }

    static bool HasChinese(SKTypeface? typeface)
    {
        if (typeface == null) return false;
        using var font = new SKFont(typeface);
        return font.ContainsGlyph('永');
    }

    static SKFontStyle Style(bool bold) => bold ? SKFontStyle.Bold : SKFontStyle.Normal;
}
