/*
 * Holds achievements and lifetime totals as saved properties. The achieved and the synthesised
 * numbers each have an authentication code, computed from the list's sorted text by a 模块认证码 made
 * in the constructor. Adding to a list does not mark its code stale, so code that changes one must
 * also call 更新 on it, or the code no longer matches.
 */
namespace 青砚山;

/// <summary>达成的成就和一生的各项累计。</summary>
public sealed partial class 成就存档数据
{
    public const int 妖族圣地难度数 = 10;

    readonly 模块认证码 _已达成成就认证码;
    readonly 模块认证码 _已合成物品认证码;

    public 成就存档数据()
    {
        // The method is passed, not its result, so the list is read when the code is needed, after
        // loading has filled it.
        _已达成成就认证码 = new(认证标签.已达成成就, 生成已达成成就认证内容);
        _已合成物品认证码 = new(认证标签.已合成物品, 生成已合成物品认证内容);
    }

    public List<int> 已达成成就ID { get; set; } = [];
    /// <summary>
    /// Reading may compute a stale code first; assigning stores the given code and drops the stale
    /// mark.
    /// </summary>
    public string? 已达成成就认证码 { get => _已达成成就认证码.值; set => _已达成成就认证码.值 = value; }
    public bool 已迁移已达成成就完整性 { get; set; }
    public int 累计成就点 { get; set; }
    public int 已领取最高成就点奖励阈值 { get; set; }
    public long 累计击败妖族圣地普通怪物 { get; set; }
    public long 累计击败妖族圣地精英怪物 { get; set; }
    public long 累计击败妖族圣地Boss { get; set; }
    public long 累计进入神秘空间次数 { get; set; }
    /// <summary>难度到通关次数，是下面数组的镜像。</summary>
    public Dictionary<int, int> 妖族圣地通关次数 { get; set; } = [];
    /// <summary>
    /// The dictionary above mirrors this array, so a change to the counts has to reach both.
    /// </summary>
    public int[] 妖族圣地通关次数保护 { get; set; } = new int[妖族圣地难度数];
    public bool 已迁移妖族圣地通关次数保护 { get; set; }
    public long 累计消耗铜币 { get; set; }
    public long 累计击败小怪 { get; set; }
    public long 累计击败Boss { get; set; }
    public bool 神秘空间获得过7技能灵兽 { get; set; }
    public bool 神秘空间获得过仙品妖灵 { get; set; }
    public bool 神秘空间获得过超级灵兽技能书 { get; set; }
    public bool 已获得过超级灵兽技能 { get; set; }
    public long 累计登录天数 { get; set; }
    public long 累计消耗内力精华 { get; set; }
    public List<int> 已合成物品ID列表 { get; set; } = [];
    public string? 已合成物品认证码 { get => _已合成物品认证码.值; set => _已合成物品认证码.值 = value; }
    public bool 已迁移已合成物品完整性 { get; set; }
    public long 累计洗练次数 { get; set; }
    public long 累计附魔次数 { get; set; }

    /// <summary>
    /// Sorting makes the text independent of the order of unlocking: 7, 3, 12 gives “3,7,12”. A
    /// null list counts as empty, and duplicates stay in.
    /// </summary>
    public string 生成已达成成就认证内容() => string.Join(',', (已达成成就ID ?? []).Order());
    public string 生成已合成物品认证内容() => string.Join(',', (已合成物品ID列表 ?? []).Order());
}
