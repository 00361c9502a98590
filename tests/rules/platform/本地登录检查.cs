/*
 * Tests local login, which keeps its account in files and must find the same player again after
 * damage, loss or copied saves. Each test works in a temporary data folder, where 玩过 writes an
 * encrypted save under the account's fingerprint. Login returns an account when the evidence is
 * clear and null when the player has to choose. The choice is then made through 接着玩 or 重新开始, and
 * the next login must agree with it.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 本地登录检查 : IDisposable
{
    readonly string 原目录 = Folders.Data;

    public 本地登录检查() => Folders.Data = Directory.CreateTempSubdirectory("ink-").FullName;

    public void Dispose()
    {
        Directory.Delete(Folders.Data, recursive: true);
        // Folders.Data is static, so the former path is put back after the temporary folder is
        // gone.
        Folders.Data = 原目录;
    }

    static Tap账号? 登录() => new 本地登录服务().登录().Result;

    static string[] 账号文件 => Directory.GetFiles(Folders.Data, "account*.json");

    /// <summary>他玩过，就有一个存档文件夹。</summary>
    static void 玩过(Tap账号 谁)
    {
        string 文件夹 = Path.Combine(渠道存储.获取账号总目录(), 谁.账号指纹);
        Directory.CreateDirectory(文件夹);
        File.WriteAllBytes(Path.Combine(文件夹, "game_save.dat"), 加密存档.封装(存档Json.写出(样例存档.建立()), 谁.账号指纹));
    }

    [Fact]
    public void 账号不变_一份记录坏了一位也认得出()
    {
        Tap账号 账号 = 登录()!;
        玩过(账号);
        // Logging in once more after a save exists leaves an account record with that save, which
        // recovery relies on later.
        登录();
        foreach (string 文件 in 账号文件)
        {
            byte[] 原文 = File.ReadAllBytes(文件);
            // Steps of 7 bits hit every byte at least once while shifting the position inside it:
            // bit 14 is byte 1, bit 6, and bit 21 is byte 2, bit 5.
            for (int 位 = 0; 位 < 原文.Length * 8; 位 += 7)
            {
                byte[] 坏 = 原文.ToArray();
                坏[位 / 8] ^= (byte)(1 << (位 % 8));
                File.WriteAllBytes(文件, 坏);
                Assert.Equal(账号, 登录());
            }
        }
    }

    [Fact]
    public void 账号丢了存档还在_认得出就接着玩_认不出就让玩家挑_从不悄悄另造()
    {
        Tap账号 甲 = 登录()!;
        玩过(甲);
        登录();
        丢掉账号();
        Assert.Equal(甲, 登录());

        // 更早的存档里没有留下记录，谁的都说不准。
        丢掉账号();
        File.Delete(本机存档.全部()[0].账号文件);
        Assert.Null(登录());
        // A null login must not have written a new account behind the player's back.
        Assert.Empty(账号文件);
        File.WriteAllBytes(Path.Combine(本机存档.全部()[0].文件夹, "game_save - 副本.dat"), 加密存档.封装(存档Json.写出(new 游戏数据()), 甲.账号指纹));
        Assert.StartsWith("通关", 本机存档.全部()[0].看一眼()!.简介);
        Tap账号 认领的 = 本地登录服务.接着玩(本机存档.全部()[0]);
        // The fingerprint keeps pointing at the old save folder, and the next login returns the
        // very account that was adopted.
        Assert.Equal((甲.账号指纹, 认领的), (认领的.账号指纹, 登录()));

        // 重新开始不碰从前的，以后还换得回去。
        Tap账号 乙 = 本地登录服务.重新开始();
        玩过(乙);
        Assert.Equal((乙, 2), (登录(), 本机存档.全部().Count));
        丢掉账号();
        Assert.Null(登录());
        Assert.Equal(认领的, 本地登录服务.接着玩(本机存档.全部().Single(存档 => 存档.指纹 == 甲.账号指纹)));

        static void 丢掉账号()
        {
            foreach (string 文件 in 账号文件) File.Delete(文件);
        }
    }

    [Fact]
    public void 只拷来主档_盖在新开的一局上_让玩家挑_自己留的副本不去碰()
    {
        Tap账号 新来的 = 登录()!;
        玩过(新来的);
        登录();
        string 文件夹 = 本机存档.全部()[0].文件夹, 主档 = Path.Combine(文件夹, "game_save.dat");
        File.Copy(主档, Path.Combine(文件夹, "game_save_backup_1.dat"));
        string 副本 = Path.Combine(Directory.CreateDirectory(文件夹 + " - 副本").FullName, "game_save.dat");
        File.Copy(主档, 副本);
        // Neither a backup beside the main file nor a copied sibling folder may count as another
        // player.
        Assert.Equal(新来的, 登录());

        // Sixty-four letters have the shape of a real fingerprint but belong to no account here,
        // so the save sealed with it is a stranger's.
        string 从前的指纹 = new('a', 64);
        byte[] 从前的 = 加密存档.封装(存档Json.写出(样例存档.建立()), 从前的指纹);
        File.WriteAllBytes(主档, 从前的);
        Assert.Null(登录());
        Assert.Equal(新来的, 登录()); // 没有挑，就还是他
        本机存档 拷来的 = 本机存档.全部().Single(存档 => 存档.指纹 == 从前的指纹);
        // The foreign save has been moved to a folder of its own with its bytes unchanged.
        Assert.Equal(从前的, File.ReadAllBytes(Path.Combine(拷来的.文件夹, "game_save.dat")));
        Assert.Equal(从前的指纹, 本地登录服务.接着玩(拷来的).账号指纹);
        Assert.Equal(从前的指纹, 登录()!.账号指纹);
        Assert.True(File.Exists(副本));
    }
}
