/*
 * Checks the life of the local save files: creation, delayed saving, backup rotation, loading from
 * a backup, and locking when nothing usable is found. The tests write through the save system,
 * shut it down, then damage, move or block files before starting again. A start must tell a broken
 * file, which a backup may replace, from one that is busy or written by a newer game, which it may
 * not. Disk.BeforeStep is used both to make steps fail and to count writes.
 */
using System.Text;
using Ink;

namespace 青砚山.检查;

public sealed class 存档系统检查 : IDisposable
{
    readonly 存档环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    void 存下(long 铜币)
    {
        存档系统.实例!.数据!.货币.铜币 = 铜币;
        Assert.True(存档系统.实例.立即保存());
    }

    /// <summary>
    /// Returns the whole encrypted text. Every write encrypts anew, so equal text means that the
    /// file was not written again.
    /// </summary>
    string 写入时刻() => File.ReadAllText(环境.路径("game_save.dat"));

    [Fact]
    public void 新游戏立刻落盘_没有变化就不再写()
    {
        存档系统 存档 = 环境.启动();

        Assert.Equal(存档加载状态.已创建新档, 存档.加载状态);
        Assert.Equal(["game_save.dat"], 环境.文件名);
        游戏数据 树 = 存档.数据!;
        Assert.Equal((1, 60, 1077, 1077), (树.成就.累计登录天数, 树.设置.游戏帧数, 树.携带的特殊技能ID[0], 树.携带的特殊技能ID[1]));
        Assert.Equal(18, new[] { 树.装备.各部位装备, 树.装备.各部位装备2, 树.装备.各部位装备3 }.SelectMany(套 => 套).Select(件 => 件!.装备ID).Distinct().Count());
        Assert.All(树.装备.所有装备(), 件 => Assert.Equal((1, 5, 0.5f), (件.当前等级, 件.剩余强化次数, 件.基础属性倍率)));

        // One extra start comes first, so anything written by the first load is not mistaken for a
        // needless save.
        环境.启动();
        string 原文 = 写入时刻();
        Assert.Equal(存档加载状态.已加载, 环境.启动().加载状态);
        Assert.Equal(原文, 写入时刻());
    }

    [Fact]
    public void 备份从新到旧_主档坏了就用最新的备份()
    {
        存档系统 存档 = 环境.启动();
        // With the initial save this makes eight versions, of which six remain: 7 in the main file
        // and 6, 5, 4, 3, 2 in the backups.
        for (int 铜币 = 1; 铜币 <= 7; 铜币++) 存下(铜币);
        Assert.Equal(["game_save.dat", .. Enumerable.Range(1, 5).Select(号 => $"game_save_backup_{号}.dat")], 环境.文件名);

        // Saving 8 over the gap gives backups 7, 6, 4, 3, 2, since shifting stops at the empty
        // slot. Once the main file is ruined, loading takes 7 and pushes the broken file into slot
        // one, which drops the oldest: broken, 7, 6, 4, 3.
        File.Delete(环境.路径("game_save_backup_2.dat"));
        存下(8);
        File.WriteAllText(环境.路径("game_save.dat"), "坏了");
        存档 = 环境.启动();
        Assert.Equal((存档加载状态.已加载, 7), (存档.加载状态, 存档.数据!.货币.铜币));
        Assert.InRange(存档.数据.通用.离线关卡开始时间戳, 存档系统.获取当前可靠时间戳() - 5, 存档系统.获取当前可靠时间戳());

        // 坏掉的主档进了备份，其余往后移；空着的二号先被填上，后面的不动。
        var 各档 = new List<long>();
        foreach (string 名 in 环境.文件名.Skip(1))
        {
            File.Copy(环境.路径(名), 环境.路径("game_save.dat"), overwrite: true);
            string 内容 = File.ReadAllText(环境.路径(名));
            各档.Add(内容 == "坏了" ? 0 : 读出铜币(内容));
        }
        Assert.Equal([0, 7, 6, 4, 3], 各档);
    }

    /// <summary>从前的版本多留的第六份：主档读得出来，才轮到它走。</summary>
    [Theory]
    [InlineData("坏了", true)]
    [InlineData(null, false)]
    public void 第六份备份不再留着(string? 主档, bool 还留着)
    {
        环境.启动();
        App.End();
        File.Copy(环境.路径("game_save.dat"), 环境.路径("game_save_backup_6.dat"));
        // With null the main file stays readable, and the sixth backup is then removed.
        if (主档 != null) File.WriteAllText(环境.路径("game_save.dat"), 主档);
        环境.启动();
        Assert.Equal(还留着, File.Exists(环境.路径("game_save_backup_6.dat")));
    }

