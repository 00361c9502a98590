/*
 * Shortens a running upgrade with scrolls, finishing it at once when the time is used up.
 */
namespace 青砚山;

public sealed partial class 神迹数据
{
    /// <summary>一张加速卷省下的秒数。</summary>
    const int 加速秒数 = 300;

    /// <summary>正在进行的升级还要多少秒；没有升级为 0。</summary>
    public long 获取剩余秒数() => 正在升级 ? Math.Max(0, 升级完成时间戳 - 存档系统.获取当前可靠时间戳()) : 0;

    /// <summary>用一张加速卷；时间到了当场升级。没有在升级，或者没有卷，就用不了。</summary>
    public bool 使用加速卷()
    {
        // 已经到时的先升上去，不白费一张。
        尝试完成升级();
        // The deduction stands last, so a scroll is spent only after the other checks pass.
        if (!正在升级 || !存档系统.时间作数() || !快捷_物品.扣除物品(物品编号.神迹加速卷, 1)) return false;
        // With 200 seconds left the finish time becomes now, and the call below can complete the
        // upgrade.
        升级完成时间戳 = Math.Max(存档系统.获取当前可靠时间戳(), 升级完成时间戳 - 加速秒数);
        快捷_存档.标记数据变动();
        尝试完成升级();
        return true;
    }
}
