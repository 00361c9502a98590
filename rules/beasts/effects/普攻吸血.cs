/*
 * Reads physical attack at each hit, so later changes count.
 */
namespace 青砚山;

/// <summary>每次普攻，按物理攻击吸血。</summary>
public sealed record 普攻吸血(float 吸血比例) : 技能效果接口
{
    public void 应用效果(战斗角色 我方) =>
        我方.普通攻击后 += () => 我方.吸血(战斗数值.量化(吸血比例 * 我方.返回当前核心属性(属性.物理攻击)));
}
