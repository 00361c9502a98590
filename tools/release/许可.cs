/*
 * Builds the bundled licence notice as UTF-8 bytes from the JSON record that a build leaves of its
 * packages. 全文 collects package names from that record, and 各文 finds each package's licence texts
 * on disk. Packages must already be restored, since texts are read from the package folders. A
 * package with no text stops the run instead of being left out.
 */
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json.Nodes;

namespace 青砚山.发行;

/// <summary>随游戏发出去的别人的东西，各按什么许可。字体的在它自己旁边。</summary>
static class 许可
{
    /// <summary>自己不带许可的包，许可放在这里。</summary>
    static string 补充([CallerFilePath] string 此处 = "") => Path.Combine(Path.GetDirectoryName(此处)!, "许可");

    /// <param name="清单">编译时记下的：用了哪些包，在哪里。</param>
    public static byte[] 全文(string 清单)
    {
        JsonNode 根 = JsonNode.Parse(File.ReadAllText(清单))!;
        string[] 仓 = [.. 根["packageFolders"]!.AsObject().Select(static 项 => 项.Key)];
        var 库 = 根["libraries"]!.AsObject().Where(static 项 => 项.Value!["type"]!.GetValue<string>() == "package").Select(static 项 => 项.Key);
        // 运行库不算引用，是另外下载的；版本写成 [10.0.1, 10.0.1]
        var 运行库 = 根["project"]!["frameworks"]!.AsObject().SelectMany(static 项 => 项.Value!["downloadDependencies"]!.AsArray())
            .Select(static 项 => (名: 项!["name"]!.GetValue<string>(), 版本: 项["version"]!.GetValue<string>()))
            .Where(static 项 => 项.名.StartsWith("Microsoft.NETCore.App.Runtime.")).Select(static 项 => $"{项.名}/{项.版本.Trim('[', ']').Split(',')[0]}");

        var 文 = new StringBuilder("《青砚山夜行》用到的软件和它们的许可。字体的许可在 resources/字体/OFL.txt。\n");
        // Grouping by the text itself prints an identical licence once under all its packages; a
        // package with two files appears under two headings.
        foreach (var 同文 in 库.Concat(运行库).SelectMany(包 => 各文(包, 仓).Select(许可 => (包, 许可))).GroupBy(static 项 => 项.许可, static 项 => 项.包))
            文.Append($"\n\n==== {string.Join("、", 同文)} ====\n\n{同文.Key}\n");
        return Encoding.UTF8.GetBytes(文.ToString());
    }

    static string[] 各文(string 包, string[] 仓)
    {
        // Package folders are lower case, so "Foo/1.2" is sought as "foo/1.2"; First throws if no
        // root has it. The fallback name drops the version and keeps the case: "Foo.txt".
        string 夹 = 仓.Select(仓 => Path.Combine(仓, 包.ToLowerInvariant())).First(Directory.Exists), 补 = Path.Combine(补充(), 包.Split('/')[0] + ".txt");
        string[] 文件 = [.. Directory.EnumerateFiles(夹).Where(static 文件 => Path.GetFileName(文件).ToUpperInvariant() is var 名 && (名.StartsWith("LICENSE") || 名.StartsWith("THIRD-PARTY-NOTICES"))).Order()];
        if (文件.Length == 0 && File.Exists(补)) 文件 = [补];
        // Line endings and outer blanks are evened out so that texts differing only there still
        // group together.
        return 文件.Length > 0 ? [.. 文件.Select(static 文件 => File.ReadAllText(文件).ReplaceLineEndings("\n").Trim())] : throw new InvalidOperationException($"{包} 没有带许可：找来放进 {补}");
    }
}
