/*
 * Rebuilds state held outside the data tree after the tree is swapped. 应用导入后运行时状态 refreshes the
 * skill text and equipment first, raises 正在重建, then applies the frame rate, the optional daily
 * reset and the currency UI. The replacement is announced last, so listeners of 存档数据已替换 run
 * against rebuilt state.
 */
using Ink;

namespace 青砚山;

/// <summary>数据树换过之后，树外的状态照它重建。</summary>
public partial class 存档系统
{
    // 换树的几步，依次说出去

    /// <summary>从树里算出来、不进存档的，这时重算。</summary>
    public static event Action? 正在重建;
    /// <summary>打开着的界面还是旧树的样子。</summary>
    public static event Action? 界面已过时;
    /// <summary>战斗可以接着打了。</summary>
    public static event Action? 战斗可继续;
    /// <summary>整棵数据树换过之后，撤销一笔改动也算。谁也不该留着旧树里的引用。</summary>
    public static event Action? 存档数据已替换;
    /// <summary>换成了另一份存档：从前正做到一半的事都不作数了。撤销一笔改动不算。</summary>
    public static event Action? 已换另一份存档;

    /// <summary>读档、恢复、回滚和导入之后都要走一遍。装备数据不能用时返回 false。</summary>
    public bool 应用导入后运行时状态(bool 广播数据替换, bool 执行每日重置)
    {
        数据?.技能.刷新技能文本缓存();
        bool 装备可用 = 数据?.装备.装备初始化() == true;
        神迹初始化();
        正在重建?.Invoke();
        Clock.TargetFrameRate = 数据?.设置.游戏帧数 ?? 设置数据.默认帧数;
        if (执行每日重置) 检查每日重置();
        快捷_货币.刷新货币UI();
        if (广播数据替换) 通知数据已替换();
        return 装备可用;
    }

    void 通知数据已替换()
    {
        属性变更通知.强制立即触发();
        存档数据已替换?.Invoke();
    }

    void 神迹初始化()
    {
        if (数据 is not { 神迹: var 神迹 }) return;
        // The level is clamped before progress is advanced; at the cap the finish timestamp is
        // zeroed, so no upgrade stays pending.
        神迹.等级 = Math.Clamp(神迹.等级, 1, 神迹数据.最大等级);
        if (神迹.等级 == 神迹数据.最大等级) 神迹.升级完成时间戳 = 0;
        推进神迹升级();
    }

    /// <summary>
    /// Completion is tried before auto-start, so an upgrade that has just ended can be followed by
    /// the next in one call.
    /// </summary>
    void 推进神迹升级()
    {
        数据?.神迹.尝试完成升级();
        数据?.神迹.尝试自动开始升级();
    }
}
