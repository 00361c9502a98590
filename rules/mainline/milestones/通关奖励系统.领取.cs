/*
 * Pays out milestone rewards against one saved number, the highest stage claimed. 领取奖励 gathers the
 * rewards, pays them and moves that number through one 奖励发放.领取 call, then raises 已领取. 领取所有可领取奖励
 * only picks the stage for it.
 */
using Ink;

namespace 青砚山;

/// <summary>存档只记领到哪一关：它和它以下的节点都算领过。</summary>
public static partial class 通关奖励系统
{
    /// <summary>领到了这一关。</summary>
    public static event Action<int>? 已领取;

    static int 已领取到 => 存档系统.实例?.数据?.通用.已领取通关奖励大关卡 ?? 0;

    public static bool 是否已领取(int 关卡) => 关卡 <= 已领取到;

    public static bool 是否可领取(int 关卡) => !是否已领取(关卡) && 关卡 <= 快捷_存档.最高已通关大关卡;

    public static bool 是否有可领取奖励() => 奖励节点.Any(节点 => 是否可领取(节点.关卡));

    /// <summary>领到这一关为止：下面还没领的一起发放。返回得到的全部物品，没有领成就为空。</summary>
    public static List<奖励数据> 领取奖励(int 关卡)
    {
        if (奖励节点.All(节点 => 节点.关卡 != 关卡))
        {
            告诉玩家.文本提示($"未找到关卡 {关卡} 的奖励配置");
            return [];
        }
        if (!是否可领取(关卡)) return [];

        List<奖励数据> 所得 = [];
        // With the mark at 10, claiming 30 also pays node 20. Gathering has to come before the
        // mark moves, or no node up to here would still count as claimable.
        所得.合并奖励(奖励节点.Where(节点 => 节点.关卡 <= 关卡 && 是否可领取(节点.关卡)).SelectMany(节点 => 节点.奖励列表));

        if (!奖励发放.领取(所得, () => 快捷_存档.存档.通用.已领取通关奖励大关卡 = 关卡, "通关奖励保存失败，领取已撤销")) return [];
        Log.Info("✅ 已领取关卡 {0} 的通关奖励", 关卡);
        已领取?.Invoke(关卡);
        return 所得;
    }

    /// <summary>
    /// Takes the last claimable node in list order, so 奖励节点 must be in ascending order for this to
    /// cover them all.
    /// </summary>
    public static List<奖励数据> 领取所有可领取奖励() =>
        奖励节点.LastOrDefault(节点 => 是否可领取(节点.关卡)) is { } 最高 ? 领取奖励(最高.关卡) : [];
}
