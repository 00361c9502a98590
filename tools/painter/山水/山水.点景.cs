using SkiaSharp;
using 青砚山.界面;

namespace 青砚山.画师;

/// <summary>窗口宽了才看得见的夜色：一路灯笼上山，塔里亮着窗，水上一条夜船。</summary>
public static partial class 山水
{
    static readonly SKColor 灯色 = 色板.色(0xFFBE66), 屋色 = 色板.色(0x0B1518);

    /// <summary>远景里有两座山是挑好的：一座上有灯路，一座上有塔。</summary>
    static readonly 峰 灯山 = new(-640, 1300, 230), 塔山 = new(2010, 1490, 190);

    /// <summary>画在一层山的前面、下一层雾的后面。</summary>
    static void 点景(SKCanvas 画布, SKRect 幅, 山层 层)
    {
        if (层.种子 == 远山.种子)
        {
            星(画布, 幅);
            雁阵(画布, 1790, 1010);
        }
        else if (层.种子 == 中山.种子) 飞瀑(画布, 2440, 层);
        else if (层.种子 == 近山.种子)
        {
            石台(画布, 灯山.横, 山脊(灯山.横, 层) + 8, 96, 层);
            灯路(画布, 层);
            亭(画布, 灯山.横, 山脊(灯山.横, 层) + 8, 96);
            塔(画布, 塔山.横, 山脊(塔山.横, 层) + 20, 104);
        }
    }

