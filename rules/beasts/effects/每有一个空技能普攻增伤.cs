/*
 * Counts empty slots once, when the effect is applied.
 */
namespace 青砚山;

/// <summary>普通技能栏每空一格，普攻就重一些。</summary>
public sealed record 每有一个空技能普攻增伤(float 增伤比例) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) => 我方.普通攻击增伤 += 增伤比例 * 我方.获取普通技能空位数量();
}
