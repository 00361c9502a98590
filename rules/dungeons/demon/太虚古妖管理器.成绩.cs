/*
 * Writes fight results into the records and rolls for boxes on stages not yet judged. Both entry
 * points reset the day first, so a result counts for the date of writing.
 */
using Ink;
using static 青砚山.奖励数据;

namespace 青砚山;

public static partial class 太虚古妖管理器
{
    const float 魔盒掉落概率 = 0.05f;

    public static event Action? 成绩已更新;

    static 太虚古妖存档数据 记录 => 快捷_存档.存档.太虚古妖;

    /// <summary>一场打完。历史和当天各留最好的一次。</summary>
    public static void 更新战斗数据(double 伤害, int 阶段)
    {
        检查每日重置();
        记录.历史最高造成伤害 = Math.Max(记录.历史最高造成伤害, 伤害);
        记录.最高造成伤害 = Math.Max(记录.最高造成伤害, 伤害);
        记录.历史最高阶段 = Math.Max(记录.历史最高阶段, 阶段);
        记录.最高阶段 = Math.Max(记录.最高阶段, 阶段);
        记录.记下改动();
        成绩已更新?.Invoke();
    }

    /// <summary>当天头一回打穿的每一管都可能掉一个魔盒。返回掉了几个。判过的当场存好，重开游戏也不再掷。</summary>
    public static int 结算首次阶段魔盒掉落(int 击败阶段数)
    {
        检查每日重置();
        int 个数 = 0;
        // With 3 judged and 7 beaten, stages 3 to 6 are rolled: four chances of 5%.
        for (int 阶段 = 记录.魔盒已判定最高阶段; 阶段 < 击败阶段数; 阶段++)
            if (Dice.Rules.Chance(魔盒掉落概率)) 个数++;

        // An empty reward is saved too, since the judged mark must move even when nothing dropped.
        // A failed save returns 0.
        bool 已存好 = 记录.魔盒已判定最高阶段 < 击败阶段数 && 奖励发放.领取(个数 > 0 ? [物(物品编号.魔盒, 个数)] : [], () =>
        {
            记录.魔盒已判定最高阶段 = 击败阶段数;
            记录.记下改动();
        }, "太虚古妖魔盒掉落保存失败，本次结算已撤销");
        return 已存好 ? 个数 : 0;
    }
}
