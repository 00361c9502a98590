/*
 * Stores sign-in progress and the last cumulative reward claimed, and checks that they agree: the
 * claimed day may not exceed the total and must be 0 or a reward day. With 12 days signed in, 10
 * passes, 9 fails as no reward day, and 15 fails as too high.
 */
namespace 青砚山;

/// <summary>活动签到的天数与领取记录。</summary>
public sealed class 活动签到存档数据() : 数据认证记录(认证标签.活动签到, 损坏: "活动签到记录完整性校验失败", 无效: "活动签到数据无效")
{
    public long 累计签到天数 { get; set; }
    public string 上次普通签到日期 { get; set; } = "";
    public string 上次广告领取日期 { get; set; } = "";
    /// <summary>最近一次领取的累计奖励是第几天的，没有领过为 0。</summary>
    public long 已领取累计奖励天数 { get; set; }

    /// <summary>第 1、3、5、7 天，以及从第 10 天起每五天。</summary>
    public static bool 是累计奖励天数(long 天数) => 天数 is 1 or 3 or 5 or 7 || (天数 >= 10 && 天数 % 5 == 0);

    public override string 生成认证内容() => $"{累计签到天数}|{上次普通签到日期}|{上次广告领取日期}|{已领取累计奖励天数}";

    public override bool 验证数据结构() =>
        累计签到天数 >= 0 && 已领取累计奖励天数 >= 0 && 已领取累计奖励天数 <= 累计签到天数
        && (已领取累计奖励天数 == 0 || 是累计奖励天数(已领取累计奖励天数));
}
