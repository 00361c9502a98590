/*
 * Holds the achievements reached, the crafted pill outputs and the lifetime counters of a save.
 * Both ID lists are covered by a 模块认证 that reads its list through a callback, so a legitimate
 * change must be followed by the matching 更新 call, as 标记成就已达成 and 记录已合成物品 do. Clear counts per
 * difficulty live in an array with a dictionary mirror; the array is filled from the dictionary
 * once, before its first read.
 */
namespace 青砚山;

/// <summary>达成的成就和一生的各项累计。</summary>
public sealed partial class 成就存档数据 : 存档块
{
    const int 妖族圣地难度数 = 10;

    readonly 模块认证 已达成认证;
    readonly 模块认证 已合成认证;

    public 成就存档数据()
    {
        已达成认证 = new(认证标签.已达成成就, 生成已达成成就认证内容);
        已合成认证 = new(认证标签.已合成物品, 生成已合成物品认证内容, 验证已合成物品结构);
    }

    public List<int> 已达成成就ID { get; set; } = [];
    public string? 已达成成就认证码 { get => 已达成认证.认证码; set => 已达成认证.认证码 = value; }
    public bool 已迁移已达成成就完整性 { get => 已达成认证.已建立; set => 已达成认证.已建立 = value; }
    /// <summary>
    /// Derived from the achieved list in 校验. 获取成就点收益加成 divides it as an integer, so 149 points give
    /// 2 * 0.01 = 0.02.
    /// </summary>
    public int 累计成就点 { get; set; }
    public int 已领取最高成就点奖励阈值 { get; set; }
    public long 累计击败妖族圣地普通怪物 { get; set; }
    public long 累计击败妖族圣地精英怪物 { get; set; }
    public long 累计击败妖族圣地Boss { get; set; }
    public long 累计进入神秘空间次数 { get; set; }
    /// <summary>难度到通关次数，是下面数组的镜像。</summary>
    public Dictionary<int, int> 妖族圣地通关次数 { get; set; } = [];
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
    public string? 已合成物品认证码 { get => 已合成认证.认证码; set => 已合成认证.认证码 = value; }
    public bool 已迁移已合成物品完整性 { get => 已合成认证.已建立; set => 已合成认证.已建立 = value; }
    public long 累计洗练次数 { get; set; }
    public long 累计附魔次数 { get; set; }

    /// <summary>每五十点成就，铜币和异宝碎片的收益多百分之一。</summary>
    public float 获取成就点收益加成() => 累计成就点 / 50 * 0.01f;

    /// <summary>
    /// Sorted, so the code depends on which IDs are held and not on the order in which they were
    /// reached.
    /// </summary>
    string 生成已达成成就认证内容() => string.Join(',', (已达成成就ID ?? []).Order());

    public void 更新已达成成就认证码() => 已达成认证.更新();
    /// <summary>还没有认证码的旧档，在这里签上。</summary>
    bool 验证已达成成就完整性() => 已达成认证.确保建立();
    public void 确保已达成成就完整性已迁移() => 已达成认证.确保建立();

    /// <summary>记录被改动过时，一概答否。</summary>
    public bool 是否已达成成就(int 成就ID) => 验证已达成成就完整性() && 已达成成就ID.Contains(成就ID);

    public bool 标记成就已达成(int 成就ID)
    {
        // False covers both a failed check and an ID already present; only a fresh entry gives
        // true.
        if (!验证已达成成就完整性() || 已达成成就ID.Contains(成就ID)) return false;
        已达成成就ID.Add(成就ID);
        更新已达成成就认证码();
        return true;
    }

    string 生成已合成物品认证内容() => string.Join(',', (已合成物品ID列表 ?? []).Order());

    bool 验证已合成物品结构() =>
        已合成物品ID列表 is not null && 已合成物品ID列表.互不重复(产出ID => 产出ID) && 已合成物品ID列表.All(物品合成系统.是合法炼丹产出);

    void 更新已合成物品认证码() => 已合成认证.更新();
    /// <summary>
    /// Unlike the achievement check, this does not establish a missing code, so recording is
    /// refused until 确保已合成物品完整性已迁移 has succeeded.
    /// </summary>
    bool 验证已合成物品完整性() => 已合成认证.有效;
    bool 确保已合成物品完整性已迁移() => 已合成认证.确保建立();

    public bool 记录已合成物品(int 产出ID)
    {
        if (!物品合成系统.是合法炼丹产出(产出ID) || !验证已合成物品完整性() || 已合成物品ID列表.Contains(产出ID)) return false;
        已合成物品ID列表.Add(产出ID);
        更新已合成物品认证码();
        return true;
    }

    /// <summary>旧档只有字典，头一次从它填好数组。</summary>
    void 确保妖族圣地通关次数保护已迁移()
    {
        if (已迁移妖族圣地通关次数保护 && 妖族圣地通关次数保护 is not null) return;
        妖族圣地通关次数保护 = new int[妖族圣地难度数];
        foreach (var (难度, 次数) in 妖族圣地通关次数 ?? [])
        {
            // Difficulty 1 goes to index 0 and 10 to index 9; keys outside that range are dropped
            // and negative counts become 0.
            if (难度 is >= 1 and <= 妖族圣地难度数) 妖族圣地通关次数保护[难度 - 1] = Math.Max(0, 次数);
        }
        已迁移妖族圣地通关次数保护 = true;
    }

    public int 获取妖族圣地通关次数(int 难度)
    {
        确保妖族圣地通关次数保护已迁移();
        // A loaded array may be shorter than ten; difficulties beyond its end read as 0.
        return 难度 >= 1 && 难度 <= Math.Min(妖族圣地难度数, 妖族圣地通关次数保护.Length) ? Math.Max(0, 妖族圣地通关次数保护[难度 - 1]) : 0;
    }

    public void 增加妖族圣地通关次数(int 难度)
    {
        if (难度 is < 1 or > 妖族圣地难度数) return;
        int 次数 = 获取妖族圣地通关次数(难度);
        妖族圣地通关次数保护 = 存档系统.规范化固定数组(妖族圣地通关次数保护, 妖族圣地难度数);
        // Stops at the maximum, since wrapping round would give a negative count that reads back
        // as 0.
        if (次数 < int.MaxValue) 次数++;
        妖族圣地通关次数保护[难度 - 1] = 次数;
        (妖族圣地通关次数 ??= [])[难度] = 次数;
    }
}
