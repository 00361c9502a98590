/*
 * Rerolls one open affix slot in two steps. 尝试生成洗练候选 takes payment, counts the reroll and returns
 * candidates. 应用洗练候选 later puts the chosen one into the slot, checking it against the item as it
 * then is. Candidates are not stored on the item, so the caller must hold them.
 */
using Ink;

namespace 青砚山;

/// <summary>洗练：付钱掷出几条候选，玩家选一条换进槽里，或都不要。</summary>
public sealed partial class 装备实例
{
    const int 免洗练石次数 = 5;

    /// <summary>付了钱，候选出来了。</summary>
    public static event Action? 已洗练;
    public static event Action? 已换上词缀;

    /// <summary>洗一次贵两成。</summary>
    public long 获取洗练铜币消耗()
    {
        int 倍率 = 装备生成器.获取品质倍率(品质);
        // Tier 10 with 倍率 2 costs 100 * 4 * 50 = 20000 at first and 24000 after one reroll.
        return Math.Max(1, (long)Math.Round((double)当前等级 * 当前等级 * 倍率 * 倍率 * 50 * Math.Pow(1.2, 洗练次数)));
    }

    /// <summary>
    /// The first five rerolls need no stone, the sixth and later ones need one.
    /// </summary>
    public int 获取洗练石消耗() => 洗练次数 >= 免洗练石次数 ? 1 : 0;

    public bool 可洗练(int 槽位) => 槽位 >= 0 && 槽位 < 装备生成器.获取可洗练词缀数量(品质);

    /// <summary>候选为空就是没洗成，也没付钱；洗成了，不选也不退。</summary>
    public IReadOnlyList<词缀数据> 尝试生成洗练候选(int 槽位)
    {
        int 洗练石 = 获取洗练石消耗();
        long 铜币 = 获取洗练铜币消耗();
        // 扣铜币 takes the money, so it stands last: a closed slot or missing stones stop the
        // expression before payment.
        if (!可洗练(槽位) || 快捷_物品.获取物品数量(物品编号.洗练石) < 洗练石 || !快捷_货币.扣铜币(铜币)) return [];
        if (洗练石 > 0) 快捷_物品.扣除物品(物品编号.洗练石, 洗练石);

        洗练次数++;
        // The slot being rerolled is left out because its affix would be replaced.
        List<属性列表> 已有 = 获取当前词缀类型列表(槽位);
        // Each pick joins 已有, so candidates also limit one another. ToArray makes the rolls happen
        // once, here; a lazy sequence would roll again on each enumeration.
        词缀数据[] 候选 = Enumerable.Range(0, VIP.可洗练三条 ? 3 : 2).Select(_ => 随机新版词缀(已有, 同种上限: 2, 掷洗练成色)).ToArray();
        // No item is passed, since worn attributes change only when a candidate is applied.
        快捷_存档.存档.装备.确认改动();
        已洗练?.Invoke();
        return 候选;
    }

    public bool 应用洗练候选(int 槽位, 词缀数据 候选)
    {
        // Two others of the same kind already fill the limit, so a third is refused.
        if (!可洗练(槽位) || !装备配置库.是否可洗练(类型, 候选.属性类型) || 获取当前词缀类型列表(槽位).Count(种类 => 种类 == 候选.属性类型) > 1) return false;
        可洗练词缀[槽位] = 候选;
        快捷_存档.存档.装备.确认改动(this);
        已换上词缀?.Invoke();
        return true;
    }

    /// <summary>固定的和洗练的都算。</summary>
    List<属性列表> 获取当前词缀类型列表(int 排除可洗练槽位) =>
        [.. 不可洗练词缀.Select(词缀 => 词缀.属性类型), .. 可洗练词缀.Where((词缀, 槽) => 词缀 != null && 槽 != 排除可洗练槽位).Select(词缀 => 词缀!.Value.属性类型)];

    /// <summary>绿蓝紫各二成六，橙一成五，红七分；每色占区间的五分之一。</summary>
    static (float 位置, 品质等级 成色) 掷洗练成色()
    {
        // A roll of 80 falls under 93 and gives 档 3, whose position lies between 0.6 and 0.8.
        int 档 = Dice.Rules.Int(0, 100) switch { < 26 => 0, < 52 => 1, < 78 => 2, < 93 => 3, _ => 4 };
        // Adding 档 relies on the five reroll grades being consecutive from 洗练绿.
        return (Dice.Rules.Float(档 / 5f, (档 + 1) / 5f), 品质等级.洗练绿 + 档);
    }
}
