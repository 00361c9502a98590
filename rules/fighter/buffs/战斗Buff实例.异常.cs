/*
 * Builds the shared status buffs. Poison and burn keep their layers in 整数数值 and merge by adding,
 * while freeze counts hits and keeps the default 覆盖, so freezing again replaces the remaining hits
 * instead of extending them.
 */
namespace 青砚山;

/// <summary>好几处都会施加的异常状态。</summary>
public sealed partial record 战斗Buff实例
{
    public static 战斗Buff实例 中毒(long 层数, string BuffID = "status_poison_layer") => 层数异常(BuffID, "中毒", Buff效果类型.中毒层数, 层数);

    public static 战斗Buff实例 灼烧(long 层数, string BuffID = "status_burn_layer") => 层数异常(BuffID, "灼烧", Buff效果类型.灼烧层数, 层数);

    /// <summary>挨这么多下才解冻。</summary>
    public static 战斗Buff实例 冻结(int 次数, string BuffID = "debuff_freeze") => new()
    {
        BuffID = BuffID,
        Buff名称 = "冻结",
        效果类型 = Buff效果类型.冻结,
        浮点数值 = 1,
        剩余触发次数 = 次数,
        消耗方式 = Buff消耗方式.按受击伤害次数,
    };

    static 战斗Buff实例 层数异常(string BuffID, string 名称, Buff效果类型 效果类型, long 层数) => new()
    {
        BuffID = BuffID,
        Buff名称 = 名称,
        效果类型 = 效果类型,
        整数数值 = 层数,
        叠加策略 = Buff叠加策略.数值叠加层数刷新,
    };
}
