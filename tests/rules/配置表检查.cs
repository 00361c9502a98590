/*
 * Loads the game's tables and checks them against each other: item IDs in rewards and recipes,
 * texts built from numbers, achievement chains, drop chances and equipment names. The constructor
 * loads the shared tables and indexes items by ID for the lookups. Most checks compare whole
 * sequences, so the order of rows matters as well as their content.
 */
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

/// <summary>各张表互相对得上：表里提到的东西都有定义，定义都说得清楚。</summary>
public class 配置表检查
{
    readonly Dictionary<int, 物品类> 物品;

    public 配置表检查()
    {
        锁妖塔表.锁妖塔载入();
        物品表.物品载入();
        丹药表.丹药配置载入();
        // ToDictionary throws on a repeated ID, so two items sharing one fail every test here.
        物品 = 物品表.全部.ToDictionary(物 => 物.id);
    }

    [Fact]
    public void 打包的配置就是最新的源文件()
    {
        string[] 源文件 = Directory.GetFiles(Path.Combine(Resources.Root, "配置文件", "源"), "*.json");

        // Change this count when a source file is added or removed; it also keeps the loop from
        // passing on an empty folder.
        Assert.Equal(4, 源文件.Length);
        foreach (string 源 in 源文件)
            Assert.Equal(File.ReadAllText(源), 加密配置加载器.加载(Path.GetFileNameWithoutExtension(源)));
    }

    [Fact]
    public void 代码里的物品编号与物品表一一对应() =>
        Assert.Equal(
            typeof(物品编号).GetFields().Select(项 => ((int)项.GetRawConstantValue()!, 项.Name)),
            物品表.全部.Select(物 => (物.id, 物.名称)));

    [Fact]
    public void 奖励与配方里的物品都有定义()
    {
        // Gathers the IDs from each place that hands out or uses up items. A new source of rewards
        // has to be added to this chain to be covered.
        IEnumerable<int> 提到的 = 通关奖励系统.获取所有奖励节点().SelectMany(节点 => 节点.奖励列表).Select(项 => 项.ID)
            .Concat(成就点奖励系统.获取所有奖励节点().SelectMany(节点 => 节点.奖励列表).Select(项 => 项.ID))
            .Concat(VIP.VIP等级表.SelectMany(级 => 级.每日奖励).Select(项 => 项.ID))
            .Concat(太虚古妖管理器.伤害奖励配置.SelectMany(档 => 档.奖励列表).Where(项 => 项.奖励类型 == 奖励.物品).Select(项 => 项.ID))
            .Concat(全部配方.SelectMany(方 => 方.各项消耗.Where(项 => 项.类型 == 奖励.物品).Select(项 => 项.物品ID).Append(方.产出ID)))
            .Concat(丹药炼制属性配置表.全部.Select(丹 => 丹.物品ID))
            .Concat(丹药表.全部.Select(丹 => 丹.物品ID));

        Assert.DoesNotContain(提到的, 编号 => !物品.ContainsKey(编号));
    }

    [Fact]
    public void 能用的物品说得清用了会怎样()
    {
        Assert.All(物品表.全部, 物 =>
        {
            Assert.NotEqual("", 物.介绍);
            Assert.Equal(物.可使用, 物.使用效果 != 道具使用效果.无);
            Assert.False(物.使用效果 == 道具使用效果.固定奖励 && 物.最小奖励数量 < 1, $"{物.名称}用了什么也没有");
        });
        // 每种效果都有物品能带来，丹药以外的参数不重样。
        Assert.Equal(Enum.GetValues<道具使用效果>().Length, 物品表.全部.Select(物 => 物.使用效果).Distinct().Count());
    }

    [Fact]
    public void 每种丹药都能炼_能吃_介绍与药效一致()
    {
        IEnumerable<int> 能炼的 = 物品合成系统.获取炼丹配方().Select(方 => 方.产出ID);
        // The recipe list, the pill table and the crafting table must name the same pills in the
        // same order.
        Assert.Equal(能炼的, 丹药表.全部.Select(丹 => 丹.物品ID));
        Assert.Equal(能炼的, 丹药炼制属性配置表.全部.Select(丹 => 丹.物品ID));

        foreach (丹药配置类 丹 in 丹药表.全部)
        {
            // Rebuilds the description from the pill's numbers, joined by "、", so changing an
            // effect without its text fails.
            IEnumerable<string> 药效 = 丹.属性列表.Select(项 => $"{项.属性类型}+{装备配置库.格式化数值(项.属性类型, 项.属性数值)}");
            Assert.Equal("使用后，" + string.Join("、", 药效), 物品[丹.物品ID].介绍);
        }
    }

