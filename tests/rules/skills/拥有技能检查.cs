/*
 * Checks how skill books are gained, spent, taken apart and carried into the battle ring, on a
 * real save tree started by 存档环境. 拥有 puts a skill at a chosen level and count, and the tests then
 * call the game's own methods on it. Dispose checks the whole save after each test, so an
 * operation that leaves a stale integrity code fails even if its own numbers are right.
 */
namespace 青砚山.检查;

public sealed class 拥有技能检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 游戏数据 树;

    public 拥有技能检查() => 树 = 环境.启动().数据!;

    public void Dispose()
    {
        // Must come before the environment closes, because it reads the running save system.
        存档核对.完好();
        环境.Dispose();
    }

    存档技能类 拥有(int 技能ID, int 等级, int 书)
    {
        存档技能类 技能 = 树.技能.添加指定技能(技能ID, 1)!;
        (技能.技能等级, 技能.技能数量) = (等级, 书);
        // Level and count were written directly, so the collection's code no longer matches them;
        // without this the later save checks would fail.
        树.技能.更新集合认证码();
        return 技能;
    }

    /// <summary>书和石都是升级前的数目；不够时什么也不花。</summary>
    [Theory]
    [InlineData(3001, 4, 10, 0, false)]
    [InlineData(3001, 4, 9, 5, false)]
    [InlineData(3001, 4, 10, 1, true)]
    [InlineData(1001, 14, 140, 0, false)]
    [InlineData(1001, 14, 140, 1, true)]
    [InlineData(1001, 19, 250, 0, true)]
    [InlineData(4001, 19, 120, 5, true)]
    [InlineData(2001, 20, 999, 9, false)]
    public void 升级花书_过坎还花破限石(int 技能ID, int 等级, int 书, int 石, bool 成功)
    {
        存档技能类 技能 = 拥有(技能ID, 等级, 书);
        快捷_物品.添加物品(物品编号.破限石, 石);
        // The costs depend on the level, so they are read before the upgrade changes it.
        int 要石 = 技能.升阶所需破限石(), 要书 = 技能.升级所需数量();

        存档核对.完好();
        Assert.Equal((成功, 成功), (技能.是否可升级(), 技能数据.存在可升级技能()));
        Assert.Equal(成功, 技能.升级技能());
        Assert.Equal(成功 ? (等级 + 1, 书 - 要书, 石 - 要石) : (等级, 书, 石), (技能.技能等级, 技能.技能数量, 快捷_物品.获取物品数量(物品编号.破限石)));
    }

    [Theory]
    [InlineData(1001, 1544, 1)]
    [InlineData(2001, 1544, 2)]
    [InlineData(3001, 820, 5)]
    [InlineData(4001, 820, 14)]
    public void 从一级到满级一共要多少(int 技能ID, int 书, int 石)
    {
        // Adds up the cost at each level from 1 to 20, with whatever level 20 itself reports
        // included.
        var 各级 = Enumerable.Range(1, 20).Select(等级 => new 存档技能类(技能ID, 等级, 0)).ToList();
        Assert.Equal((书, 石), (各级.Sum(技能 => 技能.升级所需数量()), 各级.Sum(技能 => 技能.升阶所需破限石())));
    }

    [Theory]
    [InlineData(1001, 0, 10)]
    [InlineData(1001, 10, 12)]
    [InlineData(2001, 30, 70)]
    [InlineData(3001, 300, 1600)]
    [InlineData(4001, 30, 3500)]
    public void 分解一本得多少内力精华(int 技能ID, int VIP经验, int 精华)
    {
        树.通用.VIP经验 = VIP经验;
        Assert.Equal(精华, new 存档技能类(技能ID, 1, 1).分级获得数量());
    }

    [Fact]
    public void 第一本是技能本身_只有多出来的能拿走()
    {
        存档技能类 技能 = 树.技能.添加指定技能(1001, 5)!;
        // Five books make one skill at level 1 and four spares, so removing five is refused and
        // removing four works.
        Assert.Equal((1, 4), (技能.技能等级, 技能.技能数量));
        Assert.False(树.技能.删除指定技能(1001, 5));
        Assert.True(树.技能.删除指定技能(1001, 4));
        Assert.Same(技能, 树.技能.添加指定技能(1001, int.MaxValue));
        // Adding to a full count stays at the maximum instead of overflowing to a negative number.
        Assert.Equal(int.MaxValue, 树.技能.添加指定技能(1001, 9)!.技能数量);
        Assert.Null(树.技能.添加指定技能(999, 1));
    }

    [Fact]
    public void 不可能的数目改正后仍能读档()
    {
        拥有(1001, 等级: 0, 书: -3);
        Assert.NotEmpty(树.技能.集合认证码!);
        树.技能.刷新技能文本缓存();
        Assert.Equal((1, 0), (树.技能.获取技能(1001)!.技能等级, 树.技能.获取技能(1001)!.技能数量));
    }

    [Fact]
    public void 带技能进战斗环_换位置_卸下()
    {
        foreach (int 技能ID in new[] { 2001, 2002 }) 树.技能.添加指定技能(技能ID, 1);
        (技能基类 甲, 技能基类 乙, 技能基类 神速) = (技能表.查找(2001)!, 技能表.查找(2002)!, 技能表.查找(1077)!);

        // Putting 甲 into slot 7, where 乙 sits, swaps them: 乙 ends up in slot 2.
        Assert.True(树.携带技能(甲, 2) && 树.携带技能(乙, 7) && 树.携带技能(甲, 7));
        Assert.False(树.携带技能(甲, 1) || 树.携带技能(甲, 6) || 树.携带技能(甲, 11) || 树.携带技能(神速, 2));
        Assert.True(树.携带技能(神速, 6));
        Assert.Equal([1077, 2002, 0, 0, 0, 1077, 2001, 0, 0, 0], Enumerable.Range(1, 10).Select(格 => 战斗环.根据格子名称对标技能($"{格}")));
        // Indexes aren't slot numbers: slot 2 is index 1, but slot 7 is index 10 and slot 6 is
        // index 11.
        Assert.Equal([1077, 2002, 0, 0, 0, 0, 0, 0, 0, 0, 2001, 1077, 0], Enumerable.Range(0, 13).Select(战斗环.根据下标对标技能));
        Assert.Equal((-1, 0), (战斗环.根据格子名称对标技能("9999"), 战斗环.根据格子名称对标技能("11")));

        存档核对.完好();
        Assert.True(树.技能已携带(2001) && 树.卸下技能(2001));
        Assert.False(树.卸下技能(2001) || 树.卸下技能(1077) || 树.技能已携带(2001));
    }
}
