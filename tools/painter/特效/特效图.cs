using SkiaSharp;

namespace 青砚山.画师;

/// <summary>特效里飞的、转的、闪的，都是白色的笔墨，游戏里再染色。</summary>
public sealed class 特效图 : 图片族
{
    const int 剑斩画面数 = 6, 闪电画面数 = 6;

    public IEnumerable<图片> 各图()
    {
        yield return 点("墨团", 128, 墨团);
        yield return 点("墨点", 64, 墨点);
        yield return 点("火舌", 96, 火舌);
        yield return 点("光丝", 96, 光丝);
        yield return 点("竹叶", 96, 竹叶);
        yield return 点("雪花", 96, 雪花);
        yield return 点("星", 96, 星);
        yield return 点("枯环", 320, 枯环);
        yield return 点("八卦", 320, 八卦);
        yield return 点("气罩", 320, 气罩);
        for (int i = 0; i < 剑斩画面数; i++)
        {
            float 时 = (i + 1f) / 剑斩画面数;
            yield return 点($"剑斩/{i}", 400, 布 => 剑斩(布, 时));
        }
        for (int i = 0; i < 闪电画面数; i++)
        {
            int 第几 = i;
            yield return new($"图标/特效/闪电/{i}", 220, 560, 布 => 闪电(布, 第几));
        }

        // 原点在正中
        static 图片 点(string 名, int 边长, Action<SKCanvas> 画) => new("图标/特效/" + 名, 边长, 布 =>
        {
            布.Translate(边长 / 2f, 边长 / 2f);
            画(布);
        });
    }

