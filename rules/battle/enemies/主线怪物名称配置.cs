/*
 * Picks a name from the pool for the level's band, then looks it up in 锁妖塔表. Only Boss draws
 * remember the last name.
 */
using Ink;

namespace 青砚山;

public static partial class 主线怪物名称配置
{
    /// <summary>
    /// Filtered out of the next Boss draw, so each Boss pool needs at least two different names.
    /// </summary>
    static string? 上一个Boss名称;

    [BeforeFirstScene]
    internal static void 重置() => 上一个Boss名称 = null;

    /// <summary>抽一只妖灵，作敌人的名字和样子；找不到时为空，敌人就用自己的名称。</summary>
    public static 锁妖塔类? 随机获取妖灵(int 大关卡, bool 是Boss)
    {
        int 档 = 敌人属性.五十层档(大关卡);
        string 名称 = 是Boss ? 抽取Boss(Boss名称池[档]) : 抽取(小怪名称池[档]);
        锁妖塔类? 妖灵 = 锁妖塔表.全部.FirstOrDefault(妖灵 => 妖灵.名称 == 名称);
        if (妖灵 is null) Log.Error("主线怪物名称未找到对应锁妖塔妖灵图片：" + 名称);
        return 妖灵;
    }

    /// <summary>不会接连两次是同一个首领。</summary>
    static string 抽取Boss(IReadOnlyList<string> 名称池) => 上一个Boss名称 = 抽取([.. 名称池.Where(名称 => 名称 != 上一个Boss名称)]);

    static string 抽取(IReadOnlyList<string> 名称池) => 名称池[Dice.Rules.Int(0, 名称池.Count)];
}
