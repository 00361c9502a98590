/*
 * Builds the file names of one save mode, so game_save gives game_save.dat and
 * game_save_backup_1.dat.
 */
namespace 青砚山;

/// <summary>一种存档模式的文件：主档，和序号从 1 起、越小越新的备份。</summary>
sealed record 存档文件名(string 名字)
{
    public static readonly 存档文件名 加密 = new("game_save");
    public static readonly 存档文件名 明文 = new("game_save_plain");
    public static readonly 存档文件名[] 两种 = [加密, 明文];

    public const int 最大备份数 = 5;

    public string 主档 => $"{名字}.dat";

    /// <summary>读档不看的一份。</summary>
    public string 收起的 => $"{名字}_replaced.dat";

    public string 备份(int 序号) => $"{名字}_backup_{序号}.dat";

    /// <summary>
    /// Newest first, backups 1 to 5 after the main file; loading tries them in this order.
    /// </summary>
    public IEnumerable<string> 主档和备份 => [主档, .. Enumerable.Range(1, 最大备份数).Select(备份)];
}
