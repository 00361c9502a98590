/*
 * Builds an enemy from its level and kind. Health, attack and defence come from growth curves,
 * times a multiplier for the kind and a random factor around 0.9 to 1.1. Speed and critical rate
 * come from tables with one entry per fifty levels, and neither kind nor chance alters them.
 */
using Ink;

namespace 青砚山;

/// <summary>各层敌人的属性。生命、攻击和防御分七段成长，每段都是 (层级 / 段首)^指数 × 系数。</summary>
public static class 敌人属性
{
    /// <summary>
    /// Index i here matches index i in each growth table, so a new segment needs an entry in all of
    /// them.
    /// </summary>
    static readonly int[] 段首 = [1, 20, 50, 100, 200, 300, 400];

    static readonly (float 指数, float 系数)[] 生命成长 =
        [(1.5f, 40), (3.9f, 3000), (5.4f, 1e5f), (8, 4.2e6f), (8.5f, 1.06e9f), (15, 3.2e10f), (10, 2.4e12f)];

    static readonly (float 指数, float 系数)[] 双攻成长 =
        [(1, 40), (2.5f, 800), (3, 8000), (3.3f, 65000), (3.3f, 650000), (7.2f, 2.5e6f), (6, 2e7f)];

    /// <summary>第一段是直线，不在表内。</summary>
    static readonly (float 指数, float 系数)[] 双防成长 =
        [default, (1.7f, 325), (2.2f, 2000), (3.6f, 10000), (1.5f, 250000), (6, 3e5f), (3.5f, 2.4e6f)];

    /// <summary>每五十层一档。</summary>
    static readonly float[] 各档速度 = [25, 50, 100, 150, 200, 250, 300, 350, 400, 525];
    static readonly float[] 各档双暴击率 = [0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.6f, 0.6f, 0.6f];

    public static 战斗角色 返回敌人属性(int 大关卡, 怪物类型 类型)
    {
        大关卡 = Math.Max(1, 大关卡);
        var (称呼, 生命倍率, 攻防倍率) = 类型 switch
        {
            怪物类型.普通 => ("敌人", 1f, 1f),
            怪物类型.精英 => ("精英", 2.5f, 1.5f),
            _ => ("Boss", 5f, 2f),
        };
        // Rolled once and used for both maximum and current health, so the enemy starts full.
        // Defence also shares one roll, while the two attacks roll separately.
        long 生命 = 浮动(计算小怪生命(大关卡) * 生命倍率);
        long 双防 = 浮动(计算小怪双防(大关卡) * 攻防倍率);
        return new($"{称呼} Lv{大关卡}")
        {
            最大生命 = 生命,
            当前生命 = 生命,
            物理攻击 = 浮动(计算小怪双攻(大关卡) * 攻防倍率),
            法术攻击 = 浮动(计算小怪双攻(大关卡) * 攻防倍率),
            物理防御 = 双防,
            法术防御 = 双防,
            速度 = 计算怪物速度(大关卡),
            物理暴击 = 计算怪物双暴击率(大关卡),
            法术暴击 = 计算怪物双暴击率(大关卡),
            物理暴击伤害 = 计算怪物双爆伤(大关卡),
            法术暴击伤害 = 计算怪物双爆伤(大关卡),
        };

        static long 浮动(float 数值) => 战斗数值.量化(数值 * Dice.Rules.Float(0.9f, 1.1f));
    }

    public static float 计算小怪生命(int 层级) => 分段成长(生命成长, 层级);
    public static float 计算小怪双攻(int 层级) => 分段成长(双攻成长, 层级);
    /// <summary>
    /// At level 20 the line gives (600 + 50) × 0.5 = 325, the factor of the next segment, so the
    /// curve does not jump.
    /// </summary>
    public static float 计算小怪双防(int 层级) => 层级 <= 段首[1] ? (30f * 层级 + 50) * 0.5f : 分段成长(双防成长, 层级);

    /// <summary>敌人的速度是出手的快慢。</summary>
    public static float 计算怪物速度(int 层级) => 各档速度[五十层档(层级)];
    public static float 计算怪物双暴击率(int 层级) => 各档双暴击率[五十层档(层级)];
    /// <summary>
    /// Both branches meet at level 50 with 1.5; level 200 gives 3.
    /// </summary>
    public static float 计算怪物双爆伤(int 层级) => 层级 <= 50 ? 1.5f : (层级 + 100) / 100f;

    /// <summary>
    /// Levels 1 to 50 give 0, 51 gives 1, and 451 upwards stays at 9, the last table index.
    /// </summary>
    public static int 五十层档(int 层级) => Math.Clamp((层级 - 1) / 50, 0, 9);

    static float 分段成长((float 指数, float 系数)[] 成长, int 层级)
    {
        int 段 = 段首.Length - 1;
        while (段 > 0 && 层级 <= 段首[段]) 段--;
        // A level equal to a segment head still uses the segment before: health at 100 is (100 /
        // 50)^5.4 × 100000, about 4.2 million.
        return MathF.Pow((float)层级 / 段首[段], 成长[段].指数) * 成长[段].系数;
    }
}
