/*
 * Draws a glowing character over the motif of its element. 画 looks up the style, lays the ground
 * with 底光, draws the motif on a 100 by 100 grid stretched to the frame, and then sets the
 * character in the canvas's own units. Sizes follow the frame's width, so a seal keeps its look at
 * any scale. The style table is the only shared state.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>发光的印字：一个汉字，背后是所属元素的墨纹。</summary>
public static class 印章
{
    /// <summary>
    /// A 线宽 of 0 means the motif is filled; above 0 it is stroked at that width. 底纹 is SVG path
    /// data on the 100 by 100 grid.
    /// </summary>
    readonly record struct 样式(SKColor 亮, SKColor 深, float 线宽, string 底纹);

    /// <summary>
    /// Lookups index this table directly, so a new member of 元素 without an entry here throws when
    /// drawn.
    /// </summary>
    static readonly Dictionary<元素, 样式> 样式表 = new()
    {
        [元素.刃] = new(色板.色(0xF0DDB2), 色板.色(0x4A4030), 0, "M2 88 C34 66 66 36 98 4 C72 44 42 74 2 88 Z M10 98 C44 84 76 60 100 32 C82 66 52 90 10 98 Z M0 62 C22 46 44 26 60 2 C46 34 26 54 0 62 Z"),
        [元素.火] = new(色板.色(0xFFB067), 色板.色(0x5C2412), 0, "M0 100 C4 78 -2 66 10 46 C12 62 20 64 22 54 C24 36 34 28 32 8 C46 20 52 36 48 50 C56 46 58 34 56 24 C72 36 74 52 70 62 C78 60 80 50 80 42 C96 58 100 78 100 100 Z"),
        [元素.冰] = new(色板.色(0xBFEBFF), 色板.色(0x1D4560), 3.5f, "M50 2 V98 M8 26 L92 74 M8 74 L92 26 M50 20 L38 8 M50 20 L62 8 M50 80 L38 92 M50 80 L62 92 M24 35 L8 40 M24 35 L20 18 M76 65 L92 60 M76 65 L80 82 M24 65 L8 60 M24 65 L20 82 M76 35 L92 40 M76 35 L80 18"),
        [元素.水] = new(色板.色(0x9CD6F2), 色板.色(0x17405C), 3.5f, "M-6 58 C10 40 28 40 34 56 C38 68 26 74 22 66 M30 62 C46 40 66 40 72 56 C76 68 64 74 60 66 M68 62 C82 44 96 42 106 52 M-6 82 C12 66 30 66 46 82 C62 98 82 92 106 78 M-6 34 C14 22 34 24 48 32 C66 42 86 34 106 24"),
        [元素.雷] = new(色板.色(0xD3C4FF), 色板.色(0x33275E), 0, "M62 0 L20 52 L44 54 L30 100 L82 40 L56 38 L78 0 Z M12 4 L2 34 L12 34 L4 62 L26 26 L15 25 L24 4 Z M92 48 L78 74 L88 75 L78 100 L100 70 Z"),
        [元素.风] = new(色板.色(0xBDEBD8), 色板.色(0x1D4A44), 4, "M-4 34 H58 C76 34 78 14 64 12 C54 11 50 22 58 26 M-4 52 H78 C100 52 100 82 80 82 C68 82 66 68 76 66 M-4 70 H42 C58 70 58 92 44 92 C36 92 34 82 40 80 M20 18 H36"),
        [元素.土] = new(色板.色(0xE8C48A), 色板.色(0x4B3418), 0, "M-4 100 L18 40 L34 58 L54 14 L74 52 L84 36 L104 100 Z"),
        [元素.木] = new(色板.色(0xB6E69A), 色板.色(0x24481F), 0, "M50 100 C40 70 20 60 2 62 C14 44 38 50 48 72 C44 46 50 20 74 4 C82 30 74 54 54 74 C66 56 84 50 100 58 C90 76 68 74 53 84 Z"),
        [元素.毒] = new(色板.色(0xCBE67A), 色板.色(0x34461A), 3.5f, "M24 70 A18 18 0 1 1 23.9 70 Z M72 24 A14 14 0 1 1 71.9 24 Z M80 66 A9 9 0 1 1 79.9 66 Z M44 16 A7 7 0 1 1 43.9 16 Z M54 84 A6 6 0 1 1 53.9 84 Z M10 30 A5 5 0 1 1 9.9 30 Z"),
        [元素.血] = new(色板.色(0xFF9A8C), 色板.色(0x5A1616), 0, "M50 4 C60 30 84 44 84 68 C84 88 68 98 50 98 C32 98 16 88 16 68 C16 44 40 30 50 4 Z M12 8 C16 18 24 22 24 30 C24 38 2 38 2 30 C2 22 10 18 12 8 Z M90 14 C93 22 100 26 100 32 C100 40 80 40 80 32 C80 26 87 22 90 14 Z"),
        [元素.影] = new(色板.色(0xC9B4EA), 色板.色(0x2C2048), 0, "M66 2 C32 6 10 30 12 58 C14 84 40 100 68 94 C46 84 34 66 36 44 C37 26 48 10 66 2 Z M92 20 C78 26 70 38 72 52 C74 64 84 72 96 70 C88 64 82 56 83 44 C83 34 86 26 92 20 Z"),
        [元素.光] = new(色板.色(0xFFE9AE), 色板.色(0x56431A), 3, "M50 50 L50 -4 M50 50 L77 3 M50 50 L97 23 M50 50 L104 50 M50 50 L97 77 M50 50 L77 97 M50 50 L50 104 M50 50 L23 97 M50 50 L3 77 M50 50 L-4 50 M50 50 L3 23 M50 50 L23 3"),
    };

    public static SKColor 亮色(元素 属) => 样式表[属].亮;
    public static SKColor 深色(元素 属) => 样式表[属].深;

    public static void 画(SKCanvas 画布, SKRect 框, string 字, 元素 属)
    {
        样式 样 = 样式表[属];
        底光(画布, 框, 属);
        画布.Save();
        // Clipped in frame coordinates before scaling, because motifs run past the grid, such as
        // the wave that starts at -6.
        画布.ClipRect(框);
        // Moving before scaling keeps the offset unscaled: in a frame 200 wide at left 30, grid x
        // 50 lands at 30 + 50 × 2 = 130.
        画布.Translate(框.Left, 框.Top);
        画布.Scale(框.Width / 100, 框.Height / 100);
        底纹(画布, 样);
        // Ends the clip and the scale, so the character's halo may spread past the frame and its
        // size is not scaled twice.
        画布.Restore();
        刻字(画布, 框, 字, 样);
    }

    /// <summary>印字和技能图共有的底：属性的颜色从中间透出来。</summary>
    public static void 底光(SKCanvas 画布, SKRect 框, 元素 属)
    {
        样式 样 = 样式表[属];
        using var 光 = new SKPaint { IsAntialias = true, IsDither = true };
        // On a square frame the corners lie about 0.707 of the width from the middle, so a radius
        // of 0.72 brings the darkest colour just about there.
        光.Shader = SKShader.CreateRadialGradient(new(框.MidX, 框.MidY), 框.Width * 0.72f,
            [色板.混(样.深, 样.亮, 0.25f), 样.深, 色板.混(样.深, 色板.漆暗, 0.75f)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        画布.DrawRect(框, 光);
        using SKPaint 墨 = 墨纹.云雾(色板.漆暗.透(0.5f), 框.Width / 300, 框.Width / 420, 样.底纹.Length);
        画布.DrawRect(框, 墨);
    }

    static void 底纹(SKCanvas 画布, 样式 样)
    {
        using SKPath 形 = SKPath.ParseSvgPathData(样.底纹)!;
        // The width is in grid units and grows with the frame: 3.5 becomes 7 pixels in a frame 200
        // wide.
        using var 笔 = new SKPaint { IsAntialias = true, StrokeWidth = 样.线宽, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        // Motifs made of open lines, such as the rays of 光, enclose no area and would vanish if
        // filled.
        笔.Style = 样.线宽 > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
        笔.Shader = SKShader.CreateLinearGradient(new(20, 0), new(60, 100), [样.亮.透(0.2f), 样.亮.透(0.5f)], null, SKShaderTileMode.Clamp);
        画布.DrawPath(形, 笔);
    }

    static void 刻字(SKCanvas 画布, SKRect 框, string 字, 样式 样)
    {
        // DrawText wants the baseline, so 0.36 of the size is added to the middle. In a 100 by 100
        // frame one character has size 66 and its baseline at 73.76; longer text uses 44, so two
        // still fit side by side.
        float 号 = 框.Width * (字.Length > 1 ? 0.44f : 0.66f), 基线 = 框.MidY + 号 * 0.36f;
        using var 字体 = new SKFont(文字.粗体, 号) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
        using var 笔 = new SKPaint { IsAntialias = true };
        笔.Color = 样.亮.透(0.85f);
        // First of three passes: a blurred bright copy makes the halo.
        笔.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 框.Width * 0.055f);
        画布.DrawText(字, 框.MidX, 基线, SKTextAlign.Center, 字体, 笔);
        // The same paint serves all passes, so the blur must go here or the outline and the face
        // would be soft as well.
        笔.MaskFilter = null;
        笔.Color = 色板.混(样.深, 色板.漆暗, 0.4f);
        笔.Style = SKPaintStyle.StrokeAndFill;
        // Half the stroke falls inside the glyph and is covered by the last pass, so a rim of
        // about 2.25% of the width remains.
        笔.StrokeWidth = 框.Width * 0.045f;
        笔.StrokeJoin = SKStrokeJoin.Round;
        // Lowered by 0.8% of the width, which makes the rim heavier underneath.
        画布.DrawText(字, 框.MidX, 基线 + 框.Width * 0.008f, SKTextAlign.Center, 字体, 笔);
        笔.Style = SKPaintStyle.Fill;
        // With a shader set, only the alpha of this colour counts; left at the outline's setting
        // it would depend on that mix.
        笔.Color = SKColors.White;
        笔.Shader = SKShader.CreateLinearGradient(new(0, 框.MidY - 号 / 2), new(0, 框.MidY + 号 / 2), [SKColors.White, 色板.混(样.亮, SKColors.White, 0.35f), 样.亮], null, SKShaderTileMode.Clamp);
        画布.DrawText(字, 框.MidX, 基线, SKTextAlign.Center, 字体, 笔);
    }
}
