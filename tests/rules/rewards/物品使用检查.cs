/*
 * Uses items from the bag and compares what the player was shown with what the save gained. The
 * constructor captures each reward display in 看到的, replacing the previous one, so a check sees
 * only the latest use. The main test walks the whole item table and judges amounts through 拥有 and
 * quality through 品质对. The others cover pills, refused uses and a failed save, where items and
 * rewards must both be as before.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山.检查;

public sealed class 物品使用检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 存档系统 存档;
    List<奖励数据> 看到的 = [];

    public 物品使用检查()
    {
        Dice.Rules = new(7);
        存档 = 环境.启动();
        告诉玩家.显示奖励 = 奖励 => 看到的 = [.. 奖励!];
    }

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 每种道具给的都和说的一样()
    {
        // The offline rewards below are calculated for stage 40, so progress has to match.
        存档.数据!.通关到(40);
        const int 数量 = 20;
        // Pills raise attributes and give no reward list, so they are left to their own test.
        foreach (物品类 物品 in 物品表.全部.Where(物品 => 物品 is { 可使用: true, 使用效果: not 道具使用效果.丹药属性 }))
        {
            快捷_物品.添加物品(物品.id, 数量);
            // Writing to JSON and reading back gives a separate copy, so later changes to the live
            // save do not alter the "before" side.
            游戏数据 原来 = 存档Json.读入(存档Json.写出(存档.数据!))!;

            Assert.True(物品使用系统.使用物品(物品.id, 数量), 物品.名称);

            Assert.Equal(0, 快捷_物品.获取物品数量(物品.id));
            // Each shown amount must equal the real gain: an item stack going from 5 to 25 needs a
            // shown 20.
            Assert.All(看到的, 一份 => Assert.Equal(一份.数量, 拥有(存档.数据!, 一份) - 拥有(原来, 一份)));
            long 总数 = 看到的.Sum(一份 => 一份.数量);
            switch (物品.使用效果)
            {
                // Twenty uses must give 21 to 40 in total, so at least one use gave more than a
                // single piece.
                case 道具使用效果.随机锁妖塔: Assert.InRange(总数, 数量 + 1, 2 * 数量); break;
                case 道具使用效果.固定奖励: Assert.Equal(数量 * 物品.最小奖励数量, 总数); break;
                // The cast makes the multiplication run in long, so a large parameter cannot
                // overflow int.
                case 道具使用效果.神迹能量: Assert.Equal((long)数量 * 物品.使用参数, 总数); break;
                case 道具使用效果.离线铜币: Assert.Equal(数量 * 离线结算.计算道具收益(40, 物品.使用参数 * 60).铜币, 总数); break;
                case 道具使用效果.离线异宝碎片: Assert.Equal(数量 * 离线结算.计算道具收益(40, 物品.使用参数 * 60).异宝碎片, 总数); break;
                default: Assert.Equal(数量, 总数); break;
            }
            Assert.All(看到的.Where(static 一份 => 一份.奖励类型 == 奖励.灵兽), 一份 => Assert.Equal(物品.使用参数, 灵兽(存档.数据!, 一份.ID)!.技能列表.Count));
            Assert.All(看到的, 一份 => Assert.True(品质对(物品, 一份), $"{物品.名称} 给了 {一份}"));
        }
        存档核对.完好();
    }

    static 灵兽基类? 灵兽(游戏数据 树, int ID) => 树.灵兽.灵兽列表.Find(兽 => 兽.灵兽ID == ID);

    /// <summary>
    /// Gives the amount held for one reward, with 0 for something not owned. A learned skill counts
    /// as one book beyond its spares, so the first book moves the result from 0 to 1. An unlisted
    /// reward type gives -1 before and after, a gain of 0, which fails the comparison for any
    /// positive amount.
    /// </summary>
    static long 拥有(游戏数据 树, 奖励数据 一份) => 一份.奖励类型 switch
    {
        奖励.铜币 => 树.货币.铜币,
        奖励.妖晶 => 树.货币.妖晶,
        奖励.异宝碎片 => 树.货币.异宝碎片,
        奖励.神迹能量 => 树.货币.神迹能量,
        奖励.锁妖塔 => 树.锁妖塔.已拥有.Find(妖灵 => 妖灵.id == 一份.ID)?.数量 ?? 0,
        奖励.物品 => 树.物品.已拥有.Find(堆 => 堆.ID == 一份.ID)?.数量 ?? 0,
        奖励.灵兽 => 灵兽(树, 一份.ID) == null ? 0 : 1,
        奖励.灵兽技能书 => 树.灵兽技能书.获取技能书(一份.ID)?.技能数量 ?? 0,
        奖励.人物技能书 => 树.技能.获取技能(一份.ID) is { } 技能 ? 技能.技能数量 + 1 : 0,
        _ => -1,
    };

    /// <summary>按品质给的，品质没有错；神速只在商店里卖。</summary>
    static bool 品质对(物品类 物品, 奖励数据 一份) => 物品.使用效果 switch
    {
        道具使用效果.随机锁妖塔 => (int)快捷_锁妖塔.获取锁妖塔配置(一份.ID)!.品质 == 物品.使用参数,
        道具使用效果.随机技能书 => (int)技能表.查找(一份.ID)!.技能品质 == 物品.使用参数 && 一份.ID != 技能数据.商店专属神速技能ID,
        道具使用效果.随机灵兽技能书 => (int)灵兽技能名录.根据ID获得技能数据(一份.ID)!.技能品质 == 物品.使用参数,
        道具使用效果.随机炼丹材料 => (int)快捷_物品.获取物品配置(一份.ID)!.品质 == 物品.使用参数,
        道具使用效果.随机附魔石 => 快捷_物品.获取物品配置(一份.ID)!.名称.EndsWith("附魔石"),
        _ => true,
    };

    [Fact]
    public void 丹药服几枚长几份()
    {
        快捷_物品.添加物品(天极丹, 7);
        Assert.True(物品使用系统.使用物品(天极丹, 5));

        // Five of the seven pills are used, leaving 2 in the bag and 5 on the use counter.
        Assert.Equal((2, 5), (快捷_物品.获取物品数量(天极丹), 快捷_丹药.获取使用次数(天极丹)));
        Assert.Equal(["物理攻击+50、法术攻击+20"], 环境.提示);
        // The notice states the total for all five pills, and the attribute source must add up to
        // the same 50.
        Assert.Equal(50, 养成来源.全部.Single(static 来源 => 来源.名称 == "丹药").汇总()[属性列表.物理攻击]);
        存档核对.完好();
    }

    [Theory]
    [InlineData(小铜币袋子, 1, 1)] // 一关也没有通过
    [InlineData(凡品技能书, 1, 2)] // 不够
    [InlineData(强化石, 1, 1)] // 不是用的
    [InlineData(9999, 1, 1)] // 没有这种物品
    public void 用不了的一个也不少(int 物品ID, int 有, int 用)
    {
        快捷_物品.添加物品(物品ID, 有);
        // The stock is read back after adding, since an unknown ID such as 9999 may not have been
        // stored at all.
        int 原有 = 快捷_物品.获取物品数量(物品ID);
        Assert.False(物品使用系统.使用物品(物品ID, 用));
        Assert.Equal(原有, 快捷_物品.获取物品数量(物品ID));
        Assert.Empty(看到的);
    }

    [Fact]
    public void 存不下就像没有用过()
    {
        快捷_物品.添加物品(三技能灵兽蛋, 2);
        Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
        Assert.False(物品使用系统.使用物品(三技能灵兽蛋, 2));
        Disk.BeforeStep = null;

        Assert.Equal("使用道具失败：三技能灵兽蛋，操作已撤销", 环境.提示[^1]);
        Assert.Equal(2, 快捷_物品.获取物品数量(三技能灵兽蛋));
        Assert.Empty(存档.数据!.灵兽.灵兽列表);
        // Read after the failed attempt, so the next use must raise it by exactly one for both
        // eggs together.
        int 改动次数 = 存档.数据.灵兽.改动次数;
        Assert.True(物品使用系统.使用物品(三技能灵兽蛋, 2));
        Assert.Equal((2, 改动次数 + 1), (存档.数据.灵兽.灵兽列表.Count, 存档.数据.灵兽.改动次数)); // 一窝只签一次名，孵一千只也不停顿
    }
}
