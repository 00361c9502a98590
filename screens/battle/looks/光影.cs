/*
 * Builds sprites in memory from a brightness function of x and y, storing brightness as alpha over
 * a single colour.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>现画的白色光影，用的时候再染色。</summary>
static class 光影
{
    /// <summary>首领身后的红光，从中心淡到边上。大片的先染好，画时快三倍。</summary>
    public static Sprite 煞气 { get; } = 画("煞气", 128, 128,
        static (x, y) => 1 - (MathF.Sqrt(((x - 63.5f) * (x - 63.5f)) + ((y - 63.5f) * (y - 63.5f))) / 63), new(0xD8, 0x20, 0x0E));

    /// <summary>亮度从零到一，超出的算到头。</summary>
    public static Sprite 画(string 名, int 宽, int 高, Func<float, float, float> 亮度, SKColor? 色 = null)
    {
        var 点 = new SKColor[宽 * 高];
        // Pixels run row by row: at width 16, i = 35 is x = 3, y = 2.
        for (int i = 0; i < 点.Length; i++) 点[i] = (色 ?? SKColors.White).WithAlpha((byte)(255 * 缓动.缓(亮度(i % 宽, i / 宽))));
        return Sprite.FromPixels(名, 宽, 高, 点);
    }
}
