using Ink;
using static 青砚山.新手任务条件;

namespace 青砚山.桌面;

/// <summary>Looks after the hero as a sensible player does between fights, with whatever the save holds.</summary>
static class SimulatedPlayer
{
    const double LookEvery = 60;

    static readonly int[] cells = [2, 3, 4, 5, 7, 8, 9, 10];

    /// <summary>A new game that is always the same for the same seed.</summary>
    public static Windowless Begin(ulong seed)
    {
        // The miracle grows by the time of the network.
        Http.Script = new HttpScript().On(程序设置.美团时间, new HttpReply(Text: """{"data":"1790000000000"}"""));
        Dice.Rules = new(seed);
        var game = new Windowless(Game.Assembly, 场景.直接进入);
        game.Pass(1);
        存档系统.实例!.保存延迟 = 存档系统.实例.战斗中最长保存间隔 = 600;
        告诉玩家.显示奖励 = _ => { };
        return game;
    }

    /// <summary>Looks after the hero once a minute.</summary>
    public static void Play(Windowless game, double seconds)
    {
        for (double played = 0; played < seconds; played += LookEvery)
        {
            game.Pass(LookEvery, frame: 0.1);
            LookAfterHero(快捷_存档.存档);
        }
    }

    static void LookAfterHero(游戏数据 save)
    {
        WearWhatIsBetter(save.装备);
        while (save.装备.获取当前套装备().OfType<装备实例>().OrderBy(piece => piece.获取强化铜币消耗()).Any(piece => piece.尝试强化一次(out _))) { }
        save.神迹.开始升级();
        ClaimAndUse();
        OpenMeridians();
        PlaceBestSkills(save);
    }

    static void ClaimAndUse()
    {
        if (通关奖励系统.获取所有奖励节点().LastOrDefault(node => 通关奖励系统.是否可领取(node.关卡)) is { } milestone) 通关奖励系统.领取奖励(milestone.关卡);
        if (成就系统.是否存在未领取奖励()) 成就系统.领取所有可领取成就();
        FollowGuide();
        foreach ((物品类 item, int count) in 快捷_物品.获取背包完整物品列表())
            if (item.可使用) 物品使用系统.使用物品(item.id, count);
    }

    /// <summary>Steps that lead away from the main line count as done; for the others the hero has to grow.</summary>
    static void FollowGuide()
    {
        新手任务系统.兼容已有存档();
        while (新手任务系统.当前任务 is { } step)
        {
            if (step.条件 is not (击杀小怪 or 通关关卡 or 领取通关奖励 or 强化单件装备 or 全套装备强化 or 全套装备品质 or 神迹等级 or 经脉升级))
                快捷_存档.存档.新手引导.当前步骤已达成 = true;
            新手任务系统.检查步骤完成();
            if (新手任务系统.完成当前步骤().Count == 0) return;
        }
    }

    static void WearWhatIsBetter(装备数据 equipment)
    {
        while (equipment.装备背包.Where(装备替换评分器.是评分提升装备).MaxBy(装备替换评分器.本身变化) is { } better) equipment.穿上(better);
        equipment.分解背包装备([.. equipment.装备背包]);
    }

    static void OpenMeridians()
    {
        for (int group = 0; group < 经脉升级系统.组数; group++)
            while (经脉升级系统.组存在可操作项(group))
                if (!经脉升级系统.尝试突破组(group, out _) && !经脉升级系统.尝试自动升级组(group, 0, out _)) break;
    }

    /// <summary>An empty cell gives a plain blow, so only skills that strike take its place.</summary>
    public static void PlaceBestSkills(游戏数据 save)
    {
        foreach (存档技能类 owned in save.技能.已拥有)
            while (owned.是否可升级() && owned.升级技能()) { }
        IEnumerable<技能基类> best = save.技能.已拥有
            .OrderByDescending(owned => owned.获取技能()?.技能品质).ThenByDescending(owned => owned.技能等级)
            .Select(owned => owned.获取技能()).OfType<技能基类>()
            .Where(skill => skill is { 是否是特殊技能: false, 类型: not 技能类型.通用 });
        foreach ((技能基类 skill, int cell) in best.Zip(cells))
            if (!save.技能已携带(skill.技能ID)) save.携带技能(skill, cell);
    }
}
