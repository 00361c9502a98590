/*
 * Counts skills once, when applied; no deployed beast adds nothing.
 */
namespace 青砚山;

/// <summary>出战灵兽每会一个技能，伤害就高一些。</summary>
public sealed record 每拥有一个灵兽技能增伤(float 每个技能增伤比例) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) =>
        我方.增伤 += 每个技能增伤比例 * (存档系统.实例?.数据?.灵兽.获取出战灵兽()?.获取有效技能列表().Count ?? 0);
}
