namespace 青砚山;

public sealed partial record 灵兽技能基类
{
    /// <summary>出战灵兽一上场就加的属性；战斗中才起作用的不算。</summary>
    public static Dictionary<属性列表, float> 获取出战灵兽固定属性加成汇总()
    {
        var 汇总 = new Dictionary<属性列表, float>();
        游戏数据? 存档 = 存档系统.实例?.数据;
        foreach (int 技能ID in 存档?.灵兽.获取出战灵兽()?.技能列表 ?? [])
        {
            if (灵兽技能名录.根据ID获得技能数据(技能ID)?.属性加成 is not { } 加成) continue;
            汇总[加成.属性名] = 汇总.GetValueOrDefault(加成.属性名) + 加成.获取实际数值(存档!.最高已通关大关卡);
        }
        return 汇总;
    }
}
