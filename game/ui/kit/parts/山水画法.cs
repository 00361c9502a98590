/*
 * Draws the backdrop from a picture decoded on first use and then kept; if it is missing or cannot
 * be decoded, nothing is drawn.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>画面最后面的夜山。</summary>
static class 山水画法
{
    static readonly Lazy<SKImage?> 山水 = new(() => Ink.Resources.Bytes("图标/界面/山水.webp") is { } 码 ? SKImage.FromEncodedData(码)?.ToRasterImage(true) : null);

    /// <summary>铺满框，多出来的左右两边或下边裁掉。染上颜色就是另一处天地。</summary>
    public static void 背景(SKCanvas 画布, SKRect 框, SKColor? 天色 = null)
    {
        if (山水.Value is not { } 图) return;
        // The larger ratio covers the frame: a 1000 by 500 picture in a 500 by 500 frame keeps
        // scale 1, and 250 is lost on either side.
        float 比例 = Math.Max(框.Width / 图.Width, 框.Height / 图.Height);
        using var 笔 = new SKPaint { ColorFilter = 天色 is { } 色 ? 纹样.染成(色) : null };
        // This clip is still set on return, so a caller that later draws outside the frame needs
        // Save and Restore around the call.
        画布.ClipRect(框);
        画布.DrawImage(图, SKRect.Create(框.MidX - 图.Width * 比例 / 2, 框.Top, 图.Width * 比例, 图.Height * 比例), new SKSamplingOptions(SKFilterMode.Linear), 笔);
    }
}
