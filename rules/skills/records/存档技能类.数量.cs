/*
 * Keeps an owned skill's level and spare-book count in range, and works out what breaking down one
 * book yields.
 */
namespace 青砚山;

public sealed partial class 存档技能类
{
    /// <summary>
    /// A negative 增量 counts as zero, so adding can never take books away.
    /// </summary>
    public void 增加技能数量(int 增量) => 技能数量 = 战斗数值.饱和相加(技能数量, Math.Max(0, 增量));

    public void 减少技能数量(int 减量) => 技能数量 = Math.Max(0, 技能数量 - Math.Max(0, 减量));

    /// <summary>分解一本得多少内力精华，逢半取偶。</summary>
    public int 分级获得数量() => 获取技能() is { } 技能
        ? (int)MathF.Round(根据品质返回内力精华数量(技能.技能品质) * 快捷_存档.存档.通用.分解倍率)
        : 0;

    static int 根据品质返回内力精华数量(品质 品质) => 品质 switch
    {
        品质.玄品 => 100,
        品质.天品 => 2000,
        品质.仙品 => 5000,
        _ => 20,
    };

    /// <summary>不可能的等级和数量改到最近的可能值；返回改了没有。</summary>
    public bool 修正无效存档数据()
    {
        // Level 0 with −3 books becomes level 1 with 0 books, and the comparison then returns
        // true.
        var 原来 = (技能等级, 技能数量);
        技能等级 = Math.Max(1, 技能等级);
        技能数量 = Math.Max(0, 技能数量);
        return 原来 != (技能等级, 技能数量);
    }
}
