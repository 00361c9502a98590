/*
 * Checks exchanging general spirits for tower spirits, breaking down the surplus, and what happens
 * when the limit is passed or a save fails. The property 现在 reads both balances together, so one
 * comparison shows that neither side moved alone.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 锁妖塔检查 : IDisposable
{
    readonly 存档环境 环境 = new();

    public 锁妖塔检查() => 环境.启动();

    public void Dispose() => 环境.Dispose();

    static 锁妖塔类 帝品妖灵 => 锁妖塔表.全部.First(static 妖灵 => 妖灵.品质 == 品质.帝品);

    static (long 通用妖灵, int 数量) 现在 => (快捷_货币.通用妖灵, 快捷_锁妖塔.获取锁妖塔数量(帝品妖灵.id));

    [Fact]
    public void 通用妖灵换到收满为止()
    {
        快捷_货币.通用妖灵 = 7999;
        Assert.False(快捷_锁妖塔.兑换(帝品妖灵));
        Assert.Equal(["通用妖灵不足！需要8000，当前只有7999"], 环境.提示);

        // Enough for the limit to end the loop rather than the money; the save is checked after
        // each exchange.
        快捷_货币.通用妖灵 = 1_000_000;
        while (快捷_锁妖塔.兑换(帝品妖灵)) 存档核对.完好();
        Assert.Equal((1_000_000 - 8000 * 帝品妖灵.数量上限, 帝品妖灵.数量上限), 现在);
    }

    [Fact]
    public void 只有超出上限的可以分解_退一半()
    {
        快捷_锁妖塔.添加锁妖塔(帝品妖灵.id, 帝品妖灵.数量上限);
        // Added directly, because 添加锁妖塔 would turn the surplus into general spirits at once. The
        // code has to be made again afterwards.
        快捷_锁妖塔.所有锁妖塔[0].数量 += 2;
        快捷_锁妖塔.当前数据!.更新集合认证码();
        while (快捷_锁妖塔.分解(帝品妖灵)) 存档核对.完好();
        // Each surplus one returns 4000, half its price of 8000, and breaking down stops at the
        // limit.
        Assert.Equal((2 * 4000, 帝品妖灵.数量上限), 现在);
    }

    [Fact]
    public void 存不下就什么也没变()
    {
        快捷_货币.通用妖灵 = 8000;
        Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
        Assert.False(快捷_锁妖塔.兑换(帝品妖灵));
        Disk.BeforeStep = null;
        Assert.Equal((8000, 0), 现在);
        Assert.Equal("兑换失败，通用妖灵和锁妖塔未发生变化", 环境.提示[^1]);
        存档核对.完好();
    }

    /// <summary>
    /// Two below the limit plus five is three over, and at 150 each that returns 450.
    /// </summary>
    [Theory]
    [InlineData(-2, 5, 0, 3)]
    [InlineData(0, 4, 0, 4)]
    [InlineData(-1, 1, 0, 0)]
    public void 妖灵满了分解成通用妖灵(int 离上限, long 添加, long 起始妖灵, int 溢出)
    {
        锁妖塔类 妖灵 = 锁妖塔表.全部.First(项 => 项.品质 == 品质.玄品);
        快捷_货币.通用妖灵 = 起始妖灵;
        if (妖灵.数量上限 + 离上限 > 0) 快捷_锁妖塔.添加锁妖塔(妖灵.id, 妖灵.数量上限 + 离上限);
        Assert.True(快捷_锁妖塔.添加锁妖塔(妖灵.id, 添加));
        Assert.Equal((妖灵.数量上限, 溢出 * 150), (快捷_锁妖塔.获取锁妖塔数量(妖灵.id), 快捷_货币.通用妖灵));

        Assert.False(快捷_锁妖塔.扣除锁妖塔(妖灵.id, 妖灵.数量上限 + 1));
        // Taking exactly all removes the entry instead of leaving a zero; one more than held was
        // refused just before.
        Assert.True(快捷_锁妖塔.扣除锁妖塔(妖灵.id, 妖灵.数量上限));
        Assert.Empty(快捷_锁妖塔.所有锁妖塔);
    }
}
