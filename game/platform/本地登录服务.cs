/*
 * Keeps one random account in two JSON files. 登录 takes the main file, else the backup, and refills
 * whichever of the two does not read; it creates an account only when neither file exists. Signing
 * out merely sets a flag in memory, so the next login returns the same account.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>
/// 桌面上没有商店，账号记在本机的一个文件里：第一次登录时随机生成，此后不变。
/// 存档跟着账号走，所以文件有两份；两份都坏了就登录不了，绝不另造一个新账号。
/// </summary>
public sealed class 本地登录服务 : 渠道登录服务
{
    static string 账号文件 => Path.Combine(Folders.Data, "account.json");
    static string 账号副本 => Path.Combine(Folders.Data, "account.backup.json");

    bool 已退出;

    public Task<渠道账号?> 获取当前账号() => Task.FromResult(已退出 ? null : 读取(账号文件) ?? 读取(账号副本));

    public Task<渠道账号> 登录()
    {
        已退出 = false;
        // 读取 gives null for a missing and for a damaged file alike, so the File.Exists test
        // further down tells them apart: damaged throws, missing creates.
        if (读取(账号文件) is { } 账号) 补写(账号副本, 账号);
        else if (读取(账号副本) is { } 副本) 补写(账号文件, 账号 = 副本);
        else if (File.Exists(账号文件) || File.Exists(账号副本)) throw new InvalidDataException($"本机账号文件已损坏：{账号文件}");
        else 账号 = 新建();
        return Task.FromResult(账号);
    }

    public void 退出登录() => 已退出 = true;

    static 渠道账号 新建()
    {
        var 账号 = new 渠道账号(随机文本(), 随机文本(), "青砚山人", "", new(随机文本(), 随机文本(), "hmac-sha-1"));
        // If the second write fails, the next login finds the account in the backup and restores
        // the main file from it.
        写入(账号副本, 账号);
        写入(账号文件, 账号);
        return 账号;
    }

    /// <summary>
    /// 32 hexadecimal digits carry 128 random bits.
    /// </summary>
    static string 随机文本() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    static 渠道账号? 读取(string 路径)
    {
        try
        {
            // Only malformed JSON is turned into null; read errors go up to the caller, so a file
            // that is merely locked does not count as damaged.
            return File.Exists(路径) && JsonSerializer.Deserialize<渠道账号>(File.ReadAllBytes(路径)) is { unionId.Length: > 0 } 账号 ? 账号 : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static void 补写(string 路径, 渠道账号 账号)
    {
        // A copy that still reads is left alone, even if it holds a different account.
        if (读取(路径) == null) 写入(路径, 账号);
    }

    static void 写入(string 路径, 渠道账号 账号)
    {
        // Written in full beside the target and then moved into place, so an interrupted write
        // leaves the target as it was.
        Disk.Write(路径 + ".tmp", JsonSerializer.SerializeToUtf8Bytes(账号));
        Disk.Move(路径 + ".tmp", 路径);
    }
}
