/*
 * Reads and writes the account list as a main file and a backup. 读记录 takes the first copy that
 * parses, preferring the main one, and the bytes it hands out let 翻开记录 decide whether to save
 * again.
 */
using Ink;

namespace 青砚山;

/// <summary>各账号记在一个文件里，一式两份：一份坏了用另一份补上，都坏了就收到一旁，从头记起。</summary>
public static partial class 本机服务器
{
    const string 从头记起 = "这台电脑上的云存档和猜词积分损坏了，已从头记起；本机进度不受影响，请再写入一次云存档";

    /// <summary>随下一个答复告诉玩家。</summary>
    static string? 通知;

    static string[] 记录文件 => [Path.Combine(Folders.Data, "server.json"), Path.Combine(Folders.Data, "server.backup.json")];

    /// <summary>给出空的原文，就是要重新写过。</summary>
    static List<本机账号> 读记录(out byte[] 原文)
    {
        string[] 各份 = [.. 记录文件.Where(File.Exists)];
        foreach (string 一份 in 各份)
        {
            原文 = Disk.Read(一份);
            if (服务器请求.读懂<List<本机账号>>(原文, out string? 原因) is { } 各账号 && 各账号.TrueForAll(static 账号 => 账号 != null))
            {
                // The backup was used, so empty bytes force a write that renews both files.
                if (一份 != 记录文件[0]) 原文 = [];
                return 各账号;
            }
            Log.Error("[本机服务器] {0} 损坏了：{1}", Path.GetFileName(一份), 原因);
        }
        // Reached when no copy was readable; if no file existed, nothing is moved and no notice is
        // set.
        foreach (string 坏的 in 各份) Disk.Move(坏的, 坏的 + ".damaged");
        if (各份.Length > 0) 通知 = 从头记起;
        原文 = [];
        return [];
    }

    static void 写记录(byte[] 内容)
    {
        foreach (string 一份 in 记录文件) Disk.Renew(一份, 内容);
    }
}
