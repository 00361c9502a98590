using System.Buffers.Binary;
using System.Diagnostics;
using System.IO.Compression;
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
        Assert.Equal(["SDL3.dll", "libSkiaSharp.dll", "resources", "许可.txt", "青砚山夜行.exe"], Directory.EnumerateFileSystemEntries(游戏).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.All(["字体/OFL.txt", "音乐/背景音乐/背景音乐_1.ogg", "预制体/场景/主场景.xml"], 一份 => Assert.True(File.Exists(Path.Combine(游戏, "resources", 一份)), 一份));
        string 许可 = File.ReadAllText(Path.Combine(游戏, "许可.txt"));
        Assert.All(["Microsoft.NETCore.App.Runtime.win-x64", "SkiaSharp.NativeAssets.Win32", "ppy.SDL3-CS", "NVorbis"], 库 => Assert.Contains(库, 许可));
        Assert.False(带着控制台(File.ReadAllBytes(程序)));

        if (OperatingSystem.IsLinux() && 有("wine")) 在Wine里打开(程序);
    }

    static bool 带着控制台(byte[] 程序)
    {
        const int 头在哪里 = 0x3C, 子系统 = 0x5C, 控制台 = 3;
        return BinaryPrimitives.ReadInt16LittleEndian(程序.AsSpan(BinaryPrimitives.ReadInt32LittleEndian(程序.AsSpan(头在哪里)) + 子系统)) == 控制台;
    }

    static bool 有(string 命令) => Environment.GetEnvironmentVariable("PATH")!.Split(':').Any(处 => File.Exists(Path.Combine(处, 命令)));

    /// <summary>等到第一幅画面。Wine 自己偶尔会绊倒，多试几次。</summary>
    void 在Wine里打开(string 程序)
    {
        using var 屏幕 = new VirtualScreen();
        string[] 环境 = ["LC_ALL=C.UTF-8", $"WINEPREFIX={夹}/wine", "WINEDEBUG=-all", "WINEDLLOVERRIDES=mscoree,mshtml=", "SDL_AUDIODRIVER=dummy"];
        try { Assert.Contains("shown", Enumerable.Range(0, 3).Select(_ => 打开())); }
        finally { 运行("wineserver", "-k").WaitForExit(); }

        string? 打开()
        {
            using Process 游戏 = 运行("timeout", "180", "wine", 程序, "--first-picture");
            string? 答 = 游戏.StandardOutput.ReadLine();
            游戏.WaitForExit();
            return 答;
        }

        Process 运行(params string[] 命令)
        {
            Process 程 = 屏幕.Start("env", [.. 环境, .. 命令]);
            程.BeginErrorReadLine();
            return 程;
        }
    }
}
