/*
 * Runs the buying and daily claiming of cards, while the subclasses supply ownership, last claim
 * date and the effect of a purchase. Buying charges, applies the effect and marks the record
 * inside one save transaction; claiming passes its record update to 奖励发放 along with the rewards.
 * Player state lives in the shared 每日特权 record, not in the card objects, which are created once in
 * 各卡.
 */
namespace 青砚山;

/// <summary>用妖晶买的卡，每天领一份奖励，别处的每日次数也多几次。</summary>
public abstract class 特权卡(string 名称, long 价格, params IReadOnlyList<奖励数据> 每日奖励)
{
    public static IReadOnlyList<特权卡> 各卡 { get; } = [new 月卡(), new 永久卡()];
    public static bool 是否有奖励可领取() => 各卡.Any(static 卡 => 卡.可领取);

    protected static 每日特权存档数据 记录 => 快捷_存档.存档.每日特权;

    public string 名称 { get; } = 名称;
    public long 价格 { get; } = 价格;
    public IReadOnlyList<奖励数据> 每日奖励 { get; } = 每日奖励;

    public abstract string 购买问句 { get; }
    /// <summary>管到哪一天。</summary>
    public abstract string 状态 { get; }
    public abstract bool 拥有 { get; }
    protected abstract string 上次领取日期 { get; set; }

    public bool 可领取 => 拥有 && 上次领取日期 != 存档系统.获取北京时间日期();

    public bool 购买()
    {
        // An owned card is refused, so a monthly card can be bought again only after its last day
        // has passed.
        if (拥有 || !存档系统.时间作数() || !快捷_货币.够妖晶(价格)) return false;
        return 存档系统.实例!.执行立即保存事务(() =>
        {
            快捷_货币.扣妖晶(价格);
            生效();
            记录.记下改动();
        }, $"{名称}购买保存失败，购买已撤销");
    }

    public bool 领取() => 可领取 && 存档系统.时间作数() && 奖励发放.领取(每日奖励, () =>
    {
        // Storing today's date turns 可领取 false until the Beijing date changes.
        上次领取日期 = 存档系统.获取北京时间日期();
        记录.记下改动();
    }, "每日特权奖励保存失败，领取已撤销");

    protected abstract void 生效();
}
