/*
 * Chooses a typeface by trying the preferred families in order, then the installed ones, and
 * taking the first that holds a Chinese test character.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>挑本机最合适的中文字体；一个也没有时用系统默认字体，绝不为空。</summary>
public static class 字库
{
    static readonly string[] 首选 = [
        "LXGW WenKai", "霞鹜文楷",
        "KaiTi", "楷体", "Kaiti SC", "STKaiti", "AR PL UKai CN", "AR PL KaitiM GB",
        "Noto Serif CJK SC", "Source Han Serif SC", "Songti SC", "STSong", "SimSun", "AR PL UMing CN"];

    public static SKTypeface 挑选(SKFontStyle 样式)
    {
        SKFontManager 本机 = SKFontManager.Default;
        foreach (string 族 in 首选.Concat(本机.FontFamilies))
        {
            SKTypeface? 字体 = 本机.MatchFamily(族, 样式);
            // A family name may match nothing, or a font without Chinese glyphs; both are passed
            // over, so a hit by name alone is not enough.
            if (字体 != null && 有汉字(字体)) return 字体;
        }
        return SKTypeface.Default;
    }

    static bool 有汉字(SKTypeface 字体)
    {
        using var 试 = new SKFont(字体);
        // One common character stands for the rest, so a chosen font may still lack rarer ones.
        return 试.ContainsGlyphs("永");
    }
}
