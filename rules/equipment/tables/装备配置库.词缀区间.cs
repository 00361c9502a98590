/*
 * Turns a tier into an affix grade and a value range, interpolating between rows of 词缀数值表, and
 * rounds rolled values to whole units.
 */
namespace 青砚山;

public static partial class 装备配置库
{
    const int 每级几阶 = 5;

    /// <summary>一到五阶是 T1，往后每五阶升一级。</summary>
    public static 品质等级 等阶返回T级(int 等阶) => (品质等级)((Math.Clamp(等阶, 1, 装备实例.最高等阶) - 1) / 每级几阶);

    /// <summary>五的倍数的等阶正好是表里的一级，其间逐阶过渡；不能作词缀的属性没有区间。</summary>
    public static bool 尝试获取词缀区间(int 装备阶级, 属性列表 属性, out (float 最小, float 最大) 区间)
    {
        区间 = default;
        if (!词缀数值表.TryGetValue(属性, out var 各级)) return false;

        int 级 = (int)等阶返回T级(装备阶级);
        // Tier 13 has 级 = 12 / 5 = 2 and 进度 = (13 - 10) / 5 = 0.6, so its range lies 60% of the
        // way from row 1 to row 2.
        float 进度 = (Math.Clamp(装备阶级, 1, 装备实例.最高等阶) - 级 * 每级几阶) / (float)每级几阶;
        // The lowest grade has no row beneath it and rises from zero.
        var (低, 高) = (级 == 0 ? default : 各级[级 - 1], 各级[级]);
        区间 = (过渡(低.最小, 高.最小), 过渡(低.最大, 高.最大));
        return true;

        // 层数至少一层
        float 过渡(float 从, float 到) => Math.Max(属性.是百分比() ? 0 : 1, 从 + 进度 * (到 - 从));
    }

    /// <summary>词缀只算到最小单位，逢半取偶，再少也有一个单位。</summary>
    public static float 取整(属性列表 属性, float 数值) =>
        属性.是百分比() ? Math.Max(1, MathF.Round(数值 * 100)) / 100 : Math.Max(1, MathF.Round(数值));
}
