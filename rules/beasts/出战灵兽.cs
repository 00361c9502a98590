/*
 * Finds the deployed beast's skills and applies their effects to the hero as each enemy arrives.
 */
namespace 青砚山;

/// <summary>出战灵兽的技能怎样进入战斗。</summary>
public static class 出战灵兽
{
    /// <summary>
    /// IDs that 灵兽技能名录 does not know come back as null and are dropped by OfType.
    /// </summary>
    internal static IEnumerable<灵兽技能基类> 技能 =>
        存档系统.实例?.数据?.灵兽.获取出战灵兽()?.技能列表.Select(灵兽技能名录.根据ID获得技能数据).OfType<灵兽技能基类>() ?? [];

    /// <summary>让主角只剩一点生命上场的那一项。没有派灵兽的，第一只自己就去了，他未必知道。</summary>
    public static 灵兽技能基类? 殊死一搏 => 技能.FirstOrDefault(static 一项 => 一项.效果 is 开局一点生命值);

    /// <summary>每个敌人登场时。一种技能对一名主角只生效一次，开场减益则每个新来的敌人都要挨。</summary>
    public static void 迎敌(战斗角色 主角, 战斗角色 敌人, bool 敌人是新来的)
    {
        // Must come before the loop, because 开局施加BUFF reads the target at once.
        主角.当前灵兽技能敌方目标 = 敌人;
        // 加属性的先生效，别的技能从加好的属性算起。
        foreach (灵兽技能基类 一项 in 技能.OrderBy(一项 => 一项.属性加成 == null))
        {
            bool 头一次 = 主角.标记灵兽技能已应用(一项.技能ID);
            if (头一次 || (敌人是新来的 && 一项.效果 is 开局施加BUFF)) 一项.效果.应用效果(主角);
        }
    }
}
