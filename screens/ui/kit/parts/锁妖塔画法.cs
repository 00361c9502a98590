/*
 * Draws a tower one storey per call, with 尖 for the spire on top. 层 splits its frame into an eave
 * across the upper 34% and a narrower wall below, then works from back to front: glow, wall,
 * windows, pillars, and last the eave, whose shadow falls on the wall. 亮度 sets how many windows
 * are lit and how far the last one has got.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>锁妖塔，一层一层地画。窗里的灯按收集的多少点亮。</summary>
static class 锁妖塔画法
{
    const int 窗数 = 7;

    /// <summary>灯有多少种亮法。</summary>
    public const int 亮度级数 = 窗数 * 4;

    /// <summary>
    /// 亮度 counts quarter windows, from 0 for dark to 亮度级数 for all lit; values beyond that change
    /// nothing more.
    /// </summary>
    public static void 层(SKCanvas 画布, SKRect 框, int 亮度, bool 选中, bool 按下)
    {
        float 檐高 = 框.Height * 0.34f;
        SKRect 身 = new(框.Left + 框.Width * 0.12f, 框.Top + 檐高, 框.Right - 框.Width * 0.12f, 框.Bottom);
        using SKPath 墙 = 纹样.圆角(身, 2), 檐 = 飞檐(框, 檐高);
        // The glow goes first, so wall and eave cover its inner part.
        if (选中)
        {
            纹样.晕(画布, 墙, 16, 色板.金字.透(0.7f));
            纹样.晕(画布, 檐, 16, 色板.金字.透(0.7f));
        }
        // Pressing a selected storey returns the wall to its dark colours, while the glow and the
        // thicker eave line stay.
        纹样.填(画布, 墙, 选中 && !按下
            ? 纹样.竖染(身, 色板.色(0x6E241B), 色板.色(0x9A3528), 色板.色(0x7A281F))
            : 纹样.竖染(身, 色板.漆暗, 色板.色(0x24393D), 色板.漆));
        // The inset of 18 keeps the windows clear of the pillars, which reach 7 into the wall.
        窗(画布, new SKRect(身.Left + 18, 身.Top + 10, 身.Right - 18, 身.Top + 10 + 框.Height * 0.2f), 亮度);
        柱(画布, 身);

        纹样.晕(画布, 檐, 7, SKColors.Black.透(0.6f), 6);
        纹样.填(画布, 檐, 纹样.竖染(new SKRect(0, 框.Top, 0, 框.Top + 檐高), 色板.色(0x4C6C6E), 色板.色(0x243C42), 色板.漆暗));
        瓦(画布, 檐, 框, 檐高);
        纹样.勾(画布, 檐, 选中 ? 4 : 3, 纹样.铜光(框));
    }

    /// <summary>两角翘起的屋檐。</summary>
    static SKPath 飞檐(SKRect 框, float 高)
    {
        using var 形 = new SKPathBuilder();
        float 宽 = 框.Width, 左 = 框.Left, 右 = 框.Right, 上 = 框.Top;
        // Clockwise from the ridge's left end. The tips sit at 30% of the eave's height while the
        // curves beside them dip lower, and that turns the corners up.
        形.MoveTo(左 + 宽 * 0.18f, 上);
        形.LineTo(右 - 宽 * 0.18f, 上);
        形.QuadTo(右 - 宽 * 0.11f, 上 + 高 * 0.62f, 右, 上 + 高 * 0.3f);
        形.QuadTo(右 - 宽 * 0.05f, 上 + 高, 右 - 宽 * 0.14f, 上 + 高);
        形.LineTo(左 + 宽 * 0.14f, 上 + 高);
        形.QuadTo(左 + 宽 * 0.05f, 上 + 高, 左, 上 + 高 * 0.3f);
        形.QuadTo(左 + 宽 * 0.11f, 上 + 高 * 0.62f, 左 + 宽 * 0.18f, 上);
        形.Close();
        return 形.Detach();
    }

    static void 瓦(SKCanvas 画布, SKPath 檐, SKRect 框, float 高)
    {
        using var 笔 = new SKPaint { IsAntialias = true, Color = 色板.漆暗.透(0.55f), StrokeWidth = 3 };
        画布.Save();
        画布.ClipPath(檐, antialias: true);
        // Ribs are 16 apart at the lower edge and 11.2 at the ridge, where they span 70% of the
        // width, so they fan out. The clip trims them to the roof.
        for (float 偏 = -0.5f; 偏 <= 0.5f; 偏 += 16 / 框.Width)
            画布.DrawLine(框.MidX + 偏 * 框.Width * 0.7f, 框.Top, 框.MidX + 偏 * 框.Width, 框.Top + 高, 笔);
        画布.Restore();
    }

    static void 窗(SKCanvas 画布, SKRect 一排, int 亮度)
    {
        float 步 = 一排.Width / 窗数, 宽 = 步 * 0.62f;
        for (int 第几 = 0; 第几 < 窗数; 第几++)
        {
            // With 亮度 10, 10 / 4 = 2.5: windows 0 and 1 are full, window 2 is half lit and the
            // rest stay dark.
            float 亮 = Math.Clamp(亮度 / 4f - 第几, 0, 1), 左 = 一排.Left + 步 * 第几 + (步 - 宽) / 2;
            using SKPath 形 = 纹样.圆角(new SKRect(左, 一排.Top, 左 + 宽, 一排.Bottom), 5);
            if (亮 > 0) 纹样.晕(画布, 形, 9, 色板.色(0xFFB347).透(0.8f * 亮));
            纹样.填(画布, 形, 纹样.竖染(一排, 色板.混(色板.漆暗, 色板.色(0xFFF0BE), 亮), 色板.混(色板.漆暗, 色板.色(0xF2A23C), 亮)));
            纹样.勾(画布, 形, 2, 色板.铜暗);
            画布.DrawLine(左 + 宽 / 2, 一排.Top, 左 + 宽 / 2, 一排.Bottom, 窗棂);
        }
    }

    /// <summary>
    /// Shared by all windows and kept for the whole run, so it must not be changed or disposed
    /// after use.
    /// </summary>
    static readonly SKPaint 窗棂 = new() { IsAntialias = true, Color = 色板.漆暗.透(0.7f), StrokeWidth = 2 };

    static void 柱(SKCanvas 画布, SKRect 身)
    {
        foreach (float x in (float[])[身.Left, 身.Right])
        {
            using SKPath 形 = 纹样.圆角(new SKRect(x - 7, 身.Top, x + 7, 身.Bottom), 2);
            // Dark at both edges and bright in the middle, set for each pillar's own place, which
            // makes it look round.
            纹样.填(画布, 形, SKShader.CreateLinearGradient(new(x - 7, 0), new(x + 7, 0), [色板.色(0x5E1A16), 色板.色(0xB0472F), 色板.色(0x5E1A16)], null, SKShaderTileMode.Clamp));
        }
    }

    /// <summary>塔刹：串着宝珠的铜尖。</summary>
    public static void 尖(SKCanvas 画布, SKRect 框)
    {
        using var 形 = new SKPathBuilder();
        形.MoveTo(框.MidX, 框.Top);
        形.LineTo(框.MidX + 框.Width * 0.05f, 框.Bottom);
        形.LineTo(框.MidX - 框.Width * 0.05f, 框.Bottom);
        形.Close();
        // Each bead is its centre height, half width and half thickness as fractions of the frame.
        // The first spans 0.18 to 0.42, where the next begins, so the string has no gaps.
        foreach ((float 高, float 宽, float 厚) in new[] { (0.3f, 0.12f, 0.12f), (0.5f, 0.2f, 0.08f), (0.66f, 0.28f, 0.08f), (0.84f, 0.4f, 0.12f) })
            形.AddOval(new SKRect(框.MidX - 框.Width * 宽, 框.Top + 框.Height * (高 - 厚), 框.MidX + 框.Width * 宽, 框.Top + 框.Height * (高 + 厚)));
        using SKPath 刹 = 形.Detach();
        纹样.晕(画布, 刹, 8, 色板.金字.透(0.4f));
        纹样.填(画布, 刹, 纹样.铜光(框));
    }
}
