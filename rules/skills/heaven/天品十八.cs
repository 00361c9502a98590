// 天地幡·极火
using static 青砚山.伤害类型;

namespace 青砚山;

/// <summary>
/// A spell hit, after which the target's burn is triggered once, without waiting for its usual
/// moment.
/// </summary>
public sealed class 天品十八() : 技能基类(3016, (5, "技能倍率+500%"), (10, "技能倍率+800%"))
{
    static readonly 技能成长 技能倍率 = new(8, 1, 1, (5, 5), (10, 8));

    public override string 获取基础描述(int 等级) => $"造成{技能倍率[等级]:P0}法术攻击的法术伤害，并立刻触发1次灼烧。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        角色.技能攻击(目标, 法术伤害, 技能倍率[技能等级], 技能名称);
        角色.触发灼烧效果(目标);
    }
}
