/*
 * Lowers current health to 1 and leaves the maximum unchanged.
 */
namespace 青砚山;

/// <summary>只剩一口气上场，给别的技能垫底。</summary>
public sealed record 开局一点生命值 : 技能效果接口
{
    public void 应用效果(战斗角色 我方) => 我方.当前生命 = 1;
}
