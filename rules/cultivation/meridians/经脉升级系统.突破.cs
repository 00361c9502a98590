/*
 * Runs a group's breakthrough, the step that lets its meridians rise past a multiple of ten. 突破阻碍
 * gathers the conditions for both the attempt and the queries. 尝试突破组 then pays and stores the new
 * count through 提交.
 */
namespace 青砚山;

/// <summary>组里每一条都到了十级、二十级……，整组突破一次。</summary>
public static partial class 经脉升级系统
{
    /// <summary>六种命魂各要多少。</summary>
    static readonly int[] 突破每色消耗 = [100, 300, 600, 900, 1200, 1500, 2000, 2500, 3000, 4000];

    /// <summary>
    /// Breakthroughs count from 1: the first costs 100 of each colour, the tenth 4000, and a number
    /// outside 1 to 10 has no entry.
    /// </summary>
    public static Dictionary<经脉颜色, int> 获取突破每色消耗(int 突破次数) =>
        Enum.GetValues<经脉颜色>().ToDictionary(颜色 => 颜色, _ => 突破每色消耗[突破次数 - 1]);

    /// <summary>各条经脉都到了，只差命魂。</summary>
    public static bool 组可以突破(int 组索引) =>
        获取组已突破次数(组索引) < 最大突破次数 && 突破还差的经脉(组索引, 获取组已突破次数(组索引) + 1) == null;

    /// <summary>头一条拖住这次突破的经脉；没有为空。</summary>
    public static 经脉升级配置? 突破还差的经脉(int 组索引, int 突破次数) =>
        获取组内经脉(组索引).FirstOrDefault(经脉 => 获取经脉等级(经脉.ID) < 突破次数 * 10);

    /// <summary>整组突破一次。成与不成都有一句话。</summary>
    public static bool 尝试突破组(int 组索引, out string 提示)
    {
        if (突破阻碍(组索引) is { } 阻碍)
        {
            提示 = 阻碍;
            return false;
        }
        int 次数 = 获取组已突破次数(组索引) + 1;
        bool 成功 = 提交(获取突破每色消耗(次数), 数据 => _ = 组索引 == 0 ? 数据.第一组已突破次数 = 次数 : 数据.第二组已突破次数 = 次数);
        提示 = 成功 ? $"整组第 {次数} 次突破成功" : "经脉突破失败，消耗和突破状态未发生变化";
        return 成功;
    }

    /// <summary>没有阻碍为空。</summary>
    static string? 突破阻碍(int 组索引)
    {
        int 次数 = 获取组已突破次数(组索引) + 1;
        // Must precede the price lookup below, which indexes a table of fixed length.
        if (次数 > 最大突破次数) return "当前经脉组已完成全部突破";
        if (!组可以突破(组索引)) return "需要组内所有经脉达到当前阶段上限";
        return 缺少的命魂(获取突破每色消耗(次数)) is var (颜色, 数量) ? $"{颜色}命魂不足，需要 {数量} 个" : null;
    }

    public static bool 组可以立即突破(int 组索引) => 突破阻碍(组索引) == null;

    public static bool 组可以升级(int 组索引) => 获取组内经脉(组索引).Any(经脉可以升级);

    public static bool 组存在可操作项(int 组索引) => 组可以立即突破(组索引) || 组可以升级(组索引);

    public static bool 存在可操作项() => Enumerable.Range(0, 组数).Any(组存在可操作项);
}