    static void 星(SKCanvas 画布, SKRect 幅)
    {
        var 骰 = new Random(17);
        using var 光 = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 260; i++)
        {
            float x = 幅.Left + (骰.NextSingle() * 幅.Width), 高 = MathF.Pow(骰.NextSingle(), 1.4f);
            光.Color = 色板.月.透((0.2f + (骰.NextSingle() * 0.6f)) * (1 - 高));
            画布.DrawCircle(x, 560 + (高 * 620), 1.4f + (骰.NextSingle() * 1.8f), 光);
        }
    }

    /// <summary>一行大雁，领头的在前，两边各拖一串。</summary>
    static void 雁阵(SKCanvas 画布, float x, float y)
    {
        using var 笔 = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 4.5f, StrokeCap = SKStrokeCap.Round, Color = 屋色.透(0.8f) };
        for (int i = -4; i <= 5; i++)
        {
            float 后 = Math.Abs(i), 横 = x + (后 * 40) + (i > 0 ? 6 : 0), 纵 = y + (i * 24) - (后 * 5), 翅 = 15 - 后, 扬 = i % 2 == 0 ? 9 : 5;
            using var 形 = new SKPathBuilder();
            形.MoveTo(横 - 翅, 纵 - 扬);
            形.QuadTo(横 - (翅 * 0.3f), 纵 - 扬, 横, 纵);
            形.QuadTo(横 + (翅 * 0.3f), 纵 - 扬, 横 + 翅, 纵 - (扬 * 0.8f));
            using SKPath 雁 = 形.Detach();
            画布.DrawPath(雁, 笔);
        }
    }

    /// <summary>从山脊挂到雾里的一道水。</summary>
    static void 飞瀑(SKCanvas 画布, float x, 山层 层)
    {
        var 骰 = new Random(5);
        float 顶 = 山脊(x, 层) + 30, 长 = 层.底 - 60 - 顶;
        using var 笔 = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 70; i++)
        {
            float 深 = 骰.NextSingle(), 偏 = (骰.NextSingle() + 骰.NextSingle() - 1) * (13 + (深 * 16));
            笔.Color = 色板.色(0xE4EEE2).透(0.16f + (骰.NextSingle() * 0.3f));
            皴笔(画布, 笔, x + 偏, 顶 + (深 * 长 * 0.75f), 偏 * 0.25f, 长 * (0.16f + (骰.NextSingle() * 0.16f)), 2 + (骰.NextSingle() * 3));
        }
    }

    /// <summary>石阶在山前左右盘上去，拐弯处和半道上都挂着灯。</summary>
    static void 灯路(SKCanvas 画布, 山层 层)
    {
        const int 盏数 = 26;
        float 顶 = 山脊(灯山.横, 层) + 30, 脚 = 层.底 - 190;
        SKPoint 路(float t)
        {
            float y = 脚 + ((顶 - 脚) * t), 开 = MathF.Pow(MathF.Log((层.底 - 灯山.高) / (层.底 - y)) / 0.8f, 1 / 1.6f);
            float 拐 = MathF.Asin(MathF.Sin(t * MathF.PI * 5.5f)) / (MathF.PI / 2);
            return new(灯山.横 + (拐 * 灯山.宽 * (float.IsNaN(开) ? 0 : 开) * 0.62f), y);
        }
        using var 阶 = new SKPaint { IsAntialias = true, Color = 色板.色(0xB9C8B4).透(0.3f) };
        for (float t = 0; t < 1; t += 0.004f) 画布.DrawRect(路(t).X - 5, 路(t).Y, 10 - (t * 5), 2.2f, 阶);
        for (int i = 0; i < 盏数; i++)
        {
            float t = i / (盏数 - 1f);
            SKPoint 处 = 路(t);
            灯(画布, 处.X, 处.Y - 12, 9 - (t * 4.5f));
        }
    }

    static void 灯(SKCanvas 画布, float x, float y, float 大)
    {
        using var 光 = new SKPaint { IsAntialias = true, IsDither = true };
        光.Shader = SKShader.CreateRadialGradient(new(x, y), 大 * 7, [灯色.透(0.5f), 灯色.透(0.16f), 灯色.透(0)], [0, 0.3f, 1], SKShaderTileMode.Clamp);
        画布.DrawCircle(x, y, 大 * 7, 光);
        光.Shader = null;
        光.Color = 色板.色(0xFFE3AE);
        画布.DrawOval(x, y, 大 * 0.8f, 大, 光);
    }

    /// <summary>一层屋檐：两头翘起。</summary>
    static void 檐(SKCanvas 画布, float x, float y, float 半宽, float 高)
    {
        using var 形 = new SKPathBuilder();
        形.MoveTo(x - (半宽 * 0.42f), y - 高);
        形.QuadTo(x - (半宽 * 0.6f), y - (高 * 0.12f), x - (半宽 * 1.12f), y - (高 * 0.3f));
        形.QuadTo(x - (半宽 * 0.7f), y + (高 * 0.22f), x, y + (高 * 0.16f));
        形.QuadTo(x + (半宽 * 0.7f), y + (高 * 0.22f), x + (半宽 * 1.12f), y - (高 * 0.3f));
        形.QuadTo(x + (半宽 * 0.6f), y - (高 * 0.12f), x + (半宽 * 0.42f), y - 高);
        形.Close();
        using SKPath 瓦 = 形.Detach();
        纹样.填(画布, 瓦, 屋色);
    }

    /// <summary>把尖尖的山顶垫宽，亭子才站得住。</summary>
    static void 石台(SKCanvas 画布, float x, float 顶, float 宽, 山层 层)
    {
        var 骰 = new Random(8);
        using var 形 = new SKPathBuilder();
        形.MoveTo(x - (宽 * 0.48f), 顶);
        形.LineTo(x + (宽 * 0.48f), 顶);
        foreach (float 偏 in (float[])[0.62f, 0.95f, -0.95f, -0.62f]) 形.LineTo(x + (偏 * 宽), MathF.Max(顶 + 30, 山脊(x + (偏 * 宽), 层) + (MathF.Abs(偏) > 0.9f ? 24 : 0)));
        形.Close();
        using SKPath 石 = 形.Detach();
        纹样.填(画布, 石, 层.山色);
        画布.Save();
        画布.ClipPath(石, antialias: true);
        using var 笔 = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 150; i++)
        {
            float 偏 = (骰.NextSingle() * 2) - 1;
            笔.Color = i % 2 == 0 && 偏 > 0 ? 色板.色(0xC9DACB).透(0.16f) : 色板.混(层.山色, SKColors.Black, 0.6f).透(0.35f);
            皴笔(画布, 笔, x + (偏 * 宽 * 0.7f), 顶 + (骰.NextSingle() * 130), 偏 * 22, 34 + (骰.NextSingle() * 50), 2 + (骰.NextSingle() * 3));
        }
        画布.Restore();
    }

    static void 亭(SKCanvas 画布, float x, float 地, float 宽)
    {
        灯(画布, x, 地 - (宽 * 0.3f), 宽 * 0.13f);
        using var 柱 = new SKPaint { IsAntialias = true, Color = 屋色 };
        foreach (float 偏 in (float[])[-0.36f, -0.13f, 0.13f, 0.36f]) 画布.DrawRect(x + (偏 * 宽) - 2.5f, 地 - (宽 * 0.56f), 5, 宽 * 0.56f, 柱);
        画布.DrawRect(x - (宽 * 0.44f), 地 - 7, 宽 * 0.88f, 9, 柱);
        檐(画布, x, 地 - (宽 * 0.54f), 宽 * 0.56f, 宽 * 0.36f);
        檐(画布, x, 地 - (宽 * 0.84f), 宽 * 0.3f, 宽 * 0.26f);
    }

    /// <summary>七层塔，几层里还亮着灯。</summary>
    static void 塔(SKCanvas 画布, float x, float 地, float 宽)
    {
        using var 墙 = new SKPaint { IsAntialias = true, Color = 屋色 };
        using var 窗 = new SKPaint { IsAntialias = true, Color = 灯色 };
        float y = 地;
        for (int 层 = 0; 层 < 7; 层++)
        {
            float 半 = 宽 * (0.5f - (层 * 0.048f)), 高 = 宽 * (0.5f - (层 * 0.03f));
            if (层 is 1 or 2 or 4 or 6) 灯(画布, x, y - (高 * 0.45f), 半 * 0.24f);
            画布.DrawRect(x - (半 * 0.72f), y - 高, 半 * 1.44f, 高, 墙);
            if (层 is 1 or 2 or 4 or 6)
                foreach (float 偏 in (float[])[-0.36f, 0, 0.36f]) 画布.DrawRoundRect(x + (偏 * 半) - (半 * 0.1f), y - (高 * 0.62f), 半 * 0.2f, 高 * 0.42f, 2, 2, 窗);
            y -= 高;
            檐(画布, x, y + (高 * 0.12f), 半 * 1.12f, 高 * 0.42f);
        }
        using var 刹 = new SKPaint { IsAntialias = true, Color = 屋色 };
        画布.DrawRect(x - 2, y - (宽 * 0.55f), 4, 宽 * 0.5f, 刹);
        for (int i = 0; i < 3; i++) 画布.DrawCircle(x, y - (宽 * (0.22f + (i * 0.11f))), 6 - (i * 1.3f), 刹);
    }

    /// <summary>夜船：一豆灯火，水里拖着长长的影子。</summary>
    static void 夜船(SKCanvas 画布, float x, float y, float 长)
    {
        var 骰 = new Random(4);
        using var 影 = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 26; i++)
        {
            float 深 = i / 26f;
            影.Color = 灯色.透(0.4f * (1 - 深));
            画布.DrawOval(x + (长 * 0.3f) + ((骰.NextSingle() - 0.5f) * 22 * (1 + 深)), y + 16 + (深 * 150), (7 + (骰.NextSingle() * 22)) * (1 - (深 * 0.4f)), 2, 影);
        }
        using var 形 = new SKPathBuilder();
        形.MoveTo(x - (长 * 0.55f), y - 14);
        形.QuadTo(x - (长 * 0.3f), y + 16, x, y + 14);
        形.QuadTo(x + (长 * 0.35f), y + 16, x + (长 * 0.58f), y - 18);
        形.QuadTo(x, y + 2, x - (长 * 0.55f), y - 14);
        形.Close();
        using SKPath 船身 = 形.Detach();
        纹样.填(画布, 船身, 屋色);
        using var 篷 = new SKPaint { IsAntialias = true, Color = 屋色 };
        画布.DrawOval(x - (长 * 0.08f), y - 8, 长 * 0.24f, 长 * 0.17f, 篷);
        画布.DrawRect(x + (长 * 0.3f) - 1.5f, y - (长 * 0.36f), 3, 长 * 0.36f, 篷);
        灯(画布, x + (长 * 0.3f), y - (长 * 0.32f), 9);
    }
}
