/*
 * Turns one picture into the icon containers of Windows and macOS. The source is decoded once, Png
 * scales it to each size, and Ico and Icns wrap the results in their own headers.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace 青砚山.发行;

/// <summary>一张图做成各系统的图标文件：两种都是一叠大小不同的 PNG。</summary>
sealed class 图标文件(string 图片)
{
    readonly SKBitmap 原图 = SKBitmap.Decode(图片);

    byte[] Png(int 边长)
    {
        using SKBitmap 缩 = 原图.Resize(new SKSizeI(边长, 边长), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return 缩.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>Windows 的。</summary>
    public byte[] Ico()
    {
        const int 头长 = 6, 项长 = 16;
        int[] 各边长 = [16, 24, 32, 48, 64, 128, 256];
        byte[][] 各图 = [.. 各边长.Select(Png)];
        using var 流 = new MemoryStream();
        using var 写 = new BinaryWriter(流);
        // Three 16-bit numbers: reserved, 1 for an icon, and the count.
        foreach (int 数 in (int[])[0, 1, 各图.Length]) 写.Write((short)数);
        // Image data starts after the header and all entries: 6 + 16 * 7 = 118.
        int 位置 = 头长 + (项长 * 各图.Length);
        for (int i = 0; i < 各图.Length; i++)
        {
            // 边长一个字节，零就是 256；然后是颜色数、空着的一格、一层、32 位色
            foreach (int 数 in (int[])[各边长[i], 各边长[i], 0, 0]) 写.Write((byte)数);
            foreach (int 数 in (int[])[1, 32]) 写.Write((short)数);
            写.Write(各图[i].Length);
            写.Write(位置);
            // Advances only after the offset is written, so each entry points at the start of its
            // own image.
            位置 += 各图[i].Length;
        }
        // Same order as the entries, or the offsets would point at the wrong images.
        foreach (byte[] 图 in 各图) 写.Write(图);
        return 流.ToArray();
    }

    /// <summary>macOS 的。</summary>
    public byte[] Icns()
    {
        (string 类, int 边长)[] 各类 = [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256)];
        byte[] 各图 = [.. 各类.SelectMany(类 => 段(类.类, Png(类.边长)))];
        // The whole container has the same layout as its parts, so 段 wraps it as well.
        return 段("icns", 各图);

        static byte[] 段(string 类, byte[] 内容)
        {
            byte[] 长 = new byte[4];
            // The length counts its own 8-byte header: 100 bytes of content give 108.
            BinaryPrimitives.WriteInt32BigEndian(长, 内容.Length + 8);
            return [.. System.Text.Encoding.ASCII.GetBytes(类), .. 长, .. 内容];
        }
    }
}
