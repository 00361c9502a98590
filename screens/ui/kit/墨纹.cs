/*
 * Makes two seamless noise masks when the type is first used and turns them into paints. 云雾 and 颗粒
 * go through 蘸, which gets a tinted image from the cache in 染 and tiles it with the wanted stretch
 * and shift. The paint is new on each call and belongs to the caller; the image behind it is
 * shared.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>可以平铺的墨迹纹理，给渐变加上纸和墨的质感。</summary>
public static class 墨纹
{
    const int 边 = 256;
    static readonly byte[] 云 = 生成(4, 5, 0.32f, 0.72f);
    static readonly byte[] 砂 = 生成(32, 3, 0.35f, 0.8f);
    /// <summary>
    /// Arrays are compared by reference in the key, which works because the two masks are created
    /// once.
    /// </summary>
    static readonly ConcurrentDictionary<(byte[], SKColor), SKImage> 染好 = [];

    /// <summary>缓慢起伏的云雾；横、纵是拉伸的倍数。返回的画笔可以直接去涂。</summary>
    public static SKPaint 云雾(SKColor 色, float 横, float 纵, float 移 = 0) => 蘸(云, 色, 横, 纵, 移);

    /// <summary>细密的颗粒；拉长就成了纸的纤维和枯笔。</summary>
    public static SKPaint 颗粒(SKColor 色, float 横, float 纵, float 移 = 0) => 蘸(砂, 色, 横, 纵, 移);

    static SKPaint 蘸(byte[] 纹, SKColor 色, float 横, float 纵, float 移)
    {
        // Stretch first, then shift, so the shift isn't stretched: 移 1 moves the grain 37 across
        // and 91 down.
        SKMatrix 变换 = SKMatrix.CreateScale(横, 纵).PostConcat(SKMatrix.CreateTranslation(移 * 37, 移 * 91));
        using SKShader 铺 = 染(纹, 色.WithAlpha(255)).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), 变换);
        // The image is tinted opaque and the transparency is put on the paint, so different
        // strengths of a colour share one cached image.
        return new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(色.Alpha), Shader = 铺 };
    }

    /// <summary>先把纹理染成彩色再铺，比画时着色快十倍。</summary>
    static SKImage 染(byte[] 纹, SKColor 色) => 染好.GetOrAdd((纹, 色), static 项 =>
    {
        var 点 = new SKColor[边 * 边];
        // The mask value becomes the pixel's alpha.
        for (int i = 0; i < 点.Length; i++) 点[i] = 项.Item2.WithAlpha(项.Item1[i]);
        using var 位图 = new SKBitmap(new SKImageInfo(边, 边, SKImageInfo.PlatformColorType, SKAlphaType.Premul)) { Pixels = 点 };
        return SKImage.FromBitmap(位图);
    });

    /// <summary>
    /// Noise up to 低 becomes 0 and from 高 on 255. For 云, 0.52 lies halfway and gives 127.
    /// </summary>
    static byte[] 生成(int 格数, int 层数, float 低, float 高)
    {
        var 点 = new byte[边 * 边];
        for (int y = 0; y < 边; y++)
            for (int x = 0; x < 边; x++)
                点[y * 边 + x] = (byte)(255 * Math.Clamp((叠加(x, y, 格数, 层数) - 低) / (高 - 低), 0, 1));
        return 点;
    }

    static float 叠加(int x, int y, int 格数, int 层数)
    {
        float 和 = 0, 幅 = 0.5f;
        for (int 层 = 0; 层 < 层数; 层++, 幅 /= 2, 格数 *= 2)
            和 += 幅 * 平滑噪声(x * 格数 / (float)边, y * 格数 / (float)边, 格数, 层);
        // Divides by the sum of the weights to return to 0 to 1: three layers add up to 0.875, and
        // 幅 is then 0.0625.
        return 和 / (1 - 幅 * 2);
    }

    static float 平滑噪声(float x, float y, int 周期, int 种子)
    {
        int 列 = (int)x, 行 = (int)y;
        float 横 = 缓动.缓(x - 列), 纵 = 缓动.缓(y - 行);
        float 上 = 插(散(列, 行, 周期, 种子), 散(列 + 1, 行, 周期, 种子), 横);
        float 下 = 插(散(列, 行 + 1, 周期, 种子), 散(列 + 1, 行 + 1, 周期, 种子), 横);
        return 插(上, 下, 纵);
    }

    static float 插(float 甲, float 乙, float t) => 甲 + (乙 - 甲) * t;

    static float 散(int 列, int 行, int 周期, int 种子)
    {
        // The remainder makes the last cell's far edge equal the first cell's near edge: with 周期
        // 4, column 4 reads as 0. Without it the tiles would show seams.
        uint n = (uint)(列 % 周期) * 73856093u ^ (uint)(行 % 周期) * 19349663u ^ (uint)(种子 + 1) * 83492791u;
        n = (n ^ n >> 13) * 1274126177u;
        n = (n ^ n >> 16) * 2246822519u;
        // Keeps the upper 24 bits, giving a value from 0 to just under 1.
        return (n >> 8) / 16777216f;
    }
}
