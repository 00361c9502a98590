/*
 * Turns downloaded bytes into a sprite after checking the image size and a full decode.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>别处来的图片。像素太多的不要：很小的文件，解开来也能占满内存。</summary>
static class 外来图片
{
    public const int 最大图片字节数 = 4 << 20;
    const int 最大图片像素数 = 1 << 24;

    /// <summary>看不懂的、断在半路的为空。</summary>
    public static Sprite? 尝试创建图片(string 名字, byte[] 内容)
    {
        using SKData 文件 = SKData.CreateCopy(内容);
        using SKCodec? 解码 = SKCodec.Create(文件);
        // The header is checked before pixel memory is allocated; 4096 × 4096 is exactly the limit
        // and passes.
        if (解码 == null || (long)解码.Info.Width * 解码.Info.Height > 最大图片像素数) return null;
        using var 全图 = new SKBitmap(解码.Info);
        return 解码.GetPixels(全图.Info, 全图.GetPixels()) == SKCodecResult.Success ? Sprite.FromBytes(名字, 内容) : null;
    }
}
