/*
 * Draws the meridian chart: 图 paints sky, moon, hills, lotus and seated figure, 光身 lays light over
 * the body, and 穴位 and 灵光 draw single points. Figure and scenery are given in the coordinates of
 * 纸, which 摆正 maps evenly and 进纸 stretches to the frame. Both change the canvas matrix, so callers
 * wrap them in Save and Restore. The outline and its light dots are built once, in field order: 纸
 * first, then 人形, then 光点.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>经脉图：月下打坐的人，身子由光点聚成；穴位和气都是光。</summary>
static class 经脉画法
{
    /// <summary>人形画在这么大的一张纸上，头顶在上，盘起的腿在下。</summary>
    static readonly SKSize 纸 = new(1292, 1330);

    /// <summary>图矮了，纸的上下各伸出这么多。面板里的穴位也这样排。</summary>
    const float 空处 = 60;

    /// <summary>
    /// The right half starts at x 640, left of the mirror axis at 646. The mirrored half therefore
    /// reaches 652, and the overlap of 12 leaves no seam when they are joined.
    /// </summary>
    const string 半身 = "M640 150 L646 150 C690 150 708 186 700 214 C724 236 734 272 728 312 C722 356 704 386 686 404 C684 424 690 440 704 450 C760 474 826 490 858 532 C892 580 906 664 922 744 C936 812 966 872 1010 930 C1066 962 1124 1010 1130 1066 C1134 1122 1070 1150 980 1158 C860 1170 750 1166 646 1166 L640 1166 Z";
    /// <summary>
    /// The opening between arm and trunk; it is cut out of the figure so the background shows
    /// through.
    /// </summary>
    const string 臂弯 = "M820 690 C842 760 850 830 842 912 C826 946 800 960 778 962 C792 880 804 780 820 690 Z";

    /// <summary>衣襟、合在膝上的手、盘起的腿。</summary>
    const string 衣纹 = "M704 450 C700 520 676 590 646 640 M842 912 C800 960 730 984 646 986 M778 962 C740 930 690 926 646 940 M1070 966 C960 1010 800 1050 646 1058 M1010 1120 C900 1128 760 1100 646 1058";

    /// <summary>
    /// Needs 纸 to be set already, because the mirroring reads its width.
    /// </summary>
    static readonly SKPath 人形 = 左右相合(半身).Op(左右相合(臂弯), SKPathOp.Difference);

    /// <summary>聚成身子的光点：沿着轮廓密，往里渐疏；落在身外的不画。</summary>
    static readonly (SKPoint 位置, float 大小, float 亮)[] 光点 = [.. 撒光点()];

    /// <summary>只写右半边，左半边照着来。</summary>
    static SKPath 左右相合(string 右半) => 读(右半).Op(读(右半, 照到左边: true), SKPathOp.Union);

    static SKPath 读(string 画, bool 照到左边 = false)
    {
        SKPath 形 = SKPath.ParseSvgPathData(画)!;
        // Mirrors about x 646, half the paper's width, so 1130 lands on 162.
        if (照到左边) 形.Transform(SKMatrix.CreateScale(-1, 1, 纸.Width / 2, 0));
        return 形;
    }

    static IEnumerable<(SKPoint, float, float)> 撒光点()
    {
        // The fixed seed gives the same dots on each run. Adding or reordering a draw from it
        // shifts the dots that follow.
        var 骰 = new Random(7);
        // The number is the farthest a dot may stray from its line: wide around the outline,
        // narrow along the folds.
        foreach ((SKPath 线, float 散) in new[] { (人形, 70f), (读(衣纹), 26f), (读(衣纹, 照到左边: true), 26f) })
        {
            // A measure covers one contour at a time, so the loop goes on until NextContour finds
            // no more.
            using var 量 = new SKPathMeasure(线, false);
            do
            {
                for (float 走到 = 0; 走到 < 量.Length; 走到 += 2.2f)
                {
                    if (!量.GetPositionAndTangent(走到, out SKPoint 点, out SKPoint 向)) continue;
                    // Cubing crowds the dots near the line: a draw of 0.5 gives 0.125 × 70 = 8.75.
                    // The last factor is -1 or 1 and picks the side.
                    float 深 = MathF.Pow(骰.NextSingle(), 3) * 散 * (骰.Next(2) * 2 - 1);
                    // Steps sideways along the normal, the tangent turned by a right angle.
                    // Brightness falls from 0.9 on the line to about 0.26 at a distance of 70.
                    yield return (new(点.X - 向.Y * 深, 点.Y + 向.X * 深), 1 + 骰.NextSingle() * 1.8f, 0.9f - Math.Abs(深) / 110);
                }
            }
            while (量.NextContour());
        }
        // Loose, fainter dots over a rectangle around the body, to fill the inside; 撒 clips away
        // those that miss it.
        for (int i = 0; i < 1500; i++)
            yield return (new(150 + 骰.NextSingle() * 990, 150 + 骰.NextSingle() * 1020), 0.8f + 骰.NextSingle() * 1.6f, 0.15f + 骰.NextSingle() * 0.4f);
    }

    /// <summary>夜空、满月、云水，当中一个安静的人影。</summary>
    public static void 图(SKCanvas 画布, SKRect 框)
    {
        using SKPath 边 = 纹样.圆角(框, 16);
        画布.Save();
        // Clip before 摆正, since 边 is in frame coordinates and would otherwise be scaled too.
        画布.ClipPath(边, antialias: true);
        纹样.填(画布, 边, 纹样.竖染(框, 色板.色(0x0A161D), 色板.色(0x12292F), 色板.色(0x1B3A40), 色板.色(0x0C1A1F)));
        var 月心 = new SKPoint(646, 470);
        摆正(画布, 框);
        // The moon's radius of 322 is about half of 640, so the fading starts right at its rim.
        圆光(画布, 月心, 640, (0.5f, 色板.月.透(0.34f)), (0.62f, 色板.月.透(0.14f)), (1, 色板.月.透(0)));
        using (var 圆 = new SKPathBuilder())
        {
            圆.AddCircle(月心.X, 月心.Y, 322);
            using SKPath 月 = 圆.Detach();
            纹样.填(画布, 月, SKShader.CreateRadialGradient(new(600, 400), 470, [色板.月, 色板.色(0xE6DDBE), 色板.色(0xA9B4A2)], null, SKShaderTileMode.Clamp));
            纹样.铺纹(画布, 月, 墨纹.云雾(色板.色(0x7E8F86).透(0.4f), 2.4f, 1.9f, 9));
        }
        // 远处的山和云随图的宽高伸缩，月亮和人不会扁
        画布.Restore();
        // Restore dropped the clip along with the matrix, so both are set again for the stretched
        // layer.
        画布.Save();
        画布.ClipPath(边, antialias: true);
        进纸(画布, 框);
        // From far to near: the pale range, mist at its foot, then the darker range with its own
        // mist.
        远山(画布, 800, 150, 色板.色(0x2C5158).透(0.75f), 2.1f);
        云带(画布, 700, 230, 0.6f, 2);
        远山(画布, 930, 120, 色板.色(0x142E35).透(0.9f), 5.3f);
        云带(画布, 900, 250, 0.7f, 6);
        画布.Restore();
        画布.Save();
        画布.ClipPath(边, antialias: true);
        摆正(画布, 框);
        月影(画布);
        莲座(画布);

        // 人影挡住月亮，边上一圈月光
        纹样.晕(画布, 人形, 26, 色板.月.透(0.35f));
        纹样.填(画布, 人形, 纹样.竖染(new SKRect(0, 150, 0, 1170), 色板.色(0x0B1A22), 色板.色(0x0E232C), 色板.色(0x0A171D)));
        纹样.勾(画布, 人形, 2.5f, 纹样.竖染(new SKRect(0, 150, 0, 1170), 色板.月.透(0.75f), 色板.月.透(0.4f), 色板.雾.透(0.25f)));
        撒(画布, 色板.色(0x9CCFE0), 0.5f);
        画布.Restore();
        // Drawn after Restore, in frame units and without the clip, which would cut off the outer
        // half of the line.
        纹样.勾(画布, 边, 2, 纹样.竖染(框, 色板.铜.透(0.35f), 色板.铜.透(0.6f)));
    }

    /// <summary>打通得越多，盖在人影上的这层光越亮。</summary>
    public static void 光身(SKCanvas 画布, SKRect 框)
    {
        // The outer Save holds the scaling and the inner one the clip to the body. 撒 still needs
        // the scaling but sets its own clip.
        画布.Save();
        进纸(画布, 框);
        画布.Save();
        画布.ClipPath(人形, antialias: true);
        圆光(画布, new(646, 800), 420, (0, 色板.色(0x4FA9B8).透(0.5f)), (1, 色板.色(0x2A6C7C).透(0)));
        圆光(画布, new(646, 280), 170, (0, 色板.色(0x8FD9E2).透(0.4f)), (1, 色板.色(0x2A6C7C).透(0)));
        画布.Restore();
        // The brightest dots come to 0.9 × 1.1 = 0.99, nearly opaque, against 0.45 in 图.
        撒(画布, 色板.色(0xF4FBFF), 1.1f);
        画布.Restore();
    }

    /// <summary>一个穴位：没打通是一颗暗珠，选中的套着金环。</summary>
    public static void 穴位(SKCanvas 画布, SKRect 框, bool 选中)
    {
        var 心 = new SKPoint(框.MidX, 框.MidY);
        float 半径 = 框.Width * 0.2f;
        using var 笔 = new SKPaint { IsAntialias = true, Color = 色板.漆暗.透(0.85f) };
        // A dark disc 5 larger than the bead, left showing as its rim.
        画布.DrawCircle(心, 半径 + 5, 笔);
        笔.Shader = SKShader.CreateRadialGradient(new(心.X - 半径 * 0.3f, 心.Y - 半径 * 0.4f), 半径 * 1.5f, [色板.色(0xCFE6E6), 色板.色(0x5B8D99), 色板.色(0x1D3E48)], null, SKShaderTileMode.Clamp);
        画布.DrawCircle(心, 半径, 笔);
        if (!选中) return;
        (笔.Shader, 笔.Style) = (null, SKPaintStyle.Stroke);
        // A wide faint ring under a narrow full one reads as a glow. The shader had to be cleared
        // first, as it would override the colour.
        foreach ((float 粗, float 浓) in new[] { (14f, 0.3f), (5f, 1f) })
        {
            (笔.Color, 笔.StrokeWidth) = (色板.金字.透(浓), 粗);
            画布.DrawCircle(心, 框.Width * 0.42f, 笔);
        }
    }

    /// <summary>一团光：打通的穴位、走动的气。</summary>
    public static void 灵光(SKCanvas 画布, SKRect 框) => 圆光(画布, new(框.MidX, 框.MidY), 框.Width / 2,
        (0, SKColors.White), (0.17f, SKColors.White), (0.24f, 色板.色(0xC4F0FF).透(0.75f)), (0.45f, 色板.色(0x6CC8E8).透(0.34f)), (1, 色板.色(0x74CBE6).透(0)));

    /// <summary>
    /// Only scales and doesn't shift, so the frame has to start at the origin. Shapes keep their
    /// proportions only if the frame has those of the paper.
    /// </summary>
    static void 进纸(SKCanvas 画布, SKRect 框) => 画布.Scale(框.Width / 纸.Width, 框.Height / 纸.Height);

    /// <summary>纸在框的正中，宽高一样缩。</summary>
    static void 摆正(SKCanvas 画布, SKRect 框)
    {
        // The smaller ratio keeps the shape even. A frame of 1292×1210 gives 1 both ways, with the
        // paper reaching 60 past the top and the bottom.
        float 大小 = Math.Min(框.Width / 纸.Width, (框.Height + (空处 * 2)) / 纸.Height);
        // Shift before scaling, so that the offset counts in frame units.
        画布.Translate(框.MidX - (纸.Width * 大小 / 2), 框.MidY - (纸.Height * 大小 / 2));
        画布.Scale(大小);
    }

    /// <summary>
    /// 处 runs from 0 at the centre to 1 at the radius and must be given in rising order.
    /// </summary>
    static void 圆光(SKCanvas 画布, SKPoint 心, float 半径, params (float 处, SKColor 色)[] 各圈)
    {
        using var 笔 = new SKPaint { IsAntialias = true, IsDither = true, Shader = SKShader.CreateRadialGradient(心, 半径, [.. 各圈.Select(圈 => 圈.色)], [.. 各圈.Select(圈 => 圈.处)], SKShaderTileMode.Clamp) };
        画布.DrawCircle(心, 半径, 笔);
    }

    static void 远山(SKCanvas 画布, float 脚, float 高, SKColor 色, float 移)
    {
        using var 形 = new SKPathBuilder();
        // Starts and ends at the paper's lower corners so the ridge closes into a fillable shape.
        // Its height stays between 脚 and 脚 - 高 - 14, and 移 shifts the waves so two ranges differ.
        形.MoveTo(0, 纸.Height);
        for (float x = 0; x <= 纸.Width; x += 8)
            形.LineTo(x, 脚 - 高 * (0.5f + 0.5f * MathF.Sin(x / 97 + 移)) * (0.6f + 0.4f * MathF.Sin(x / 41 + 移 * 3)) - 14 * MathF.Abs(MathF.Sin(x / 17 + 移)));
        形.LineTo(纸.Width, 纸.Height);
        using SKPath 山 = 形.Detach();
        纹样.填(画布, 山, 纹样.竖染(new SKRect(0, 脚 - 高, 0, 脚 + 200), 色, 色.透(0)));
    }

    /// <summary>水面上碎开的月光。</summary>
    static void 月影(SKCanvas 画布)
    {
        var 骰 = new Random(3);
        using var 笔 = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (int i = 0; i < 90; i++)
        {
            // Two draws added, less 1, favour values near 0, so the glints gather under the moon.
            // They reach at most 520 sideways, which keeps the later 1 - |偏| / 560 above zero.
            float y = 1130 + 骰.NextSingle() * 195, 偏 = (骰.NextSingle() + 骰.NextSingle() - 1) * 520, 半 = 14 + 骰.NextSingle() * 60;
            (笔.Color, 笔.StrokeWidth) = (色板.月.透(0.05f + 0.25f * 骰.NextSingle() * (1 - Math.Abs(偏) / 560)), 1.5f + 骰.NextSingle() * 2);
            画布.DrawLine(646 + 偏 - 半, y, 646 + 偏 + 半, y, 笔);
        }
    }

    /// <summary>身下的莲座，花瓣从两边往当中叠。</summary>
    static void 莲座(SKCanvas 画布)
    {
        using SKPath 瓣 = SKPath.ParseSvgPathData("M0 92 C28 66 62 40 60 0 C58 -34 30 -46 0 -46 C-30 -46 -58 -34 -60 0 C-62 40 -28 66 0 92 Z")!;
        using SKPath 脉 = SKPath.ParseSvgPathData("M0 74 L0 0 M-12 58 C-26 34 -30 16 -28 0 M12 58 C26 34 30 16 28 0")!;
        // The petal's own top and bottom; the gradient moves and turns with each petal.
        SKRect 高低 = new(0, -46, 0, 92);
        // Outer pairs first, so the middle petal ends up on top.
        foreach (int 第几 in (int[])[-5, 5, -4, 4, -3, 3, -2, 2, -1, 1, 0])
        {
            画布.Save();
            // Petals stand 88 apart and rise outward by 2n²: the fifth is 440 to the side, 50
            // higher and turned 30 degrees, its point fanning outward.
            画布.Translate(纸.Width / 2 + 第几 * 88, 1188 - 第几 * 第几 * 2);
            画布.RotateDegrees(第几 * -6);
            纹样.填(画布, 瓣, 纹样.竖染(高低, 色板.色(0x0D2229), 色板.色(0x1D4A54), 色板.色(0x6FA9B0)));
            纹样.勾(画布, 瓣, 2, 纹样.竖染(高低, 色板.雾.透(0.1f), 色板.月.透(0.75f)));
            纹样.勾(画布, 脉, 1.5f, 色板.月.透(0.22f));
            画布.Restore();
        }
    }

    static void 云带(SKCanvas 画布, float 上, float 高, float 浓, float 移)
    {
        var 带 = new SKRect(0, 上, 纸.Width, 上 + 高);
        // The fade below multiplies what is already there. In a layer of its own it thins only the
        // cloud; without one it would erase the sky behind.
        画布.SaveLayer();
        using (SKPaint 云 = 墨纹.云雾(色板.雾.透(浓), 5, 1.1f, 移)) 画布.DrawRect(带, 云);
        using var 淡出 = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = 纹样.竖染(带, SKColors.White.透(0), SKColors.White.透(0.7f), SKColors.White.透(0)) };
        画布.DrawRect(带, 淡出);
        画布.Restore();
    }

    static void 撒(SKCanvas 画布, SKColor 色, float 亮度)
    {
        using var 笔 = new SKPaint { IsAntialias = true };
        画布.Save();
        // Dots were scattered on both sides of the outline; this keeps them within the body.
        画布.ClipPath(人形, antialias: true);
        foreach (var (位置, 大小, 亮) in 光点)
        {
            笔.Color = 色.透(亮 * 亮度);
            画布.DrawCircle(位置, 大小, 笔);
        }
        画布.Restore();
    }
}
