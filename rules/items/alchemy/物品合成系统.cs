/*
 * Crafts items and pills from recipes, all or nothing. 执行批量合成 checks batch size, a busy save and
 * shortages, then runs 合成 inside an immediate-save transaction, where an exception from paying or
 * from adding the product aborts the batch. Success is announced only after the transaction has
 * gone through.
 */
using Ink;

namespace 青砚山;

/// <summary>照配方合成物品、炼制丹药。</summary>
public static partial class 物品合成系统
{
    const int 单次上限 = 999;

    /// <summary>炼出了这种丹药。</summary>
    public static event Action<int>? 已炼丹;

    /// <summary>手里的材料和货币够做几次。</summary>
    public static int 计算可合成上限(合成配方 配方) => (int)Math.Min(单次上限, 配方.各项消耗.Min(static 项 => 项.持有 / 项.数量));

    /// <summary>做这么多次，全成或者全不成。</summary>
    public static bool 执行批量合成(合成配方 配方, int 次数)
    {
        if (次数 is < 1 or > 单次上限) return false;
        string 做法 = 配方.做法;
        // A missing save fails this pattern as well and gets the same message.
        if (存档系统.实例 is not { 正在执行立即保存事务: false } 存档)
        {
            告诉玩家.文本提示($"{做法}正在处理中");
            return false;
        }
        // Gathers all shortages before anything is spent, so the player sees the whole list at
        // once.
        string[] 缺少 = [.. 配方.各项消耗.Where(项 => 项.持有 < 项.数量 * 次数).Select(项 => $"{项.名称}（需要{项.数量 * 次数}，持有{项.持有}）")];
        if (缺少.Length > 0)
        {
            告诉玩家.文本提示($"{做法}失败，缺少：{string.Join("、", 缺少)}");
            return false;
        }
        if (!存档.执行立即保存事务(() => 合成(配方, 次数), $"{做法}失败，材料、货币和产物未发生变化")) return false;

        string 结果 = $"{做法}成功！获得 {快捷_物品.获取物品配置(配方.产出ID)!.名称} x{次数}";
        Log.Info(结果);
        告诉玩家.文本提示(结果);
        return true;
    }

    static void 合成(合成配方 配方, int 次数)
    {
        foreach (合成消耗 项 in 配方.各项消耗) 项.付出(次数);
        if (!快捷_物品.添加物品(配方.产出ID, 次数)) throw new InvalidOperationException($"产物没有收下：{配方.产出ID}");
        if (!配方.是丹方) return;

        快捷_丹药.增加炼丹经验(配方.炼丹经验 * 次数);
        快捷_丹药.增加炼制次数(配方.产出ID, 次数);
        // Raised once per batch, not per pill, and still inside the transaction, so handlers run
        // before it has finished.
        已炼丹?.Invoke(配方.产出ID);
    }

    /// <summary>是丹药，并且有丹方炼得出来。</summary>
    public static bool 是合法炼丹产出(int 产出ID) =>
        产出ID > 0
        && 炼丹表.Any(配方 => 配方.产出ID == 产出ID)
        && 物品表.全部.Any(物品 => 物品.id == 产出ID)
        && 丹药表.全部.Any(丹药 => 丹药.物品ID == 产出ID);
}
