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
    static string[] 账号文件 => [Path.Combine(Folders.Data, "account.json"), Path.Combine(Folders.Data, "account.backup.json")];

    bool 已退出;

    public async Task<Tap账号?> 获取当前账号() => 已退出 ? null : await 登录();

    public Task<Tap账号> 登录()
    {
        var 账号 = 读取();
        if (账号 == null)
        {
            if (账号文件.Any(File.Exists)) throw new InvalidDataException($"本机的账号记录损坏了，存档都还在。\n把 account.json 的备份放回 {Folders.Data}，再点登录。");
            账号 = new(随机文本(), 随机文本(), "青砚山人", avatar: null, new(随机文本(), 随机文本(), "hmac-sha-1"));
        }
        foreach (var 路径 in 账号文件.Where(路径 => 读取(路径) == null)) 写入(路径, 账号);
        已退出 = false;
        return Task.FromResult(账号);
    }

    public void 退出登录() => 已退出 = true;

    static string 随机文本() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    static Tap账号? 读取() => 账号文件.Select(读取).FirstOrDefault(账号 => 账号 != null);

    static Tap账号? 读取(string 路径)
    {
        try
        {
            return File.Exists(路径) && JsonSerializer.Deserialize<Tap账号>(File.ReadAllBytes(路径)) is { unionId.Length: > 0 } 账号 ? 账号 : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static void 写入(string 路径, Tap账号 账号)
    {
        Disk.Write(路径 + ".tmp", JsonSerializer.SerializeToUtf8Bytes(账号));
        Disk.Move(路径 + ".tmp", 路径);
    }
}