    [Fact]
    public void 最旧的备份动不了_进度照存()
    {
        存档系统 存档 = 环境.启动();
        for (int 铜币 = 1; 铜币 <= 7; 铜币++) 存下(铜币);
        Disk.BeforeStep = 步 =>
        {
            // Any step touching backup four fails, which breaks the rotation but must not stop the
            // main file from being saved.
            if (步.Contains("backup_4")) throw new UnauthorizedAccessException();
        };
        for (int 铜币 = 8; 铜币 <= 10; 铜币++) 存下(铜币);
        Disk.BeforeStep = null;
        Assert.Contains(环境.日志, 行 => 行.StartsWith("主存档已保存，但备份轮转失败"));
        Assert.Equal(10, 环境.启动().数据!.货币.铜币);
    }

    static long 读出铜币(string 内容) => 存档Json.读入(加密存档.解封(Encoding.UTF8.GetBytes(内容), 账号存档上下文.账号指纹!, out _)!)!.货币.铜币;

    [Theory]
    [InlineData("game_save.dat", "game_save_plain.dat")]
    [InlineData("game_save.dat", "game_save_plain_backup_3.dat")]
    [InlineData("game_save.dat", "game_save_backup_4.dat")]
    public void 有存档却都不能用_锁定而不开新局(string 原名, string 现名)
    {
        环境.启动();
        App.End();
        // In the plain-name rows the content stays intact, so they are locked because the file
        // belongs to the other mode. In the last row the single backup is itself broken.
        if (!现名.Contains("plain")) File.WriteAllText(环境.路径(原名), "坏了");
        File.Move(环境.路径(原名), 环境.路径(现名));
        string 原文 = File.ReadAllText(环境.路径(现名));

        存档系统 存档 = 环境.启动();
        Assert.Equal((存档加载状态.失败锁定, "检测到已有存档文件，但主存档和所有备份均未通过当前模式校验", 1),
            (存档.加载状态, 存档.加载失败原因, 环境.恢复中心次数));
        Assert.Null(存档.数据);
        存档.标记数据变动();
        Assert.False(存档.强制保存());
        Assert.False(存档.执行立即保存事务(() => { }, null));
        // Ten seconds of running must not produce a new file next to the unusable one.
        环境.经过(10);
        Assert.Equal([现名], 环境.文件名);
        Assert.Equal(原文, File.ReadAllText(环境.路径(现名)));
    }

    /// <summary>打开游戏时，别的程序正看着主档：等它一等；一直不放手，也不拿旧备份来代替。</summary>
    [Theory]
    [InlineData(50)]
    [InlineData(Timeout.Infinite)]
    public void 主档正被占着_不换成旧备份(int 占多少毫秒)
    {
        环境.启动();
        存下(1);
        存下(2);
        App.End();
        var 占着 = new FileStream(环境.路径("game_save.dat"), FileMode.Open, FileAccess.Read, FileShare.None);
        // With 50 the file is released while start-up is waiting; with Timeout.Infinite the timer
        // does not fire, and the test releases the file itself before trying again.
        using var 放手 = new Timer(_ => 占着.Dispose(), null, 占多少毫秒, Timeout.Infinite);

        存档系统 存档 = 环境.启动();
        if (占多少毫秒 == Timeout.Infinite)
        {
            Assert.Equal((存档加载状态.失败锁定, "文件正被别的程序占着", 1), (存档.加载状态, 存档.写入失败原因, 环境.恢复中心次数));
            占着.Dispose();
            Assert.True(存档.再试一次());
        }
        Assert.Equal((存档加载状态.已加载, 2, null), (存档.加载状态, 存档.数据!.货币.铜币, 存档.换上的备份));
    }

