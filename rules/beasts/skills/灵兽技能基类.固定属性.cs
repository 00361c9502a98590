/*
 * Sums the attribute bonuses of the deployed beast's skills at the current progress, skipping
 * skills whose 属性加成 is null.
 */
namespace 青砚山;

public sealed partial record 灵兽技能基类
{
    /// <summary>出战灵兽一上场就加的属性；战斗中才起作用的不算。</summary>
    public static Dictionary<属性列表, float> 获取出战灵兽固定属性加成汇总()
    {
        Dictionary<属性列表, float> 汇总 = [];
        foreach (进入战斗属性加成效果 加成 in 出战灵兽.技能.Select(技能 => 技能.属性加成).OfType<进入战斗属性加成效果>())
            汇总[加成.属性名] = 汇总.GetValueOrDefault(加成.属性名) + 加成.获取实际数值(快捷_存档.最高已通关大关卡);
        return 汇总;
    }
}
