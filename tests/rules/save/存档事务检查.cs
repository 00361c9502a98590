/*
 * Checks that a save transaction either reaches the disk or leaves no trace. The constructor puts
 * 100 coins on disk, the tests change that amount inside or outside a transaction, and 磁盘上的铜币
 * reads back what was really stored. Disk.BeforeStep makes writes fail, while pausing, closing and
 * account changes interrupt the work at awkward moments.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 存档事务检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 存档系统 存档;

    public 存档事务检查()
    {
        存档 = 环境.启动();
        存档.数据!.货币.铜币 = 100;
        Assert.True(存档.立即保存());
    }

    public void Dispose() => 环境.Dispose();

    long 磁盘上的铜币()
    {
        // Writes are blocked during shutdown, so a save made on closing cannot hide a missing one.
        // The game is restarted afterwards, so the 存档 field refers to the old system from then on.
        Disk.BeforeStep = _ => throw new IOException("只看不写");
        App.End();
        Disk.BeforeStep = null;
        return 环境.启动().数据!.货币.铜币;
    }

    [Fact]
    public void 做完就已落盘()
    {
        Assert.True(存档.执行立即保存事务(() => 快捷_货币.扣铜币(30), "购买失败"));
        Assert.Equal(70, 磁盘上的铜币());
        Assert.Empty(环境.提示);
    }

    [Fact]
    public void 中途出错就像没有发生过()
    {
        int 已替换 = 0;
        Action 记数 = () => 已替换++;
        存档系统.存档数据已替换 += 记数;
        Assert.False(存档.执行立即保存事务(() =>
        {
            快捷_货币.扣铜币(30);
            throw new InvalidOperationException();
        }, "购买失败"));
        // The event is static, so the handler would outlive this test if it were not removed.
        存档系统.存档数据已替换 -= 记数;

        Assert.Equal((100, 1), (存档.数据!.货币.铜币, 已替换));
        Assert.Equal(["购买失败"], 环境.提示);
        Assert.Equal(100, 磁盘上的铜币());
    }

    [Fact]
    public void 写不进去就撤销_事务前的改动仍会保存()
    {
        // This coin is added before the transaction and not yet saved. The rollback must return to
        // 101, not to the 100 on disk, and the later delayed save must still write it.
        快捷_货币.加铜币(1);
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        Assert.False(存档.执行立即保存事务(() => 快捷_货币.扣铜币(30), "购买失败"));
        Disk.BeforeStep = null;

        Assert.Equal(101, 快捷_货币.铜币);
        环境.经过(1.5);
        Assert.Equal(101, 磁盘上的铜币());
    }

    /// <summary>每还原一次，开着的页都得关掉。</summary>
    [Fact]
    public void 一直写不进_只还原头一次_后来的一开始就不做()
    {
        int 做了 = 0, 还原了 = 0;
        存档系统.界面已过时 += () => 还原了++;
        环境.经过(2); // 没有别的要存
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        // The first round runs the action, fails to write and restores the tree. The next two are
        // refused before the action because the write failure is still recorded, so there are
        // three messages but one restore.
        for (int 次 = 0; 次 < 3; 次++) Assert.False(存档.执行立即保存事务(() => 做了++, "购买失败"));
        Assert.Equal((1, 1, 3), (做了, 还原了, 环境.提示.Count));
        Assert.Single(环境.日志, static 行 => 行.StartsWith("保存失败"));

        Disk.BeforeStep = null;
        环境.经过(2);
        Assert.Null(存档.写入失败原因);
        Assert.True(存档.执行立即保存事务(() => 做了++, "购买失败"));
        Assert.Equal((2, 1), (做了, 还原了));
    }

    [Fact]
    public void 事务之中不能再开事务_也不能写盘()
    {
        bool 里层 = true;
        Assert.True(存档.执行立即保存事务(() =>
        {
            // Each call returns false, so the chain goes on and all three are tried.
            里层 = 存档.执行立即保存事务(() => 快捷_货币.铜币 = 0, "里层失败") || 存档.立即保存() || 存档.强制保存并确认();
        }, null));

        Assert.False(里层);
        Assert.Equal(100, 快捷_货币.铜币);
        Assert.Equal(["当前正在结算，请稍后再试"], 环境.提示);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void 程序挂起或关闭时_没做完的事务作废_之前的改动落盘(bool 挂起)
    {
        快捷_货币.加铜币(1);
        // The transaction is left open on purpose, so pausing or closing has to discard the 50 and
        // keep the earlier coin.
        存档.开始立即保存事务();
        快捷_货币.扣铜币(50);
        if (挂起) App.Pause(true);
        else App.End();
        Assert.Equal(101, 磁盘上的铜币());
    }

    [Fact]
    public void 账号变了就停止读写_并退出程序()
    {
        string 原文 = File.ReadAllText(环境.路径("game_save.dat"));
        Assert.False(存档.执行立即保存事务(() =>
        {
            快捷_货币.扣铜币(50);
            存档.检测到账号变化并退出(null);
        }, "购买失败"));

        Assert.Equal((存档加载状态.失败锁定, null), (存档.加载状态, 存档.数据));
        Assert.Equal(["登录账号已发生变化，当前存档已停止读写"], 环境.提示);
        存档.标记数据变动();
        Assert.False(存档.强制保存());
        Assert.True(App.Running);
        // The exit is delayed: the program still runs right after the change and has stopped 1.2
        // seconds later.
        环境.经过(1.2);
        Assert.False(App.Running);
        Assert.Equal(原文, File.ReadAllText(环境.路径("game_save.dat")));
    }

    [Fact]
    public void 退出登录前先存好_存不成就不退()
    {
        快捷_货币.加铜币(1);
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        Assert.False(存档.准备账号退出(out string? 错误));
        Assert.Equal("当前进度保存失败，已取消退出账号，请稍后重试", 错误);

        Disk.BeforeStep = null;
        Assert.True(存档.准备账号退出(out _));
        Assert.Equal(101, 磁盘上的铜币());
    }
}
