/*
 * Feeds the shared flow in 特权卡 with the monthly card's price, rewards and end date; the card is
 * owned while today's Beijing date has not passed that end date.
 */
using static 青砚山.奖励数据;
using static 青砚山.物品编号;

namespace 青砚山;

/// <summary>三十个北京日，买的当天算第一天。</summary>
public sealed class 月卡() : 特权卡("月卡", 3280, new(奖励.妖晶, 150), 物(能量石, 2), 物(神迹加速卷, 10), 物(圣地门票, 2))
{
    const int 有效天数 = 30;

    public override string 购买问句 => $"是否消耗{价格}妖晶购买月卡？\n购买当天算第1天，有效{有效天数}个北京时间自然日。";
    public override string 状态 => 拥有 ? $"有效至 {记录.月卡到期日期}" : $"有效{有效天数}天";
    public override bool 拥有 => 记录.月卡有效(存档系统.获取北京时间日期());
    protected override string 上次领取日期 { get => 记录.月卡上次领取日期; set => 记录.月卡上次领取日期 = value; }

    /// <summary>
    /// Adds 29 days, not 30, because the day of purchase counts: bought on the 1st, the last valid
    /// day is the 30th.
    /// </summary>
    protected override void 生效() => 记录.月卡到期日期 = 存档系统.写日期(存档系统.获取北京日期().AddDays(有效天数 - 1));
}
