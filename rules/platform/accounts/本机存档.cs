/*
 * Represents one save folder, named after its account's fingerprint, and finds such folders on
 * this machine. 本地登录服务 first calls 分出拷来的 on each one, then lists them again and compares 主人 with
 * its own records.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>这台电脑上的一份存档：一个账号一个文件夹，名字是账号指纹。账号的记录在里面也有一份，只带走它也认得出主人。</summary>
public sealed record 本机存档(string 文件夹)
{
    public string 指纹 => Path.GetFileName(文件夹);

    /// <summary>没留下记录，或者不是他的，就为空。</summary>
    public Tap账号? 主人 => 本地登录服务.读取(账号文件) is { } 账号 && 账号.账号指纹 == 指纹 ? 账号 : null;

    public string 账号文件 => Path.Combine(文件夹, "account.json");

    /// <summary>
    /// A folder counts only when it holds a game_save*.dat file, so one with just an account.json
    /// is not offered as a save.
    /// </summary>
    public static IReadOnlyList<本机存档> 全部()
    {
        string 各账号 = 渠道存储.获取账号总目录();
        return Directory.Exists(各账号)
            ? [.. Directory.GetDirectories(各账号).Where(static 夹 => Directory.EnumerateFiles(夹, "game_save*.dat").Any()).Select(static 夹 => new 本机存档(夹))]
            : [];
    }

    /// <summary>主档是从别的电脑拷来的，盖在了这一局上：给它自己的文件夹，玩家就挑得到。留在这里会当成坏的，存几次就挤掉了。那个账号在这里已有文件夹，就什么也不碰。</summary>
    public bool 分出拷来的()
    {
        string 主档 = Path.Combine(文件夹, 存档文件名.加密.主档);
        try
        {
            // Takes the owner the file claims for itself; a claim that is not 64 characters long
            // ends the attempt.
            if (!File.Exists(主档) || JsonSerializer.Deserialize<加密存档>(Disk.Read(主档))?.账号指纹 is not { Length: 64 } 主人) return false;
            string 去处 = Path.Combine(渠道存储.获取账号总目录(), 主人);
            // The claim becomes a folder name, so it may hold only lowercase hex digits. A
            // destination that exists but has no files in it is still usable.
            if (主人 == 指纹 || !主人.All(char.IsAsciiHexDigitLower) || (Directory.Exists(去处) && Directory.EnumerateFiles(去处).Any())) return false;
            // The claim must be borne out: the file is read under that fingerprint and has to
            // report the same one before it is moved.
            if (存档系统.看(主档, 存档文件名.加密, 主人)?.账号指纹 != 主人) return false; // 也许只是坏了一个字
            Directory.CreateDirectory(去处);
            Disk.Move(主档, Path.Combine(去处, 存档文件名.加密.主档));
            return true;
        }
        catch (Exception 错误) when (错误 is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning("拷来的存档没能分出来: {0}", 错误.Message);
            return false;
        }
    }

    /// <summary>看一眼里面是什么，给玩家认；一个文件也读不出来就为空。</summary>
    public 游戏数据? 看一眼() => 存档系统.看一眼(文件夹, 指纹);
}
