/*
 * Draws the sanctum scene: the night, a glow, a hanging lantern and the back of a card. 灯火 is
 * shared by the glow, the lantern's halo and the light round the eye, so changing it shifts them
 * together. 灯笼 and 牌背 move and scale the canvas to fixed drawing units and leave it so; a caller
 * that draws on has to save and restore around them.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>妖族圣地：深夜里挂起一盏灯笼，灯下一张张翻牌。</summary>
static class 圣地画法
{
    static readonly SKColor 灯火 = 色板.色(0xFFC46A);

    /// <summary>四面都沉进夜里，只有灯下看得见路。</summary>
    public static void 灯夜(SKCanvas 画布, SKRect 框)
    {
        using var 夜 = new SKPaint { IsDither = true };
        // Dark even in the middle, at 0.5. In a frame 1000 high the centre is at 400 and the
        // radius 560, so the lower edge, 600 away, has the full 0.97.
        夜.Shader = SKShader.CreateRadialGradient(new(框.MidX, 框.Height * 0.4f), 框.Height * 0.56f,
            [色板.色(0x1A1712).透(0.5f), 色板.漆暗.透(0.84f), 色板.色(0x05090B).透(0.97f)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        画布.DrawRect(框, 夜);
    }

    public static void 灯光(SKCanvas 画布, SKRect 框)
    {
        using var 光 = new SKPaint { IsDither = true };
        光.Shader = SKShader.CreateRadialGradient(new(框.MidX, 框.MidY), 框.Width / 2,
            [灯火.透(0.62f), 灯火.透(0.3f), 色板.朱亮.透(0.1f), 色板.朱亮.透(0)], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        画布.DrawRect(框, 光);
    }

    /// <summary>从画面上沿垂下来的红灯笼。</summary>
    public static void 灯笼(SKCanvas 画布, SKRect 框)
    {
        画布.Translate(框.MidX, 0);
        // The lantern is drawn 400 high, from the cord at 0 to the tassel at 400, so height alone
        // sets the size: at 200 high the body is 112 wide.
        画布.Scale(框.Height / 400);
        using SKPath 绳 = SKPath.ParseSvgPathData("M0 0 V92")!, 身 = SKPath.ParseSvgPathData("M0 112 C86 112 112 152 112 206 C112 260 86 300 0 300 C-86 300 -112 260 -112 206 C-112 152 -86 112 0 112 Z")!;
        using SKPath 骨 = SKPath.ParseSvgPathData("M-38 114 C-72 160 -72 252 -38 298 M38 114 C72 160 72 252 38 298 M0 112 V300 M-78 126 C-116 170 -116 242 -78 286 M78 126 C116 170 116 242 78 286")!;
        using SKPath 盖 = SKPath.ParseSvgPathData("M-50 92 H50 V114 H-50 Z M-50 298 H50 V320 H-50 Z")!, 穗 = SKPath.ParseSvgPathData("M0 320 V344 M-12 344 V396 M0 344 V400 M12 344 V396")!;
        纹样.勾(画布, 绳, 5, 色板.铜暗);
        纹样.晕(画布, 身, 26, 灯火.透(0.55f));
        纹样.填(画布, 身, SKShader.CreateRadialGradient(new(0, 214), 130, [色板.色(0xFFE9B0), 色板.色(0xF08A3C), 色板.朱, 色板.朱暗], [0, 0.32f, 0.72f, 1], SKShaderTileMode.Clamp));
        纹样.勾(画布, 骨, 3, 色板.色(0x7A2414).透(0.6f));
        // Painted after body and ribs to cover their ends: the body runs from 112 to 300, and the
        // caps lie at 92 to 114 and 298 to 320.
        纹样.填(画布, 盖, 纹样.竖染(new(0, 92, 0, 320), 色板.铜亮, 色板.铜暗, 色板.铜));
        纹样.勾(画布, 穗, 5, 色板.朱亮);
    }

    /// <summary>没有翻开的牌：朱漆的底，一只妖眼。</summary>
    public static void 牌背(SKCanvas 画布, SKRect 框)
    {
        const float 角 = 22;
        using SKPath 形 = 纹样.委角(框, 角);
        纹样.框影(画布, 框, 角, 12, 0.6f, 8);
        纹样.填(画布, 形, 纹样.竖染(框, 色板.混(色板.朱, 色板.朱暗, 0.4f), 色板.色(0x2A0E10)));
        纹样.铺纹(画布, 形, 墨纹.云雾(SKColors.Black.透(0.4f), 3, 2, 8));
        纹样.双线(画布, 框, 角, 5, 18);
        纹样.角结(画布, SKRect.Inflate(框, -26, -26), 70);

        // Comes after what is laid out in 框, for from here on the origin is the card's centre and
        // 400 units are its width; the outer ring, radius 128, takes 0.64 of it.
        画布.Translate(框.MidX, 框.MidY);
        画布.Scale(框.Width / 400);
        using SKPath 环 = SKPath.ParseSvgPathData("M0 -112 A112 112 0 1 1 -0.1 -112 Z M0 -128 A128 128 0 1 1 -0.1 -128 Z")!;
        using SKPath 眼 = SKPath.ParseSvgPathData("M-96 0 C-48 -60 48 -60 96 0 C48 60 -48 60 -96 0 Z")!, 瞳 = SKPath.ParseSvgPathData("M0 -42 C16 -16 16 16 0 42 C-16 16 -16 -16 0 -42 Z")!;
        纹样.勾(画布, 环, 4, 色板.铜.透(0.8f));
        纹样.晕(画布, 眼, 16, 灯火.透(0.5f));
        纹样.填(画布, 眼, SKShader.CreateRadialGradient(new(0, 0), 96, [色板.色(0xFFE9B0), 色板.色(0xE8923C), 色板.朱暗], [0, 0.45f, 1], SKShaderTileMode.Clamp));
        纹样.填(画布, 瞳, 色板.漆暗);
        纹样.勾(画布, 眼, 4, 色板.铜亮);
    }
}