    static SKPaint 漆(float 浓, float 晕 = 0, float 线 = 0) => new()
    {
        IsAntialias = true,
        Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(浓, 0, 1))),
        MaskFilter = 晕 > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 晕) : null,
        Style = 线 > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
        StrokeWidth = 线,
        StrokeCap = SKStrokeCap.Round,
    };

    static void 笔(SKCanvas 布, SKPaint 漆, params ReadOnlySpan<节> 路)
    {
        using SKPath 形 = 曲线.带(曲线.圆滑(路));
        布.DrawPath(形, 漆);
    }

    /// <summary>一滴墨在湿纸上化开：边缘毛，里面有浓有淡。</summary>
    static void 墨团(SKCanvas 布)
    {
        const int 半 = 64;
        using var 图 = new SKBitmap(new SKImageInfo(2 * 半, 2 * 半, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (int y = -半; y < 半; y++)
            for (int x = -半; x < 半; x++)
            {
                float 远 = MathF.Sqrt((x * x) + (y * y)) / 半, 毛 = 0, 密 = 30;
                // 一层比一层细，各自斜着，不露出格子
                for (int 层 = 0; 层 < 4; 层++, 密 *= 0.52f)
                {
                    (float 正弦, float 余弦) = MathF.SinCos(层 * 0.9f + 0.4f);
                    毛 += 曲线.噪(((x * 余弦) - (y * 正弦)) / 密, ((x * 正弦) + (y * 余弦)) / 密, 层 + 5) * MathF.Pow(0.55f, 层) * 0.5f;
                }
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
        布.DrawCircle(9, 0, 11.4f, 漆);
    }

    static void 火舌(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.5f, 6), 身 = 漆(0.8f, 1.5f), 芯 = 漆(1, 2);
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

    static void 竹叶(SKCanvas 布)
    {
        using SKPaint 叶 = 漆(0.9f), 脉 = 漆(1, 线: 1.2f);
        笔(布, 叶, (-45, 4, 0.4f), (-24, 1, 6), (-6, 0, 8), (14, 0, 6.5f), (32, 2, 2.6f), (46, 5, 0.3f));
        脉.BlendMode = SKBlendMode.DstOut;
        布.DrawLine(-34, 2, 24, 1, 脉);
    }

    static void 雪花(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.35f, 5), 身 = 漆(1);
        布.DrawCircle(0, 0, 22, 晕);
        for (int i = 0; i < 6; i++)
        {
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
            笔(布, 身, (-6, 0, 5), (4, 0, 5), (16, 0, 2), (46, 0, 0.3f));
        }
    }

    /// <summary>一笔扫成的圆，收笔处墨尽，丝丝断开。</summary>
    static void 枯环(SKCanvas 布)
    {
        var 骰 = new Random(11);
        using SKPaint 晕 = 漆(0.28f, 9, 16);
        布.DrawCircle(0, 0, 136, 晕);
        for (int i = 0; i < 70; i++)
        {
            float 偏 = (骰.NextSingle() * 2) - 1, r = 138 + (偏 * 13);
            using SKPaint 丝 = 漆((1 - (0.7f * MathF.Abs(偏))) * (0.3f + (0.7f * 骰.NextSingle())), 线: 0.8f + (2.2f * 骰.NextSingle()));
            布.DrawArc(new(-r, -r, r, r), -70 + (16 * 骰.NextSingle()), 350 - (170 * MathF.Pow(骰.NextSingle(), 2)), false, 丝);
        }
    }

    static void 八卦(SKCanvas 布)
    {
        using SKPaint 晕 = 漆(0.4f, 7, 7), 粗 = 漆(1, 线: 4), 细 = 漆(0.8f, 线: 1.8f), 爻 = 漆(1, 线: 7);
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
                if ((卦 >> i & 1) == 1) 布.DrawLine(-24, y, 24, y, 爻);
                else
                {
                    布.DrawLine(-24, y, -5, y, 爻);
                    布.DrawLine(5, y, 24, y, 爻);
                }
            }
            布.RotateDegrees(45);
        }
        using var 阴 = new SKPathBuilder();
        阴.AddArc(new(-56, -56, 56, 56), 90, 180);
        阴.ArcTo(new(-28, -56, 28, 0), -90, 180, false);
        阴.ArcTo(new(-28, 0, 28, 56), -90, -180, false);
        using SKPath 鱼 = 阴.Detach();
        using SKPaint 白 = 漆(0.85f), 空 = 漆(1);
        布.DrawPath(鱼, 白);
        布.DrawCircle(0, 0, 56, 细);
        布.DrawCircle(0, 28, 8, 白);
        空.BlendMode = SKBlendMode.DstOut;
        布.DrawCircle(0, -28, 8, 空);
    }

    /// <summary>一层薄薄的罩子，边上亮，左上有月光。</summary>
    static void 气罩(SKCanvas 布)
    {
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
        float 头 = 150 + (230 * 曲线.阶(0, 0.5f, 时)), 尾 = 150 + (200 * 曲线.阶(0.3f, 1, 时)), 余 = 1 - 曲线.阶(0.55f, 1.08f, 时);
        布.Translate(0, 34);
        using (SKPaint 晕 = 漆(0.45f * 余, 9)) 弯(158, 16, 头, 尾, 晕);
        for (int i = 0; i < 46; i++)
        {
            float 偏 = (骰.NextSingle() * 2) - 1, 短 = 骰.NextSingle() * 50 * MathF.Abs(偏);
            using SKPaint 丝 = 漆(余 * (1 - (0.5f * MathF.Abs(偏))) * (0.5f + (0.5f * 骰.NextSingle())));
            弯(158 + (偏 * 22), 1 + (2.6f * 骰.NextSingle() * (1 - (0.6f * 时))), 头 - 短, 尾 + (短 / 2), 丝);
        }
        using SKPaint 锋 = 漆(余);
        弯(166, 6 * (1 - (0.8f * 时)), 头, 尾, 锋);

        void 弯(float 半径, float 粗, float 止, float 起, SKPaint 漆)
        {
            const int 份 = 24;
            if (止 - 起 < 4) return;
            var 路 = new 节[份 + 1];
            for (int i = 0; i <= 份; i++)
            {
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
        var 骰 = new Random(第几 / 2 + 21);
        布.Translate(110, 0);
        股(0, 0, 0, 548, 7, 11);
        布.DrawOval(0, 545, 60, 11, 漆(0.6f * 明, 5));

        void 股(float x, float y, float 到x, float 到y, float 粗, int 折)
        {
            var 路 = new 节[折 + 1];
            for (int i = 0; i <= 折; i++)
            {
                float t = i / (float)折, 摆 = i == 0 || i == 折 ? 0 : (骰.NextSingle() - 0.5f) * 92 * MathF.Min(1, 粗 / 4);
                路[i] = (x + ((到x - x) * t) + 摆, y + ((到y - y) * t), 0.4f + (粗 * (0.35f + (0.65f * MathF.Sin(MathF.PI * (0.15f + (0.8f * t)))))));
            }
            using SKPath 形 = 曲线.带(路);
            using SKPaint 晕 = 漆(0.5f * 明, 9, 粗 * 1.6f), 芯 = 漆(明);
            布.DrawPath(形, 晕);
            布.DrawPath(形, 芯);
            if (粗 < 4) return;
            for (int i = 2; i < 折 - 1; i += 3)
            {
                float 侧 = 骰.Next(2) == 0 ? -1 : 1;
                股(路[i].X, 路[i].Y, Math.Clamp(路[i].X + (侧 * 骰.Next(40, 90)), -100, 100), 路[i].Y + 骰.Next(70, 150), 2.4f, 5);
            }
        }
    }
}
