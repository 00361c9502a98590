/*
 * Steps the mainline through stages and sub-stages. After 初始化, each fight begins with 获取当前战斗输入,
 * which picks mob or boss and clears 本场掉落; 敌人倒下 settles the drops, and 处理战斗结果 moves the position
 * and tells the caller how to go on. 本场掉落 doubles as the mark that a fight has been settled, so a
 * fight started without that first call would earn no new drops.
 */
using Ink;

namespace 青砚山;

/// <summary>主线：每个大关先是几只小怪，最后是首领；过了首领进下一大关，败了退一大关。</summary>
public sealed partial class 主线战斗流程适配器 : 战斗流程适配器
{
    double 当前大关开始时间戳;

    public static event Action<怪物类型>? 已击败;
    public static event Action? 已通关;

    public int 当前大关卡 { get; private set; } = 1;
    public int 当前小关卡 { get; private set; } = 1;

    /// <summary>敌人开始倒下时结算，在那之前为空。</summary>
    public 主线掉落? 本场掉落 { get; private set; }

    static 游戏数据? 存档 => 存档系统.实例?.数据;
    static bool 失败后保留当前大关 => 存档?.设置.失败策略 == true;
    static bool 胜利后保留当前大关 => 存档?.设置.战斗策略 == true;

    /// <summary>小关不进存档，每次从第一小关开始。</summary>
    public void 初始化() => 进入大关(存档?.通用.当前战斗关卡 ?? 1);

    public 战斗流程输入 获取当前战斗输入()
    {
        // The last sub-stage is the boss: out of 10, 1 to 9 are mobs.
        int 首领关 = 关卡掉落信息.返回指定大关总小关卡(当前大关卡);
        当前小关卡 = Math.Min(当前小关卡, 首领关);
        本场掉落 = null;
        return new(当前小关卡 == 首领关 ? 怪物类型.Boss : 怪物类型.普通, 当前大关卡);
    }

    public string 关卡文本 => $"第{当前大关卡}关({当前小关卡}/{关卡掉落信息.返回指定大关总小关卡(当前大关卡)})";

    /// <summary>异宝压低怪物的生命。</summary>
    public void 调整敌人(战斗角色 敌人, 战斗流程输入 输入)
    {
        if (快捷_异宝.获取主线怪物生命降低比例(输入.怪物类型) is not (> 0 and var 比例)) return;
        // A ratio of 0.2 turns 1000 into 800. Current health is refilled as well, so this belongs
        // before the first blow.
        敌人.当前生命 = 敌人.最大生命 = 战斗数值.量化((1 - (double)比例) * 敌人.最大生命);
    }

    public 主线掉落? 敌人倒下(战斗流程输入 输入)
    {
        提前结算胜利掉落(输入);
        return 本场掉落;
    }

    /// <summary>每场只结算一次；出了错也不拦住战斗。</summary>
    public void 提前结算胜利掉落(战斗流程输入 本次输入)
    {
        if (本场掉落 is not null) return;
        // Set before settling, so after an exception the fight still counts as settled and isn't
        // paid again.
        本场掉落 = new();
        try
        {
            结算掉落(本次输入, 本场掉落);
            已击败?.Invoke(本次输入.怪物类型);
        }
        catch (Exception 错误)
        {
            Log.Error("主线掉落结算失败: {0}", 错误);
        }
    }

    public 战斗后续行为 处理战斗结果(战斗结果 结果, 战斗流程输入 本次输入)
    {
        if (结果.结束类型 == 战斗结束类型.失败)
        {
            进入大关(失败后保留当前大关 ? 当前大关卡 : 当前大关卡 - 1);
            return 战斗后续行为.重置人物后继续;
        }

        // Does nothing if 敌人倒下 has already settled this fight.
        提前结算胜利掉落(本次输入);
        if (本次输入.怪物类型 != 怪物类型.Boss)
        {
            当前小关卡++;
            return 战斗后续行为.继续下一战;
        }

        // Has to precede 进入大关, which overwrites the stage number and start time that 记录通关 reads.
        if (存档 is { } 树) 记录通关(树);
        进入大关(胜利后保留当前大关 ? 当前大关卡 : 当前大关卡 + 1);
        return 战斗后续行为.重置人物后继续;
    }

    /// <summary>这一大关重新打。</summary>
    public bool 重置到第一小关()
    {
        进入大关(当前大关卡);
        return true;
    }

    void 进入大关(int 大关卡)
    {
        当前大关卡 = Math.Max(1, 大关卡);
        当前小关卡 = 1;
        当前大关开始时间戳 = Clock.RealNow;
        if (存档?.通用 is not { } 通用 || 通用.当前战斗关卡 == 当前大关卡) return;
        通用.当前战斗关卡 = 当前大关卡;
        快捷_存档.标记数据变动();
    }

    void 记录通关(游戏数据 树)
    {
        if (树.记录安全最快通关时长(当前大关卡, (float)(Clock.RealNow - 当前大关开始时间戳))) 快捷_存档.标记数据变动();
        已通关?.Invoke();

        // 第一次过关，离线收益从这一关算起
        if (树.通用.离线关卡 > 0) return;
        树.通用.离线关卡 = 当前大关卡;
        树.通用.设置离线开始时间戳();
        快捷_存档.标记数据变动();
    }
}
