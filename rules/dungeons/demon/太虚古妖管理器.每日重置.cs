/*
 * Compares the saved date with Beijing's and, when they differ, clears the day's values before
 * writing the new date; without a save it does nothing.
 */
using Ink;

namespace 青砚山;

public static partial class 太虚古妖管理器
{
    /// <summary>换了一天，当天的伤害、阶段和领取记录清零；历史最高不动。</summary>
    public static void 检查每日重置()
    {
        string 今天 = 存档系统.获取北京时间日期();
        if (存档系统.实例?.数据?.太虚古妖 is not { } 记录 || 记录.记录日期 == 今天) return;

        记录.最高造成伤害 = 0;
        记录.最高阶段 = 记录.已领取阶段数 = 记录.魔盒已判定最高阶段 = 0;
        记录.清空伤害奖励领取记录(伤害奖励配置.Count);
        记录.记录日期 = 今天;
        记录.记下改动();
        Log.Info("太虚古妖数据已每日重置");
    }
}
