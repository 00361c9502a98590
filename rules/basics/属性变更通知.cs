/*
 * Keeps one pending deadline: marking sets it, and 取走到时的变更 clears it once it has passed.
 */
using Ink;

namespace 青砚山;

/// <summary>装备、经脉、异宝、灵兽或技能变了，主角要重新建立。一连串变化合成一次，等最后一个说完。</summary>
public static class 属性变更通知
{
    static double? 到时;

    [BeforeFirstScene]
    public static void 取消等待() => 到时 = null;

    /// <summary>后一次总是替换前一次。</summary>
    public static void 标记属性变更(float 延迟秒数 = 0.5f) => 到时 = Clock.Now + Math.Max(0, 延迟秒数);

    public static void 强制立即触发() => 标记属性变更(0);

    /// <summary>到时的变更只给一次，给正在打的那场战斗。</summary>
    public static bool 取走到时的变更()
    {
        // Comparing null gives false, so the negation covers both nothing pending and not yet due.
        if (!(到时 <= Clock.Now)) return false;
        取消等待();
        return true;
    }
}
