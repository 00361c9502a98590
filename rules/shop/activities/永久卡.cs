/*
 * Feeds 特权卡 with a card whose ownership is one saved flag; once 生效 sets it, buying is refused and
 * only the daily claim stays open.
 */
using static 青砚山.奖励数据;
using static 青砚山.物品编号;

namespace 青砚山;

public sealed class 永久卡() : 特权卡("永久卡", 8460, new(奖励.妖晶, 200), 物(能量石, 5), 物(圣地门票, 3), 物(高级兽决, 3))
{
    public override string 购买问句 => $"是否消耗{价格}妖晶购买永久卡？";
    public override string 状态 => "永久有效";
    public override bool 拥有 => 记录.永久卡已购买;
    protected override string 上次领取日期 { get => 记录.永久卡上次领取日期; set => 记录.永久卡上次领取日期 = value; }

    protected override void 生效() => 记录.永久卡已购买 = true;
}
