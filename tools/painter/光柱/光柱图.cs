using SkiaSharp;

namespace 青砚山.画师;

/// <summary>掉落物身上升起的光柱。每种品质一个文件夹，里面的画面首尾相接；光晕与投影各品质共用。</summary>
public sealed class 光柱图 : 图片族
{
    const int 宽 = 200, 高 = 440, 画面数 = 12;
    /// <summary>光从离底边这么高的地面升起。</summary>
    const int 底座 = 60;

    static readonly (string 品质, 柱样 样)[] 各柱 =
    [
        ("凡品", new(new(216, 228, 222), .62f, 16, 6, 0, 0)),
        ("玄品", new(new(64, 146, 255), .78f, 22, 10, 1, 0)),
        ("天品", new(new(186, 88, 255), .88f, 26, 14, 2, 0)),
        ("仙品", new(new(255, 186, 52), 1, 32, 20, 2, 1)),
        ("帝品", new(new(255, 62, 48), 1.15f, 40, 28, 3, 2)),
        ("套装", new(new(146, 92, 255), 1, 32, 20, 4, 1)),
    ];

    public IEnumerable<图片> 各图()
    {
        foreach (var (品质, 样) in 各柱)
            for (int i = 0; i < 画面数; i++)
            {
                float 时 = i / (float)画面数;
                yield return new($"图标/掉落光柱/{品质}/{i:00}", 宽, 高, 布 => 光柱(布, 样, 时));
            }
        yield return new("图标/掉落光柱/掉落光晕", 192, 光晕);
        yield return new("图标/掉落光柱/投影", 160, 56, 投影);
    }

    /// <summary>时从 0 到 1 是一轮；一切起伏都走整数圈，末张才接得上首张。</summary>
    static void 光柱(SKCanvas 布, 柱样 样, float 时)
    {
        布.Translate(宽 / 2f, 高 - 底座);
        float 半宽 = 46 * 样.粗, 柱高 = 300 + 60 * 样.粗;
        地光(布, 样, 时, 半宽);
        飘带(布, 样, 时, 半宽, 柱高, false);
        柱身(布, 样, 时, 半宽, 柱高);
        飘带(布, 样, 时, 半宽, 柱高, true);
        for (int i = 0; i < 样.浮环; i++) 浮环(布, 样, 半宽 * 1.5f, -柱高 * (时 + i / (float)样.浮环) % 柱高, 1 - (时 + i / (float)样.浮环) % 1);
        飞尘(布, 样, 时, 半宽, 柱高);
    }

