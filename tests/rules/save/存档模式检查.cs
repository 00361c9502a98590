/*
 * Checks that switching between encrypted and plain saves keeps the progress, and that the mode
 * file decides which one the next start uses.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 存档模式检查 : IDisposable
{
    readonly 存档环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 换成明文后接着玩_换不成就留在原模式()
    {
        存档系统 存档 = 环境.启动();
        快捷_货币.铜币 = 5;
        存档.切换加密模式(false);
        Assert.Contains("\"铜币\": 5", File.ReadAllText(环境.路径("game_save_plain.dat")));

        存档 = 环境.启动();
        Assert.Equal((false, 5), (存档.启用加密存档, 快捷_货币.铜币));
        // Only writing the mode file fails, so the switch must be undone and the next start must
        // stay plain.
        Disk.BeforeStep = 步 => { if (步.Contains("save_mode")) throw new IOException("磁盘已满"); };
        存档.切换加密模式(true);
        Disk.BeforeStep = null;
        Assert.Equal(["切换存档模式失败，已恢复原模式"], 环境.提示);
        Assert.False(环境.启动().启用加密存档);
    }

    [Theory]
    [InlineData(" false ", false)]
    [InlineData("no", true)]
    public void 模式文件只认真假(string 文本, bool 加密)
    {
        环境.启动();
        File.WriteAllText(环境.路径("save_mode.dat"), 文本);
        Assert.Equal(加密, 环境.启动().启用加密存档);
    }
}
