/*
 * Opens a run against a ticket and closes it by retreat, victory, defeat or giving up. 发放到正式背包 is
 * where loot becomes the player's: it runs the caller's 先做, the payout and 已带出秘宝 in one save
 * transaction. 实例 is set or cleared after that transaction succeeds, so a failed save leaves the
 * run standing; 放弃副本 clears it without paying.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>付门票进来，带着战利品出去。先存好，这一趟才跟着变：不会付了票没进去，也不会领两次。</summary>
public sealed partial class 妖族圣地副本系统
{
    /// <summary>带着难度。</summary>
    public static event Action<int>? 已进入, 已凯旋;
    /// <summary>从神秘空间带出了这一件。</summary>
    public static event Action<副本奖励>? 已带出秘宝;

    static 妖族圣地副本系统 新的一趟(int 难度, bool 四选一) => new()
    {
        圣地 = 查找(难度),
        四选一 = 四选一,
        卡牌刷新次数 = 基础刷新次数 + 快捷_异宝.获取妖族圣地刷新次数加成(),
        背包格子上限 = 基础背包格子 + 快捷_异宝.获取妖族圣地背包格子加成(),
    };

    public static bool 进入副本(int 难度)
    {
        if (!检查门票() || !存档系统.实例!.执行立即保存事务(扣除门票, "进入副本失败，门票已返还")) return false;
        实例 = 新的一趟(难度, 广告奖励系统.妖族圣地四选一已激活);
        Log.Info("已进入妖族圣地副本，难度 {0}（主线 {1} 关强度），总层数 {2}。", 难度, 实例.圣地.主线关卡, 实例.圣地.总层数);
        已进入?.Invoke(难度);
        return true;
    }

    static bool 检查门票()
    {
        if (快捷_物品.是否拥有物品(物品编号.圣地门票)) return true;
        告诉玩家.文本提示("圣地门票不足");
        return false;
    }

    /// <summary>
    /// Runs inside a save transaction, for 进入副本 and for the sweep; the exception stops the work
    /// before the entry is counted.
    /// </summary>
    static void 扣除门票()
    {
        if (!快捷_物品.扣除物品(物品编号.圣地门票, 1)) throw new InvalidOperationException("圣地门票扣除失败");
        快捷_存档.存档.通用.妖族圣地探索次数 = 战斗数值.饱和相加(快捷_存档.存档.通用.妖族圣地探索次数, 1);
    }

    public bool 可以撤离 => 当前层存在撤离点 && 空闲;

    /// <summary>从撤离点离开。不算通关。</summary>
    public bool 撤离() => 可以撤离 && 撤离并结算();

    /// <summary>守护者倒下，它的匣也收好了，就带着一切离开，算一次通关。还没有到那时，什么也不做。</summary>
    public bool 凯旋() => 情形 == 副本情形.凯旋 && 撤离并结算(() => 已凯旋?.Invoke(圣地.难度));

    /// <summary>丢下储物袋就走。</summary>
    public static void 放弃副本()
    {
        结束();
        Log.Info("已放弃副本，进度与临时储藏已清空。");
    }

    /// <summary>打败了，只带得走妖灵祝福过的几件。</summary>
    void 战斗死亡结算()
    {
        // The copy keeps the real bag whole if the save fails. With 死亡额外可带出数量 at 0 nothing is
        // paid, and the run still ends.
        if (发放到正式背包(随机取出([.. 临时背包], 死亡额外可带出数量), "妖族圣地战败结算保存失败，带出奖励未发放")) 结束();
    }

    /// <summary>带着整个储物袋离开。</summary>
    internal bool 撤离并结算(Action? 先做 = null)
    {
        // 情形 is not checked here; 撤离 and 凯旋 do that before they call.
        if (!发放到正式背包(临时背包, "妖族圣地结算保存失败，奖励未发放", 先做)) return false;
        结束();
        return true;
    }

    /// <summary>从袋里随机拿出这么多件；不够就全拿出来。</summary>
    static List<副本奖励> 随机取出(List<副本奖励> 袋, int 数量)
    {
        // Removes from 袋 as it draws, so callers pass a copy.
        List<副本奖励> 取出 = [];
        while (取出.Count < 数量 && 袋.Count > 0)
        {
            int 第几 = Dice.Rules.Int(0, 袋.Count);
            取出.Add(袋[第几]);
            袋.RemoveAt(第几);
        }
        return 取出;
    }

    /// <summary>收进纳戒，从此是玩家的。没存下，存档回到从前，正在走的一趟也照旧。</summary>
    static bool 发放到正式背包(List<副本奖励> 战利品, string 失败提示, Action? 先做 = null)
    {
        List<奖励数据> 所得 = [];
        if (!存档系统.实例!.执行立即保存事务(() =>
        {
            先做?.Invoke();
            所得.合并奖励(战利品.Select(static 件 => 件.转为奖励()));
            奖励发放.发放(所得);
            foreach (副本奖励 件 in 战利品.Where(static 件 => 件.来自神秘空间)) 已带出秘宝?.Invoke(件);
        }, 失败提示)) return false;
        // Shown after the save, so a reward that was rolled back is not announced.
        告诉玩家.显示奖励(所得);
        return true;
    }
}
