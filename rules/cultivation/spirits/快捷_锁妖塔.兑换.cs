/*
 * Trades currency for a spirit and back; both actions run through 提交, which announces the
 * attribute change only after the save has succeeded.
 */
namespace 青砚山;

/// <summary>用通用妖灵换一只妖灵，或者把多出来的分解。两边一起存好，不成就什么也没变。</summary>
public static partial class 快捷_锁妖塔
{
    /// <summary>一只妖灵值多少通用妖灵；超出上限的折半。</summary>
    public static IReadOnlyDictionary<品质, long> 锁妖塔价格 { get; } = new Dictionary<品质, long>
    {
        [品质.凡品] = 100,
        [品质.玄品] = 300,
        [品质.天品] = 800,
        [品质.仙品] = 2000,
        [品质.帝品] = 8000,
    };

    /// <summary>不成的原因会告诉玩家；收满了就什么也不做。</summary>
    public static bool 兑换(锁妖塔类 妖灵)
    {
        if (收满(妖灵.id)) return false;
        long 价 = 锁妖塔价格[妖灵.品质], 余额 = 快捷_货币.通用妖灵;
        if (余额 < 价)
        {
            告诉玩家.文本提示($"通用妖灵不足！需要{数值显示工具.格式化(价)}，当前只有{数值显示工具.格式化(余额)}");
            return false;
        }
        return 提交(() =>
        {
            快捷_货币.通用妖灵 = 余额 - 价;
            // Throwing fails the transaction, so the price deducted just before is not kept.
            if (!添加锁妖塔(妖灵.id, 1)) throw new InvalidOperationException("锁妖塔发放失败");
        }, "兑换失败，通用妖灵和锁妖塔未发生变化");
    }

    /// <summary>只分解超出上限的。</summary>
    public static bool 分解(锁妖塔类 妖灵) => 获取锁妖塔数量(妖灵.id) > 妖灵.数量上限 && 提交(() =>
    {
        // One spirit goes per call, while the count is above the cap; a surplus 帝品 returns 8000 /
        // 2 = 4000.
        if (!扣除锁妖塔(妖灵.id, 1)) throw new InvalidOperationException("锁妖塔扣除失败");
        快捷_货币.加通用妖灵(锁妖塔价格[妖灵.品质] / 2);
    }, "分解失败，锁妖塔和通用妖灵未发生变化");

    static bool 提交(Action 改动, string 失败提示)
    {
        // No loaded save gives null, which counts as failure too.
        if (存档系统.实例?.执行立即保存事务(改动, 失败提示) != true) return false;
        属性变更通知.标记属性变更();
        return true;
    }
}
