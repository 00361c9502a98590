/*
 * Joins a template with a quantity and a discount, and works out price and reward from them. Being
 * a record, it compares by value, which the market relies on to notice changed goods.
 */
namespace 青砚山;

/// <summary>摆出来的一件商品：一份是什么、有几个，按原价的百分之几卖。</summary>
public sealed record 商店商品实例(商店商品模板 模板, int 目标ID, int 数量, int 折扣百分比 = 100)
{
    /// <summary>一份就是一组，不打折。</summary>
    public 商店商品实例(商店商品模板 模板) : this(模板, 模板.目标ID, 模板.计价组数量) { }

    public bool 已解锁 => 快捷_存档.存档.最高已通关大关卡 >= 模板.解锁关卡;

    /// <summary>一份的价钱，不足一组按一组算。打了折逢半取偶，至少是一。</summary>
    public long 计算总价()
    {
        // Rounds up to whole groups: 11 pieces in groups of 10 give (11 + 9) / 10 = 2 groups.
        long 原价 = 模板.单价 * ((数量 + 模板.计价组数量 - 1) / 模板.计价组数量);
        // At 50%, a price of 5 becomes 2.5 and rounds to 2; a price of 1 rounds to 0 and is lifted
        // to 1.
        return 折扣百分比 >= 100 ? 原价 : Math.Max(1, (long)MathF.Round(折扣百分比 / 100f * 原价));
    }

    /// <summary>
    /// Widened to long before multiplying, so large counts do not overflow int.
    /// </summary>
    public 奖励数据 内容(int 份数 = 1) => new(模板.奖励类型, (long)数量 * 份数, 目标ID);
}
