/*
 * Assigns rather than adds: 30% health lost at ratio 0.5 gives 0.15.
 */
namespace 青砚山;

/// <summary>失去多少生命，物理伤害就高多少；每次受伤时重算。</summary>
public sealed record 按损失生命百分比增伤(float 增伤比例) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) =>
        我方.受伤回调 += _ => 我方.按损失生命百分比物理增伤 = (float)((1 - 我方.生命比例) * 增伤比例);
}
