/*
 * Paints the pictures for game effects, mostly in white with the shape carried by opacity. 各图
 * pairs each name and size with a drawing method, and nothing is painted until the resulting
 * callback runs. The local helpers 点 and 条 move the origin to the centre first, while lightning
 * starts from the top left and shifts itself. The drawing methods take their paints from 漆 and
 * build shapes with 笔 for brush strokes, 多边 for flat faces, or paths of their own. Those that
 * scatter strands use fixed random seeds, so the same picture comes out on each run.
 */
using SkiaSharp;

namespace 青砚山.画师;

/// <summary>特效里飞的、转的、闪的，都是白色的笔墨，游戏里再染色。</summary>
public sealed class 特效图 : 图片族
{
    /// <summary>
    /// The lightning count is tied to the brightness table in 闪电, which needs one entry per frame.
    /// </summary>
    const int 剑斩画面数 = 6, 闪电画面数 = 6;

    public IEnumerable<图片> 各图()
    {
        yield return 点("墨团", 128, 墨团);
        yield return 条("墨点", 64, 28, 墨点);
        yield return 点("火舌", 96, 火舌);
        yield return 条("光丝", 96, 20, 光丝);
        yield return 条("竹叶", 96, 24, 竹叶);
        yield return 点("雪花", 96, 雪花);
        yield return 条("一笔", 240, 60, 一笔);
        yield return 点("星", 96, 星);
        yield return 条("冰锥", 128, 36, 冰锥);
        yield return 点("石块", 96, 石块);
        yield return 条("落剑", 56, 192, 落剑);
        yield return 条("光柱", 32, 160, 光柱);
        yield return 点("浪头", 320, 浪头);
        yield return 点("枯环", 320, 枯环);
        yield return 点("八卦", 320, 八卦);
        yield return 点("气罩", 320, 气罩);
        for (int i = 0; i < 剑斩画面数; i++)
        {
            // Runs from 1/6 to 1, so the first frame already shows some of the swing. Being
            // declared inside the loop, it gives each callback its own value.
            float 时 = (i + 1f) / 剑斩画面数;
            yield return 点($"剑斩/{i}", 400, 布 => 剑斩(布, 时));
        }
        for (int i = 0; i < 闪电画面数; i++)
        {
            // The callback may run after the loop has moved on, and a for variable is shared by
            // all its lambdas; the copy pins the frame number.
            int 第几 = i;
            yield return new($"图标/特效/闪电/{i}", 220, 560, 布 => 闪电(布, 第几));
        }

        // 原点在正中；细长的东西图也细长，画起来省得多
        static 图片 点(string 名, int 边长, Action<SKCanvas> 画) => 条(名, 边长, 边长, 画);
        static 图片 条(string 名, int 宽, int 高, Action<SKCanvas> 画) => new("图标/特效/" + 名, 宽, 高, 布 =>
        {
            布.Translate(宽 / 2f, 高 / 2f);
            画(布);
        });
    }

