/*
 * Reads saves from a given folder for display, without the account, domain and repair checks of a
 * real load. Encrypted names come before plain ones, main file before backups, and a file that
 * cannot be read or parsed is passed over.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

public partial class 存档系统
{
    /// <summary>文件夹里第一份读得出来的存档。没有验过，只给玩家认一认，不能用来玩。</summary>
    internal static 游戏数据? 看一眼(string 文件夹, string 指纹)
    {
        foreach (存档文件名 组 in 存档文件名.两种)
            foreach (string 路径 in 组.主档和备份.Select(名 => Path.Combine(文件夹, 名)).Where(File.Exists))
                if (看(路径, 组, 指纹) is { } 树) return 树;
        return null;
    }

    internal static 游戏数据? 看(string 路径, 存档文件名 组, string 指纹)
    {
        try
        {
            byte[]? 内容 = Disk.Read(路径);
            if (组 == 存档文件名.加密) 内容 = 加密存档.解封(内容, 指纹, out _);
            // 货币 is tested before 补上缺的块 runs, which could otherwise fill the gap and hide it.
            if (内容 == null || 存档Json.读入(内容) is not { 货币: not null } 树) return null;
            树.补上缺的块();
            return 树;
        }
        catch (Exception 错误) when (错误 is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
