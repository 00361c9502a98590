/*
 * Turns owned treasures into numbers for other game rules. 生效的异宝 joins the owned records to the
 * table and gives the value at their level; the getters filter it by effect type and add up.
 * Attribute effects are also scaled by a multiplier that depends on 构建上下文.
 */
namespace 青砚山;

/// <summary>拥有的异宝现在起多大作用。破碎的不算。</summary>
public static partial class 快捷_异宝
{
    const int 最少小怪 = 5;
    const float 最多降低生命 = 0.99f;

    /// <summary>表里认得的每一件，和它这一级的数值。</summary>
    static IEnumerable<(异宝配置类 配置, float 数值)> 生效的异宝 =>
        from 异宝 in 所有异宝
        let 配置 = 异宝配置库.根据ID获取(异宝.id)
        where 配置 is not null
        select (配置, 配置.计算当前数值(异宝.等级));

    /// <summary>
    /// Without a loaded save the context keeps its defaults. Ten-level steps are counted per skill:
    /// levels 25 and 9 give 2 + 0, not 3.
    /// </summary>
    public static 异宝计算上下文 构建上下文() => 存档系统.实例?.数据 is not { } 树 ? new() : new()
    {
        拥有异宝数 = 获取当前异宝数量(),
        已解锁技能数 = 树.技能.已拥有.Count,
        技能十级层数 = 树.技能.已拥有.Sum(static 技能 => Math.Max(0, 技能.技能等级 / 10)),
        已突破关卡数 = 树.最高已通关大关卡,
        上阵灵兽技能数 = 树.灵兽.获取出战灵兽()?.技能列表.Count(static 技能ID => 技能ID > 0) ?? 0,
        技能全满的品质 = [.. Enum.GetValues<品质>().Where(是否指定品质技能全部满级)],
    };

    /// <summary>一门技能也没有的品质不算全满。</summary>
    public static bool 是否指定品质技能全部满级(品质 品质)
    {
        技能基类[] 各技能 = [.. 技能表.全部.Where(技能 => 技能.技能品质 == 品质)];
        // A skill not yet owned has a null level, and null >= a number is false, so it blocks the
        // quality.
        return 各技能.Length > 0 && 各技能.All(static 技能 => 存档系统.实例?.数据?.技能.获取技能(技能.技能ID)?.技能等级 >= 技能成长.最高等级);
    }

    /// <summary>
    /// The pairs are not merged: an attribute comes back once for each treasure that raises it.
    /// </summary>
    public static IEnumerable<KeyValuePair<属性列表, float>> 获取异宝属性汇总()
    {
        异宝计算上下文 上下文 = 构建上下文();
        return 生效的异宝
            .Where(static 异宝 => 异宝.配置.效果类型 is 异宝效果类型.直接属性 or 异宝效果类型.按已解锁技能数加属性 or 异宝效果类型.按技能十级数加属性
                or 异宝效果类型.按拥有异宝数加属性 or 异宝效果类型.按突破关卡数加属性 or 异宝效果类型.条件满足加属性)
            .Select(异宝 => KeyValuePair.Create(异宝.配置.目标属性, 异宝.数值 * 异宝.配置.获取倍数(上下文)));
    }

    /// <summary>格子从一数起。</summary>
    public static float 获取格子伤害加成(int 格子序号) =>
        生效的异宝.Where(异宝 => 异宝.配置.效果类型 == 异宝效果类型.格子伤害加成 && 异宝.配置.目标格子 == 格子序号).Sum(static 异宝 => 异宝.数值);

    public static float 获取主线怪物生命降低比例(怪物类型 类型) =>
        Math.Clamp(合计(类型 == 怪物类型.Boss ? 异宝效果类型.主线首领生命降低 : 异宝效果类型.主线小怪生命降低), 0, 最多降低生命);

    public static int 获取妖族圣地刷新次数加成() => 统计整数型特殊效果(异宝效果类型.妖族圣地刷新次数);
    public static int 获取妖族圣地背包格子加成() => 统计整数型特殊效果(异宝效果类型.妖族圣地背包格子);
    public static int 获取妖市格子增加() => 统计整数型特殊效果(异宝效果类型.妖市格子增加);
    static int 获取小怪数量减少() => 统计整数型特殊效果(异宝效果类型.小怪数量减少);

    public static int 根据异宝修正小怪数量(int 原始数量) => Math.Max(最少小怪, 原始数量 - 获取小怪数量减少());

    /// <summary>
    /// Rounds before adding: 1.4 and 1.4 give 2, where rounding the sum would give 3.
    /// </summary>
    static int 统计整数型特殊效果(异宝效果类型 种类) =>
        生效的异宝.Where(异宝 => 异宝.配置.效果类型 == 种类).Sum(static 异宝 => (int)MathF.Round(异宝.数值));

    static float 合计(异宝效果类型 种类) => 生效的异宝.Where(异宝 => 异宝.配置.效果类型 == 种类).Sum(static 异宝 => 异宝.数值);
}
