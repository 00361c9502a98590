/*
 * Draws the backgrounds of the main screen: top and bottom bars, tab glow, moon, title, battle
 * ring, badge and portrait. The methods take a canvas and a frame and paint back to front, so the
 * order of the draw calls is the layering. The bars measure from y = 0, so their frames should
 * start there. 题名 leaves a shift and 头像 a clip on the canvas, which affects whatever is drawn next
 * unless the caller restores it.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>只有主界面才有的底：上面的货币栏、下面的页签栏、战斗的环。</summary>
static class 主界面画法
{
    public static void 顶栏(SKCanvas 画布, SKRect 框)
    {
        using var 底 = new SKPaint { IsDither = true };
        底.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 框.Bottom), [色板.漆暗, 色板.漆暗.透(0.85f), 色板.漆暗.透(0)], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        画布.DrawRect(框, 底);
    }

    public static void 底栏(SKCanvas 画布, SKRect 框)
    {
        using var 影 = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -40), new(0, 0), [SKColors.Black.透(0), SKColors.Black.透(0.6f)], null, SKShaderTileMode.Clamp) };
        画布.DrawRect(0, -40, 框.Width, 40, 影);
        using SKPath 形 = 纹样.圆角(框, 0);
        纹样.填(画布, 形, 纹样.竖染(框, 色板.漆亮, 色板.漆, 色板.漆暗));
        纹样.铺纹(画布, 形, 墨纹.云雾(色板.漆暗.透(0.5f), 5, 1, 6));
        using var 线 = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(框.Width, 0), [色板.铜暗, 色板.铜, 色板.铜亮, 色板.铜, 色板.铜暗], null, SKShaderTileMode.Clamp) };
        画布.DrawRect(0, 0, 框.Width, 5, 线);
        画布.DrawRect(0, 13, 框.Width, 2, 线);
        面板画法.云头(画布, 框.MidX - 92, 4, -0.82f);
        面板画法.云头(画布, 框.MidX + 92, 4, 0.82f);
    }

    /// <summary>当前页签：图形后面一团暖光，上沿一道亮铜。</summary>
    public static void 选中光(SKCanvas 画布, SKRect 框)
    {
        using var 光 = new SKPaint { IsDither = true, Shader = SKShader.CreateRadialGradient(new(框.MidX, 92), 140, [色板.月.透(0.55f), 色板.铜亮.透(0.2f), 色板.铜亮.透(0)], null, SKShaderTileMode.Clamp) };
        画布.DrawRect(框, 光);
        using var 线 = new SKPaint { Shader = SKShader.CreateLinearGradient(new(10, 0), new(框.Right - 10, 0), [色板.金字.透(0), 色板.色(0xFFF1C8), 色板.金字.透(0)], null, SKShaderTileMode.Clamp) };
        画布.DrawRect(0, 0, 框.Width, 8, 线);
    }

    /// <summary>角色身后的月亮，下面一层薄云。</summary>
    public static void 圆月(SKCanvas 画布, SKRect 框)
    {
        float 半径 = 框.Width * 0.36f;
        var 心 = new SKPoint(框.MidX, 框.MidY);
        // The glow reaches half the width and the moon 0.36 of it. In a frame 400 wide the fade
        // starts at 132, inside the moon's edge at 144, so no gap shows, and ends at 200.
        using (var 晕 = new SKPaint { IsDither = true, Shader = SKShader.CreateRadialGradient(心, 框.Width / 2, [色板.月.透(0.4f), 色板.月.透(0.12f), 色板.月.透(0)], [0.66f, 0.78f, 1], SKShaderTileMode.Clamp) })
            画布.DrawRect(框, 晕);
        using var 圆 = new SKPathBuilder();
        圆.AddCircle(心.X, 心.Y, 半径);
        using SKPath 月 = 圆.Detach();
        纹样.填(画布, 月, 纹样.竖染(框, 色板.混(色板.月, 色板.暮青, 0.3f), 色板.混(色板.月, 色板.暮青, 0.42f), 色板.混(色板.漆亮, 色板.暮青, 0.5f)));
        纹样.铺纹(画布, 月, 墨纹.云雾(色板.暮青.透(0.55f), 2.6f, 1.6f, 9));
    }

    /// <summary>游戏的名字：一字大一字小，金底上留着枯笔。</summary>
    public static void 题名(SKCanvas 画布, SKRect 框)
    {
        const string 名 = "青砚山夜行";
        // One entry for each character of 名, read by the same index. 高低 is a share of the font
        // size, and a positive value sets the character lower.
        ReadOnlySpan<(float 大小, float 高低)> 各字 = [(1.14f, 0.02f), (0.96f, -0.05f), (1, 0.03f), (0.98f, -0.04f), (1.12f, 0.03f)];
        using var 全名 = new SKPathBuilder();
        float x = 框.Left;
        for (int i = 0; i < 名.Length; i++)
        {
            // The five sizes add up to 5.2, so the steps come to 5.2 × 0.985 / 5.25, about 0.98 of
            // the frame's width.
            using var 字体 = new SKFont(Ink.Fonts.Main(bold: true), 框.Width / 5.25f * 各字[i].大小) { Subpixel = true, Hinting = SKFontHinting.None, Embolden = true };
            using SKPath 字 = 字体.GetTextPath(名[i..(i + 1)], new SKPoint(x, 框.MidY + (字体.Size * (0.36f + 各字[i].高低))));
            全名.AddPath(字);
            x += 字体.Size * 0.985f;
        }
        using SKPath 形 = 全名.Detach();
        SKRect 占 = 形.Bounds;
        // Centres the ink actually drawn, which does not fill the steps exactly. The gradient
        // below can still use 占, because it moves along with the path.
        画布.Translate(框.MidX - 占.MidX, 0);
        纹样.晕(画布, 形, 16, 色板.漆暗.透(0.9f), 8);
        纹样.勾(画布, 形, 12, 色板.漆暗);
        纹样.填(画布, 形, 纹样.竖染(占, 色板.色(0xFFF3CE), 色板.铜亮, 色板.色(0xD9A656), 色板.色(0x9C6A30)));
        纹样.铺纹(画布, 形, 墨纹.颗粒(色板.色(0x6A4420).透(0.36f), 3.2f, 0.5f, 7));
        纹样.勾(画布, 形, 1.6f, 色板.色(0xFFF6DC).透(0.55f));
    }

    public static void 环线(SKCanvas 画布, SKRect 框)
    {
        // One pen serves four ovals. The dark line of 12 under the bright one of 3 shows 4.5 on
        // either side; the thin pair lie 12 outside and 12 inside the frame.
        using var 笔 = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        (笔.Color, 笔.StrokeWidth) = (色板.漆暗.透(0.5f), 12);
        画布.DrawOval(框, 笔);
        (笔.Color, 笔.StrokeWidth) = (色板.铜亮.透(0.75f), 3);
        画布.DrawOval(框, 笔);
        (笔.Color, 笔.StrokeWidth) = (色板.铜.透(0.45f), 1.6f);
        画布.DrawOval(SKRect.Inflate(框, 12, 12), 笔);
        画布.DrawOval(SKRect.Inflate(框, -12, -12), 笔);
    }

    public static void 小红牌(SKCanvas 画布, SKRect 框)
    {
        using SKPath 形 = 纹样.委角(框, 12);
        纹样.填(画布, 形, 纹样.竖染(框, 色板.朱, 色板.朱暗));
        纹样.勾(画布, 形, 2.5f, 纹样.铜光(框));
    }

    public static void 头像(SKCanvas 画布, SKRect 框)
    {
        按钮画法.圆章(画布, 框, false);
        // The radius is more than half the shrunken frame, and Skia scales it down to fit: a frame
        // 100 square gives a circle of radius 36.
        画布.ClipRoundRect(new SKRoundRect(SKRect.Inflate(框, -14, -14), 框.Width / 2), antialias: true);
        圆月(画布, SKRect.Inflate(框, 24, 24));
        图形.画(画布, "角色", SKRect.Inflate(框, -22, -22));
    }
}
