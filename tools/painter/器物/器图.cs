using SkiaSharp;
using 青砚山.界面;

namespace 青砚山.画师;

/// <summary>把案上的器物收成一张图标：外圈墨线，脚下软影，贵重的带一层灵光。</summary>
public static class 器图
{
    public const int 边长 = 256;

    /// <summary>颜料在夜里都沉一点，色相不变。</summary>
    static readonly SKColorFilter 褪色 = SKColorFilter.CreateColorMatrix([
        0.88f, 0.09f, 0.03f, 0, 0,
        0.03f, 0.94f, 0.03f, 0, 0,
        0.03f, 0.09f, 0.88f, 0, 0,
        0, 0, 0, 1, 0]);

    public static 图片 成(string 路径, Action<案> 画, SKColor? 灵光 = null, Action<案>? 背光 = null, int 边 = 边长) =>
        new(路径, 边, 布 => 摆上(布, 边, 画, 灵光, 背光, 留边: 灵光 == null ? 11 : 16));

    /// <summary>画在边长为「边」的方格里，一百格之外留些地方给翘出去的角和灵光。背光不描墨线，衬在器物后面。</summary>
    public static void 摆上(SKCanvas 布, float 边, Action<案> 画, SKColor? 灵光 = null, Action<案>? 背光 = null, float 留边 = 11)
    {
        int 像素 = (int)MathF.Ceiling(边);
        using var 面 = SKSurface.Create(new SKImageInfo(像素, 像素, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        float 格 = 边 / (100 + 留边 * 2);
        面.Canvas.Scale(格);
        面.Canvas.Translate(留边, 留边);
        面.Canvas.Save();
        float 墨边 = 灵光 == null ? 1.5f : 3;
        收进(面.Canvas, new SKRect(墨边 - 留边, 墨边 - 留边, 100 + 留边 - 墨边, 100 + 留边 - 墨边), 外形(画));
        画(new 案(面.Canvas));
        面.Canvas.Restore();
        着墨(面.Canvas, new SKRect(-留边, -留边, 100 + 留边, 100 + 留边));
        using SKImage 器 = 面.Snapshot();

        if (背光 != null)
        {
            布.Save();
            布.Scale(格);
            布.Translate(留边, 留边);
            背光(new 案(布));
            布.Restore();
        }
        if (灵光 is { } 色)
        {
            垫(布, 器, SKImageFilter.CreateBlur(5 * 格, 5 * 格), 色.透(0.75f));
            垫(布, 器, SKImageFilter.CreateBlur(1.8f * 格, 1.8f * 格), 色板.混(色, SKColors.White, 0.4f).透(0.8f));
        }
        垫(布, 器, SKImageFilter.CreateBlur(1.6f * 格, 1.6f * 格), 色板.漆暗.透(0.75f), 1.8f * 格);
        垫(布, 器, SKImageFilter.CreateDilate(1.1f * 格, 1.1f * 格), 色板.漆暗.透(0.95f));
        using var 沉 = new SKPaint { ColorFilter = 褪色 };
        布.DrawImage(器, 0, 0, SKSamplingOptions.Default, 沉);
    }

    /// <summary>伸到画外的，缩小些、挪进来；放得下的不动。</summary>
    static void 收进(SKCanvas 布, SKRect 地方, SKRect 外形)
    {
        float 倍 = Math.Min(1, Math.Min(地方.Width / 外形.Width, 地方.Height / 外形.Height)), 居中 = 50 * (1 - 倍);
        布.Translate(
            Math.Max(地方.Left - 外形.Left * 倍, Math.Min(居中, 地方.Right - 外形.Right * 倍)),
            Math.Max(地方.Top - 外形.Top * 倍, Math.Min(居中, 地方.Bottom - 外形.Bottom * 倍)));
        布.Scale(倍);
    }

    /// <summary>先粗画一遍，量出它占多大地方。</summary>
    static SKRect 外形(Action<案> 画)
    {
        const int 外 = 50, 宽 = 100 + 外 * 2;
        using var 面 = SKSurface.Create(new SKImageInfo(宽, 宽, SKColorType.Alpha8));
        面.Canvas.Translate(外, 外);
        画(new 案(面.Canvas));
        using SKPixmap 像素 = 面.PeekPixels();
        ReadOnlySpan<byte> 浓淡 = 像素.GetPixelSpan();
        var 框 = new SKRect(50, 50, 50, 50);
        for (int 点 = 0; 点 < 浓淡.Length; 点++)
            if (浓淡[点] > 60) 框.Union(SKRect.Create(点 % 像素.RowBytes - 外, 点 / 像素.RowBytes - 外, 1, 1));
        return 框;
    }

    /// <summary>用整件器物的外形染一层颜色，垫在下面。</summary>
    static void 垫(SKCanvas 布, SKImage 器, SKImageFilter 扩, SKColor 色, float 下移 = 0)
    {
        using (扩)
        using (var 染 = SKColorFilter.CreateBlendMode(色.WithAlpha(255), SKBlendMode.SrcIn))
        using (var 笔 = new SKPaint { ImageFilter = SKImageFilter.CreateColorFilter(染, 扩), Color = SKColors.White.WithAlpha(色.Alpha) })
            布.DrawImage(器, 0, 下移, SKSamplingOptions.Default, 笔);
    }

    /// <summary>整件东西共有的月光和夜色，只落在有颜色的地方。</summary>
    static void 着墨(SKCanvas 布, SKRect 全幅)
    {
        using SKPaint 墨痕 = 墨纹.云雾(色板.漆暗.透(0.2f), 0.4f, 0.24f, 3);
        墨痕.BlendMode = SKBlendMode.SrcATop;
        布.DrawRect(全幅, 墨痕);
        using var 明暗 = new SKPaint { BlendMode = SKBlendMode.SrcATop };
        明暗.Shader = SKShader.CreateRadialGradient(new(30, 16), 112, [SKColors.White.透(0.16f), SKColors.White.透(0), 色板.漆暗.透(0.4f)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        布.DrawRect(全幅, 明暗);
    }
}
