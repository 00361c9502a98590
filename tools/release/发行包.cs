/*
 * Builds one system's release package from start to finish. 做 makes the icon, publishes the
 * desktop project with dotnet, collects the licences and packs the result with the resources. For
 * macOS, 放Mac应用 arranges the same content as an application bundle and signs it. Work happens
 * under bin/release, with build output in 编译处.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace 青砚山.发行;

/// <summary>一个系统的发行包：程序、它要的运行库、资源和许可，解开就能玩。</summary>
public sealed class 发行包(系统 系统)
{
    const string 游戏 = "青砚山夜行", 标识 = "com.tarnu.qingyanshan";

    /// <summary>
    /// Each path builds on the one before, so the order of these initialisers matters.
    /// </summary>
    static readonly string 仓库 = 寻仓库(), 输出 = Path.Combine(仓库, "bin/release"), 编译处 = Path.Combine(输出, "build");
    static readonly string 版本 = typeof(发行包).Assembly.GetName().Version!.ToString(3);

    static string 寻仓库([CallerFilePath] string 此处 = "") => Path.GetFullPath(Path.Combine(此处, "../../.."));

    /// <summary>给出做好的文件。</summary>
    public string 做()
    {
        var 图标 = new 图标文件(Path.Combine(仓库, "resources/图标/界面/窗口.webp"));
        string 程序 = 编译(图标);
        // Reads what the publish step leaves under 编译处, so it has to follow 编译.
        byte[] 许可文 = 许可.全文(Path.Combine(编译处, "obj/desktop/project.assets.json"));
        // Disposed on either return, so the archive is complete by the time the caller reads its
        // size.
        using var 包 = new 压缩包(Path.Combine(输出, $"{游戏}-{版本}-{系统.名称}"), 系统.是Windows);
        // 符号文件比程序还大，玩家用不着
        string[] 各程序 = [.. Directory.EnumerateFiles(程序).Where(static 文件 => !文件.EndsWith(".pdb"))];
        if (系统.是Mac)
        {
            // Single throws unless publishing left exactly one file besides the symbols. The
            // licence and icon join the dictionary before sealing, so the seal covers them too.
            放Mac应用(包, 各程序.Single(), new(各资源().Select(static 文件 => KeyValuePair.Create(文件.路径, File.ReadAllBytes(文件.来源)))) { ["许可.txt"] = 许可文, [游戏 + ".icns"] = 图标.Icns() });
            return 包.文件;
        }
        foreach (string 文件 in 各程序) 包.放($"{游戏}/{Path.GetFileName(文件)}", 文件, 可执行: true);
        foreach ((string 路径, string 来源) in 各资源()) 包.放($"{游戏}/resources/{路径}", 来源);
        包.放($"{游戏}/许可.txt", 许可文);
        return 包.文件;
    }

    /// <summary>MacOS 里只有程序，别的都在 Resources：放错了地方，系统不认封条。</summary>
    static void 放Mac应用(压缩包 包, string 程序, Dictionary<string, byte[]> 各文件)
    {
        const string 应用 = $"{游戏}.app/Contents/";
        // Both byte arrays come first because the signature holds their hashes. The same arrays
        // are then packed; building them anew or changing them afterwards would break the match.
        byte[] 说明 = 写说明(), 封条 = 应用封条.写(各文件);
        包.放($"{应用}MacOS/{游戏}", 程序签名.重写(File.ReadAllBytes(程序), 标识, 说明, 封条), 可执行: true);
        包.放(应用 + "Info.plist", 说明);
        包.放(应用 + "_CodeSignature/CodeResources", 封条);
        foreach ((string 路径, byte[] 内容) in 各文件) 包.放($"{应用}Resources/{路径}", 内容);
    }

    /// <summary>点开头的是 Mac 自己留下的，封条里不许有。</summary>
    static IEnumerable<(string 路径, string 来源)> 各资源()
    {
        // The trailing separator limits the exclusion to that folder and spares a neighbour whose
        // name merely starts the same way.
        string 资源 = Path.Combine(仓库, "resources"), 配置源 = Path.Combine(资源, "配置文件/源") + Path.DirectorySeparatorChar;
        return Directory.EnumerateFiles(资源, "*", SearchOption.AllDirectories).Where(文件 => !文件.StartsWith(配置源) && !Path.GetFileName(文件).StartsWith('.'))
            .Select(文件 => (Path.GetRelativePath(资源, 文件).Replace('\\', '/'), 文件));
    }

    string 编译(图标文件 图标)
    {
        string 夹 = Path.Combine(输出, 系统.标识), ico = Path.Combine(输出, 游戏 + ".ico");
        // 做 packs whatever it finds here, so leftovers of an earlier build would end up in the
        // package.
        if (Directory.Exists(夹)) Directory.Delete(夹, recursive: true);
        Directory.CreateDirectory(输出);
        // Written before publishing, since the build is given this path as GameIcon.
        File.WriteAllBytes(ico, 图标.Ico());
        string[] 参数 = ["publish", Path.Combine(仓库, "desktop"), "-v", "q", "-c", "Release", "-r", 系统.标识, "--self-contained", $"-p:GameIcon={ico}", "--artifacts-path", 编译处, "-o", 夹];
        using Process 编译器 = Process.Start("dotnet", 参数);
        编译器.WaitForExit();
        // A failed build throws here, before 做 has created an archive.
        return 编译器.ExitCode == 0 ? 夹 : throw new InvalidOperationException($"{系统.名称} 没有编译成");
    }

    /// <summary>
    /// The names must agree with 放Mac应用: the executable is the entry under MacOS, the icon is the
    /// .icns in Resources, and the identifier is the one passed to the signature.
    /// </summary>
    static byte[] 写说明() => System.Text.Encoding.UTF8.GetBytes($"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0">
        <dict>
          <key>CFBundleIdentifier</key><string>{标识}</string>
          <key>CFBundleName</key><string>{游戏}</string>
          <key>CFBundleExecutable</key><string>{游戏}</string>
          <key>CFBundleIconFile</key><string>{游戏}</string>
          <key>CFBundlePackageType</key><string>APPL</string>
          <key>CFBundleShortVersionString</key><string>{版本}</string>
          <key>CFBundleVersion</key><string>{版本}</string>
          <key>CFBundleDevelopmentRegion</key><string>zh_CN</string>
          <key>LSApplicationCategoryType</key><string>public.app-category.role-playing-games</string>
          <key>NSHighResolutionCapable</key><true/>
        </dict>
        </plist>
        """);
}
