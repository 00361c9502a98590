/*
 * Writes painted images into resources as WebP and tells its own images from others by a mark at
 * the end of the data. 存 gives way to an unmarked image of the same name and writes only when the
 * bytes differ. 清理 deletes marked images that are no longer wanted.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace 青砚山.画师;

/// <summary>
/// resources 里的图。画师落的款藏在 WebP 文件末尾自成一块，看图的程序都会跳过它；
/// 没有款的图出自人手，画师不去动它。
/// </summary>
public static class 画库
{
    /// <summary>
    /// A four-letter tag and a zero length form an empty RIFF chunk.
    /// </summary>
    static readonly byte[] 款 = [.. "INKP"u8, 0, 0, 0, 0];

    /// <summary>
    /// Must stay above 资源, because static fields are initialised in textual order.
    /// </summary>
    public static readonly string 仓库 = 寻仓库();
    static readonly string 资源 = Path.Combine(仓库, "resources");

    /// <summary>
    /// The compiler fills in this source path; three steps up drop the file name, painter and
    /// tools.
    /// </summary>
    static string 寻仓库([CallerFilePath] string 此处 = "") => Path.GetFullPath(Path.Combine(此处, "../../.."));

    /// <summary>存一张图；与旧图一字不差便不写。</summary>
    public static 结果 存(图片 图, SKImage 画面)
    {
        string 文件 = Path.Combine(资源, 图.路径 + ".webp");
        if (人手所画(图.路径))
        {
            // 人手画的换了格式时，画师的旧图要让开
            if (File.Exists(文件) && 有款(文件)) File.Delete(文件);
            return 结果.人手所画;
        }
        byte[] 新 = 落款(压缩(画面, 图.必须无损));
        if (File.Exists(文件) && File.ReadAllBytes(文件).AsSpan().SequenceEqual(新)) return 结果.如旧;
        Directory.CreateDirectory(Path.GetDirectoryName(文件)!);
        File.WriteAllBytes(文件, 新);
        return 结果.新画;
    }

    /// <summary>画师从前画过、如今没人再要的图。</summary>
    public static void 清理(IReadOnlySet<string> 还要的)
    {
        // The last five characters, ".webp", are cut off so the path compares with 图.路径 style
        // names.
        foreach (string 文件 in Directory.EnumerateFiles(资源, "*.webp", SearchOption.AllDirectories))
            if (!还要的.Contains(Path.GetRelativePath(资源, 文件)[..^5].Replace('\\', '/')) && 有款(文件)) File.Delete(文件);
    }

    static bool 人手所画(string 路径)
    {
        string 夹 = Path.Combine(资源, Path.GetDirectoryName(路径)!);
        // The extension is ignored: an unmarked PNG also counts as drawn by hand.
        return Directory.Exists(夹) && Directory.EnumerateFiles(夹, Path.GetFileName(路径) + ".*").Any(文件 => !有款(文件));
    }

    static bool 有款(string 文件) => File.ReadAllBytes(文件).AsSpan().EndsWith(款);

    /// <summary>有损与无损里取小的；两者肉眼都看不出差别。</summary>
    static byte[] 压缩(SKImage 画面, bool 必须无损)
    {
        using var 像素 = 画面.PeekPixels();
        using var 有损 = 像素.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 90))!;
        using var 无损 = 像素.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 60))!;
        return (!必须无损 && 有损.Size < 无损.Size ? 有损 : 无损).ToArray();
    }

    static byte[] 落款(byte[] 文件)
    {
        byte[] 全 = [.. 文件, .. 款];
        // The RIFF header counts everything after its first 8 bytes, so it must grow to take in
        // the mark.
        BinaryPrimitives.WriteInt32LittleEndian(全.AsSpan(4), 全.Length - 8);
        return 全;
    }

    public enum 结果 { 新画, 如旧, 人手所画 }
}
