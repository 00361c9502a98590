/*
 * Computes stage drops both as what one kill gives and as the averages 离线结算 multiplies by rounds.
 * Stage numbers pass through 至少一, so 0 and below count as stage 1.
 */
using Ink;

namespace 青砚山;

/// <summary>一只小怪或一个首领掉多少。期望是平均每次，供离线收益和面板用。</summary>
public static partial class 关卡掉落信息
{
    const int 首领倍数 = 10;

    /// <summary>
    /// Stage 25 gives 25 × 3 = 75 for a mob and 750 for the boss.
    /// </summary>
    public static long 计算铜币掉落(int 大关卡, bool 是Boss) => 至少一(大关卡) * 十关一档(大关卡) * (是Boss ? 首领倍数 : 1);

    public static long 计算神迹能量掉落(int 大关卡, bool 是Boss) => 至少一(大关卡) * (是Boss ? 首领倍数 : 1);

    /// <summary>打完整整一关：每只小怪，再加首领。</summary>
    public static long 计算整关铜币掉落(int 大关卡) =>
        (返回指定大关总小关卡(大关卡) - 1) * 计算铜币掉落(大关卡, 是Boss: false) + 计算铜币掉落(大关卡, 是Boss: true);

    public static long 计算整关神迹能量掉落(int 大关卡) =>
        (返回指定大关总小关卡(大关卡) - 1) * 计算神迹能量掉落(大关卡, 是Boss: false) + 计算神迹能量掉落(大关卡, 是Boss: true);

    public static float 计算强化石期望掉落数量(int 大关卡) => (5 + 5 * 十关一档(大关卡)) / 100f;

    /// <summary>整数部分必得，零头是再得一块的概率。</summary>
    public static long 计算强化石掉落数量(int 大关卡)
    {
        // Stage 200 expects 1.05: one for sure and a 5% chance of a second.
        float 期望 = 计算强化石期望掉落数量(大关卡), 必得 = MathF.Floor(期望);
        return (long)必得 + (Dice.Rules.Chance(期望 - 必得) ? 1 : 0);
    }

    public static float 计算内力精华期望掉落数量(int 大关卡) => (1 + VIP.获取内力精华收益加成()) * 至少一(大关卡);

    public static int 计算内力精华掉落数量(int 大关卡) => Math.Max(1, (int)MathF.Round(计算内力精华期望掉落数量(大关卡)));

    /// <summary>过了五十关，每五十关多半倍。</summary>
    public static long 计算异宝碎片掉落(int 大关卡)
    {
        // Stages up to 50 multiply by 1, 51 to 100 by 1.5, and from 451 on the factor stays at
        // 5.5.
        float 倍数 = 1 + Math.Min(9, (至少一(大关卡) - 1) / 50) * 0.5f;
        return Math.Max(1, (long)MathF.Ceiling(MathF.Pow(至少一(大关卡), 1.1f) * 倍数));
    }

    static long 至少一(int 大关卡) => Math.Max(1, 大关卡);

    /// <summary>
    /// Integer division rounding up by tens: 10 gives 1 and 11 gives 2.
    /// </summary>
    static long 十关一档(int 大关卡) => (至少一(大关卡) + 9) / 10;
}
