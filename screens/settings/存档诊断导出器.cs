/*
 * Packs a summary page, the save files matching 存档文件 and the log into a timestamped zip in the
 * temporary folder. 创建诊断包 drives it, with 摘要 writing the page and 放入 copying single files. The
 * caller owns the returned file and has to move or delete it.
 */
using System.IO.Compression;
using System.Text;
using Ink;

namespace 青砚山;

/// <summary>给客服看的诊断包：一页摘要、日志和存档文件。</summary>
public static class 存档诊断导出器
{
    static readonly string[] 存档文件 = ["game_save*.dat", "*.replace_backup"];

    /// <summary>返回诊断包的路径；打不成就不留下半个。</summary>
    public static string 创建诊断包(存档系统? 存档)
    {
        // 编号由商店给出，里面可能有不能做文件名的字。
        string 编号 = string.Concat(玩家身份工具.获取显示ID().Select(static 字 => char.IsLetterOrDigit(字) || 字 is '-' or '_' ? 字 : '_'));
        string 路径 = Path.Combine(Folders.Temporary, $"save_diagnostics_{编号}_{DateTime.Now:yyyyMMdd_HHmmss}.zip");
        try
        {
            using ZipArchive 包 = new(File.Create(路径), ZipArchiveMode.Create);
            // The inner using closes this entry before the next is created, as a zip being written
            // allows one open entry at a time.
            using (var 摘要页 = new StreamWriter(包.CreateEntry("diagnostic.txt", CompressionLevel.Fastest).Open(), new UTF8Encoding(true))) 摘要页.Write(摘要(存档));
            if (Directory.Exists(存档?.存档目录))
                foreach (string 文件 in 存档文件.SelectMany(样式 => Directory.EnumerateFiles(存档.存档目录, 样式)).Distinct()) 放入(包, 文件);
            // Pushes buffered log lines to disk, so the copy includes the latest ones.
            LogFile.Flush();
            if (File.Exists(LogFile.Path)) 放入(包, LogFile.Path);
        }
        catch
        {
            // Leaving the try block has already closed the archive and its stream, so the file can
            // be deleted here.
            File.Delete(路径);
            throw;
        }
        // Returned after the using has ended, when the zip's directory has been written and the
        // file is complete.
        return 路径;
    }

    /// <summary>日志还开着写，所以不独占。</summary>
    static void 放入(ZipArchive 包, string 文件)
    {
        using var 来源 = new FileStream(文件, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        using Stream 去处 = 包.CreateEntry(Path.GetFileName(文件), CompressionLevel.Fastest).Open();
        来源.CopyTo(去处);
    }

    static string 摘要(存档系统? 存档) => $"""
        玩家ID: {玩家身份工具.获取显示ID()}
        渠道: {渠道存储.渠道标识}
        游戏版本: {(存档 == null ? "" : 存档系统.游戏版本)}
        应用版本: {App.Version}
        加载状态: {存档?.加载状态}
        失败原因: {存档?.加载失败原因}
        设备: {Environment.MachineName}
        系统: {Device.System}
        时间: {DateTimeOffset.Now:O}

        """;
}
