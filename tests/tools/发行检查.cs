/*
 * Builds the release packages for Windows and Mac, unpacks them into a temporary folder and checks
 * the result. The Windows test compares the file list, the licence text and the program header,
 * and on Linux with Wine installed also starts the game until its first picture. The Mac test
 * recomputes the hashes of the unpacked files and compares them with the seal and with the
 * signature inside the program. Both run only when the CI variable is set.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Xml.Linq;
using 青砚山.发行;

namespace 青砚山.检查;

public sealed class 发行检查 : IDisposable
{
    readonly string 夹 = Directory.CreateTempSubdirectory("ink-").FullName;

    public void Dispose() => Directory.Delete(夹, recursive: true);

    [CiFact]
    public void Windows的发行包_解开就能玩()
    {
        string 包 = new 发行包(系统.全部.Single(static 种 => 种.是Windows)).做();
        ZipFile.ExtractToDirectory(包, 夹);
        string 游戏 = Path.Combine(夹, "青砚山夜行"), 程序 = Path.Combine(游戏, "青砚山夜行.exe");
        // The whole list must match, so a new file in the package fails here until it is added.
        // The order is ordinal: capitals, small letters, then Chinese.
        Assert.Equal(["SDL3.dll", "libSkiaSharp.dll", "resources", "许可.txt", "青砚山夜行.exe"], Directory.EnumerateFileSystemEntries(游戏).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.All(["字体/OFL.txt", "音乐/背景音乐/背景音乐_1.ogg", "预制体/场景/主场景.xml"], 一份 => Assert.True(File.Exists(Path.Combine(游戏, "resources", 一份)), 一份));
        string 许可 = File.ReadAllText(Path.Combine(游戏, "许可.txt"));
        Assert.All(["Microsoft.NETCore.App.Runtime.win-x64", "SkiaSharp.NativeAssets.Win32", "ppy.SDL3-CS", "NVorbis"], 库 => Assert.Contains(库, 许可));
        Assert.False(带着控制台(File.ReadAllBytes(程序)));

        if (OperatingSystem.IsLinux() && 有("wine")) 在Wine里打开(程序);
    }

    [CiFact]
    public void Mac的发行包_封条对得上每个文件()
    {
        using (var 包 = new GZipStream(File.OpenRead(new 发行包(系统.全部.First(static 种 => 种.是Mac)).做()), CompressionMode.Decompress)) TarFile.ExtractToDirectory(包, 夹, overwriteFiles: false);
        string 应用 = Path.Combine(夹, "青砚山夜行.app/Contents"), 程序名 = "MacOS/青砚山夜行", 封条名 = "_CodeSignature/CodeResources";
        var 实有 = Directory.EnumerateFiles(应用, "*", SearchOption.AllDirectories).ToDictionary(文件 => Path.GetRelativePath(应用, 文件), static 文件 => Convert.ToBase64String(SHA256.HashData(File.ReadAllBytes(文件))));

        // In a property list a value is the element right after its key, so this takes the
        // dictionary that follows files2.
        XElement 封着 = XDocument.Load(Path.Combine(应用, 封条名)).Descendants("key").Single(static 键 => 键.Value == "files2").ElementsAfterSelf().First();
        // Three files are not in the list: the seal cannot hold its own hash, the program carries
        // the signature, and Info.plist is checked through the signature below.
        Assert.Equal(
            实有.Where(一份 => 一份.Key != 程序名 && 一份.Key != 封条名 && 一份.Key != "Info.plist").Select(static 一份 => (一份.Key, 一份.Value)).Order(),
            封着.Elements("key").Select(static 键 => (键.Value, 键.ElementsAfterSelf().First().Element("data")!.Value)).Order());

        // 程序的签名在文件末尾：先是 Info.plist、封条的指纹，再是程序每一页的
        byte[] 程序 = File.ReadAllBytes(Path.Combine(应用, 程序名));
        int 目录 = 程序.AsSpan().LastIndexOf((ReadOnlySpan<byte>)[0xFA, 0xDE, 0x0C, 0x02]);
        int 数(int 处) => BinaryPrimitives.ReadInt32BigEndian(程序.AsSpan(目录 + 处));
        // Slots are 32 bytes each, counted from the offset stored at 16. Negative ones lie before
        // it, so slot -3 starts 96 bytes earlier.
        string 指纹(int 格) => Convert.ToBase64String(程序, 目录 + 数(16) + (格 * SHA256.HashSizeInBytes), SHA256.HashSizeInBytes);
        Assert.Equal((实有["Info.plist"], 实有[封条名]), (指纹(-1), 指纹(-3)));
        // The signed length is cut into pages of 4096 bytes, the last one possibly shorter, and
        // each must match its slot from 0 upwards.
        Assert.Equal(程序.Take(数(32)).Chunk(4096).Select(static 页 => Convert.ToBase64String(SHA256.HashData(页))), Enumerable.Range(0, 数(28)).Select(指纹));
    }

    static bool 带着控制台(byte[] 程序)
    {
        const int 头在哪里 = 0x3C, 子系统 = 0x5C, 控制台 = 3;
        // The number at 0x3C tells where the PE header begins, and the subsystem is read 0x5C
        // bytes after that.
        return BinaryPrimitives.ReadInt16LittleEndian(程序.AsSpan(BinaryPrimitives.ReadInt32LittleEndian(程序.AsSpan(头在哪里)) + 子系统)) == 控制台;
    }

    static bool 有(string 命令) => Environment.GetEnvironmentVariable("PATH")!.Split(':').Any(处 => File.Exists(Path.Combine(处, 命令)));

    /// <summary>等到第一幅画面。Wine 自己偶尔会绊倒，多试几次。</summary>
    void 在Wine里打开(string 程序)
    {
        using var 屏幕 = new VirtualScreen();
        string[] 环境 = ["LC_ALL=C.UTF-8", $"WINEPREFIX={夹}/wine", "WINEDEBUG=-all", "WINEDLLOVERRIDES=mscoree,mshtml=", "SDL_AUDIODRIVER=dummy"];
        // The game is started as the lazy sequence is read, and one "shown" in three tries is
        // enough.
        try { Assert.Contains("shown", Enumerable.Range(0, 3).Select(_ => 打开())); }
        finally { 运行("wineserver", "-k").WaitForExit(); }

        string? 打开()
        {
            using Process 游戏 = 运行("timeout", "180", "wine", 程序, "--first-picture");
            // The line is null if the game ends, or is stopped after 180 seconds, without writing
            // anything.
            string? 答 = 游戏.StandardOutput.ReadLine();
            游戏.WaitForExit();
            return 答;
        }

        Process 运行(params string[] 命令)
        {
            Process 程 = 屏幕.Start("env", [.. 环境, .. 命令]);
            // Error output is read continuously, or a full pipe could block the process.
            程.BeginErrorReadLine();
            return 程;
        }
    }
}
