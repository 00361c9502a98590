/*
 * Records pills taken and crafted, and derives attributes, alchemy level and income bonuses from
 * those records. The two count methods find or create a record, add to it and call 记下改动, while
 * experience only marks the save as changed. Both attribute summaries are rebuilt from the records
 * on each call and share 累加.
 */
namespace 青砚山;

/// <summary>服过的和炼过的丹药，以及它们带来的属性、炼丹等级和加成。</summary>
public static class 快捷_丹药
{
    public static 丹药数据? 当前数据 => 存档系统.实例?.数据?.丹药;

    public static 丹药配置类? 获取配置(int 物品ID) => 丹药表.全部.FirstOrDefault(丹药 => 丹药.物品ID == 物品ID);

    public static int 获取使用次数(int 物品ID) => 当前数据?.已使用.Find(项 => 项.物品ID == 物品ID)?.使用次数 ?? 0;

    public static int 获取炼制次数(int 物品ID) => 当前数据?.已炼制.Find(项 => 项.物品ID == 物品ID)?.炼制次数 ?? 0;

    public static void 增加使用次数(int 物品ID, int 次数)
    {
        // Only items in the pill table count as taken, whereas 增加炼制次数 accepts any positive ID.
        if (次数 <= 0 || 获取配置(物品ID) == null || 当前数据 is not { } 数据) return;
        // The assignment inside Add gives 记录 its value when none was found, so both paths go on
        // with an object that is in the list.
        if (数据.已使用.Find(项 => 项.物品ID == 物品ID) is not { } 记录) 数据.已使用.Add(记录 = new() { 物品ID = 物品ID });
        记录.使用次数 = 战斗数值.饱和相加(记录.使用次数, 次数);
        数据.记下改动();
    }

    public static void 增加炼制次数(int 物品ID, int 次数)
    {
        if (次数 <= 0 || 物品ID <= 0 || 当前数据 is not { } 数据) return;
        if (数据.已炼制.Find(项 => 项.物品ID == 物品ID) is not { } 记录) 数据.已炼制.Add(记录 = new() { 物品ID = 物品ID });
        记录.炼制次数 = 战斗数值.饱和相加(记录.炼制次数, 次数);
        数据.记下改动();
    }

    /// <summary>服过几次就加几份。</summary>
    public static Dictionary<属性列表, float> 获取丹药属性汇总()
    {
        Dictionary<属性列表, float> 汇总 = [];
        // A record whose pill is not in the table adds nothing, since 累加 treats null as empty.
        foreach (存档丹药使用类 记录 in 当前数据?.已使用 ?? [])
            if (记录.使用次数 > 0) 累加(汇总, 获取配置(记录.物品ID)?.属性列表, 记录.使用次数);
        return 汇总;
    }

    /// <summary>炼制次数达到的每一档各加一份。</summary>
    public static Dictionary<属性列表, float> 获取丹药炼制属性汇总()
    {
        Dictionary<属性列表, float> 汇总 = [];
        // With tiers at 10, 50 and 100, 60 crafts earn the first two. A threshold below 1 counts
        // as 1, so a record with no crafts earns nothing.
        foreach (存档丹药炼制类 记录 in 当前数据?.已炼制 ?? [])
            foreach (丹药炼制档位 档位 in 丹药炼制属性配置表.根据物品ID获取(记录.物品ID)?.档位列表 ?? [])
                if (记录.炼制次数 >= Math.Max(1, 档位.炼制次数)) 累加(汇总, 档位.属性列表, 份数: 1);
        return 汇总;
    }

    public static int 获取炼丹经验() => Math.Max(0, 当前数据?.炼丹经验 ?? 0);

    /// <summary>炼丹经验不在认证码之内，所以不必重签。</summary>
    public static void 增加炼丹经验(int 经验)
    {
        if (经验 <= 0 || 当前数据 is not { } 数据) return;
        数据.炼丹经验 = 战斗数值.饱和相加(数据.炼丹经验, 经验);
        快捷_存档.标记数据变动();
    }

    public static int 获取炼丹等级() => 获取当前炼丹等级配置()?.等级 ?? 0;

    /// <summary>
    /// Picks the last row reached, so the table must run from low to high experience. Below the
    /// first row there is no level, and callers fall back to 0.
    /// </summary>
    static 炼丹等级配置? 获取当前炼丹等级配置() => 炼丹等级配置表.全部.LastOrDefault(行 => 获取炼丹经验() >= 行.经验);

    public static float 获取铜币加成() => 获取当前炼丹等级配置()?.铜币加成 ?? 0;
    public static float 获取异宝碎片加成() => 获取当前炼丹等级配置()?.异宝碎片加成 ?? 0;

    static void 累加(Dictionary<属性列表, float> 汇总, IEnumerable<丹药属性>? 属性, int 份数)
    {
        foreach (丹药属性 一项 in 属性 ?? [])
            汇总[一项.属性类型] = 汇总.GetValueOrDefault(一项.属性类型) + 一项.属性数值 * 份数;
    }
}
