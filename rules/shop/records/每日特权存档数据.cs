/*
 * Stores the state of both cards and derives the extra daily attempts from it. The bonuses add up:
 * with both cards active, trials gain 1 + 1 = 2 and two-hour offline income gains 1 + 2 = 3.
 */
using static 青砚山.内容校验;

namespace 青砚山;

/// <summary>月卡与永久卡。</summary>
public sealed class 每日特权存档数据() : 数据认证记录(认证标签.每日特权, 损坏: "每日特权记录完整性校验失败", 无效: "每日特权数据无效")
{
    /// <summary>月卡有效的最后一天，没买过为空。</summary>
    public string 月卡到期日期 { get; set; } = "";
    public bool 永久卡已购买 { get; set; }
    public string 月卡上次领取日期 { get; set; } = "";
    public string 永久卡上次领取日期 { get; set; } = "";

    /// <summary>
    /// The last day itself still counts, since equal strings compare as 0. Ordinal order matches
    /// date order only while both strings use the same fixed-width, year-first form.
    /// </summary>
    public bool 月卡有效(string 北京日期) => !string.IsNullOrEmpty(月卡到期日期) && string.CompareOrdinal(北京日期, 月卡到期日期) <= 0;

    /// <summary>两种卡各让试炼之地每天多打一次。</summary>
    public int 获取试炼每日额外次数() => (月卡有效(存档系统.获取北京时间日期()) ? 1 : 0) + (永久卡已购买 ? 1 : 0);

    /// <summary>每天多领几次两小时的离线收益。</summary>
    public int 获取两小时离线收益额外次数() => (月卡有效(存档系统.获取北京时间日期()) ? 1 : 0) + (永久卡已购买 ? 2 : 0);

    public override string 生成认证内容() => $"{月卡到期日期}|{永久卡已购买.数位()}|{月卡上次领取日期}|{永久卡上次领取日期}";

    public override bool 验证数据结构() => 是空或有效日期(月卡到期日期) && 是空或有效日期(月卡上次领取日期) && 是空或有效日期(永久卡上次领取日期);
}
