/*
 * Plays a whole run at once on an object that is not put into 实例. 扫荡副本 gives the bag and the play
 * itself to 发放到正式背包, so the ticket, the run and the loot share one save transaction. 扫荡各层 acts on
 * 情形 step by step until 凯旋 or the step limit, reports fights as won and keeps loot by 计算扫荡奖励价值.
 */
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>通关过的圣地可以扫荡：有人替玩家一口气走完，每战必胜，战利品当场结算。</summary>
public sealed partial class 妖族圣地副本系统
{
    /// <summary>牌能不断添探索次数，总要有个头。</summary>
    const int 最多步数 = 10_000;

    /// <summary>带着难度。</summary>
    public static event Action<int>? 已扫荡;

    public static bool 已通关(int 难度) => 存档系统.实例?.数据?.成就.获取妖族圣地通关次数(难度) > 0;

    public static bool 扫荡副本(int 难度)
    {
        if (!已通关(难度))
        {
            告诉玩家.文本提示("该难度尚未通关，无法扫荡");
            return false;
        }
        if (!检查门票()) return false;
        妖族圣地副本系统 趟 = 新的一趟(难度, 四选一: false);
        // The bag is still empty here and is read after 先做 has filled it, so the sweep must add to
        // this same list and not replace it.
        return 发放到正式背包(趟.临时背包, "扫荡副本失败，门票已返还", 先做: () =>
        {
            扣除门票();
            趟.扫荡各层();
            已扫荡?.Invoke(难度);
        });
    }

    void 扫荡各层()
    {
        for (int 步 = 0; 步 < 最多步数 && 情形 != 副本情形.凯旋; 步++)
        {
            switch (情形)
            {
                case 副本情形.探索: 探索(); break;
                case 副本情形.选牌:
                    扫荡选牌(当前卡牌选项)?.应用(this);
                    当前卡牌选项 = [];
                    break;
                case 副本情形.遇敌: 处理怪物事件(怪物事件操作.迎战); break;
                case 副本情形.交战: 处理怪物战斗结果(战斗结束类型.胜利); break;
                case 副本情形.神秘空间: 选择神秘空间奖励(0); break;
                case 副本情形.开匣: 扫荡添加到临时背包(); break;
                case 副本情形.层尽: 进入下一层(); break;
                case 副本情形.终关: 开始终关挑战(); break;
            }
        }
    }

    /// <summary>
    /// Among equal priorities the card with the lower weight wins. Null means that no card helps,
    /// and the hand is dropped unplayed.
    /// </summary>
    internal static 卡牌效果定义? 扫荡选牌(IEnumerable<卡牌效果定义> 各牌) => 各牌
        .Where(static 牌 => 获取卡牌优先级(牌) > 0)
        .OrderByDescending(获取卡牌优先级).ThenBy(static 牌 => 牌.权重)
        .FirstOrDefault();

    /// <summary>探索次数最要紧，其次是格子、秘匣、战斗的加持，再看牌上的数目；别的牌对扫荡没有用，是零。</summary>
    static int 获取卡牌优先级(卡牌效果定义 牌) => 牌.图案 switch
    {
        "恢复灵气加探索" => 9000 + 牌.数目,
        "储物袋空间" => 8000 + 牌.数目,
        "妖族秘匣" => 6000 + 牌.数目,
        "减防结界" or "增伤结界" => 5000 + 牌.数目,
        _ => 0,
    };

    /// <summary>储物袋满了，更好的换掉最差的。</summary>
    void 扫荡添加到临时背包()
    {
        foreach (副本奖励 件 in 宝箱)
        {
            if (获取当前可用背包格子() > 0)
            {
                临时背包.Add(件);
                continue;
            }
            var (最差, 第几) = 临时背包.Select((有的, 第几) => (价值: 计算扫荡奖励价值(有的), 第几)).MinBy(项 => 项.价值);
            if (最差 < 计算扫荡奖励价值(件)) 临时背包[第几] = 件;
        }
        // Cleared directly, without 凯旋(), whose settlement would pay out the bag inside the outer
        // transaction and clear 实例.
        宝箱.Clear();
    }

    /// <summary>先比品质，再比稀有，最后比种类和数量。</summary>
    float 计算扫荡奖励价值(副本奖励 件)
    {
        (int 品质, int 种类) = 件.类型 switch
        {
            奖励.锁妖塔 => ((int)快捷_锁妖塔.获取锁妖塔配置(件.目标ID)!.品质, 30),
            奖励.灵兽技能书 => ((int)灵兽技能名录.根据ID获得技能数据(件.目标ID)!.技能品质, 20),
            _ => ((int)快捷_物品.获取物品配置(件.目标ID)!.品质, 10),
        };
        float 轻重 = 件.类型 == 奖励.物品 ? 宝箱池(圣地.难度).FirstOrDefault(项 => 项.值.物品ID == 件.目标ID).权重 : 0;
        // An item of quality 3, weight 20 and count 2 gives 30000 + 998000 + 10 + 2 = 1028012.
        // Other types, and items not in the pool, count with weight 0.
        return (品质 * 10000) + ((10000 - 轻重) * 100) + 种类 + 件.数量;
    }
}
