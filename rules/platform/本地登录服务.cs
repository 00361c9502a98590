/*
 * Signs the player in with an account kept on this machine. 登录 has 认出账号 weigh the recorded copies
 * against the save folders, and a null answer sends the choice to the player, who ends up in 接着玩
 * or 重新开始. Each route finishes in 记住, which brings the copies into agreement.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>
/// 桌面上没有商店，账号记在本机：第一次登录时随机生成，此后不变。存档跟着账号走，所以记录留三份，第三份在存档的文件夹里。
/// 只要还有存档在，就绝不悄悄另造账号：说不准是哪一份，就请玩家自己认。
/// </summary>
public sealed class 本地登录服务 : 渠道登录服务
{
    public const string 默认名字 = "青砚山人";

    static string[] 账号文件 => [Path.Combine(Folders.Data, "account.json"), Path.Combine(Folders.Data, "account.backup.json")];

    bool 已退出;

    /// <summary>
    /// After 退出登录 this stays null until 登录 is called, although the record remains on disk.
    /// </summary>
    public async Task<Tap账号?> 获取当前账号() => 已退出 ? null : await 登录();

    /// <summary>为空就是要玩家来挑：「接着玩」哪一份，或者「重新开始」。</summary>
    public Task<Tap账号?> 登录()
    {
        已退出 = false;
        return Task.FromResult(认出账号() is { } 账号 ? 记住(账号) : null);
    }

    public void 退出登录() => 已退出 = true;

    /// <summary>
    /// Without a matching owner record, a new account takes the folder's name as its 存档指纹, so 账号指纹
    /// still leads to the old save.
    /// </summary>
    public static Tap账号 接着玩(本机存档 存档) => 记住(存档.主人 ?? 新账号() with { 存档指纹 = 存档.指纹 });

    /// <summary>从前的存档都还在，以后还可以换回去。</summary>
    public static Tap账号 重新开始() => 记住(新账号());

    static Tap账号? 认出账号()
    {
        bool 有拷来的 = false;
        // |= does not short-circuit, so the remaining folders are still examined after one has
        // been split.
        foreach (本机存档 存档 in 本机存档.全部()) 有拷来的 |= 存档.分出拷来的();
        if (有拷来的) return null; // 多半就是要接着玩它
        IReadOnlyList<本机存档> 各份存档 = 本机存档.全部();
        var 记着的 = 账号文件.Select(读取).OfType<Tap账号>().ToList();
        // With no saves on the machine, creating an account cannot cut the player off from one.
        if (各份存档.Count == 0) return 记着的.FirstOrDefault() ?? 新账号();

        // 坏了一个字也还是一份账号，只是没有存档；有存档的，再看哪一份和别处记得一样。
        记着的.AddRange(各份存档.Where(存档 => 记着的.Exists(账号 => 账号.账号指纹 == 存档.指纹)).Select(存档 => 存档.主人).OfType<Tap账号>());
        // Only accounts with a save compete, and the most identical copies win: if the main
        // record's name is damaged but the backup and folder copies agree, they win two to one.
        // Failing that, a lone save's owner is used; otherwise the answer is null.
        return 记着的.Where(账号 => 各份存档.Any(存档 => 存档.指纹 == 账号.账号指纹)).MaxBy(账号 => 记着的.Count(另一份 => 另一份 == 账号))
            ?? (各份存档 is [var 唯一] ? 唯一.主人 : null);
    }

    static Tap账号 新账号() => new(随机文本(), 随机文本(), 默认名字, avatar: null, new(随机文本(), 随机文本(), "hmac-sha-1"));

    /// <summary>
    /// Gives 32 hex digits from a cryptographic generator, so separately created accounts will
    /// practically not collide.
    /// </summary>
    static string 随机文本() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    internal static Tap账号? 读取(string 路径)
    {
        try
        {
            return File.Exists(路径) && JsonSerializer.Deserialize<Tap账号>(Disk.Read(路径)) is { unionId.Length: > 0 } 账号 ? 账号 : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>有一份记下了就能玩；一份也记不下，下次就认不出他了。</summary>
    static Tap账号 记住(Tap账号 账号)
    {
        string[] 各处 = [.. 账号文件, .. 本机存档.全部().Where(存档 => 存档.指纹 == 账号.账号指纹).Select(存档 => 存档.账号文件)];
        // Copies that already match are skipped, so a normal login rewrites nothing.
        foreach (string 路径 in 各处.Where(路径 => 读取(路径) != 账号))
        {
            // A failed write is only logged while some copy holds this account; if none does, the
            // exception reaches the caller.
            try { Disk.Renew(路径, JsonSerializer.SerializeToUtf8Bytes(账号)); }
            catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException && 各处.Any(别处 => 读取(别处) == 账号)) { Log.Warning("账号少记了一份: {0}", 错误.Message); }
        }
        return 账号;
    }
}
