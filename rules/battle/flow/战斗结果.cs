/*
 * Carries the outcome with both fighters and derives the cause of defeat from their final state.
 * The first matching cause wins, so the order of the checks matters.
 */
namespace 青砚山;

/// <summary>一场怎样结束，以及双方结束时的样子。</summary>
public readonly record struct 战斗结果(战斗结束类型 结束类型, 战斗角色? 我方, 战斗角色? 敌方)
{
    /// <summary>败在哪里。只说缘故，怎样变强由玩家自己想；赢了为空。</summary>
    public string? 败因
    {
        get
        {
            if (结束类型 != 战斗结束类型.失败 || 我方 is not { } 主角 || 敌方 is not { } 敌人) return null;
            string 敌人还剩 = $"敌人还剩{Math.Ceiling(敌人.生命比例 * 100)}%的生命";
            // A loser who still has health can only have run out of time.
            if (主角.当前生命 > 0) return "时间到了，" + 敌人还剩;
            if (主角.失血不满一条命 && 出战灵兽.殊死一搏 is { } 搏命) return $"灵兽的「{搏命.技能名称}」让你只剩1点生命";
            if (主角.最耗血的技能 is { } 技能) return $"「{技能}」耗去了你大半的生命";
            if (挡住几成 < 0.005) return "防御挡不住敌人的攻击";
            if (挡住几成 < 0.5) return $"防御只挡住了敌人攻击的{挡住几成:P0}";
            return "倒下时，" + 敌人还剩;
        }
    }

    double 挡住几成
    {
        get
        {
            long 物攻 = 敌方!.返回当前核心属性(属性.物理攻击), 法攻 = 敌方.返回当前核心属性(属性.法术攻击);
            // Sets the defence against the stronger attack, physical on a tie: defence 25 against
            // attack 100 gives 0.25. The floor of 1 avoids dividing by zero.
            return (double)我方!.返回当前核心属性(物攻 < 法攻 ? 属性.法术防御 : 属性.物理防御) / Math.Max(1, Math.Max(物攻, 法攻));
        }
    }
}
