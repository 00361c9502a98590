/*
 * Leads the player through the tutorial one step at a time, with its state in the save's 新手引导. 上报
 * adds progress to the current step, 检查步骤完成 marks it as reached, and 完成当前步骤 pays its rewards and
 * moves on in one transaction. 兼容已有存档 has to run first on a new or older save: until the version
 * is current, 当前任务 is null and reports are ignored.
 */
using Ink;

namespace 青砚山;

/// <summary>新手任务一步接一步：做到了可以领奖励，领了才到下一步。</summary>
public static partial class 新手任务系统
{
    /// <summary>
    /// Raising this sends saves with a lower version back to the first step, including those that
    /// had finished.
    /// </summary>
    const int 当前引导版本 = 7;

    /// <summary>
    /// Keeps the generated set so that the pieces 留不下的 judges are the very ones later handed out.
    /// </summary>
    static 装备实例[]? 备好的;

    [BeforeFirstScene]
    static void 重置() => 备好的 = null;

    static 新手引导数据? 引导 => 存档系统.实例?.数据?.新手引导;

    /// <summary>全部做完了，或者还没有存档，为空。</summary>
    public static 新手任务配置? 当前任务 =>
        引导 is { 引导版本: >= 当前引导版本, 已完成: false, 当前步骤: >= 0 } 进行中 ? 新手任务配置表.全部.ElementAtOrDefault(进行中.当前步骤) : null;

    /// <summary>从一数起。</summary>
    public static int 第几步 => (引导?.当前步骤 ?? 0) + 1;

    public static bool 可领取 => 引导?.当前步骤已达成 == true;

    /// <summary>新档，和按旧任务表走的档，从第一步开始。没能存下就下次再来。</summary>
    public static void 兼容已有存档()
    {
        if (引导 is not { 引导版本: < 当前引导版本 }) return;
        if (!存档系统.实例!.执行立即保存事务(static () => 快捷_存档.存档.新手引导 = new() { 引导版本 = 当前引导版本 }, "新手任务版本迁移保存失败"))
            Log.Error("新手任务迁移失败，本次不创建任务界面。");
    }

    /// <summary>玩家做了一件事。不是眼下这一步要的，不算，也不留到以后。</summary>
    public static void 上报(新手任务条件 条件, int 参数 = 1, int 数量 = 1)
    {
        // 参数 is compared only for 使用物品; for other conditions a differing value still counts.
        if (当前任务 is not { } 任务 || 任务.条件 != 条件 || (条件 == 新手任务条件.使用物品 && 任务.参数 != 参数)) return;
        // A reported amount of zero or less counts as one.
        引导!.当前任务进度 = 战斗数值.饱和相加(引导.当前任务进度, Math.Max(1, 数量));
        快捷_存档.标记数据变动();
        检查步骤完成();
    }

    /// <summary>达成过就一直算达成，不用守着。</summary>
    public static void 检查步骤完成()
    {
        // Progress is looked up only for an unreached current step: 3 of 5 returns here, 5 of 5
        // goes on.
        if (可领取 || 当前任务 is not { } 任务 || 查进度(任务) is var (现有, 需要) && 现有 < 需要) return;
        引导!.当前步骤已达成 = true;
        快捷_存档.标记数据变动();
    }

    /// <summary>这一步送的装备。只送一次，所以先造好：领之前就知道留不留得下。</summary>
    static IReadOnlyCollection<装备实例> 送的装备 => 当前任务?.奖励.Any(static 一份 => 一份.奖励类型 == 奖励.装备) == true ? 备好的 ??= 仙品整套() : [];

    /// <summary>现在领，送的装备哪些会当场分解，一个原因一句。</summary>
    public static IEnumerable<string> 留不下的 => 快捷_存档.存档.装备.留不下的(送的装备);

    /// <summary>领取这一步的奖励，走到下一步。返回得到的；没有领成就为空。</summary>
    public static List<奖励数据> 完成当前步骤()
    {
        if (!可领取 || 当前任务 is not { } 任务) return [];
        // Equipment is left out because it goes through 发放装备, which also reports what was broken
        // down; its results join the list afterwards.
        List<奖励数据> 所得 = [.. 任务.奖励.Where(static 一份 => 一份.奖励类型 != 奖励.装备)];
        装备分解结果 分解 = default;
        bool 已保存 = 存档系统.实例!.执行立即保存事务(() =>
        {
            奖励发放.发放(所得);
            所得.AddRange(奖励发放.发放装备(送的装备, out 分解));
            int 下一步 = 引导!.当前步骤 + 1;
            // A fresh object drops the old step's progress and reached mark. With 10 steps,
            // claiming index 9 stores step 10 and sets 已完成.
            快捷_存档.存档.新手引导 = new() { 引导版本 = 当前引导版本, 当前步骤 = 下一步, 已完成 = 下一步 >= 新手任务配置表.全部.Count };
        }, "领取新手任务奖励失败");
        if (!已保存) return [];
        // Dropped only after a successful save, so a failed claim offers the same pieces next
        // time.
        备好的 = null;
        分解.说一声();
        return 所得;
    }

    static 装备实例[] 仙品整套()
    {
        const int 等阶 = 4;
        // Makes one piece for each 装备类型 value, so a new type joins the gift by itself.
        return [.. Enum.GetValues<装备类型>().Select(static 类型 => 装备生成器.生成装备(类型, 等阶, 装备品质.仙品))];
    }
}
