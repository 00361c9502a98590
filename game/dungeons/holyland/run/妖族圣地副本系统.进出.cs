/*
 * Handles entering the holy land and every way of leaving it. Entry, retreat, triumph and defeat
 * each pass their changes to 落盘, which runs them in one save transaction and shows the rewards
 * only after it succeeds. 带走 moves loot into the player's belongings and lists it in 到手, and
 * clearing 存档.副本 ends the run. Giving up skips 落盘, as nothing is paid out.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>付门票进来，带着战利品出去。门票、战利品和这一趟本身总是一起存好：不会付了票没进去，也不会领两次。</summary>
public sealed partial class 妖族圣地副本系统
{
    /// <summary>
    /// Rewards gathered by the current 落盘 call, for display afterwards.
    /// </summary>
    readonly List<奖励数据> 到手 = [];

    /// <summary>
    /// Treasure bonuses are read once at entry and fixed into the run.
    /// </summary>
    static 妖族圣地副本系统 新的一趟(int 难度, bool 四选一) => new()
    {
        当前难度 = 难度,
        四选一 = 四选一,
        卡牌刷新次数 = 基础刷新次数 + 快捷_异宝.获取妖族圣地刷新次数加成(),
        背包格子上限 = 基础背包格子 + 快捷_异宝.获取妖族圣地背包格子加成(),
    };

    /// <summary>从第一层走起。没走完的旧一趟就此作废。</summary>
    public static bool 进入副本(int 难度)
    {
        if (!有门票()) return false;
        var 趟 = 新的一趟(难度, 广告奖励系统.妖族圣地四选一已激活);
        if (!趟.落盘(() =>
        {
            付门票();
            存档.副本 = 趟;
        }, "进入副本失败，门票已返还")) return false;
        Log.Info("已进入妖族圣地副本，难度 {0}（主线 {1} 关强度），总层数 {2}。", 难度, 趟.圣地.主线关卡, 趟.圣地.总层数);
        // Reported only after the save has succeeded, so a failed entry cannot complete the task.
        if (难度 == 1) 上层接口.报告新手任务(新手任务条件.进入圣地, 1, 1);
        return true;
    }

    static bool 有门票()
    {
        if (快捷_物品.是否拥有物品(物品编号.圣地门票)) return true;
        上层接口.文本提示("圣地门票不足");
        return false;
    }

    static void 付门票()
    {
        // Throws so that the rest of the entry does not run and no run starts without a paid
        // ticket.
        if (!快捷_物品.扣除物品(物品编号.圣地门票, 1)) throw new InvalidOperationException("圣地门票扣除失败");
        快捷_存档.存档.通用.妖族圣地探索次数 = 战斗数值.饱和相加(快捷_存档.存档.通用.妖族圣地探索次数, 1);
    }

    /// <summary>从撤离点带着整个储物袋离开。不算通关。</summary>
    public bool 撤离() => 可以撤离 && 落盘(带走全部, 结算失败);

    /// <summary>守护者倒下之后，带着整个储物袋凯旋。</summary>
    public bool 凯旋() => 情形 == 副本情形.凯旋 && 落盘(() =>
    {
        带走全部();
        成就系统.报告妖族圣地通关(当前难度);
        if (当前难度 == 1) 上层接口.报告新手任务(新手任务条件.通关天妖之森, 1, 1);
    }, 结算失败);

    const string 结算失败 = "妖族圣地结算保存失败，奖励未发放";

    public bool 可以撤离 => 当前层存在撤离点 && 空闲;

    /// <summary>丢下储物袋就走。</summary>
    public static void 放弃副本()
    {
        存档.副本 = null;
        确认改动();
        Log.Info("已放弃副本，进度与临时储藏已清空。");
    }

    /// <summary>打败了，只带得走妖灵祝福过的几件。</summary>
    void 战败() => 落盘(() =>
    {
        // With two allowed and five in the bag, two random pieces are kept and three vanish with
        // the run.
        带走(随机取出(死亡额外可带出数量));
        存档.副本 = null;
    }, "妖族圣地战败结算保存失败，带出奖励未发放");

    internal void 带走全部()
    {
        带走(临时背包);
        存档.副本 = null;
    }

    /// <summary>从储物袋里随机拿出这么多件；不够就全拿出来。</summary>
    List<副本奖励> 随机取出(int 数量)
    {
        List<副本奖励> 取出 = [];
        while (取出.Count < 数量 && 临时背包.Count > 0)
        {
            // Each pick is removed from the bag, so no piece is drawn twice.
            int 第几 = Dice.Rules.Int(0, 临时背包.Count);
            取出.Add(临时背包[第几]);
            临时背包.RemoveAt(第几);
        }
        return 取出;
    }

    /// <summary>收进纳戒，从此是玩家的。只在落盘之中。</summary>
    void 带走(IEnumerable<副本奖励> 战利品)
    {
        foreach (副本奖励 件 in 战利品)
        {
            bool 收下 = 件.类型 switch
            {
                奖励.物品 => 快捷_物品.添加物品(件.目标ID, 件.数量),
                奖励.锁妖塔 => 快捷_锁妖塔.添加锁妖塔(件.目标ID, 件.数量),
                奖励.灵兽技能书 => 快捷_存档.存档.灵兽技能书.添加灵兽技能书(件.目标ID, 件.数量) != null,
                _ => false,
            };
            // One piece that cannot be added, or is of a type not handled above, fails the whole
            // settlement.
            if (!收下) throw new InvalidOperationException($"妖族圣地奖励发放失败：{件}");
            if (件.来自神秘空间) 成就系统.报告神秘空间所得(件);
            到手.合并(件.类型, 件.数量, 件.目标ID);
        }
    }

    /// <summary>一步做完并存好，到手的摆给玩家看。做不成就像没有发生过。</summary>
    bool 落盘(Action 做, string 失败提示)
    {
        // Clears what an earlier attempt on this run may have left.
        到手.Clear();
        if (存档系统.实例?.执行立即保存事务(() =>
        {
            做();
            // Must follow the changes and precede the save, so the stored code matches the new
            // data.
            存档.更新数据认证码();
        }, 失败提示) != true) return false;
        上层接口.显示奖励([.. 到手]);
        return true;
    }
}
