/*
 * Carries one trial difficulty's enemy strength, enemy counts and rewards as immutable data.
 */
namespace 青砚山;

/// <summary>一处试炼的一个难度：先打小怪，再打首领，通关给什么。</summary>
/// <param name="关卡强度">敌人有主线这一关的首领和小怪那么强。</param>
/// <param name="装备品质权重">给装备的才有；下标是装备品质，合计一百。</param>
public sealed record 试炼之地难度配置(
    int 难度, int 关卡强度, int 小怪数量, int Boss数量, IReadOnlyList<奖励数据> 奖励列表, IReadOnlyList<int> 装备品质权重)
{
    /// <summary>
    /// Computed on each read, so a with-copy that changes either count stays right.
    /// </summary>
    public int 敌人总数 => 小怪数量 + Boss数量;
}
