/*
 * Answers what a VIP level grants. Each getter hands its row of seven values to 按, which picks one
 * by the given level or, when that is null, by the current save's level. The privilege texts call
 * the same getters, so a number changed here changes there too.
 */
namespace 青砚山;

/// <summary>VIP 的等级带来什么；不说哪一级，就是现在的这一级。</summary>
public static partial class VIP
{
    /// <summary>
    /// Level 1 applies while no save is loaded.
    /// </summary>
    public static int VIP等级 => 存档系统.实例?.数据?.通用.VIP等级 ?? 1;

    /// <summary>
    /// Level 4 reads the fourth value, 0.5.
    /// </summary>
    public static float 获取铜币加成(int? 等级 = null) => 按(等级, 0, 0.1f, 0.2f, 0.5f, 0.8f, 1, 1.5f);
    /// <summary>
    /// Shares the coin row, so editing that row changes both bonuses.
    /// </summary>
    public static float 获取异宝碎片加成(int? 等级 = null) => 获取铜币加成(等级);
    public static float 获取破碎消耗减免(int? 等级 = null) => 按(等级, 0, 0.1f, 0.2f, 0.3f, 0.3f, 0.3f, 0.3f);
    public static float 获取内力精华收益加成(int? 等级 = null) => 按(等级, 0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f);
    /// <summary>分解技能书时多返还多少。</summary>
    public static float 获取分解返还加成(int? 等级 = null) => 按(等级, 0, 0.1f, 0.2f, 0.3f, 0.3f, 0.3f, 0.3f);
    public static float 获取小怪命魂掉落概率加成(int? 等级 = null) => 按(等级, 0, 0, 0.1f, 0.1f, 0.2f, 0.2f, 0.2f);
    public static float 获取神秘空间概率加成(int? 等级 = null) => 按(等级, 0, 0, 0.1f, 0.1f, 0.2f, 0.2f, 0.3f);
    /// <summary>每段妖晶广告多给多少。</summary>
    public static int 获取每日广告妖晶(int? 等级 = null) => 按(等级, 0, 20, 30, 50, 50, 100, 150);
    public static int 获取圣地门票广告数量(int? 等级 = null) => 按(等级, 0, 0, 0, 1, 1, 2, 3);
    public static int 获取Boss命魂额外掉落数量(int? 等级 = null) => 按(等级, 0, 0, 0, 0, 0, 1, 1);
    /// <summary>离线收益最多攒这么久。</summary>
    public static long 获取最大离线秒数(int? 等级 = null) => 按(等级, 4, 8, 10, 12, 12, 12, 12) * 3600;

    /// <summary>洗练多一条候选。</summary>
    public static bool 可洗练三条 => VIP等级 >= 4;

    /// <summary>
    /// Level 0 reads as 1 and level 9 as 7. A row needs all seven values, or high levels index past
    /// its end.
    /// </summary>
    static T 按<T>(int? 等级, params ReadOnlySpan<T> 各级) => 各级[Math.Clamp(等级 ?? VIP等级, 1, 最大VIP等级) - 1];
}
