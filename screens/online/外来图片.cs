using Ink;

namespace 青砚山;

/// <summary>别处来的图片。像素太多的不要：很小的文件，解开来也能占满内存。</summary>
static class 外来图片
{
    public const int 最大图片字节数 = 4 << 20;
    const int 最大图片像素数 = 1 << 24;

    /// <summary>看不懂的为空。</summary>
    public static Sprite? 尝试创建图片(string 名字, byte[] 内容) =>
        内容.Length > 0 && Sprite.FromBytes(名字, 内容) is { } 图 && 图.Size.X * (double)图.Size.Y <= 最大图片像素数 ? 图 : null;
}
