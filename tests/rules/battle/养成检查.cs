/*
 * Checks how growth sources in the save add up on a battle character. Each test writes the save
 * tree directly, builds a new 战斗角色 and lets 计算所有养成属性加成 read the tree. The source summary is static
 * and reads the same current save, so it shows whatever the test wrote last.
 */
namespace 青砚山.检查;

public sealed class 养成检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 游戏数据 树;

    public 养成检查() => 树 = 环境.启动().数据!;

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 妖灵和丹药加进主角_生命是满的()
    {
        锁妖塔类 妖灵 = 锁妖塔表.全部.First(妖灵 => 妖灵.属性列表.Any(项 => 项.属性类型 == 属性列表.生命值));
        丹药配置类 丹药 = 丹药表.全部.First(丹药 => 丹药.属性列表.Any(项 => 项.属性类型 == 属性列表.生命值));
        float 每只 = 妖灵.属性列表.Single(项 => 项.属性类型 == 属性列表.生命值).属性数值;
        float 每颗 = 丹药.属性列表.Single(项 => 项.属性类型 == 属性列表.生命值).属性数值;
        // Two above the limit count only up to the limit, and the unknown ID 999_999 adds nothing.
        树.锁妖塔.已拥有 = [new() { id = 妖灵.id, 数量 = 妖灵.数量上限 + 2 }, new() { id = 999_999, 数量 = 1 }];
        树.丹药.已使用 = [new() { 物品ID = 丹药.物品ID, 使用次数 = 3 }];
        树.灵兽.灵兽列表 = [new() { 灵兽ID = 1, 技能列表 = [56, 53] }];
        // Starting equipment would add a source of its own and break the exact list of keys below.
        树.装备.各部位装备.Clear();

        var 主角 = new 战斗角色("主角");
        主角.计算所有养成属性加成();
        Dictionary<string, Dictionary<属性列表, double>> 来源 = 战斗角色.获取养成属性来源汇总();

        Assert.Equal(战斗数值.量化(每只 * 妖灵.数量上限 + 每颗 * 3), 主角.最大生命);
        Assert.Equal(主角.返回当前核心属性(属性.最大生命值), 主角.当前生命);
        Assert.Equal(0.5f, 主角.物理暴击伤害);
        Assert.Equal(["锁妖塔妖灵", "丹药", "宠物技能"], 来源.Keys);
        Assert.Equal(16000, 来源["宠物技能"][属性列表.生命值]);
    }

    [Fact]
    public void 身上的装备连同强化和词缀加进主角()
    {
        var 武器 = new 装备实例(装备类型.武器, 等级: 1) { 强化次数 = 5, 剩余强化次数 = 2 };
        武器.可洗练词缀[2] = new(属性列表.物理攻击, 7, 品质等级.T1);
        // Places follow the equipment list index: weapon first, shoes fourth. Empty places are
        // null and must be passed over.
        树.装备.各部位装备 = [武器, null, null, new(装备类型.鞋子, 等级: 10) { 基础属性倍率 = 1 }, null, null];

        var 主角 = new 战斗角色("主角");
        主角.计算所有养成属性加成();

        // Five enhancements with two left means three were made, each multiplying by 1.02 and
        // adding 50: 40, 90.8, 142.616, 195.468. The affix adds 7, and 202.468 rounds to 202.
        Assert.Equal((long)Math.Round(((40 * 1.02 + 50) * 1.02 + 50) * 1.02 + 50 + 7), 主角.物理攻击);
        Assert.Equal(10486, 主角.最大生命);
    }

    [Fact]
    public void 凑成的套装加属性_也给特效()
    {
        Assert.Equal(0.15f, 穿齐(套装类型.永恒万蛊).套装造成伤害触发中毒概率);
        Assert.Equal(0.15f, 穿齐(套装类型.永恒焚天).套装造成伤害触发灼烧概率);
        Assert.Equal(0.08f, 穿齐(套装类型.武师的拳头).套装普攻额外攻击概率);
        战斗角色 主角 = 穿齐(套装类型.永恒霜天);
        Assert.Equal((8, 0.03f, 0), (主角.法术攻击百分比, 主角.套装造成伤害触发冻结概率, 主角.套装普攻额外攻击概率));
        // The last 穿齐 left this set in the save, which is why the summary shows it.
        Assert.Equal(6000, 战斗角色.获取养成属性来源汇总()["装备套装"][属性列表.法术攻击]);

        战斗角色 穿齐(套装类型 套装)
        {
            // Sorting by list index matters, because the save finds a piece's slot by its position
            // in this array.
            树.装备.各部位装备 = [.. Enum.GetValues<装备类型>().OrderBy(装备数据.装备类型转列表索引)
                .Select(部位 => new 装备实例(部位, 等级: 1) { 品质 = 装备品质.套装, 套装词缀 = new(套装, 2) })];
            var 主角 = new 战斗角色("主角");
            主角.计算所有养成属性加成();
            return 主角;
        }
    }

    [Fact]
    public void 每种养成属性都有去处()
    {
        foreach (属性列表 种类 in Enum.GetValues<属性列表>().Where(种类 => 种类 != 属性列表.速度百分比))
        {
            var 主角 = new 战斗角色("主角");
            主角.增加养成属性(种类, 3);
            // Compares each writable long or float property with that of an untouched character,
            // so a bonus landing in a second place fails too. Current life is left out because it
            // follows maximum life.
            IEnumerable<string> 变了 = typeof(战斗角色).GetProperties()
                .Where(字段 => 字段.CanWrite && (字段.PropertyType == typeof(long) || 字段.PropertyType == typeof(float)))
                .Where(字段 => Convert.ToDouble(字段.GetValue(主角)) != Convert.ToDouble(字段.GetValue(new 战斗角色("主角"))))
                .Select(字段 => 字段.Name).Except([nameof(战斗角色.当前生命)]);
            // Most attributes share their name with the property they raise; a new one that
            // doesn't needs its own arm here.
            string 名称 = 种类 switch
            {
                属性列表.生命值 => nameof(战斗角色.最大生命),
                属性列表.每次触发灼烧时灼烧 => nameof(战斗角色.触发灼烧),
                属性列表.每次触发中毒时中毒 => nameof(战斗角色.触发中毒),
                属性列表.每受到4次伤害灼烧 => nameof(战斗角色.受伤灼烧),
                属性列表.每受到4次伤害中毒 => nameof(战斗角色.受伤中毒),
                _ => 种类.ToString(),
            };
            Assert.Equal([名称], 变了);
        }
    }
}
