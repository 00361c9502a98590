/*
 * Covers the recovery screen that appears when the game can't open its save: damaged files, a save
 * from a newer version, a failing disk, cloud recovery, starting over and exporting diagnostics.
 * Most cases call 坏了档再打开, which saves, ruins the files on disk and restarts, then returns the
 * screen to work on. Others cause the failure themselves or open the screen directly. The server
 * address and the disk hook are static, so they are put back after use.
 */
using System.IO.Compression;
using Ink;

namespace 青砚山.检查;

public sealed class 恢复中心检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose()
    {
        // One case points this static setting at another server; without the reset, later cases
        // would inherit it.
        程序设置.游戏服务器 = 程序设置.本机地址;
        环境.Dispose();
    }

    /// <summary>主档和备份都坏了，重新打开游戏。</summary>
    存档恢复中心 坏了档再打开()
    {
        Assert.True(存档系统.实例!.强制保存并确认());
        string 目录 = 存档系统.实例.存档目录!;
        环境.游戏.Restart();
        环境.经过(0.2);
        // The game is ended before the files are overwritten, so that nothing it still writes can
        // replace the ruined content before the next start.
        App.End();
        // The pattern takes in the main save and its backups alike, so no good copy is left to
        // fall back on.
        foreach (string 文件 in Directory.GetFiles(目录, "game_save*.dat")) File.WriteAllText(文件, "坏");
        环境.游戏.Restart();
        环境.经过(0.2);
        return Scene.Find<存档恢复中心>()!;
    }

    [Fact]
    public void 坏档打不开_看得见每个文件_也碰不到下面的游戏()
    {
        存档恢复中心 中心 = 坏了档再打开();
        Assert.Equal("检测到已有存档文件，但主存档和所有备份均未通过当前模式校验", 中心.状态文本.Value);
        // The ruined file holds a single character, three bytes in UTF-8, which rounds to 0.0 KB.
        Assert.StartsWith("主存档\n文件大小：0.0 KB\n", 中心.列表.Children[1].GetBelow<Text>()!.Value);
        // The first child of the list is not a file row, hence the minus one. Candidates can
        // repeat a file name, so they are counted by distinct name.
        Assert.Equal(中心.列表.Children.Count - 1, 存档系统.实例!.存档候选列表.DistinctBy(static 候选 => 候选.文件名).Count());
        // 环境.按 throws when the target can't be pressed, which here shows that the recovery screen
        // covers the bottom bar.
        Assert.Throws<InvalidOperationException>(() => 环境.按(界面环境.底栏 + "1"));

        // 一行行接着排，谁也不压着谁。
        Node[] 各行 = [.. 中心.列表.Children.Skip(1)];
        // Position is a row's middle and Y grows upwards, so each row's top edge must lie below
        // the bottom edge of the row before it.
        for (int i = 1; i < 各行.Length; i++) Assert.True(各行[i].Position.Y + (各行[i].Size.Y / 2) < 各行[i - 1].Position.Y - (各行[i - 1].Size.Y / 2));

        存档恢复中心.显示(存档系统.实例);
        Assert.Single(Scene.FindAll<存档恢复中心>());

        for (int i = 0; i < 2; i++)
        {
            Input.KeyDown(Key.Escape);
            Input.KeyUp(Key.Escape);
            环境.游戏.Step();
            // The first Escape just shows a hint, which must be drawn above the recovery screen to
            // be seen; the second one quits.
            if (i == 0) Assert.True(Assert.Single(Scene.FindAll<文本提示>()).Node.Root.Get<Canvas>()!.Order > 中心.Node.Root.Get<Canvas>()!.Order);
        }
        Assert.False(App.Running);
    }

    [Fact]
    public void 别家的服务器要客服指令_连不上就说连不上()
    {
        程序设置.游戏服务器 = "https://a.test";
        存档恢复中心 中心 = 坏了档再打开();
        // The trailing space alone makes the command wrong; the same digits without it pass and
        // get as far as the network, where no reply is set up.
        Input.Type(中心.云恢复指令输入框.Node, "7302954 ");
        环境.按(中心.云恢复按钮.Node);
        Assert.Equal("指令错误：请联系客服获取正确指令", 中心.状态文本.Value);
        Input.Type(中心.云恢复指令输入框.Node, "7302954");
        环境.按(中心.云恢复按钮.Node);
        环境.经过(0.2);
        Assert.Equal("网络连接失败，请检查网络后重试", 中心.云恢复状态文本.Value);
        Assert.True(中心.云恢复按钮.Interactable);
    }

    [Fact]
    public void 从头开始要按两次_坏掉的都收在一旁()
    {
        存档恢复中心 中心 = 坏了档再打开();
        string 目录 = 存档系统.实例!.存档目录!;
        // Noted before anything is moved, to be compared with the folder's content at the end.
        string[] 坏的 = [.. Directory.GetFiles(目录, "game_save*").Select(Path.GetFileName).Order()!];
        // A cloud attempt is made first, to show that starting over still works after it.
        环境.按(中心.云恢复按钮.Node);
        环境.经过(0.5);
        // A quick double click counts as one press, so the screen must still be there. The
        // separate press after it is the confirming one.
        环境.双击(中心.新局按钮.Node);
        Assert.True(中心.IsAlive());
        环境.按(中心.新局按钮.Node);
        环境.经过(0.5);
        Assert.False(中心.IsAlive());
        Assert.Equal(0, 环境.存档.最高已通关大关卡);
        Assert.True(UI管理器.是否已打开UI("战斗"));
        // Exactly one subfolder must exist, holding the same file names as before.
        Assert.Equal(坏的, Directory.GetFiles(Assert.Single(Directory.GetDirectories(目录))).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void 存档来自更新的版本_只请他更新()
    {
        环境.存档.版本信息!.认证版本.丹药 = 2;
        string 目录 = 存档系统.实例!.存档目录!;
        环境.存档.游戏版本 = "99.0.0";
        File.WriteAllBytes(Path.Combine(目录, "game_save.dat"), 加密存档.封装(存档Json.写出(环境.存档), 存档系统.实例.绑定账号指纹));
        // With no save in memory, the restart has to take the one just written to the file.
        存档系统.实例.数据 = null;
        环境.游戏.Restart();
        环境.经过(0.2);
        存档恢复中心 中心 = Scene.Find<存档恢复中心>()!;
        Assert.StartsWith("存档是 99.0.0 版存下的", 中心.状态文本.Value);
        Assert.False(中心.新局按钮.Node.ActiveInScene || 中心.再试按钮.Node.ActiveInScene || 中心.云恢复按钮.Node.ActiveInScene);
    }

    [Fact]
    public void 磁盘写不进去_说得出为什么_处理好了再试一次就接着玩()
    {
        环境.存档.货币.铜币 = 777;
        // 旧版的存档要写成新的才能玩。
        环境.存档.已补偿快速挂机次数语义迁移 = false;
        Assert.True(存档系统.实例!.强制保存并确认());
        Disk.BeforeStep = static _ => throw new IOException("磁盘满了");
        try
        {
            环境.游戏.Restart();
            环境.经过(0.2);
            存档恢复中心 中心 = Scene.Find<存档恢复中心>()!;
            Assert.StartsWith("磁盘读写出了错。", 中心.办法文本.Value);
            // The save itself is sound here, so starting over is not offered.
            Assert.False(中心.新局按钮.Node.Active);
            环境.按(中心.再试按钮.Node);
            Assert.True(中心.IsAlive());

            Disk.BeforeStep = null;
            环境.按(中心.再试按钮.Node);
            环境.经过(0.5);
            Assert.False(中心.IsAlive());
        }
        finally { Disk.BeforeStep = null; }
        // A range is used because the resumed battle can earn more copper before this is read.
        Assert.InRange(环境.存档.货币.铜币, 777, 10000);
        Assert.True(UI管理器.是否已打开UI("战斗"));
    }

    [Fact]
    public void 取回云存档_游戏接着玩()
    {
        Http.Script!.On(程序设置.游戏服务器, 本机服务器.回答);
        环境.存档.货币.铜币 = 4321;
        UI管理器.创建点击关闭面板("设置面板", 是否已注册UI: true);
        环境.经过(0.2);
        环境.按(Scene.Find<设置脚本>()!.写入存档按钮.Node);
        环境.确定();
        环境.经过(0.2);
        存档恢复中心 中心 = 坏了档再打开();
        环境.按(中心.云恢复按钮.Node);
        环境.经过(0.5);
        Assert.False(中心.IsAlive(), 中心.云恢复状态文本.Value);
        Assert.Contains("云存档恢复成功", 环境.提示);
        Assert.Equal(4321, 环境.存档.货币.铜币);
        Assert.True(UI管理器.是否已打开UI("战斗"));
        环境.按(界面环境.底栏 + "1");
        Assert.True(UI管理器.是否已打开UI("角色界面"));
    }

    [Fact]
    public void 诊断包里有摘要和存档_编号里的怪字不进文件名()
    {
        Assert.True(存档系统.实例!.强制保存并确认());
        存档恢复中心.显示(存档系统.实例);
        环境.按(Scene.Find<存档恢复中心>()!.导出按钮.Node);
        环境.经过(0.2);
        string 包 = Assert.Single(Directory.GetFiles(Folders.Exports));
        Assert.EndsWith(包, Scene.Find<存档恢复中心>()!.云恢复状态文本.Value);
        // The working copies used for packing must be gone once the package is written.
        Assert.Empty(Directory.GetFileSystemEntries(Folders.Temporary));
        using (ZipArchive 内容 = ZipFile.OpenRead(包))
        {
            Assert.Contains(内容.Entries, static 项 => 项.Name == "game_save.dat" && 项.Length > 0);
            using var 摘要 = new StreamReader(内容.GetEntry("diagnostic.txt")!.Open());
            Assert.StartsWith($"玩家ID: {Tap账户临时数据.unionId}\n渠道: tap\n", 摘要.ReadToEnd());
        }

        账号存档上下文.重置();
        Assert.True(Tap账户临时数据.尝试保存(new("a/b+c=", null, null, null), out _));
        // Each of the three special characters becomes an underscore, so a/b+c= turns into a_b_c_,
        // and one more underscore separates it from the rest of the name.
        Assert.StartsWith("save_diagnostics_a_b_c__", Path.GetFileName(存档诊断导出器.创建诊断包(null)));
    }
}
