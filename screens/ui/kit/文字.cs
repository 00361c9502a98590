/*
 * Writes text centred vertically on a given line, with a shadow or an outline beneath. 写 and 宽
 * take their font from the same cache, so a measured width fits what gets drawn.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>所有文字从这里写出，按字的中线对齐。</summary>
public static class 文字
{
    public static readonly SKTypeface 粗体 = Ink.Fonts.Main(bold: true);
    static readonly SKTypeface 常体 = Ink.Fonts.Main(bold: false);
    /// <summary>
    /// These fonts are handed out and shared, so callers must not alter or dispose them.
    /// </summary>
    static readonly ConcurrentDictionary<(float, bool), SKFont> 字体表 = [];

    public static void 写(SKCanvas 画布, string 文, float x, float 中线, float 字号, SKColor 颜色,
        SKTextAlign 对齐 = SKTextAlign.Center, 衬 衬底 = 衬.影, bool 粗 = true)
    {
        SKFont 字体 = 取字体(字号, 粗);
        // Skia draws from the baseline, which is set 0.36 of the size below the middle: 18 at size
        // 50.
        float 基线 = 中线 + 字号 * 0.36f;
        // The backing fades along with the text.
        using var 笔 = new SKPaint { IsAntialias = true, Color = 色板.漆暗.透(0.8f * 颜色.Alpha / 255f) };
        if (衬底 == 衬.影)
            画布.DrawText(文, x, 基线 + Math.Max(2, 字号 * 0.05f), 对齐, 字体, 笔);
        if (衬底 == 衬.边)
        {
            笔.Style = SKPaintStyle.StrokeAndFill;
            笔.StrokeWidth = Math.Max(5, 字号 * 0.14f);
            笔.StrokeJoin = SKStrokeJoin.Round;
            画布.DrawText(文, x, 基线 + 字号 * 0.03f, 对齐, 字体, 笔);
            // Back to plain filling, or the text itself would be thickened too.
            笔.Style = SKPaintStyle.Fill;
        }
        笔.Color = 颜色;
        画布.DrawText(文, x, 基线, 对齐, 字体, 笔);
    }

    public static float 宽(string 文, float 字号, bool 粗 = true) => 取字体(字号, 粗).MeasureText(文);

    /// <summary>四十八号以上的粗字再加重一点，题目才压得住。</summary>
    public static SKFont 取字体(float 字号, bool 粗) => 字体表.GetOrAdd((字号, 粗), static 项 => new SKFont(项.Item2 ? 粗体 : 常体, 项.Item1)
    {
        Subpixel = true,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Embolden = 项.Item2 && 项.Item1 >= 48,
    });
}
