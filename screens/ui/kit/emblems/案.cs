/*
 * Paints objects piece by piece, each shaded as if lit from the top left. 双, 线, 圆 and the text
 * form of 涂 build a path and end in 涂(SKPath), which clips to the shape, lays base colour, inner
 * shade and light, ink and highlight, and draws the outline last. 刻, 勾, 填 and 晕 skip the shading,
 * while 摆 and 翻 run a drawing under a changed transform. Pieces cover those painted before them,
 * so call order is depth.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>
/// 画器物的案台，横竖各一百格，光从左上来。
/// 每涂一块都自己分出受光、背光和墨线，叠起来就是一件东西。
/// </summary>
public sealed class 案(SKCanvas 画布)
{
    public SKCanvas 布 { get; } = 画布;

    public void 涂(string 路径, 料 料, float 鼓 = 1)
    {
        using SKPath 形 = 形状.读(路径);
        涂(形, 料, 鼓);
    }

    /// <summary>左半边照到右边，合成对称的一块。</summary>
    public void 双(string 左半, 料 料, float 鼓 = 1)
    {
        using SKPath 形 = 形状.对称(左半);
        涂(形, 料, 鼓);
    }

    /// <summary>一段有粗细的东西：杆、绳、手指、弯角。</summary>
    public void 线(string 路径, float 粗, 料 料, bool 圆头 = true)
    {
        using SKPath 形 = 形状.描粗(路径, 粗, 圆头);
        涂(形, 料);
    }

    public void 圆(float x, float y, float 半径, 料 料, float 鼓 = 1) => 涂(形状.圆(x, y, 半径), 料, 鼓);

    public void 涂(SKPath 形, 料 料, float 鼓 = 1)
    {
        SKRect 框 = 形.Bounds;
        // A tenth of the shorter side, held between 0.7 and 4.5: a 60 by 30 piece gets 3. 鼓
        // multiplies after the clamp and can go past it.
        float 厚 = Math.Clamp(Math.Min(框.Width, 框.Height) * 0.1f, 0.7f, 4.5f) * 鼓;
        if (料.光 == 光泽.炽) { 炽涂(形, 料, 框); return; }
        布.Save();
        布.ClipPath(形, antialias: true);
        底色(形, 料, 框);
        // Shifting the outside up and left lets it in along the right and lower edges as shade;
        // the next call shifts the other way and lights the upper left.
        内影(形, 框, -厚, 厚 * 0.9f, 料.暗.透(料.光 == 光泽.晶 ? 0.55f : 0.9f));
        内影(形, 框, 厚 * 0.7f, 厚 * 0.55f, 料.亮.透(料.光 switch { 光泽.哑 => 0.5f, 光泽.晶 => 0.95f, _ => 0.8f }));
        吃墨(形, 料);
        if (料.光 is 光泽.润 or 光泽.晶) 高光(框);
        布.Restore();
        // Drawn after Restore, because the clip would cut off the outer half of the stroke.
        纹样.勾(布, 形, 1.3f, 色板.混(料.暗, 色板.漆暗, 0.6f).透(0.9f));
    }

    /// <summary>刻下去的墨线。</summary>
    public void 刻(string 路径, float 粗 = 1.5f, float 浓 = 0.6f) => 勾(路径, 粗, 色板.漆暗.透(浓));

    public void 勾(string 路径, float 粗, SKColor 色)
    {
        using SKPath 形 = 形状.读(路径);
        纹样.勾(布, 形, 粗, 色);
    }

    public void 填(string 路径, SKColor 色)
    {
        using SKPath 形 = 形状.读(路径);
        纹样.填(布, 形, 色);
    }

    /// <summary>形状周围的光晕。</summary>
    public void 晕(string 路径, SKColor 色, float 散)
    {
        using SKPath 形 = 形状.读(路径);
        纹样.晕(布, 形, 散, 色);
    }

    /// <summary>把一百格的小画缩放、转动，中心落在 (x, y)。</summary>
    public void 摆(float x, float y, float 倍, float 角, Action 画)
    {
        布.Save();
        布.Translate(x, y);
        布.RotateDegrees(角);
        布.Scale(倍);
        // Transforms reach a point in reverse order of the calls. At (30, 40) with 倍 0.5 and no
        // turn, the point (100, 50) becomes (50, 0), then (25, 0), then (55, 40).
        布.Translate(-50, -50);
        画();
        布.Restore();
    }

    /// <summary>左右翻转。</summary>
    public void 翻(Action 画)
    {
        布.Save();
        布.Scale(-1, 1, 50, 0);
        画();
        布.Restore();
    }

    void 底色(SKPath 形, 料 料, SKRect 框)
    {
        SKPoint 起 = new(框.Left, 框.Top), 止 = new(框.Left + 框.Width * 0.55f, 框.Bottom);
        SKShader 染 = 料.光 switch
        {
            光泽.金属 => SKShader.CreateLinearGradient(起, 止, [料.亮, 料.中, 色板.混(料.中, 料.暗, 0.55f), 料.中, 料.亮, 料.中, 料.暗], [0, 0.2f, 0.42f, 0.58f, 0.68f, 0.8f, 1], SKShaderTileMode.Clamp),
            光泽.晶 => SKShader.CreateLinearGradient(起, 止, [料.亮, 料.中, 色板.混(料.中, 料.暗, 0.6f), 料.中], [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp),
            _ => SKShader.CreateLinearGradient(起, 止, [色板.混(料.中, 料.亮, 0.55f), 料.中, 色板.混(料.中, 料.暗, 0.65f)], null, SKShaderTileMode.Clamp),
        };
        纹样.填(布, 形, 染);
    }

    /// <summary>形状边缘向里的一道影或一道光，看偏向哪边。</summary>
    void 内影(SKPath 形, SKRect 框, float 偏, float 散, SKColor 色)
    {
        // Box and shape together under even-odd leave the area outside the shape, whose blurred
        // edge spills inward. The caller must have clipped to the shape, or the outside gets
        // painted too; the margin of 40 keeps the box's own edge away.
        using var 反 = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        反.AddRect(SKRect.Inflate(框, 40, 40), SKPathDirection.Clockwise);
        反.AddPath(形, SKPathAddMode.Append);
        using SKPath 外 = 反.Detach();
        using var 笔 = new SKPaint { IsAntialias = true, Color = 色, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 散) };
        布.Save();
        布.Translate(偏, 偏);
        布.DrawPath(外, 笔);
        布.Restore();
    }

    void 吃墨(SKPath 形, 料 料)
    {
        float 浓 = 料.光 switch { 光泽.哑 => 0.34f, 光泽.金属 => 0.2f, _ => 0.1f };
        纹样.铺纹(布, 形, 墨纹.云雾(料.暗.透(浓), 0.22f, 0.16f, 3));
        if (料.光 == 光泽.哑) 纹样.铺纹(布, 形, 墨纹.颗粒(料.暗.透(0.22f), 0.3f, 0.3f, 5));
    }

    void 高光(SKRect 框)
    {
        using var 光 = new SKPaint { IsAntialias = true };
        float 径 = Math.Min(框.Width, 框.Height) * 0.42f;
        // The radius has a floor of 0.5 for shapes with no width or height. The rectangle drawn
        // next overruns the shape, so this too relies on the clip.
        光.Shader = SKShader.CreateRadialGradient(new(框.Left + 框.Width * 0.32f, 框.Top + 框.Height * 0.26f), Math.Max(0.5f, 径), [SKColors.White.透(0.75f), SKColors.White.透(0.1f), SKColors.White.透(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        布.DrawRect(框, 光);
    }

    void 炽涂(SKPath 形, 料 料, SKRect 框)
    {
        // The halo goes first and unclipped, so it spreads past the edge while the fill covers its
        // inside.
        纹样.晕(布, 形, 3.5f, 料.中.透(0.8f));
        纹样.填(布, 形, SKShader.CreateRadialGradient(new(框.MidX, 框.Top + 框.Height * 0.62f), Math.Max(1, Math.Max(框.Width, 框.Height) * 0.62f), [SKColors.White, 料.亮, 料.中, 色板.混(料.中, 料.暗, 0.35f)], [0, 0.25f, 0.7f, 1], SKShaderTileMode.Clamp));
        纹样.勾(布, 形, 0.9f, 料.亮.透(0.8f));
    }
}
