/*
 * Records best damage and stage, overall and for one day, with the rewards claimed that day. The
 * authentication code is computed from a text built out of these fields.
 */
namespace 青砚山;

/// <summary>太虚古妖：历史与当天的最高伤害和阶段，以及当天领过的奖励。</summary>
public sealed partial class 太虚古妖存档数据
{
    public const int 最高可达阶段 = 1000;

    readonly 模块认证码 _数据认证码;

    /// <summary>
    /// Passes the method itself, so each update reads the fields as they are then.
    /// </summary>
    public 太虚古妖存档数据() => _数据认证码 = new(认证标签.太虚古妖, 生成数据认证内容);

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
    public string? 数据认证码 { get => _数据认证码.值; set => _数据认证码.值 = value; }
    public bool 已迁移数据完整性 { get; set; }
    public bool 已迁移魔盒判定阶段 { get; set; }

    /// <summary>
    /// Field order and separators are part of the format; changing them invalidates codes already
    /// saved. The mirrored list 已领取伤害奖励 is not covered, only the flags.
    /// </summary>
    public string 生成数据认证内容() =>
        $"{历史最高造成伤害.位型()},{历史最高阶段}|{最高造成伤害.位型()},{最高阶段},{已领取阶段数},{魔盒已判定最高阶段},{记录日期}|{领取标志}";

    /// <summary>还没有魔盒判定的旧写法。</summary>
    public string 生成旧版数据认证内容() =>
        $"{历史最高造成伤害.位型()},{历史最高阶段}|{最高造成伤害.位型()},{最高阶段},{已领取阶段数},{记录日期}|{领取标志}";

    /// <summary>
    /// A missing array is written differently from an empty one.
    /// </summary>
    string 领取标志 => 已领取伤害奖励保护 is null ? "null" : string.Concat(已领取伤害奖励保护.Select(已领取 => 已领取.数位()));

    public void 更新数据认证码() => _数据认证码.更新();
}
