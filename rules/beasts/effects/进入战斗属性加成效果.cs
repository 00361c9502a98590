/*
 * Adds base plus growth per cleared level: 10 and 0.5 after 20 levels give 20.
 */
namespace 青砚山;

/// <summary>进入战斗时加一种属性，有的每通一关再多一点。</summary>
public sealed record 进入战斗属性加成效果(属性列表 属性名, float 数值, float 每关成长值 = 0) : 技能效果接口
{
    public float 获取实际数值(int 最高已通关大关卡) => 数值 + 每关成长值 * Math.Max(0, 最高已通关大关卡);

    public void 应用效果(战斗角色 我方) => 我方.增加养成属性(属性名, 获取实际数值(快捷_存档.最高已通关大关卡));
}