    /// <summary>
    /// Zero for 晕 means no blur, and zero for 线 means a filled shape instead of an outline.
    /// Clamping 浓 keeps the cast to byte within 0 to 255. The caller owns the paint and disposes
    /// it.
    /// </summary>
    static SKPaint 漆(float 浓, float 晕 = 0, float 线 = 0) => new()
    {
        IsAntialias = true,
        Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(浓, 0, 1))),
        MaskFilter = 晕 > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 晕) : null,
        Style = 线 > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
        StrokeWidth = 线,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>
    /// Each node is x, y and a thickness value. The nodes are smoothed and turned into a closed
    /// band, so the paint should be a filling one; a stroking paint would trace the band's edge.
    /// </summary>
    static void 笔(SKCanvas 布, SKPaint 漆, params ReadOnlySpan<节> 路)
    {
        using SKPath 形 = 曲线.带(曲线.圆滑(路));
        布.DrawPath(形, 漆);
    }

    /// <summary>一滴墨在湿纸上化开：边缘毛，里面有浓有淡。</summary>
    static void 墨团(SKCanvas 布)
    {
        // Half of the 128 canvas, so one bitmap pixel covers one canvas unit.
        const int 半 = 64;
        using var 图 = new SKBitmap(new SKImageInfo(2 * 半, 2 * 半, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (int y = -半; y < 半; y++)
            for (int x = -半; x < 半; x++)
            {
                // 密 is the grain size of the noise and shrinks per layer: 30, 15.6, 8.1, 4.2. The
                // layer weights 0.5, 0.28, 0.15 and 0.08 add up to about 1, which keeps 毛 on the
                // scale the next formula expects.
                float 远 = MathF.Sqrt((x * x) + (y * y)) / 半, 毛 = 0, 密 = 30;
                // 一层比一层细，各自斜着，不露出格子
                for (int 层 = 0; 层 < 4; 层++, 密 *= 0.52f)
                {
                    (float 正弦, float 余弦) = MathF.SinCos(层 * 0.9f + 0.4f);
                    毛 += 曲线.噪(((x * 余弦) - (y * 正弦)) / 密, ((x * 正弦) + (y * 余弦)) / 密, 层 + 5) * MathF.Pow(0.55f, 层) * 0.5f;
                }
                // The first factor cuts the outline, the second mottles the inside. With 毛 = 0.5
                // the outline argument is about 1.02 at the centre, well over the 0.42 threshold;
                // at 远 = 1 it is at most -0.05 for 毛 up to 1, so the blot ends before the bitmap's
                // edge midpoints.
                float 浓 = 曲线.阶(0, 0.42f, 1.2f - (1.25f * 远) - (1.05f * (1 - 毛) * (0.35f + 远))) * (0.4f + (0.6f * 曲线.阶(0.25f, 0.75f, 毛)));
                图.SetPixel(x + 半, y + 半, SKColors.White.WithAlpha((byte)(255 * 浓)));
            }
        using SKImage 画面 = SKImage.FromBitmap(图);
        布.DrawImage(画面, -半, -半, SKSamplingOptions.Default);
    }

    static void 墨点(SKCanvas 布)
    {
        using SKPaint 漆 = 特效图.漆(1);
        笔(布, 漆, (-28, 1, 0.4f), (-10, 0, 5), (8, 0, 11));
        // The band stops at x = 8 with a blunt end; this circle gives the drop its round head.
        布.DrawCircle(9, 0, 11.4f, 漆);
    }

    static void 火舌(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.5f, 6), 身 = 漆(0.8f, 1.5f), 芯 = 漆(1, 2);
        // Three strokes from wide and blurred to narrow and bright, each laid over the last. Y
        // grows downwards, so the root is at 34 and the tip near -40.
        笔(布, 晕, (0, 34, 4), (-3, 14, 20), (4, -12, 12), (-4, -38, 1));
        笔(布, 身, (0, 32, 3), (-3, 14, 16), (5, -10, 9), (-5, -40, 0.4f));
        笔(布, 芯, (0, 28, 2), (-1, 16, 8), (2, 0, 3), (1, -14, 0.4f));
    }

    static void 光丝(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.4f, 4), 身 = 漆(1);
        笔(布, 晕, (-44, 0, 0.5f), (10, 0, 5), (40, 0, 1));
        笔(布, 身, (-44, 0, 0.3f), (16, 0, 3), (42, 0, 0.3f));
    }

    /// <summary>一笔从左扫到右：上沿是锋，又亮又利，往下一丝丝干成飞白。锋外渗一线墨，在月亮上也看得清。</summary>
    static void 一笔(SKCanvas 布)
    {
        // The strands depend on the order of calls to 骰; one more or one fewer call changes each
        // strand after it.
        var 骰 = new Random(8);
        using (SKPaint 墨 = 漆(1, 3))
        {
            // Overrides the white from 漆 but keeps its blur. It is painted first so that the white
            // strands lie over the dark edge.
            墨.Color = new(0x0C, 0x18, 0x20, 0xA0);
            丝(0, 5, 墨);
        }
        for (int i = 0; i < 34; i++)
        {
            float 里 = 骰.NextSingle();
            using SKPaint 白 = 漆((1 - 里) * (0.3f + (0.7f * 骰.NextSingle())));
            丝(里, 0.5f + (1.1f * 骰.NextSingle()), 白);
        }
        using SKPaint 锋 = 漆(1);
        丝(0.04f, 3.4f, 锋);

        // 里 slides a strand down and shortens it: at 0 it runs from x = -117 to 117 with its
        // middle at y = -20, at 1 from -71 to 65 with its middle at y = 18.
        void 丝(float 里, float 粗, SKPaint 漆) => 笔(布, 漆,
            (-117 + (46 * 里), 12 + (4 * 里), 0.2f), (-58 + (14 * 里), -9 + (24 * 里), 粗 * 0.8f), (16, -20 + (38 * 里), 粗), (76 - (16 * 里), -11 + (28 * 里), 粗 * 0.8f), (117 - (52 * 里), 10 + (4 * 里), 0.2f));
    }

    static void 竹叶(SKCanvas 布)
    {
        using SKPaint 叶 = 漆(0.9f), 脉 = 漆(1, 线: 1.2f);
        笔(布, 叶, (-45, 4, 0.4f), (-24, 1, 6), (-6, 0, 8), (14, 0, 6.5f), (32, 2, 2.6f), (46, 5, 0.3f));
        // DstOut erases what is already there, so the vein becomes a clear line through the leaf.
        // It has to come after the leaf is painted.
        脉.BlendMode = SKBlendMode.DstOut;
        布.DrawLine(-34, 2, 24, 1, 脉);
    }

    static void 雪花(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.35f, 5), 身 = 漆(1);
        布.DrawCircle(0, 0, 22, 晕);
        for (int i = 0; i < 6; i++)
        {
            // Turns add up, and six of 60 degrees bring the canvas back round. Each arm is drawn
            // along the x axis with two mirrored twigs.
            布.RotateDegrees(60);
            笔(布, 身, (0, 0, 2.4f), (24, 0, 2.2f), (44, 0, 0.4f));
            笔(布, 身, (20, 0, 1.6f), (26, -5, 1.6f), (33, -12, 0.3f));
            笔(布, 身, (20, 0, 1.6f), (26, 5, 1.6f), (33, 12, 0.3f));
        }
    }

    static void 星(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.5f, 6), 身 = 漆(1);
        布.DrawCircle(0, 0, 14, 晕);
        for (int i = 0; i < 4; i++)
        {
            布.RotateDegrees(90);
            // The arm starts at -6, behind the centre, so the four arms overlap there and leave no
            // gap.
            笔(布, 身, (-6, 0, 5), (4, 0, 5), (16, 0, 2), (46, 0, 0.3f));
        }
    }

    /// <summary>一面亮一面暗，尖朝右。</summary>
    static void 冰锥(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.4f, 5), 亮 = 漆(1), 暗 = 漆(0.62f);
        多边(布, 晕, (60, 0), (6, -12), (-58, -7), (-58, 7), (6, 12));
        多边(布, 亮, (60, 0), (6, -12), (-56, -7), (-60, 0), (4, 1));
        // Shares the ridge (60, 0), (4, 1), (-60, 0) with the bright face; move a ridge point in
        // both or a gap or overlap appears.
        多边(布, 暗, (60, 0), (4, 1), (-60, 0), (-56, 7), (6, 12));
    }

    static void 石块(SKCanvas 布)
    {
        using SKPaint 亮 = 漆(1), 暗 = 漆(1);
        // The shaded side is an opaque grey instead of a thinner white, so the stone does not turn
        // see-through.
        暗.Color = new(0x8C, 0x8C, 0x8C);
        多边(布, 暗, (-38, 6), (-20, -28), (14, -36), (40, -8), (28, 28), (-8, 38));
        // Reuses the first four corners of the dark outline and closes through the inner point (4,
        // -2), leaving the lower right side grey.
        多边(布, 亮, (-38, 6), (-20, -28), (14, -36), (40, -8), (4, -2));
    }

    /// <summary>往上淡去，底下最亮。</summary>
    static void 光柱(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.35f, 4), 身 = 漆(0.9f, 1);
        // The fading comes from the stroke getting thinner, not from a gradient: the body goes
        // from 3.4 at y = 44 to 0.2 at y = -76.
        笔(布, 晕, (0, 70, 2), (0, 40, 8), (0, -74, 0.5f));
        笔(布, 身, (0, 72, 0.5f), (0, 44, 3.4f), (0, -76, 0.2f));
    }

    /// <summary>剑尖朝下。</summary>
    static void 落剑(SKCanvas 布)
    {
        // The sword is laid out along the x axis, and this turn makes +x point down: the tip at x
        // = 90 lands at y = 90, inside the half height of 96.
        布.RotateDegrees(90);
        using SKPaint 晕 = 漆(0.45f, 7), 身 = 漆(0.85f), 脊 = 漆(1, 线: 2), 格 = 漆(1, 线: 7);
        笔(布, 晕, (-84, 0, 5), (40, 0, 9), (92, 0, 1));
        多边(布, 身, (90, 0), (74, -8), (-48, -8), (-48, 8), (74, 8));
        布.DrawLine(-84, 0, 84, 0, 脊);
        布.DrawLine(-50, -19, -50, 19, 格);
        // The grip borrows the 7-wide paint of the guard.
        布.DrawLine(-82, 0, -54, 0, 格);
    }

    /// <summary>一道浪往右扑，浪头扣下来，背上丝丝飞白。</summary>
    static void 浪头(SKCanvas 布)
    {
        var 骰 = new Random(3);
        using var 线 = new SKPathBuilder();
        线.MoveTo(-156, 112);
        // The curves climb the back to the crest, curl over its front, then return along the
        // hollow inside to the foot.
        线.CubicTo(-70, 96, -40, 10, 10, -52);
        线.CubicTo(44, -94, 110, -104, 138, -58);
        线.CubicTo(150, -34, 140, -8, 116, 2);
        线.CubicTo(120, -36, 84, -48, 62, -14);
        线.CubicTo(42, 22, 62, 88, 130, 112);
        线.Close();
        using SKPath 身 = 线.Detach();
        using (SKPaint 晕 = 漆(0.35f, 10), 水 = 漆(0.5f))
        {
            布.DrawPath(身, 晕);
            布.DrawPath(身, 水);
        }
        // 一丝丝顺着浪背走，到浪头拢在一起
        for (int i = 0; i < 26; i++)
        {
            float 里 = i / 25f, 粗 = 1 + (2.4f * 骰.NextSingle());
            using SKPaint 丝 = 漆(0.5f + (0.5f * 骰.NextSingle()));
            // 里 runs from 0 to 1 across the 26 strands. At the foot they are spread over 240
            // units, from x = -150 to 90, but at the last node over only 10, which gathers them
            // into the crest.
            笔(布, 丝, (-150 + (240 * 里), 110, 粗 * 0.2f), (-62 + (108 * 里), 62 - (14 * 里), 粗), (6 + (46 * 里), -44 + (34 * 里), 粗), (74 + (6 * 里), -88 + (42 * 里), 粗), (132 - (20 * 里), -54 + (18 * 里), 粗 * 0.7f), (132 - (10 * 里), -18, 粗 * 0.2f));
        }
        for (int i = 0; i < 22; i++)
        {
            using SKPaint 沫 = 漆(0.6f + (0.4f * 骰.NextSingle()));
            // The angle ends up between -1.7 and 1.7 radians, so the foam sits on the right-hand
            // side of an ellipse round (96, -52), where the crest breaks.
            float 角 = 骰.NextSingle() * 3.4f;
            布.DrawCircle(96 + (54 * MathF.Cos(角 - 1.7f)), -52 + (50 * MathF.Sin(角 - 1.7f)), 1.5f + (5 * 骰.NextSingle()), 沫);
        }
    }

    static void 多边(SKCanvas 布, SKPaint 漆, params ReadOnlySpan<(float X, float Y)> 角)
    {
        using var 线 = new SKPathBuilder();
        // A span cannot be fed to Select, hence the copy to an array.
        线.AddPoly([.. 角.ToArray().Select(static 点 => new SKPoint(点.X, 点.Y))]);
        using SKPath 形 = 线.Detach();
        布.DrawPath(形, 漆);
    }

    /// <summary>一笔扫成的圆，收笔处墨尽，丝丝断开。</summary>
    static void 枯环(SKCanvas 布)
    {
        var 骰 = new Random(11);
        using SKPaint 晕 = 漆(0.28f, 9, 16);
        布.DrawCircle(0, 0, 136, 晕);
        for (int i = 0; i < 70; i++)
        {
            // 偏 places a strand across the brush, giving radii from 125 to 151; strands near
            // either edge are fainter.
            float 偏 = (骰.NextSingle() * 2) - 1, r = 138 + (偏 * 13);
            using SKPaint 丝 = 漆((1 - (0.7f * MathF.Abs(偏))) * (0.3f + (0.7f * 骰.NextSingle())), 线: 0.8f + (2.2f * 骰.NextSingle()));
            // Squaring the random number favours small values, so most sweeps are near the full
            // 350 degrees and a few stop as early as 180. All begin between -70 and -54 degrees,
            // which puts the ragged gaps at the end of the stroke.
            布.DrawArc(new(-r, -r, r, r), -70 + (16 * 骰.NextSingle()), 350 - (170 * MathF.Pow(骰.NextSingle(), 2)), false, 丝);
        }
    }

    static void 八卦(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.4f, 7, 7), 粗 = 漆(1, 线: 4), 细 = 漆(0.8f, 线: 1.8f), 爻 = 漆(1, 线: 7);
        // Round caps would add 3.5 at each end and shrink the 10-unit gap of a broken line to 3.
        爻.StrokeCap = SKStrokeCap.Butt;
        布.DrawCircle(0, 0, 148, 晕);
        布.DrawCircle(0, 0, 148, 粗);
        布.DrawCircle(0, 0, 138, 细);
        布.DrawCircle(0, 0, 72, 细);
        // 乾兑离震，巽坎艮坤
        foreach (int 卦 in (int[])[7, 3, 5, 1, 6, 2, 4, 0])
        {
            for (int i = 0; i < 3; i++)
            {
                float y = -86 - (i * 16);
                // Bit i decides line i counted from the centre outwards: set is whole, clear is
                // broken. For 3, binary 011, the two inner lines are whole and the outer one
                // broken.
                if ((卦 >> i & 1) == 1) 布.DrawLine(-24, y, 24, y, 爻);
                else
                {
                    布.DrawLine(-24, y, -5, y, 爻);
                    布.DrawLine(5, y, 24, y, 爻);
                }
            }
            // Eight turns of 45 degrees make a full circle, so the figure in the middle is drawn
            // upright again.
            布.RotateDegrees(45);
        }
        using var 阴 = new SKPathBuilder();
        // The outline goes from the bottom up the left side to the top, down the right of the
        // upper small circle to the centre, then down the left of the lower one back to the
        // bottom.
        阴.AddArc(new(-56, -56, 56, 56), 90, 180);
        阴.ArcTo(new(-28, -56, 28, 0), -90, 180, false);
        阴.ArcTo(new(-28, 0, 28, 56), -90, -180, false);
        using SKPath 鱼 = 阴.Detach();
        using SKPaint 白 = 漆(0.85f), 空 = 漆(1);
        布.DrawPath(鱼, 白);
        布.DrawCircle(0, 0, 56, 细);
        布.DrawCircle(0, 28, 8, 白);
        // The upper eye lies inside the white half, so it is erased out of it; the lower eye lies
        // in the empty half and is painted white.
        空.BlendMode = SKBlendMode.DstOut;
        布.DrawCircle(0, -28, 8, 空);
    }

    /// <summary>一层薄薄的罩子，边上亮，左上有月光。</summary>
    static void 气罩(SKCanvas 布)
    {
        // Opacity rises from 16 at the centre to 235 at 0.97 of the radius, about 142, then drops
        // to 0 at 146, so the bright rim has a soft outer edge.
        using var 膜 = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(default, 146,
            [SKColors.White.WithAlpha(16), SKColors.White.WithAlpha(30), SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(235), SKColors.White.WithAlpha(0)],
            [0, 0.6f, 0.88f, 0.97f, 1], SKShaderTileMode.Clamp) };
        布.DrawCircle(0, 0, 146, 膜);
        using SKPaint 月光 = 漆(0.7f, 4);
        笔(布, 月光, (-112, -22, 0.5f), (-92, -68, 7), (-44, -104, 5), (-6, -116, 0.5f));
    }

    /// <summary>一弯剑光从左下抡到右上，过后笔锋散成飞白。</summary>
    static void 剑斩(SKCanvas 布, float 时)
    {
        var 骰 = new Random(5);
        // 头 and 尾 are angles in degrees, both starting from 150. 头 runs ahead towards 380 in the
        // first half, while 尾 sets out only after 0.3 and heads for 350, so the arc grows and then
        // closes up. The bound 1.08 lies past the last frame, which leaves a faint trace there.
        float 头 = 150 + (230 * 曲线.阶(0, 0.5f, 时)), 尾 = 150 + (200 * 曲线.阶(0.3f, 1, 时)), 余 = 1 - 曲线.阶(0.55f, 1.08f, 时);
        布.Translate(0, 34);
        using (SKPaint 晕 = 漆(0.45f * 余, 9)) 弯(158, 16, 头, 尾, 晕);
        for (int i = 0; i < 46; i++)
        {
            // Strands far from the middle of the brush lose up to 50 degrees at the front and half
            // as much at the back, which frays the ends.
            float 偏 = (骰.NextSingle() * 2) - 1, 短 = 骰.NextSingle() * 50 * MathF.Abs(偏);
            using SKPaint 丝 = 漆(余 * (1 - (0.5f * MathF.Abs(偏))) * (0.5f + (0.5f * 骰.NextSingle())));
            弯(158 + (偏 * 22), 1 + (2.6f * 骰.NextSingle() * (1 - (0.6f * 时))), 头 - 短, 尾 + (短 / 2), 丝);
        }
        using SKPaint 锋 = 漆(余);
        弯(166, 6 * (1 - (0.8f * 时)), 头, 尾, 锋);

        void 弯(float 半径, float 粗, float 止, float 起, SKPaint 漆)
        {
            const int 份 = 24;
            // Skips arcs too short to show, and also those where the trimming above has pushed the
            // start past the end.
            if (止 - 起 < 4) return;
            var 路 = new 节[份 + 1];
            for (int i = 0; i <= 份; i++)
            {
                // Goes from tail to tip in 25 nodes. Raising t to 1.6 moves the thickest spot from
                // the middle to t of about 0.65, nearer the tip.
                float t = i / (float)份, 角 = (起 + ((止 - 起) * t)) * MathF.PI / 180;
                // 两头尖，越近剑尖越厚；弯得比圆平一些
                路[i] = (半径 * MathF.Cos(角), 半径 * 0.82f * MathF.Sin(角), 0.2f + (粗 * MathF.Sin(MathF.PI * MathF.Pow(t, 1.6f))));
            }
            using SKPath 形 = 曲线.带(路);
            布.DrawPath(形, 漆);
        }
    }

    /// <summary>劈到底边正中，分几股；一明一暗，末了散去。</summary>
    static void 闪电(SKCanvas 布, int 第几)
    {
        float 明 = ((float[])[0.7f, 1, 0.5f, 0.95f, 0.4f, 0.12f])[第几];
        // Integer division gives frames 0 and 1 the same seed, likewise 2 and 3, 4 and 5: each
        // bolt keeps its shape for two frames while its brightness changes.
        var 骰 = new Random(第几 / 2 + 21);
        布.Translate(110, 0);
        股(0, 0, 0, 548, 7, 11);
        布.DrawOval(0, 545, 60, 11, 漆(0.6f * 明, 5));

        void 股(float x, float y, float 到x, float 到y, float 粗, int 折)
        {
            var 路 = new 节[折 + 1];
            for (int i = 0; i <= 折; i++)
            {
                // Both ends stay fixed so the bolt strikes its target and branches join the trunk.
                // Between them the sway is up to 46 either way for the trunk and about 28 for a
                // branch of 2.4.
                float t = i / (float)折, 摆 = i == 0 || i == 折 ? 0 : (骰.NextSingle() - 0.5f) * 92 * MathF.Min(1, 粗 / 4);
                路[i] = (x + ((到x - x) * t) + 摆, y + ((到y - y) * t), 0.4f + (粗 * (0.35f + (0.65f * MathF.Sin(MathF.PI * (0.15f + (0.8f * t)))))));
            }
            using SKPath 形 = 曲线.带(路);
            using SKPaint 晕 = 漆(0.5f * 明, 9, 粗 * 1.6f), 芯 = 漆(明);
            布.DrawPath(形, 晕);
            布.DrawPath(形, 芯);
            // Ends the recursion: branches are 2.4 thick, so only the trunk forks. With 11
            // segments it does so at nodes 2, 5 and 8.
            if (粗 < 4) return;
            for (int i = 2; i < 折 - 1; i += 3)
            {
                float 侧 = 骰.Next(2) == 0 ? -1 : 1;
                // Keeps the branch's end point within 100 of the middle of a canvas that reaches
                // 110 each way.
                股(路[i].X, 路[i].Y, Math.Clamp(路[i].X + (侧 * 骰.Next(40, 90)), -100, 100), 路[i].Y + 骰.Next(70, 150), 2.4f, 5);
            }
        }
    }
}
