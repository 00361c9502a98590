/*
 * Works on a freshly started save for each test, changing amounts through the static 快捷 helpers
 * and checking them there or directly in the save tree 树. The cases concentrate on the edges:
 * refused deductions, caps on large numbers and level thresholds.
 */
namespace 青砚山.检查;

/// <summary>手里有多少：货币、物品和丹药怎样增减。</summary>
public sealed class 存量检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 游戏数据 树;

    public 存量检查() => 树 = 环境.启动().数据!;

    public void Dispose() => 环境.Dispose();

    [Theory]
    [InlineData(100, 0, false, 100)]
    [InlineData(100, -5, false, 100)]
    [InlineData(100, 101, false, 100)]
    [InlineData(100, 100, true, 0)]
    public void 扣货币(long 现有, long 数量, bool 扣得成, long 剩余)
    {
        快捷_货币.妖晶 = 现有;
        // Tuple parts are evaluated left to right, so the deduction happens before the balance is
        // read. Zero and negative amounts are refused as well as too large ones.
        Assert.Equal((扣得成, 剩余), (快捷_货币.扣妖晶(数量), 快捷_货币.妖晶));
    }

    [Fact]
    public void 加到头为止_屏幕上的数字跟着变()
    {
        var 显示 = (名称: "", 余额: 0L);
        快捷_货币.余额已变 += (名称, 余额) => 显示 = (名称, 余额);
        快捷_货币.铜币 = long.MaxValue - 500;
        快捷_货币.加铜币(1000);
        // The sum would overflow, so the balance stops at the maximum, and the event reports the
        // capped value.
        Assert.Equal(("铜币", long.MaxValue), 显示);
    }

    [Theory]
    [InlineData(7, true, new long[] { 5, 3 })]
    [InlineData(15, true, new long[0])]
    [InlineData(16, false, new long[] { 5, 5, 5 })]
    public void 物品从最后一堆扣起_不够就不动(long 数量, bool 扣得成, long[] 剩下各堆)
    {
        int 物品ID = 物品表.全部[0].id;
        树.物品.已拥有 = [.. Enumerable.Range(0, 3).Select(_ => new 存档物品类 { ID = 物品ID, 数量 = 5 })];
        // Taking 7 from 5, 5, 5 removes the last pile and leaves 3 in the middle one. 16 exceeds
        // the total of 15, so no pile is touched.
        Assert.Equal(扣得成, 快捷_物品.扣除物品(物品ID, 数量));
        Assert.Equal(剩下各堆, 树.物品.已拥有.Select(堆 => 堆.数量));
    }

    [Fact]
    public void 超过三十二位的存量也花得掉()
    {
        int 物品ID = 物品表.全部[0].id;
        快捷_物品.添加物品(物品ID, 3_000_000_000);
        // The reported count is capped at the int limit while the save keeps the full
        // 3,000,000,000; deduction works on the stored amount.
        Assert.Equal(int.MaxValue, 快捷_物品.获取物品数量(物品ID));
        Assert.True(快捷_物品.扣除物品(物品ID, 2_500_000_000));
        Assert.Equal(500_000_000, 快捷_物品.获取物品数量(物品ID));
        Assert.False(快捷_物品.添加物品(-1, 1));
    }

    [Fact]
    public void 丹药按次数加属性_炼制按档位加属性()
    {
        丹药配置类 丹药 = 丹药表.全部.First(项 => 项.属性列表.Count > 0 && 丹药炼制属性配置表.根据物品ID获取(项.物品ID) != null);
        快捷_丹药.增加使用次数(丹药.物品ID, 4);
        丹药属性 属性 = 丹药.属性列表[0];
        // A pill may list the same attribute more than once, so matching entries are summed before
        // comparing.
        Assert.Equal(丹药.属性列表.Where(项 => 项.属性类型 == 属性.属性类型).Sum(项 => 项.属性数值 * 4), 快捷_丹药.获取丹药属性汇总()[属性.属性类型]);

        快捷_丹药.增加炼制次数(丹药.物品ID, 12);
        IReadOnlyList<丹药炼制档位> 档位 = 丹药炼制属性配置表.根据物品ID获取(丹药.物品ID)!.档位列表;
        属性列表 类型 = 档位[0].属性列表[0].属性类型;
        // Twelve refinements reach the first two tiers, whose values add up rather than replace
        // each other.
        Assert.Equal(档位.Take(2).Sum(档 => 档.属性列表.First(项 => 项.属性类型 == 类型).属性数值), 快捷_丹药.获取丹药炼制属性汇总()[类型]);

        快捷_丹药.增加使用次数(丹药.物品ID, int.MaxValue);
        // Four uses were already recorded, so the counter stops at the maximum instead of
        // wrapping. The unknown ID that follows adds no record.
        Assert.Equal(int.MaxValue, 快捷_丹药.获取使用次数(丹药.物品ID));
        快捷_丹药.增加使用次数(-7, 1);
        Assert.Single(树.丹药.已使用);
    }

    [Theory]
    [InlineData(4, 0, 0f)]
    [InlineData(5, 1, 0.05f)]
    [InlineData(99, 3, 0.15f)]
    [InlineData(int.MaxValue, 12, 1.5f)]
    public void 炼丹等级看经验(int 经验, int 等级, float 加成)
    {
        快捷_丹药.增加炼丹经验(经验);
        Assert.Equal((等级, 加成), (快捷_丹药.获取炼丹等级(), 快捷_丹药.获取铜币加成()));
    }
}
