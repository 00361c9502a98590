/*
 * Holds the player's rules for what to break down and applies them to drops and backpack items.
 * 是否分解 judges one item, 各条规则 words the active rules, and the 切换 methods flip single entries. 确保默认值
 * must run before judging, because a slot without kept kinds has its unlocked ordinary items
 * broken down.
 */
namespace 青砚山;

/// <summary>掉落与一键分解时，哪些装备留下。</summary>
public sealed class 装备保留设置
{
    /// <summary>这一等阶及以下的分解，0 为不限。</summary>
    public int 分解等阶上限 { get; set; }
    /// <summary>强化次数不超过它的分解，-1 为不限。</summary>
    public int 分解强化次数上限 { get; set; } = -1;
    /// <summary>
    /// How many fixed affixes must be of a kept kind; 0 switches this count off.
    /// </summary>
    public int 最低固定词条数量 { get; set; } = 1;
    public List<装备品质> 分解品质 { get; set; } = [];
    public List<装备部位保留词条设置> 部位词条设置 { get; set; } = [];

    /// <summary>每个部位都有一条设置；没有设过的，凡是可洗练的词条都留。</summary>
    public void 确保默认值()
    {
        分解等阶上限 = Math.Max(0, 分解等阶上限);
        分解强化次数上限 = Math.Max(-1, 分解强化次数上限);
        最低固定词条数量 = Math.Max(0, 最低固定词条数量);
        分解品质 ??= [];
        部位词条设置 ??= [];
        foreach (装备类型 部位 in Enum.GetValues<装备类型>())
        {
            装备部位保留词条设置? 设置 = 部位词条设置.Find(设置 => 设置?.装备类型 == 部位);
            if (设置 == null) 部位词条设置.Add(设置 = new() { 装备类型 = 部位 });
            // Only null is filled in. An empty list is a choice already made and stays empty.
            设置.保留词条 ??= [.. 装备配置库.获取可洗练属性列表(部位)];
        }
    }

    /// <summary>锁定的总留着；套装只有连套装也要分解时才看别的条件。</summary>
    public bool 是否分解(装备实例 装备)
    {
        if (装备.已锁定) return false;
        bool 套装 = 装备.品质 == 装备品质.套装;
        if (套装 && !分解品质.Contains(装备品质.套装)) return false;

        // One matching rule is enough. With 最低固定词条数量 at 2, an item with three fixed affixes of
        // which one is kept gives 1 < 2 and is broken down.
        return 装备.当前等级 <= 分解等阶上限
            || 装备.强化次数 <= 分解强化次数上限
            || !套装 && 分解品质.Contains(装备.品质)
            || 获取保留词条(装备.类型) is not { Count: > 0 } 保留词条
            || 装备.不可洗练词缀.Count(词缀 => 保留词条.Contains(词缀.属性类型)) < 最低固定词条数量;
    }

    /// <summary>正管着掉落的各条，写给玩家看，难得的品质在前。什么也不分解，就一条也没有。</summary>
    public IEnumerable<string> 各条规则()
    {
        // 套装 is left out, since choosing it only opens set items to the other rules.
        foreach (装备品质 品质 in 分解品质.Where(品质 => 品质 != 装备品质.套装).OrderDescending()) yield return $"{品质}";
        if (分解等阶上限 > 0) yield return $"{分解等阶上限}阶以内";
        if (分解强化次数上限 >= 0) yield return $"可强化{分解强化次数上限}次以内";
        // Worded only when stricter than the defaults: dropped items have at least one fixed affix
        // of a rerollable kind, so needing one with all kinds kept rejects none of them.
        if (最低固定词条数量 > 1 || Enum.GetValues<装备类型>().Any(部位 => 装备配置库.获取可洗练属性列表(部位).Any(词条 => !获取保留词条(部位).Contains(词条)))) yield return "词缀不合";
    }

    /// <summary>
    /// Hands out the stored list itself, so later toggles show through it; an unknown slot or null
    /// list gives an empty one.
    /// </summary>
    public IReadOnlyList<属性列表> 获取保留词条(装备类型 部位) => 部位词条设置.Find(设置 => 设置?.装备类型 == 部位)?.保留词条 ?? [];

    public void 切换品质(装备品质 品质) => 切换(分解品质, 品质);

    public void 切换保留词条(装备类型 部位, 属性列表 词条)
    {
        if (部位词条设置.Find(设置 => 设置?.装备类型 == 部位)?.保留词条 is { } 保留词条) 切换(保留词条, 词条);
    }

    static void 切换<项>(List<项> 列表, 项 一项)
    {
        // Remove returns false when the entry is absent, and only then is it added, so toggling
        // twice restores the membership.
        if (!列表.Remove(一项)) 列表.Add(一项);
    }
}
