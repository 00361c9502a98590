namespace 青砚山;

/// <summary>一场怎样结束，以及双方结束时的样子。</summary>
public readonly record struct 战斗结果(战斗结束类型 结束类型, 战斗角色? 我方, 战斗角色? 敌方)
{
    /// <summary>倒下了，防御挡不住敌人一半的攻击。伤害是攻击减防御，再练别的也不如练它。</summary>
    public bool 输在防御
    {
        get
        {
            if (结束类型 != 战斗结束类型.失败 || 我方 is not { 当前生命: <= 0 } 主角 || 敌方 is not { } 敌人) return false;
            long 物攻 = 敌人.返回当前核心属性(属性.物理攻击), 法攻 = 敌人.返回当前核心属性(属性.法术攻击);
            return 主角.返回当前核心属性(物攻 < 法攻 ? 属性.法术防御 : 属性.物理防御) < Math.Max(物攻, 法攻) / 2;
        }
    }
}
