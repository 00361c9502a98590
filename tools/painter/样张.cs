/*
 * Lays named images out in a grid and writes the result as PNG sheets for looking over. 存 cuts the
 * list into groups, 存一张 paints and saves one group, and 贴 fits an image into a cell without
 * distorting it.
 */
using SkiaSharp;

namespace 青砚山.画师;

/// <summary>一个文件夹的图排成一张大图，画完总要看一眼。每格右下角另有一幅 60 像素的小样。</summary>
public static class 样张
{
    const int 格 = 190, 字高 = 26, 小样 = 60, 每张 = 40;

    public static readonly string 文件夹 = Path.Combine(画库.仓库, "tools/painter/bin/样张");

    /// <summary>图多时分成几张。</summary>
    public static void 存(string 名, IEnumerable<(string 名称, SKImage 图)> 各图)
    {
        // The first sheet keeps the bare name: 85 images under "a" become a, a-2 and a-3. An empty
        // list yields no group, so 存一张 never divides by zero columns.
        foreach (var (页, 一页) in 各图.Chunk(每张).Index()) 存一张(页 == 0 ? 名 : $"{名}-{页 + 1}", 一页);
    }

    static void 存一张(string 名, (string 名称, SKImage 图)[] 各图)
    {
        // Rows round up: 10 images take 8 columns and (10 + 7) / 8 = 2 rows.
        int 列 = Math.Min(8, 各图.Length), 行 = (各图.Length + 列 - 1) / 列, 行高 = 格 + 字高;
        using var 面 = SKSurface.Create(new SKImageInfo(格 * 列, 行高 * 行));
        var 布 = 面.Canvas;
        // The gradient spans one row and repeats, so each row has the same dark-to-light ground.
        using var 底 = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 行高), [new SKColor(30, 48, 57), new SKColor(66, 92, 96)], SKShaderTileMode.Repeat) };
        布.DrawPaint(底);
        using var 字 = new SKFont(Ink.Fonts.Main(bold: true), 16);
        using var 漆 = new SKPaint { IsAntialias = true, Color = new SKColor(226, 216, 192) };
        for (int i = 0; i < 各图.Length; i++)
        {
            var (名称, 图) = 各图[i];
            float x = i % 列 * 格, y = i / 列 * 行高;
            贴(布, 图, new SKRect(x, y, x + 格, y + 格));
            贴(布, 图, new SKRect(x + 格 - 小样, y + 格 - 小样, x + 格, y + 格));
            布.DrawText(名称, x + 格 / 2f, y + 格 + 17, SKTextAlign.Center, 字, 漆);
        }
        using var 全图 = 面.Snapshot();
        using var 数据 = 全图.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(文件夹);
        File.WriteAllBytes(Path.Combine(文件夹, 名 + ".png"), 数据.ToArray());
    }

    static void 贴(SKCanvas 布, SKImage 图, SKRect 框)
    {
        // The smaller ratio keeps the whole image inside: 220 x 560 in a 190 square shrinks by
        // 0.34 to about 75 x 190.
        float 倍 = MathF.Min(框.Width / 图.Width, 框.Height / 图.Height), 宽 = 图.Width * 倍, 高 = 图.Height * 倍;
        布.DrawImage(图, SKRect.Create(框.MidX - 宽 / 2, 框.MidY - 高 / 2, 宽, 高), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
