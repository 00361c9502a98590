/*
 * Stores the results and claims of 太虚古妖 with an authentication code over them. 确保数据完整性已迁移 checks
 * the stored code, brings older records to the present form and signs them again, while 验证数据完整性
 * just tests. The array 已领取伤害奖励保护 decides what is claimed, and the index list 已领取伤害奖励 follows it.
 * The claim methods first fit the array to the length of the reward table, so even a query can
 * change the record.
 */
using static 青砚山.内容校验;

namespace 青砚山;

/// <summary>太虚古妖：历史与当天的最高伤害和阶段，以及当天领过的奖励。</summary>
public sealed class 太虚古妖存档数据 : 存档块
{
    public const int 最大有效阶段 = 1000;

    readonly 模块认证 认证;

    public 太虚古妖存档数据() => 认证 = new(认证标签.太虚古妖, 生成数据认证内容);

    public double 历史最高造成伤害 { get; set; }
    public int 历史最高阶段 { get; set; }
    /// <summary>从这一项起都属于 记录日期 那一天。</summary>
    public double 最高造成伤害 { get; set; }
    public int 最高阶段 { get; set; }
    public int 已领取阶段数 { get; set; }
    public int 魔盒已判定最高阶段 { get; set; }
    /// <summary>领过的伤害奖励的序号，是下面各标志的镜像。</summary>
    public List<int> 已领取伤害奖励 { get; set; } = [];
    public bool[] 已领取伤害奖励保护 { get; set; } = [];
    public bool 已迁移伤害奖励领取保护 { get; set; }
    public string 记录日期 { get; set; } = "";
    public string? 数据认证码 { get => 认证.认证码; set => 认证.认证码 = value; }
    public bool 已迁移数据完整性 { get => 认证.已建立; set => 认证.已建立 = value; }
    public bool 已迁移魔盒判定阶段 { get; set; }

    /// <summary>
    /// Field order and separators belong to the signed text: changing them makes stored codes stop
    /// matching.
    /// </summary>
    public string 生成数据认证内容() =>
        $"{历史最高造成伤害.位型()},{历史最高阶段}|{最高造成伤害.位型()},{最高阶段},{已领取阶段数},{魔盒已判定最高阶段},{记录日期}|{领取标志}";

    /// <summary>还没有魔盒判定的旧写法。</summary>
    public string 生成旧版数据认证内容() =>
        $"{历史最高造成伤害.位型()},{历史最高阶段}|{最高造成伤害.位型()},{最高阶段},{已领取阶段数},{记录日期}|{领取标志}";

    string 领取标志 => 已领取伤害奖励保护 is null ? "null" : string.Concat(已领取伤害奖励保护.Select(已领取 => 已领取.数位()));

    void 更新数据认证码() => 认证.更新();

    /// <param name="奖励数量">伤害奖励表的档数。</param>
    public bool 验证数据完整性(int 奖励数量) =>
        已迁移数据完整性 && 已迁移魔盒判定阶段 && 验证数据结构(奖励数量) && 认证.匹配;

    bool 旧码匹配 => 加密工具.验证内存数据认证码(认证标签.太虚古妖, 生成旧版数据认证内容(), 数据认证码);

    /// <summary>
    /// The day's values may not exceed the all-time ones, claimed stages may not exceed the day's
    /// best, and a claimed tier needs the damage it asks for.
    /// </summary>
    public bool 验证数据结构(int 奖励数量) =>
        double.IsFinite(历史最高造成伤害) && 最高造成伤害 >= 0 && 最高造成伤害 <= 历史最高造成伤害
        && 历史最高阶段 is >= 0 and <= 最大有效阶段 && 最高阶段 >= 0 && 最高阶段 <= 历史最高阶段
        && 已领取阶段数 >= 0 && 已领取阶段数 <= 最高阶段 && 魔盒已判定最高阶段 is >= 0 and <= 最大有效阶段
        && 是空或有效日期(记录日期)
        && 已领取伤害奖励保护?.Length == Math.Max(0, 奖励数量)
        && 已领取伤害奖励保护.Index().All(项 => !项.Item || 已达到(项.Index));

    bool 已达到(int 档) =>
        档 < 太虚古妖管理器.伤害奖励配置.Count && 最高造成伤害 >= 太虚古妖管理器.伤害奖励配置[档].所需伤害;

    public bool 确保数据完整性已迁移(int 奖励数量)
    {
        // 先照存下的样子核对，再改成现在的长短：奖励表加长了，从前的存档照样认得。
        if (已迁移数据完整性 && !(已迁移魔盒判定阶段 ? 认证.匹配 : 旧码匹配)) return false;
        // The older text did not cover this field, so its stored number is dropped.
        if (已迁移数据完整性 && !已迁移魔盒判定阶段) 魔盒已判定最高阶段 = 0;
        确保伤害奖励领取保护已迁移(奖励数量);
        if (!验证数据结构(奖励数量)) return false;
        已迁移魔盒判定阶段 = true;
        已迁移数据完整性 = true;
        // Comes after the resizing, so that the code covers the flags at their new length.
        更新数据认证码();
        return true;
    }