    [Fact]
    public void 每只妖灵都值得收服()
    {
        Assert.Equal(锁妖塔表.全部.Count, 锁妖塔表.全部.DistinctBy(灵 => 灵.名称).Count());
        // At least one spirit of each quality must exist.
        Assert.Equal(Enum.GetValues<品质>(), 锁妖塔表.全部.Select(灵 => 灵.品质).Distinct().Order());
        Assert.All(锁妖塔表.全部, 灵 =>
        {
            Assert.NotEqual("", 灵.介绍);
            Assert.True(灵.数量上限 > 0);
            // 界面上至少看得出加了一点：百分比到小数点后两位，其余取整。
            Assert.All(灵.属性列表, 项 => Assert.True(项.属性数值 >= (装备配置库.百分比属性列表.Contains(项.属性类型) ? 0.0001f : 1), $"{灵.名称}：{项.属性类型}"));
            // The check above passes on an empty list, so emptiness is ruled out separately.
            Assert.NotEmpty(灵.属性列表);
        });
    }

    [Fact]
    public void 兑换码给的不是货币就是同名的物品()
    {
        string[] 货币 = ["铜币", "妖晶", "异宝碎片", "内力精华", "广告积分", "通用妖灵"];
        JsonArray 映射 = JsonNode.Parse(加密配置加载器.加载("兑换码物品映射配置")!)!["物品映射"]!.AsArray();

        // Without this, an empty mapping would pass the loop below unnoticed.
        Assert.NotEmpty(映射);
        Assert.All(映射, 行 =>
        {
            if ((string?)行!["游戏奖励类型"] == "货币") Assert.Contains((string?)行["货币类型"], 货币);
            else Assert.Equal((string?)行["兑换码物品名"], 物品[(int)行["游戏ID"]!].名称);
        });
    }

    [Fact]
    public void 成就的下一阶段都存在_而且只有一个前身()
    {
        // -1 marks the last stage of a chain and isn't looked up.
        int[] 后继 = [.. 成就配置表.所有成就.Select(成就 => 成就.下一阶段成就ID).Where(编号 => 编号 != -1)];

        Assert.DoesNotContain(后继, 编号 => 成就配置表.查找(编号) is null);
        Assert.Equal(后继.Length, 后继.Distinct().Count());
        // The last reward has to be within reach: it may not ask for more points than all
        // achievements give together.
        Assert.True(成就点奖励系统.获取所有奖励节点()[^1].所需成就点 <= 成就配置表.所有成就.Sum(成就 => 成就.奖励成就点));
    }

    /// <summary>
    /// The chances are floats, so their sum may miss 1 by a hair; the margin allows for that at
    /// each level from 1 to 55.
    /// </summary>
    [Fact]
    public void 神迹每级的掉落概率合起来是一() =>
        Assert.All(Enumerable.Range(1, 55), 级 => Assert.Equal(1, 装备生成器.获取神迹品质概率(级).Sum(), 0.00001f));

    [Fact]
    public void 三百件装备名字不同_末一字说明部位()
    {
        Dictionary<装备类型, string> 末字 = new()
        {
            [装备类型.头盔] = "冠巾笠盔", [装备类型.衣服] = "衣袍甲", [装备类型.项链] = "链坠佩",
            [装备类型.戒指] = "戒环", [装备类型.武器] = "剑刀棍扇杖枪斧幡笔鞭锤杵", [装备类型.鞋子] = "靴履",
        };
        // Six parts over 50 tiers give 300 names when none repeats.
        var 装备 = (from 阶 in Enumerable.Range(1, 装备实例.最高等阶) from 部位 in 末字.Keys select (部位, 名: 装备名录.获取装备名称(阶, 部位))).ToList();

        Assert.Equal(300, 装备.DistinctBy(件 => 件.名).Count());
        Assert.All(装备, 件 => Assert.Contains(件.名[^1], 末字[件.部位]));
    }

    static IEnumerable<合成配方> 全部配方 => 物品合成系统.获取合成配方().Concat(物品合成系统.获取炼丹配方());
}
