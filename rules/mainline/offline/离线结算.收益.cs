/*
 * Estimates idle income from averages. 计算轮次 divides the time away by the best clear time, so 7200
 * seconds at 30 a round make 240 rounds, and 计算离线收益 multiplies the stage's expected drops by that.
 * Equipment is counted as a whole first, then split by 计算装备品质配额 into one entry per quality.
 */
using static 青砚山.关卡掉落信息;

namespace 青砚山;

/// <summary>挂机不真打：离开多久，就当把那一关照最快的一次打了多少轮，每轮得到平均的掉落。</summary>
public partial class 离线结算
{
    /// <summary>装备每种品质算一份。</summary>
    public static List<奖励数据> 计算离线收益(int 离线关卡, long 离线秒数) => 计算离线收益(离线关卡, 离线秒数, 铜币独立倍率: 1);

    static List<奖励数据> 计算离线收益(int 关卡, long 秒数, float 铜币独立倍率)
    {
        if (关卡 <= 0 || 秒数 <= 0) return [];
        float 轮次 = 计算轮次(关卡, 秒数);
        int 小怪 = 返回指定大关总小关卡(关卡) - 1;

        List<奖励数据> 收益 =
        [
            new(奖励.铜币, 战斗数值.量化((double)计算整关铜币掉落(关卡) * 轮次 * 快捷_异宝.获取铜币收益倍率() * 铜币独立倍率)),
            new(奖励.内力精华, 战斗数值.量化(轮次 * 计算内力精华期望掉落数量(关卡))),
            new(奖励.异宝碎片, 战斗数值.量化((double)轮次 * 计算异宝碎片掉落(关卡) * 快捷_异宝.获取异宝碎片收益倍率())),
            new(奖励.神迹能量, 战斗数值.量化((double)计算整关神迹能量掉落(关卡) * 轮次)),
        ];
        foreach (var (物品ID, 每轮) in 计算经脉各颜色期望掉落数量(关卡)) 收益.合并奖励(奖励.物品, 取偶(轮次 * 每轮), 物品ID);
        foreach (var (物品ID, 每轮) in 计算Boss材料期望掉落数量(关卡)) 收益.合并奖励(奖励.物品, 取偶(轮次 * 每轮), 物品ID);
        收益.合并奖励(奖励.物品, 取偶(轮次 * 计算强化石期望掉落数量(关卡)), 物品编号.强化石);

        // A mob counts for 0.1 pieces and the boss for 1: with 9 mobs, 240 rounds give 240 × 1.9 =
        // 456.
        int 装备数量 = 取偶(轮次 * (小怪 * 0.1f + 1));
        int[] 装备品质数量 = 计算装备品质配额(装备数量, 装备生成器.获取神迹品质概率(快捷_存档.存档.神迹.等级));
        for (int 品质 = 0; 品质 < 装备品质数量.Length; 品质++) 收益.合并奖励(奖励.装备, 装备品质数量[品质], 品质);
        return 收益;
    }

    /// <summary>收益道具折合多少；看广告得来的翻倍只算在异宝碎片上。</summary>
    public static (long 铜币, long 异宝碎片) 计算道具收益(int 大关卡, float 秒数)
    {
        if (大关卡 <= 0 || !(秒数 > 0)) return default;
        float 轮次 = 计算轮次(大关卡, 秒数);
        return (战斗数值.量化(快捷_异宝.获取铜币收益倍率() * (轮次 * 计算整关铜币掉落(大关卡))),
            战斗数值.量化((double)轮次 * 计算异宝碎片掉落(大关卡) * 快捷_异宝.获取异宝碎片收益倍率() * 广告奖励系统.异宝碎片收益独立倍率));
    }

    /// <summary>按概率分给各品质；先给整数，余下的给零头最大的，一样大时给低的。</summary>
    public static int[] 计算装备品质配额(int 装备总数, IReadOnlyList<float> 各品质概率)
    {
        float[] 应得 = [.. 各品质概率.Select(概率 => 概率 * Math.Max(0, 装备总数))];
        int[] 配额 = [.. 应得.Select(数 => (int)数)];
        // 6 pieces at 0.5, 0.25 and 0.25 are due 3, 1.5 and 1.5; whole parts give 3, 1, 1 and the
        // last piece goes to the first of the tied pair, making 3, 2, 1. The number to hand out
        // and the sort keys are fixed before the first increment, so changing 配额 in the loop
        // doesn't disturb the order.
        foreach (int 品质 in Enumerable.Range(0, 配额.Length).OrderByDescending(品质 => 应得[品质] - 配额[品质]).Take(装备总数 - 配额.Sum())) 配额[品质]++;
        return 配额;
    }

    static float 计算轮次(int 关卡, float 秒数)
    {
        快捷_存档.存档.获取安全最快通关时长(关卡, out float 每轮秒数);
        return 秒数 / 每轮秒数;
    }

    /// <summary>
    /// MathF.Round sends halves to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    static int 取偶(float 数) => (int)MathF.Round(数);
}
