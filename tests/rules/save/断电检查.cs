/*
 * Simulates power loss at one disk step after another and checks that the next start still finds
 * the progress. 断电于 installs a hook in Disk.BeforeStep that throws from a chosen step on, runs an
 * operation and then removes the hook. The looping tests raise 步数 from zero until the operation
 * finishes with a step to spare, and rebuild the save folder between rounds. The last test uses
 * child processes that really kill themselves instead of the hook. The hook must be gone before
 * the restart that checks the result.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

/// <summary>在每一步之前切断电源，再开机：进度不是旧的就是新的，从不丢，也从不被新游戏盖掉。</summary>
public sealed class 断电检查 : IDisposable
{
    /// <summary>
    /// Two distinct amounts of 铜币 mark which progress a loaded save holds.
    /// </summary>
    const long 旧 = 100, 新 = 200;

    readonly 存档环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    sealed class 断电 : Exception;

    /// <summary>各种磁盘怎样把一个文件换成另一个。</summary>
    public enum 替换 { 一步完成, 不支持, 做到一半出错 }

    /// <summary>第 步数 步之后磁盘再也不动；返回是否真的断在了中途。</summary>
    bool 断电于(int 步数, Action 操作, 替换 磁盘 = 替换.一步完成)
    {
        int 走过 = 0;
        Disk.BeforeStep = 步 =>
        {
            if (步.Contains("account.json")) return; // 账号在存档之前就记好了
            // 走过 stops growing here, so every later counted step throws as well and the operation
            // cannot write during its own clean-up.
            if (走过 >= 步数) throw new 断电();
            走过++;
            if (磁盘 == 替换.一步完成 || !步.StartsWith("replace")) return;
            if (磁盘 == 替换.不支持) throw new PlatformNotSupportedException();
            // Leaves no main file under its own name, only the moved copy, before reporting the
            // error.
            File.Move(环境.路径("game_save.dat"), 环境.路径("game_save.dat.replace_backup"));
            throw new IOException();
        };
        操作();
        Disk.BeforeStep = null;
        // True once the allowed steps are used up, which includes an operation needing exactly
        // that many. With 5 steps, 步数 0 to 4 cut it off, 5 lets it finish but still returns true,
        // and 6 returns false and ends the caller's loop.
        return 走过 >= 步数;
    }

    /// <summary>
    /// Saves the same amount 存几次 times so that backups build up, then ends the session. With 0 it
    /// only starts the game once.
    /// </summary>
    void 准备进度(long 铜币, int 存几次)
    {
        存档系统 存档 = 环境.启动();
        for (int 次 = 0; 次 < 存几次; 次++)
        {
            存档.数据!.货币.铜币 = 铜币;
            Assert.True(存档.立即保存());
        }
        App.End();
    }

    void 清空() => Directory.Delete(环境.存档目录, recursive: true);

    [Theory]
    [InlineData(0, 替换.一步完成)]
    [InlineData(1, 替换.一步完成)]
    [InlineData(7, 替换.一步完成)]
    [InlineData(0, 替换.不支持)]
    [InlineData(7, 替换.不支持)]
    [InlineData(0, 替换.做到一半出错)]
    [InlineData(7, 替换.做到一半出错)]
    public void 写入和轮转(int 已有备份, 替换 磁盘)
    {
        for (int 步数 = 0; ; 步数++)
        {
            准备进度(旧, 已有备份);
            存档系统 存档 = 环境.启动();
            存档.数据!.货币.铜币 = 旧;
            Assert.True(存档.立即保存());
            存档.数据!.货币.铜币 = 新;
            bool 断了 = 断电于(步数, () => 存档.立即保存(), 磁盘);

            存档 = 环境.启动();
            Assert.Equal(存档加载状态.已加载, 存档.加载状态);
            Assert.Contains(存档.数据!.货币.铜币, new[] { 旧, 新 });
            // One more successful save after the restart must also clear away the temporary files
            // the cut left behind.
            Assert.True(存档.立即保存());
            Assert.DoesNotContain(环境.文件名, 名 => 名.EndsWith(".tmp") || 名.EndsWith(".replace_backup"));
            清空();
            if (断了) continue;
            // The lower bound proves the hook was really called during a save; without it, a save
            // that bypassed Disk would pass at once.
            Assert.InRange(步数, 4, 40);
            return;
        }
    }

    /// <summary>新主档就位之前，五份备份一份不少；就位之后，旧主档也在其中。</summary>
    [Theory]
    [InlineData(替换.一步完成)]
    [InlineData(替换.不支持)]
    [InlineData(替换.做到一半出错)]
    public void 备份一份不少(替换 磁盘)
    {
        for (int 步数 = 0; ; 步数++)
        {
            准备进度(旧, 存几次: 8);
            存档系统 存档 = 环境.启动();
            string[] 原来 = 主档和备份();
            // The files are told apart by their text alone, so the comparison below only means
            // something if all six differ.
            Assert.Equal(6, 原来.Distinct().Count());
            存档.数据!.货币.铜币 = 新;
            bool 断了 = 断电于(步数, () => 存档.立即保存(), 磁盘);
            App.End();

            环境.启动();
            string[] 现在 = 主档和备份();
            // If the main file is unchanged, the five backups must be too. Otherwise everything
            // has moved down one place: main and backups M,1,2,3,4,5 become N,M,1,2,3,4, and only
            // the oldest is dropped.
            Assert.Equal(现在[0] == 原来[0] ? 原来[1..] : 原来[..5], 现在[1..]);
            清空();
            if (!断了) return;
        }

        string[] 主档和备份() => [.. Enumerable.Range(0, 6).Select(序号 => File.ReadAllText(环境.路径(序号 == 0 ? "game_save.dat" : $"game_save_backup_{序号}.dat")))];
    }

    /// <summary>换文件的头一步让旧主档有两个名字；断在那里，它还是主档，不是备份。</summary>
    [Fact]
    public void 旧主档还没有换下()
    {
        准备进度(旧, 存几次: 2);
        File.Copy(环境.路径("game_save.dat"), 环境.路径("game_save.dat.replace_backup"));
        环境.启动();
        // Had the start turned the extra copy into a backup, two files would hold the same text.
        Assert.Distinct(环境.文件名.Where(名 => 名.StartsWith("game_save")).Select(名 => File.ReadAllText(环境.路径(名))));
    }

    [Fact]
    public void 第一次启动()
    {
        for (int 步数 = 0; ; 步数++)
        {
            bool 断了 = 断电于(步数, () =>
            {
                // Caught inside the operation so that control returns to 断电于, which still has to
                // remove the hook and report the cut.
                try { 环境.启动(); }
                catch (断电) { }
            });
            Assert.Contains(环境.启动().加载状态, new[] { 存档加载状态.已加载, 存档加载状态.已创建新档 });
            App.End();
            // Removes the whole directory, not just the saves, so the next round is a first start
            // again.
            Directory.Delete(环境.目录, recursive: true);
            Directory.CreateDirectory(环境.目录);
            if (!断了) return;
        }
    }

    [Fact]
    public void 旧版存档迁移()
    {
        准备进度(旧, 存几次: 1);
        JsonObject 旧版 = JsonNode.Parse(存档Json.写出(环境.启动().数据!))!.AsObject();
        // Without the version block the data stands for an old save, and the final check expects
        // the current structure version to be filled in.
        旧版.Remove(nameof(游戏数据.版本信息));
        for (int 步数 = 0; ; 步数++)
        {
            // Each round must begin with only the two old-format files, or a save already migrated
            // in the previous round would be loaded instead.
            清空();
            Directory.CreateDirectory(环境.存档目录);
            File.WriteAllText(环境.路径("save_mode.dat"), "False");
            File.WriteAllText(环境.路径("game_save_plain.dat"), 旧版.ToJsonString());
            bool 断了 = 断电于(步数, () => 环境.启动());

            存档系统 存档 = 环境.启动();
            Assert.Equal((存档加载状态.已加载, 旧, 存档系统.当前数据结构版本), (存档.加载状态, 存档.数据!.货币.铜币, 存档.数据.版本信息!.数据结构版本));
            if (!断了) return;
        }
    }

    [Fact]
    public void 从备份恢复()
    {
        for (int 步数 = 0; ; 步数++)
        {
            准备进度(旧, 存几次: 2);
            File.WriteAllText(环境.路径("game_save.dat"), "坏了");
            // 备份是好的，但磁盘不让写：锁定，并把它列为可以恢复。
            Disk.BeforeStep = _ => throw new IOException("磁盘已满");
            存档系统 存档 = 环境.启动();
            Assert.Equal((存档加载状态.失败锁定, "旧存档已迁移到内存，但写入新格式失败", 1), (存档.加载状态, 存档.加载失败原因, 环境.恢复中心次数));

            string? 错误 = null;
            bool 已恢复 = false;
            // 断电于 replaces the hook that failed every step, so the disk accepts writes again until
            // the chosen step.
            bool 断了 = 断电于(步数, () => 已恢复 = 存档.恢复备份("game_save_backup_1.dat", out 错误));
            if (!断了) Assert.True(已恢复, 错误);

            存档 = 环境.启动();
            Assert.Equal((存档加载状态.已加载, 旧), (存档.加载状态, 存档.数据!.货币.铜币));
            清空();
            // The check above expects exactly 1 in every round, so the counter must not carry
            // over.
            环境.恢复中心次数 = 0;
            if (!断了) return;
        }
    }

    /// <summary>读取云存档，再换回来：两边的进度，哪一步断电都还在。</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void 换进别的存档(bool 换回)
    {
        for (int 步数 = 0; ; 步数++)
        {
            存档系统 存档 = 环境.启动();
            环境.经过(1);
            存档.数据!.货币.铜币 = 新;
            string 云端 = 存档.导出云存档Json()!;
            存档.数据.货币.铜币 = 旧;
            Assert.True(存档.立即保存());
            // For the way back, the import is first completed undisturbed, leaving 新 in play and 旧
            // put aside before the swap under test.
            if (换回) Assert.True(存档.导入云存档Json(云端));
            bool 断了 = 断电于(步数, () => _ = 换回 ? 存档.换回收起的进度() : 存档.导入云存档Json(云端));

            存档 = 环境.启动();
            long[] 还在的 = [存档.数据!.货币.铜币, 存档.收起的进度?.货币.铜币 ?? 0, 备份里的()];
            Assert.Contains(旧, 还在的);
            // An import that was cut off may leave 新 missing on this disk, as it came from the
            // cloud text. On the way back both amounts were already stored here, so both must
            // survive.
            if (换回 || !断了) Assert.Contains(新, 还在的);
            清空();
            if (!断了) return;
        }

        long 备份里的()
        {
            byte[]? 内容 = 加密存档.解封(File.ReadAllBytes(环境.路径("game_save_backup_1.dat")), 账号存档上下文.账号指纹, out _);
            return 存档Json.读入(内容!)!.货币.铜币;
        }
    }

    /// <summary>每一步一个程序，同时开着：第一次存盘，和备份已满时的存盘。</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(存盘程序.末次, 存盘程序.末次 - 1)]
    public void 真的杀掉正在存盘的程序(int 第几次, long 至少有)
    {
        // ToList starts all 16 processes before the first wait, so they run side by side, each in
        // its own directory.
        var 各程序 = Enumerable.Range(0, 16).Select(步数 => (目录: Path.Combine(环境.目录, $"{步数}"), 程序: 运行(步数))).ToList();
        int[] 退出码 = [.. 各程序.Select(static 项 => 等它结束(项.程序))];
        // Exit code 0 means the step limit was not reached, anything else a kill. Needing both
        // shows that limits 0 to 15 reach past the end of the save.
        Assert.Contains(0, 退出码);
        Assert.Contains(退出码, static 码 => 码 != 0);

        foreach (var (目录, _) in 各程序)
        {
            using var 再开机 = new 存档环境(目录);
            存档系统 存档 = 再开机.启动();
            Assert.Contains(存档.加载状态, 第几次 == 0 ? new[] { 存档加载状态.已加载, 存档加载状态.已创建新档 } : [存档加载状态.已加载]);
            // A kill during save 7 may lose only that save, so the amount must be 6 or 7.
            Assert.InRange(存档.数据!.货币.铜币, 至少有, 存盘程序.末次);
        }

        // 杀掉的来不及收拾自己的临时文件夹，就开在这里面
        Process 运行(int 步数) => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(断电检查).Assembly.Location, Path.Combine(环境.目录, $"{步数}"), $"{第几次}", $"{步数}"])
        {
            Environment = { ["TMPDIR"] = Directory.CreateDirectory(环境.目录).FullName },
        })!;

        static int 等它结束(Process 程序)
        {
            程序.WaitForExit();
            return 程序.ExitCode;
        }
    }
}