    static void 地光(SKCanvas 布, 柱样 样, float 时, float 半宽)
    {
        using var 漆 = new SKPaint { IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12), Color = 样.光.WithAlpha(150) };
        布.DrawOval(0, 0, 半宽 * 1.25f, 18, 漆);
        漆.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        漆.Color = 亮(样.光, .75f).WithAlpha(210);
        布.DrawOval(0, 0, 半宽 * .7f, 9, 漆);
        // 荡开的两圈涟漪
        漆.MaskFilter = null;
        漆.Style = SKPaintStyle.Stroke;
        for (int i = 0; i < 2; i++)
        {
            float t = (时 + i * .5f) % 1;
            漆.StrokeWidth = 3.2f * (1 - t) + .4f;
            漆.Color = 亮(样.光, .4f).WithAlpha((byte)(230 * (1 - t)));
            布.DrawOval(0, 0, 半宽 * (.5f + 1.35f * t), 7 + 20 * t, 漆);
        }
    }

    /// <summary>柱身是许多竖着扫上去的干笔，中间密而亮。</summary>
    static void 柱身(SKCanvas 布, 柱样 样, float 时, float 半宽, float 柱高)
    {
        using var 雾 = new SKPaint { IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14), Shader = 竖光(样.光, 柱高, 150) };
        布.DrawPath(锥(半宽, 半宽 * .45f, 柱高), 雾);
        using var 芯 = new SKPaint { IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5), Shader = 竖光(亮(样.光, .8f), 柱高 * .92f, 235) };
        布.DrawPath(锥(半宽 * .26f * (1 + .12f * MathF.Sin(时 * MathF.Tau)), 3, 柱高 * .92f), 芯);
        var 骰 = new Random(5);
        for (int i = 0; i < 样.光丝; i++)
        {
            float 偏 = 骰.NextSingle() * 2 - 1, 相 = 骰.NextSingle(), 长 = 柱高 * (.35f + .6f * 骰.NextSingle()) * (1 - .35f * MathF.Abs(偏)), 粗 = .8f + 2.2f * 骰.NextSingle();
            float 明 = .35f + .65f * (.5f + .5f * MathF.Sin((时 * (1 + i % 2) + 相) * MathF.Tau)), x = 偏 * 半宽 * .95f;
            using var 漆 = new SKPaint { IsAntialias = true, Shader = 竖光(亮(样.光, .55f - .3f * MathF.Abs(偏)), 长, (byte)(210 * 明)) };
            using var 丝 = 曲线.带(曲线.圆滑([(x, 4 - 8 * MathF.Abs(偏), .4f), (x * .96f, -长 * .35f, 粗), (x * .8f, -长, .2f)]));
            布.DrawPath(丝, 漆);
        }
    }

    /// <summary>绕着柱子盘旋而上的飘带，前后各半圈都是两头尖的一笔。</summary>
    static void 飘带(SKCanvas 布, 柱样 样, float 时, float 半宽, float 柱高, bool 在前)
    {
        const float 圈 = 1.6f;
        const int 份 = 14;
        using var 漆 = new SKPaint { IsAntialias = true };
        for (int 条 = 0; 条 < 样.飘带; 条++)
            for (int 半圈 = -4; 半圈 < 4; 半圈++)
            {
                // 正面的半圈从左到右，角在 -90 到 90 度之间
                float 起 = (半圈 + (在前 ? -.25f : .25f) + 时 - 条 / (float)样.飘带) / 圈;
                if (起 + .5f / 圈 < 0 || 起 > 1) continue;
                var 路 = new 节[份 + 1];
                for (int i = 0; i <= 份; i++)
                {
                    float t = Math.Clamp(起 + i / (float)份 * .5f / 圈, 0, 1), 角 = (半圈 + (在前 ? -.25f : .25f) + (t - 起) * 圈) * MathF.Tau;
                    路[i] = (MathF.Sin(角) * 半宽 * (1.25f - .5f * t), -t * 柱高 * .86f - 8, .3f + 4.4f * MathF.Sin(i / (float)份 * MathF.PI) * MathF.Sin(t * MathF.PI));
                }
                漆.Color = 亮(样.光, 在前 ? .65f : .15f).WithAlpha(在前 ? (byte)235 : (byte)120);
                using var 段 = 曲线.带(路);
                布.DrawPath(段, 漆);
            }
    }

    static void 浮环(SKCanvas 布, 柱样 样, float 半径, float y, float 浓)
    {
        using var 漆 = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, Color = 亮(样.光, .6f).WithAlpha((byte)(220 * 浓)) };
        float r = 半径 * (.55f + .45f * 浓);
        布.DrawOval(0, y, r, r * .2f, 漆);
        漆.StrokeWidth = 9;
        漆.Color = 样.光.WithAlpha((byte)(70 * 浓));
        布.DrawOval(0, y, r, r * .2f, 漆);
    }

    static void 飞尘(SKCanvas 布, 柱样 样, float 时, float 半宽, float 柱高)
    {
        var 骰 = new Random(9);
        using var 漆 = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 样.飞尘; i++)
        {
            float t = (时 + 骰.NextSingle()) % 1, x = (骰.NextSingle() * 2 - 1) * 半宽 * 1.5f + 6 * MathF.Sin((t + i * .3f) * MathF.Tau), r = 1.2f + 2 * 骰.NextSingle();
            float y = -t * 柱高 * (.5f + .5f * 骰.NextSingle()), 淡 = MathF.Sin(t * MathF.PI);
            漆.Color = 样.光.WithAlpha((byte)(90 * 淡));
            布.DrawCircle(x, y, r * 2.6f, 漆);
            漆.Color = 亮(样.光, .8f).WithAlpha((byte)(250 * 淡));
            布.DrawCircle(x, y, r, 漆);
        }
    }

    /// <summary>白色的光晕，游戏里再染成品质的颜色。</summary>
    static void 光晕(SKCanvas 布)
    {
        using var 漆 = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(96, 96), 94,
            [SKColors.White.WithAlpha(235), SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(46), SKColors.White.WithAlpha(0)], [0, .34f, .66f, 1], SKShaderTileMode.Clamp) };
        布.DrawCircle(96, 96, 96, 漆);
        布.Translate(96, 96);
        漆.Shader = null;
        for (int i = 0; i < 24; i++)
        {
            布.RotateDegrees(15);
            漆.Color = SKColors.White.WithAlpha((byte)(i % 2 == 0 ? 80 : 44));
            using var 芒 = 曲线.带(曲线.圆滑([(30, 0, .6f), (56, 0, 2.4f), (i % 2 == 0 ? 92 : 76, 0, .2f)]));
            布.DrawPath(芒, 漆);
        }
    }

    static void 投影(SKCanvas 布)
    {
        using var 漆 = new SKPaint { Color = new SKColor(4, 10, 14, 190), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7) };
        布.DrawOval(80, 28, 58, 11, 漆);
    }

    static SKPath 锥(float 底, float 顶, float 高) => 曲线.带([(0, 6, 底 * .8f), (0, -20, 底), (0, -高 * .5f, (底 + 顶) / 2), (0, -高, 顶)]);

    static SKShader 竖光(SKColor 光, float 高, byte 浓) => SKShader.CreateLinearGradient(new(0, 8), new(0, -高),
        [光.WithAlpha(浓), 光.WithAlpha((byte)(浓 * .62f)), 光.WithAlpha(0)], [0, .45f, 1], SKShaderTileMode.Clamp);

    static SKColor 亮(SKColor c, float t) => new((byte)(c.Red + (255 - c.Red) * t), (byte)(c.Green + (255 - c.Green) * t), (byte)(c.Blue + (255 - c.Blue) * t));
}
