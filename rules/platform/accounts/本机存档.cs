namespace 青砚山;

/// <summary>这台电脑上的一份存档：一个账号一个文件夹，名字是账号指纹。账号的记录在里面也有一份，只带走它也认得出主人。</summary>
public sealed record 本机存档(string 文件夹)
{
    public string 指纹 => Path.GetFileName(文件夹);

    /// <summary>没留下记录，或者不是他的，就为空。</summary>
    public Tap账号? 主人 => 本地登录服务.读取(账号文件) is { } 账号 && 账号.账号指纹 == 指纹 ? 账号 : null;

    public string 账号文件 => Path.Combine(文件夹, "account.json");

    public static IReadOnlyList<本机存档> 全部()
    {
        string 各账号 = 渠道存储.获取账号总目录();
        return Directory.Exists(各账号)
            ? [.. Directory.GetDirectories(各账号).Where(static 夹 => Directory.EnumerateFiles(夹, "game_save*.dat").Any()).Select(static 夹 => new 本机存档(夹))]
            : [];
    }

    /// <summary>看一眼里面是什么，给玩家认；一个文件也读不出来就为空。</summary>
    public 游戏数据? 看一眼() => 存档系统.看一眼(文件夹, 指纹);
}
