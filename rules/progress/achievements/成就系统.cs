/*
 * Tracks which achievements can be claimed, and claims them, in chains where a stage waits for the
 * one before it. 检查成就 looks through one condition type and adds what is satisfied to 可领取, a cache
 * that 重建运行时状态 refills from the save. During an immediate-save transaction the types wait in 待查
 * and are checked when it ends. Claiming tests the conditions again inside its own transaction and
 * then takes the handled achievements out of the cache.
 */
using Ink;

namespace 青砚山;

/// <summary>哪些成就可以领取，领了记下什么。一串成就一次只轮到一个，前一个领过才轮到后一个。</summary>
public static partial class 成就系统
{
    static readonly ILookup<成就条件类型, 成就配置定义> 按种类 = 成就配置表.所有成就.ToLookup(成就 => 成就.条件类型);
    /// <summary>
    /// Turns the next-stage links around: if 101 names 102 as next, 前一个[102] is 101. ToDictionary
    /// throws when two achievements name the same next stage, so chains cannot merge.
    /// </summary>
    static readonly Dictionary<int, int> 前一个 = 成就配置表.所有成就.Where(成就 => 成就.下一阶段成就ID > 0).ToDictionary(成就 => 成就.下一阶段成就ID, 成就 => 成就.ID);

    /// <summary>不进存档，读档后照存档重建。</summary>
    static readonly HashSet<int> 可领取 = [];
    static readonly HashSet<成就条件类型> 待查 = [];

    static 成就存档数据 记录 => 快捷_存档.存档.成就;

    public static bool 是否已达成(int 成就ID) => 记录.是否已达成成就(成就ID);

    public static bool 是否可领取(int 成就ID) => 可领取.Contains(成就ID);

    public static bool 是否存在未领取奖励() => 可领取.Count > 0 || 成就点奖励系统.是否有可领取奖励();

    /// <summary>没有领过，前一个领过了。</summary>
    public static bool 轮到(成就配置定义 成就) =>
        !是否已达成(成就.ID) && (!前一个.TryGetValue(成就.ID, out int 前) || 是否已达成(前));

    /// <summary>一串里的第一个，整串共用它的图标。</summary>
    public static int 获取成就系列首个ID(int 成就ID) => 前一个.TryGetValue(成就ID, out int 前) ? 获取成就系列首个ID(前) : 成就ID;

    public static void 重建运行时状态()
    {
        可领取.Clear();
        // Runs without messages, or loading a save would announce again what was already
        // claimable.
        if (存档系统.实例?.数据 != null) 检查(成就配置表.所有成就, 说一声: false);
    }

    /// <summary>事务还可能撤销，等它做完再告诉玩家。</summary>
    public static void 检查成就(成就条件类型 种类)
    {
        if (存档系统.实例 is { 正在执行立即保存事务: true }) 待查.Add(种类);
        else 检查(按种类[种类], 说一声: true);
    }

    static void 查事务里攒下的()
    {
        // Copied and cleared before the loop, because 检查成就 may put a type back into 待查 if another
        // transaction is running.
        成就条件类型[] 各种 = [.. 待查];
        待查.Clear();
        foreach (成就条件类型 种类 in 各种) 检查成就(种类);
    }

    static void 检查(IEnumerable<成就配置定义> 各成就, bool 说一声)
    {
        foreach (成就配置定义 成就 in 各成就)
        {
            // Anything already in 可领取 is skipped, so the player is told about it once and not at
            // each report.
            if (是否可领取(成就.ID) || !轮到(成就) || !检查成就条件(成就).满足) continue;
            可领取.Add(成就.ID);
            Log.Info("⭐ 成就【{0}】条件已满足，等待领取奖励", 成就.名称);
            if (说一声) 告诉玩家.文本提示($"成就【{成就.名称}】可领取！");
        }
    }

    public static bool 领取成就奖励(int 成就ID)
    {
        if (成就配置表.查找(成就ID) is not { } 成就)
        {
            Log.Error("领取成就奖励失败：未找到成就ID {0} 的配置", 成就ID);
            return false;
        }
        // Zero covers both an achievement that is not claimable and a save that failed.
        if (领取([成就]) == 0) return false;
        Log.Info("🏆 领取成就【{0}】+{1}成就点", 成就.名称, 成就.奖励成就点);
        告诉玩家.文本提示($" 领取成就【{成就.名称}】+{成就.奖励成就点}成就点");
        // Claiming this stage opens the next, whose condition may already be met, so it is checked
        // now instead of waiting for another report.
        if (成就配置表.查找(成就.下一阶段成就ID) is { } 下一个) 检查([下一个], 说一声: true);
        return true;
    }

    /// <summary>整串满足的一次领到头。返回领了几个。</summary>
    public static int 领取所有可领取成就()
    {
        // Marking one stage makes 轮到 true for the next, so a chain completes in one pass as far as
        // the table lists its stages in order.
        int 个数 = 领取(成就配置表.所有成就);
        if (个数 > 0) 告诉玩家.文本提示($"已领取 {个数} 个成就奖励");
        return 个数;
    }

    /// <summary>领的时候再查一遍：先前满足的，现在未必。</summary>
    static int 领取(IEnumerable<成就配置定义> 各成就)
    {
        List<int> 已领取 = [];
        bool 已保存 = 存档系统.实例!.执行立即保存事务(() =>
        {
            foreach (成就配置定义 成就 in 各成就)
            {
                // 标记成就已达成 stands last because it changes the save; points are added only when it
                // returns true, so one achievement cannot pay twice.
                if (!轮到(成就) || !检查成就条件(成就).满足 || !记录.标记成就已达成(成就.ID)) continue;
                记录.累计成就点 += 成就.奖励成就点;
                已领取.Add(成就.ID);
            }
        }, "成就领取保存失败，操作已撤销");
        // The claims were undone, so 可领取 stays as it was and the player can try again.
        if (!已保存) return 0;
        // 不再满足的也要从可领取里去掉。
        可领取.ExceptWith(各成就.Select(成就 => 成就.ID));
        return 已领取.Count;
    }
}
