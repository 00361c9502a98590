/*
 * Runs the real recipes through batch crafting and checks that costs, products, experience and
 * records change together or not at all. 备齐 grants exactly the cost of a chosen number of crafts
 * through the normal reward path, so currencies and items are both covered. Messages are read from
 * 环境.提示.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山.检查;

public sealed class 物品合成检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 存档系统 存档;

    public 物品合成检查() => 存档 = 环境.启动();

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// Single throws unless exactly one recipe makes the product, so ambiguous IDs fail loudly.
    /// </summary>
    static 合成配方 配方(int 产出ID) => 物品合成系统.获取炼丹配方().Concat(物品合成系统.获取合成配方()).Single(配方 => 配方.产出ID == 产出ID);

    /// <summary>恰好够做这么多次。</summary>
    static void 备齐(合成配方 配方, int 次数) => 奖励发放.发放(配方.各项消耗.Select(项 => new 奖励数据(项.类型, 项.数量 * 次数, 项.物品ID)));

    [Fact]
    public void 每份配方都恰好用完材料_只有炼丹长本事()
    {
        foreach (合成配方 配方 in 物品合成系统.获取合成配方().Concat(物品合成系统.获取炼丹配方()))
        {
            快捷_物品.清空所有物品();
            备齐(配方, 3);
            Assert.Equal(3, 物品合成系统.计算可合成上限(配方));
            // Experience carries over from one recipe to the next, so only the difference is
            // compared.
            int 经验 = 快捷_丹药.获取炼丹经验();

            Assert.True(物品合成系统.执行批量合成(配方, 3), $"{配方.产出ID}");

            Assert.Equal((配方.产出ID, 3), (快捷_物品.所有背包物品.Single().ID, 快捷_物品.获取物品数量(配方.产出ID)));
            Assert.All(配方.各项消耗, static 项 => Assert.Equal(0, 项.持有));
            Assert.Equal(配方.炼丹经验 * 3, 快捷_丹药.获取炼丹经验() - 经验);
            Assert.Equal(配方.是丹方 ? 3 : 0, 快捷_丹药.获取炼制次数(配方.产出ID));
            Assert.Equal(配方.是丹方, 存档.数据!.成就.已合成物品ID列表.Contains(配方.产出ID));
        }
        存档核对.完好();
    }

    [Fact]
    public void 炼到次数长属性_炼得多收益高()
    {
        备齐(配方(天极丹), 50);
        Assert.True(物品合成系统.执行批量合成(配方(天极丹), 50));
        Assert.Equal("炼制成功！获得 天极丹 x50", 环境.提示[^1]);

        Dictionary<属性列表, double> 加成 = 养成来源.全部.Single(static 来源 => 来源.名称 == "炼丹").汇总();
        // No pill is taken here, so these attributes come from having refined it 50 times.
        Assert.Equal((1000, 370), (加成[属性列表.物理攻击], 加成[属性列表.法术攻击]));
        Assert.Equal((4, 0.2f), (快捷_丹药.获取炼丹等级(), 快捷_丹药.获取铜币加成()));
    }

    [Fact]
    public void 缺什么说什么_存不下就都还在()
    {
        备齐(配方(天极丹), 2);
        快捷_物品.扣除物品(石皮藤, 1);
        快捷_货币.扣铜币(1);
        Assert.False(物品合成系统.执行批量合成(配方(天极丹), 2));
        // Two crafts need 6 and 2,000,000; removing one of each gives a message that names both
        // shortages at once.
        Assert.Equal(["炼制失败，缺少：石皮藤（需要6，持有5）、铜币（需要2000000，持有1999999）"], 环境.提示);
        Assert.Equal(6, 快捷_物品.获取物品数量(赤芒草));

        Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
        // The remaining stock still covers one craft, so this attempt gets past the shortage check
        // and fails on saving.
        Assert.False(物品合成系统.执行批量合成(配方(天极丹), 1));
        Disk.BeforeStep = null;
        Assert.Equal("炼制失败，材料、货币和产物未发生变化", 环境.提示[^1]);
        Assert.Equal((6, 0, 0), (快捷_物品.获取物品数量(赤芒草), 快捷_物品.获取物品数量(天极丹), 快捷_丹药.获取炼制次数(天极丹)));
        存档核对.完好();
    }
}
