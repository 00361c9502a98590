/*
 * Keeps a single deadline: a new mark replaces it, and taking it once due clears it, so marks that
 * follow closely yield one rebuild.
 */
using Ink;

namespace 青砚山;

/// <summary>装备、经脉、异宝、灵兽或技能变了，主角要重新建立。一连串变化合成一次，等最后一个说完。</summary>
public static class 属性变更通知
{
    static double? _到时;

    [BeforeFirstScene]
    static void 接上存档()
    {
        取消等待();
        上层接口.立即通知属性变更 = 强制立即触发;
    }

    /// <summary>后一次总是替换前一次。</summary>
    public static void 标记属性变更(float 延迟秒数) => _到时 = Clock.Now + Math.Max(0, 延迟秒数);

    public static void 强制立即触发() => 标记属性变更(0);

    public static void 取消等待() => _到时 = null;

    /// <summary>到时的变更只给一次，给正在打的那场战斗。</summary>
    internal static bool 取走到时的变更()
    {
        // Comparing null gives false, so this also returns when nothing is pending.
        if (!(_到时 <= Clock.Now)) return false;
        取消等待();
        return true;
    }
}
