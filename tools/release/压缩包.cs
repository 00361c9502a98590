/*
 * Gives zip and tar.gz one way of adding entries. The constructor picks the format and sets just
 * one of zip and tar, each 放 ends in the private overload that branches on it, and Dispose must
 * run to complete the archive.
 */
using System.Formats.Tar;
using System.IO.Compression;

namespace 青砚山.发行;

/// <summary>Windows 的 zip，别处的 tar.gz：只有它记得哪个文件能运行。</summary>
sealed class 压缩包 : IDisposable
{
    /// <summary>
    /// These are modes 644 and 755.
    /// </summary>
    const UnixFileMode 能读 = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead,
        能运行 = 能读 | UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;

    readonly ZipArchive? zip;
    readonly TarWriter? tar;

    public 压缩包(string 名字, bool 是Zip)
    {
        文件 = 名字 + (是Zip ? ".zip" : ".tar.gz");
        FileStream 流 = File.Create(文件);
        if (是Zip) zip = new(流, ZipArchiveMode.Create);
        else tar = new(new GZipStream(流, CompressionLevel.Optimal));
    }

    public string 文件 { get; }

    public void 放(string 路径, string 来源, bool 可执行 = false)
    {
        using FileStream 内容 = File.OpenRead(来源);
        放(路径, 内容, 可执行);
    }

    public void 放(string 路径, byte[] 内容, bool 可执行 = false) => 放(路径, new MemoryStream(内容), 可执行);

    void 放(string 路径, Stream 内容, bool 可执行)
    {
        // The entry stream is closed at the end of this branch, as a zip being created allows only
        // one open entry.
        if (zip != null)
        {
            using Stream 里面 = zip.CreateEntry(路径).Open();
            内容.CopyTo(里面);
        }
        else tar!.WriteEntry(new PaxTarEntry(TarEntryType.RegularFile, 路径) { DataStream = 内容, Mode = 可执行 ? 能运行 : 能读 });
    }

    public void Dispose()
    {
        // Writes the zip directory or the tar ending and closes the streams beneath.
        zip?.Dispose();
        tar?.Dispose();
    }
}
