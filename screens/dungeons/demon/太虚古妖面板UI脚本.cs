/*
 * Runs the 太虚古妖 page in two views, one for records and rewards and one for the fight. 开始挑战 creates
 * 当前适配器, swaps the views and starts the battle; 结束挑战 records the result, tears the battle down and
 * swaps back. Rewards come in two kinds, by stage and by damage tier, and claiming either shows
 * the gains and refreshes. Results are also recorded when the save is about to be taken away or
 * the page is destroyed mid-fight.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>太虚古妖：平时看成绩、领奖励，挑战时换成战场。</summary>
public sealed class 太虚古妖面板UI脚本 : 常新面板, I可退一步
{
    /// <summary>
    /// Non-null only while a challenge is open; 结束挑战 relies on that and clears it.
    /// </summary>
    太虚古妖战斗适配器? 当前适配器;
    /// <summary>
    /// Follows the lit tier toggle and decides what the damage reward button claims.
    /// </summary>
    int 选中的档;

    /// <summary>平时看得见的，和挑战时看得见的。</summary>
    public Node 平时 { get; set; } = null!;
    public Node 战时 { get; set; } = null!;
    public Text 当前伤害文本 { get; set; } = null!;

    public Text 历史最高文本 { get; set; } = null!;
    public Text 今日最高文本 { get; set; } = null!;
    public Text 可领取阶段奖励文本 { get; set; } = null!;
    public 奖励格组 阶段奖励列表容器 { get; set; } = null!;
    /// <summary>没有可领的时候。</summary>
    public Node 阶段奖励说明 { get; set; } = null!;
    public Button 领取阶段奖励按钮 { get; set; } = null!;
    public Text 可领取血量奖励文本 { get; set; } = null!;
    public Node 血量阶段列表容器 { get; set; } = null!;
    public 奖励格组 血量奖励列表容器 { get; set; } = null!;
    public Button 领取血量奖励按钮 { get; set; } = null!;

    public Button 挑战按钮 { get; set; } = null!;
    public Button 退出副本按钮 { get; set; } = null!;
    public Button 退出战斗按钮 { get; set; } = null!;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记(红点Key.太虚古妖功能, 太虚古妖管理器.是否存在未领取奖励);

    /// <summary>玩家这就要走，这一场也许打不完了。</summary>
    [BeforeFirstScene]
    static void 听存档() => 存档系统.带走之前 += static () => Scene.Find<太虚古妖面板UI脚本>()?.当前适配器?.记下成绩(还打着: true);

    protected override void OnCreated()
    {
        挑战按钮.Clicked = 开始挑战;
        退出战斗按钮.Clicked = 结束挑战;
        退出副本按钮.Clicked = UI管理器.关闭所有互斥面板;
        领取阶段奖励按钮.Clicked = 领取阶段奖励;
        领取血量奖励按钮.Clicked = 领取当前血量奖励;
    }

    /// <summary>列表这时才滚得到该看的那一档。</summary>
    protected override void OnFirstFrame()
    {
        // The rows have to be laid out first, because 选中默认一档 picks one of them by position.
        刷新显示();
        选中默认一档();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (当前适配器 is { } 场) 当前伤害文本.Value = $"当前造成伤害: {数值显示工具.格式化(场.本场总伤害)}";
    }

    // 奖励

    protected override void 刷新显示()
    {
        // Must come before the records are read, or yesterday's daily figures could be shown as
        // today's.
        太虚古妖管理器.检查每日重置();
        太虚古妖存档数据 记录 = 快捷_存档.存档.太虚古妖;
        历史最高文本.Value = $"历史最高伤害：{数值显示工具.格式化(记录.历史最高造成伤害)}\n历史最高血量阶段：{记录.历史最高阶段}";
        今日最高文本.Value = $"当日最高伤害：{数值显示工具.格式化(记录.最高造成伤害)}\n当日最高血量阶段：{记录.最高阶段}";

        List<奖励数据> 阶段奖励 = 太虚古妖管理器.可领取阶段奖励();
        // Claimable stages are the difference: a best stage of 12 with 9 claimed shows 3.
        可领取阶段奖励文本.Value = $"可领取阶段奖励: {记录.最高阶段 - 记录.已领取阶段数}  |  已领取: {记录.已领取阶段数}";
        阶段奖励列表容器.显示(阶段奖励);
        阶段奖励说明.Active = 领取阶段奖励按钮.Grey = 阶段奖励.Count == 0;
        红点UI工具.显示(领取阶段奖励按钮.Node, 阶段奖励.Count > 0);

        int 档数 = 太虚古妖管理器.伤害奖励配置.Count;
        可领取血量奖励文本.Value = $"可领取血量奖励: {太虚古妖管理器.获取可领取伤害奖励索引().Count()}  |  已领取: {记录.获取已领取伤害奖励数量(档数)}";
        血量阶段列表容器.铺开([.. Enumerable.Range(0, 档数)], 填写一档);
        // Recomputed on each refresh because a claim or a daily reset can change the selected tier
        // without its toggle firing.
        领取血量奖励按钮.Grey = !太虚古妖管理器.可领取伤害奖励(选中的档);
    }

    void 填写一档(Node 行, int 档)
    {
        bool 已领取 = 太虚古妖管理器.已领取伤害奖励(档), 可领取 = 太虚古妖管理器.可领取伤害奖励(档);
        行.Find<Text>("所需伤害文本")!.Value = 数值显示工具.格式化(太虚古妖管理器.伤害奖励配置[档].所需伤害);
        Text 达成 = 行.Find<Text>("是否达成文本")!;
        (达成.Value, 达成.Color) = 已领取 ? ("已领取", 色板.淡墨) : 可领取 ? ("可领取", 色板.词缀[0]) : ("未达成", 色板.墨);
        红点UI工具.显示(行, 可领取, 偏移: new(-24, -30));
        // Lighting a row moves the selection, shows that tier's rewards and sets the claim button
        // together, so the three stay in step.
        行.Get<Toggle>()!.打开时(() =>
        {
            选中的档 = 档;
            血量奖励列表容器.显示(太虚古妖管理器.伤害奖励配置[档].奖励列表);
            领取血量奖励按钮.Grey = !太虚古妖管理器.可领取伤害奖励(档);
        });
    }

    void 选中默认一档()
    {
        // The + 1 skips the container's first child, which is not a tier row; tier 0 sits at child
        // 1.
        Node 行 = 血量阶段列表容器.Children[获取默认血量奖励索引() + 1];
        行.Get<Toggle>()!.On = true;
        血量阶段列表容器.GetAbove<ScrollView>()!.Show(行);
    }

    /// <summary>能领的先来；没有就是下一个目标。</summary>
    static int 获取默认血量奖励索引()
    {
        int 档数 = 太虚古妖管理器.伤害奖励配置.Count;
        // Candidates are queued by preference and the first wins. With 5 tiers, 0 and 1 claimed
        // and none claimable, it gives 2; with all claimed, the appended last index 4 keeps First
        // from failing on an empty sequence.
        return 太虚古妖管理器.获取可领取伤害奖励索引()
            .Concat(Enumerable.Range(0, 档数).Where(static 档 => !太虚古妖管理器.已领取伤害奖励(档)))
            .Append(档数 - 1)
            .First();
    }

    void 领取阶段奖励()
    {
        if (太虚古妖管理器.可领取阶段奖励().Count == 0) UI管理器.文本提示("没有可领取的阶段奖励");
        else 摆出来(太虚古妖管理器.领取阶段奖励());
    }

    void 领取当前血量奖励()
    {
        if (太虚古妖管理器.已领取伤害奖励(选中的档)) UI管理器.文本提示("该血量奖励已领取");
        else if (!太虚古妖管理器.可领取伤害奖励(选中的档)) UI管理器.文本提示("伤害未达到领取条件");
        else
        {
            摆出来(太虚古妖管理器.领取伤害奖励(选中的档));
            // Moves on to the next tier worth claiming, after 摆出来 has refreshed the rows.
            选中默认一档();
        }
    }

    void 摆出来(List<奖励数据> 所得)
    {
        UI管理器.显示奖励面板(所得, UI管理器.UI场景);
        刷新显示();
    }

    // 挑战

    void 开始挑战()
    {
        if (!存档系统.时间作数()) return;
        // The adapter exists before the battle starts, since 开战 takes it as an argument and the
        // end callback already needs 当前适配器.
        当前适配器 = new() { 战斗结束回调 = 结束挑战 };
        (平时.Active, 战时.Active) = (false, true);
        // The drop callback needs the flow that 开战 returns, so it is attached afterwards. A null
        // flow goes through 结束挑战, which restores the normal view.
        if (副本战斗.开战(战时.Find("战场")!, 当前适配器) is { } 流程) 当前适配器.魔盒掉落回调 = () => 流程.展示持久物品掉落(物品编号.魔盒);
        else 结束挑战();
    }

    public bool 退一步()
    {
        // Reports false outside a fight, so the step back is left to the caller; during one it
        // ends the challenge and counts as handled.
        if (!战时.Active) return false;
        结束挑战();
        return true;
    }

    /// <summary>时间走完、主角倒下或者中途退出：成绩都算数。主线等玩家离开这一页才接着打。</summary>
    void 结束挑战()
    {
        太虚古妖战斗适配器 场 = 当前适配器!;
        // Cleared before the rest runs, so later updates, save events or OnDestroyed no longer see
        // this fight as open; 场 keeps it for the summary.
        当前适配器 = null;
        场.记下成绩();
        // Read before 收场 closes the battle it belongs to.
        string? 败因 = 副本战斗.败因;
        副本战斗.收场();
        (平时.Active, 战时.Active) = (true, false);
        刷新显示();
        UI管理器.文本提示($"本次伤害{数值显示工具.格式化(场.本场总伤害)}，击败{场.本场击杀阶段数}个阶段");
        if (败因 != null) UI管理器.文本提示(败因);
        if (场.本场魔盒数量 > 0) UI管理器.显示奖励面板([new(奖励.物品, 场.本场魔盒数量, 物品编号.魔盒)], UI管理器.UI场景);
    }

    /// <summary>程序正在退出时，存档已经写完了。</summary>
    protected override void OnDestroyed()
    {
        if (存档系统.实例 != null) 当前适配器?.记下成绩();
    }
}
