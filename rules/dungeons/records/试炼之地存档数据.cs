/*
 * Keeps the best difficulty and today's attempts for the trial dungeons, in arrays indexed by
 * dungeon type. Methods that change them end in 更新数据认证码, which tidies the arrays before signing,
 * so the code covers values within range. A new day clears both daily arrays and leaves the best
 * difficulty.
 */
namespace 青砚山;

/// <summary>试炼之地各处副本的进度与今日次数，下标是 试炼之地副本类型。</summary>
public sealed class 试炼之地存档数据() : 数据认证记录(认证标签.试炼之地, 损坏: "试炼之地数据完整性校验失败", 无效: "试炼之地数据完整性校验失败")
{
    public static readonly int 副本数 = Enum.GetValues<试炼之地副本类型>().Length;
    public const int 最大难度 = 20;
    const int 每日广告挑战次数上限 = 2;
    const int 每日基础挑战次数 = 3;
    const int 每日特权上限 = 2;

    public int[] 最高已通关难度 { get; set; } = new int[副本数];
    public int[] 今日挑战次数 { get; set; } = new int[副本数];
    public int[] 今日广告增加次数 { get; set; } = new int[副本数];

    public int 获取最高已通关难度(试炼之地副本类型 类型) => 最高已通关难度[(int)类型];

    public int 获取今日广告剩余次数(试炼之地副本类型 类型) => Math.Max(0, 每日广告挑战次数上限 - 今日广告增加次数[(int)类型]);

    public int 获取今日总次数(试炼之地副本类型 类型) =>
        每日基础挑战次数 + (存档系统.实例?.数据?.每日特权.获取试炼每日额外次数() ?? 0) + 今日广告增加次数[(int)类型];

    public int 获取今日剩余次数(试炼之地副本类型 类型) => Math.Max(0, 获取今日总次数(类型) - 今日挑战次数[(int)类型]);

    public void 增加广告挑战次数(试炼之地副本类型 类型)
    {
        // With no ad attempts remaining this throws before anything is changed.
        if (获取今日广告剩余次数(类型) == 0) throw new InvalidOperationException("今日广告挑战次数已用完");
        今日广告增加次数[(int)类型]++;
        更新数据认证码();
    }

    public void 标记通关(试炼之地副本类型 类型, int 难度)
    {
        // The ref writes straight into the array slot. A difficulty of 25 counts as 20, and a
        // lower result keeps the old best; the attempt is used either way.
        ref int 最高 = ref 最高已通关难度[(int)类型];
        最高 = Math.Max(最高, Math.Clamp(难度, 1, 最大难度));
        今日挑战次数[(int)类型]++;
        更新数据认证码();
    }

    internal override void 新的一天(string 今天, bool 首次) => 重置每日数据();

    public void 重置每日数据()
    {
        规范化数组();
        Array.Clear(今日挑战次数);
        Array.Clear(今日广告增加次数);
        更新数据认证码();
    }

    public override void 规范化数组()
    {
        最高已通关难度 = 最高已通关难度.整理(副本数, 0, 最大难度);
        // Ads come before attempts, whose limit depends on them: with 1 ad it is 3 + 2 + 1 = 6, so
        // 9 stored attempts become 6.
        今日广告增加次数 = 今日广告增加次数.整理(副本数, 0, 每日广告挑战次数上限);
        今日挑战次数 = [.. 今日挑战次数.整理(副本数).Zip(今日广告增加次数, (次数, 广告) => Math.Min(次数, 最多次数(广告)))];
    }

    public override string 生成认证内容() =>
        $"{string.Join(',', 最高已通关难度 ?? [])}|{string.Join(',', 今日挑战次数 ?? [])}|{string.Join(',', 今日广告增加次数 ?? [])}";

    public override bool 验证数据结构() =>
        最高已通关难度?.Length == 副本数 && 今日挑战次数?.Length == 副本数 && 今日广告增加次数?.Length == 副本数
        && 最高已通关难度.All(难度 => 难度 is >= 0 and <= 最大难度)
        && 今日广告增加次数.All(次数 => 次数 is >= 0 and <= 每日广告挑战次数上限)
        && 今日挑战次数.Zip(今日广告增加次数).All(对 => 对.First >= 0 && 对.First <= 最多次数(对.Second));

    static int 最多次数(int 广告增加次数) => 每日基础挑战次数 + 每日特权上限 + 广告增加次数;

    public override void 更新数据认证码()
    {
        规范化数组();
        base.更新数据认证码();
    }
}
