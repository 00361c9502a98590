/*
 * Works out what the day's record has earned and not yet handed out. 领取全部奖励 gathers the rewards
 * first and moves the claim marks in the callback of 奖励发放.领取, so payment and marks go together.
 */
namespace 青砚山;

/// <summary>奖励看当天的成绩：每打穿一管一个袋子，伤害每到一档一份。</summary>
public static partial class 太虚古妖管理器
{
    public static bool 是否存在未领取奖励() => 记录.已领取阶段数 < 记录.最高阶段 || 获取可领取伤害奖励索引().Any();

    public static List<奖励数据> 可领取阶段奖励()
    {
        // Odd stages give 小铜币袋子, even ones 小异宝袋子. From 2 claimed to 5 reached: 3 - 1 = 2 for
        // stages 3 and 5, and 2 - 1 = 1 for stage 4.
        List<奖励数据> 各份 = [];
        各份.合并奖励(奖励.物品, ((记录.最高阶段 + 1) / 2) - ((记录.已领取阶段数 + 1) / 2), 物品编号.小铜币袋子);
        各份.合并奖励(奖励.物品, (记录.最高阶段 / 2) - (记录.已领取阶段数 / 2), 物品编号.小异宝袋子);
        return 各份;
    }

    public static bool 已领取伤害奖励(int 档) => 记录.是否已领取伤害奖励(档, 伤害奖励配置.Count);

    public static bool 可领取伤害奖励(int 档) => 伤害奖励配置[档].所需伤害 <= 记录.最高造成伤害 && !已领取伤害奖励(档);

    public static IEnumerable<int> 获取可领取伤害奖励索引() => Enumerable.Range(0, 伤害奖励配置.Count).Where(可领取伤害奖励);

    /// <summary>能领的一次领完。返回得到的东西，没有领成就为空。</summary>
    public static List<奖励数据> 领取全部奖励()
    {
        int[] 各档 = [.. 获取可领取伤害奖励索引()];
        List<奖励数据> 所得 = 可领取阶段奖励();
        foreach (int 档 in 各档) 所得.合并奖励(伤害奖励配置[档].奖励列表);
        bool 已领取 = 所得.Count > 0 && 存档系统.时间作数() && 奖励发放.领取(所得, () =>
        {
            记录.已领取阶段数 = 记录.最高阶段;
            foreach (int 档 in 各档) 记录.标记伤害奖励已领取(档, 伤害奖励配置.Count);
            记录.记下改动();
        }, "太虚古妖奖励保存失败，领取已撤销");
        return 已领取 ? 所得 : [];
    }
}