    /// <summary>装回了旧版的游戏：新版存下的读不懂，却不是坏了，旧备份也不该来代替它。</summary>
    [Theory]
    [InlineData("数据结构版本\":", "数据结构版本\":9")]
    [InlineData("铜币\":2", "铜币\":\"二\"")]
    public void 更新的版本存下的_说明白并原样留着(string 原来, string 新版)
    {
        环境.启动();
        存下(1);
        存下(2);
        App.End();
        string 文本 = Encoding.UTF8.GetString(加密存档.解封(File.ReadAllBytes(环境.路径("game_save.dat")), 账号存档上下文.账号指纹!, out _)!);
        Assert.Contains(原来, 文本);
        文本 = 文本.Replace(原来, 新版).Replace($"游戏版本\":\"{存档系统.游戏版本}", "游戏版本\":\"99.1.0");
        // The changed content is sealed properly again, so decryption succeeds and the refusal
        // must come from what is inside. A readable backup with 1 coin exists and must not be
        // used.
        byte[] 新档 = 加密存档.封装(Encoding.UTF8.GetBytes(文本), 账号存档上下文.账号指纹);
        File.WriteAllBytes(环境.路径("game_save.dat"), 新档);
        string[] 原有 = 环境.文件名;

        存档系统 存档 = 环境.启动();
        Assert.Equal((存档加载状态.失败锁定, true, $"存档是 99.1.0 版存下的，这里的游戏是 {存档系统.游戏版本} 版"), (存档.加载状态, 存档.要先更新游戏, 存档.加载失败原因));
        App.End();
        Assert.Equal(新档, File.ReadAllBytes(环境.路径("game_save.dat")));
        Assert.Equal(原有, 环境.文件名);
    }

    /// <summary>
    /// Changes every half second never leave a quiet second, so the deadline forces the writes:
    /// about 4 in 20 seconds, or 10 during combat. A single change followed by quiet is written
    /// once.
    /// </summary>
    [Theory]
    [InlineData(0.5, 20, false, 4)]
    [InlineData(0.5, 20, true, 10)]
    [InlineData(20, 20, false, 1)]
    public void 改动停下一秒就写_不停也不拖过期限(double 改动间隔, double 总时长, bool 战斗中, int 写几次)
    {
        存档系统 存档 = 环境.启动();
        存档系统.正在持续战斗 = () => 战斗中;
        int 次数 = 0;
        // Creating the temporary file for the main save marks one write; backup steps do not
        // count.
        Disk.BeforeStep = 步 => 次数 += 步 == "create game_save.dat.tmp" ? 1 : 0;
        for (double 已过 = 0.0; 已过 < 总时长; 已过 += 改动间隔)
        {
            存档.标记数据变动();
            环境.经过(改动间隔, 帧长: 0.02);
        }
        // The delegate is static and would otherwise still report combat to later tests.
        存档系统.正在持续战斗 = () => false;
        Assert.InRange(次数, 写几次 - 1, 写几次);
    }

    [Fact]
    public void 玩着的时候文件夹被删了_进度照样留得住()
    {
        存档系统 存档 = 环境.启动();
        环境.经过(2);
        // The folder is gone while the game runs, so saving has to create it again.
        Directory.Delete(环境.目录, recursive: true);
        存档.数据!.货币.铜币 = 5;
        存档.标记数据变动();
        环境.经过(2);
        Assert.Null(存档.写入失败原因);
        App.End();
        Assert.Equal(5, Assert.Single(本机存档.全部()).看一眼()!.货币.铜币);
    }

    [Fact]
    public void 写不进去就一直重试_关闭时再写一次()
    {
        存档系统 存档 = 环境.启动();
        环境.经过(2); // 新的一天也存好了
        存档.数据!.货币.铜币 = 5;
        存档.标记数据变动();
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        环境.经过(1.5);
        // A failure within the first 1.5 seconds is not yet reported as lasting; five more seconds
        // of failing are.
        Assert.False(存档.一直写不进);
        环境.经过(5);
        Assert.Contains(环境.日志, 行 => 行.StartsWith("保存失败"));
        Assert.Equal((true, "磁盘读写出了错"), (存档.一直写不进, 存档.写入失败原因));

        Disk.BeforeStep = null;
        环境.经过(2);
        Assert.Equal((false, null), (存档.一直写不进, 存档.写入失败原因));
        存档.数据.货币.铜币 = 6;
        存档.标记数据变动();
        // Closing follows the change at once, before the delayed save is due, so the 6 can only be
        // stored by the shutdown itself.
        App.End();
        Assert.Equal(6, 环境.启动().数据!.货币.铜币);
    }
}