    protected override string? 校验() => 查(
        已迁移数据完整性 && 已迁移魔盒判定阶段, () => 确保数据完整性已迁移(太虚古妖管理器.伤害奖励配置.Count), "太虚古妖数据完整性校验失败", "太虚古妖旧档数据无效");

    /// <summary>
    /// With the marks cleared, the next 确保数据完整性已迁移 treats the record as an unmigrated one and
    /// rebuilds the flags from the index list.
    /// </summary>
    internal override void 作废认证() => 已迁移伤害奖励领取保护 = 已迁移数据完整性 = 已迁移魔盒判定阶段 = false;

    internal override void 新的一天(string 今天, bool 首次) => 太虚古妖管理器.检查每日重置();

    protected override void 重新签名() => 更新数据认证码();

    /// <summary>还没有认证码的旧记录里，不可能的数值改到范围之内。</summary>
    protected override void 补全()
    {
        if (已迁移数据完整性) return;
        最高造成伤害 = double.IsFinite(最高造成伤害) ? Math.Max(0, 最高造成伤害) : 0;
        历史最高造成伤害 = double.IsFinite(历史最高造成伤害) ? Math.Max(最高造成伤害, 历史最高造成伤害) : 最高造成伤害;
        // 最高阶段 goes first because the two below use it as a bound: 1200 here, 900 all-time and
        // 1100 claimed become 1000, 1000 and 1000.
        最高阶段 = Math.Clamp(最高阶段, 0, 最大有效阶段);
        历史最高阶段 = Math.Clamp(历史最高阶段, 最高阶段, 最大有效阶段);
        已领取阶段数 = Math.Clamp(已领取阶段数, 0, 最高阶段);
        if (!已迁移伤害奖励领取保护) 已领取伤害奖励 = [.. (已领取伤害奖励 ?? []).Where(序号 => 序号 >= 0 && 已达到(序号)).Distinct()];
    }

    /// <summary>各档的领取标志与奖励表同长；旧档的标志从序号列表得来。</summary>
    public void 确保伤害奖励领取保护已迁移(int 奖励数量)
    {
        奖励数量 = Math.Max(0, 奖励数量);
        if (已迁移伤害奖励领取保护 && 已领取伤害奖励保护?.Length == 奖励数量) return;

        var 标志 = new bool[奖励数量];
        // Growing from 5 to 7 tiers copies five flags and leaves two false; a shorter table cuts
        // the rest. In an older record, the list [0, 2] over 4 tiers gives true, false, true,
        // false.
        if (已迁移伤害奖励领取保护) 已领取伤害奖励保护?.AsSpan(0, Math.Min(奖励数量, 已领取伤害奖励保护.Length)).CopyTo(标志);
        else foreach (int 序号 in 已领取伤害奖励 ?? []) if (序号 >= 0 && 序号 < 奖励数量) 标志[序号] = true;

        已领取伤害奖励保护 = 标志;
        已迁移伤害奖励领取保护 = true;
        同步伤害奖励领取兼容镜像(奖励数量);
    }

    void 同步伤害奖励领取兼容镜像(int 奖励数量) =>
        已领取伤害奖励 = [.. (已领取伤害奖励保护 ?? []).Take(奖励数量).Index().Where(项 => 项.Item).Select(项 => 项.Index)];

    public bool 是否已领取伤害奖励(int 索引, int 奖励数量)
    {
        确保伤害奖励领取保护已迁移(奖励数量);
        return 索引 >= 0 && 索引 < 已领取伤害奖励保护.Length && 已领取伤害奖励保护[索引];
    }

    public void 标记伤害奖励已领取(int 索引, int 奖励数量)
    {
        确保伤害奖励领取保护已迁移(奖励数量);
        if (索引 < 0 || 索引 >= 已领取伤害奖励保护.Length) return;
        已领取伤害奖励保护[索引] = true;
        已领取伤害奖励 ??= [];
        if (!已领取伤害奖励.Contains(索引)) 已领取伤害奖励.Add(索引);
    }

    public void 清空伤害奖励领取记录(int 奖励数量)
    {
        确保伤害奖励领取保护已迁移(奖励数量);
        Array.Clear(已领取伤害奖励保护);
        已领取伤害奖励 = [];
    }

    public int 获取已领取伤害奖励数量(int 奖励数量)
    {
        确保伤害奖励领取保护已迁移(奖励数量);
        return 已领取伤害奖励保护.Count(已领取 => 已领取);
    }
}
