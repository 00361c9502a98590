/*
 * Saved state of the 神迹: its level, the automatic switch and the finish time, from which 正在升级 is
 * derived, so setting that time to 0 ends the upgrade.
 */
using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>神迹的等级与正在进行的升级。</summary>
public sealed partial class 神迹数据 : 存档块
{
    public const int 最大等级 = 55;

    public int 等级 { get; set; } = 1;
    /// <summary>升级完成的 Unix 秒，没有升级时为 0。</summary>
    public long 升级完成时间戳 { get; set; }
    public bool 自动升级 { get; set; }

    /// <summary>写进存档供人查看，读档时忽略；只看存着的字段，不看时钟。</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public bool 正在升级 => 升级完成时间戳 > 0;

    protected override void 补全() => 等级 = Math.Clamp(等级, 1, 最大等级);
}
