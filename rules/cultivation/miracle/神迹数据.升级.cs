/*
 * Takes the 神迹 through an upgrade. 开始升级 charges energy and sets the finish time, and 尝试完成升级 raises
 * the level once that time has come. 等级 stays unchanged in between, so cost and duration are still
 * those of the level being left.
 */
namespace 青砚山;

public sealed partial class 神迹数据
{
    public static event Action? 已升级;

    public long 获取升级所需能量() => 关卡掉落信息.计算神迹升级所需能量(等级);
    public long 获取升级所需秒数() => 关卡掉落信息.获取神迹升级所需秒数(等级);

    public bool 可以开始升级(long 当前神迹能量) => 等级 < 最大等级 && !正在升级 && 当前神迹能量 >= 获取升级所需能量();

    /// <summary>付出能量，开始计时。</summary>
    public bool 开始升级()
    {
        if (!可以开始升级(快捷_货币.神迹能量) || !存档系统.时间作数()) return false;
        快捷_货币.神迹能量 -= 获取升级所需能量();
        升级完成时间戳 = 存档系统.获取当前可靠时间戳() + 获取升级所需秒数();
        快捷_存档.标记数据变动();
        return true;
    }

    /// <summary>到了时间就升一级；离开再久也只升一级。先等时间问到：设备时钟也许不准。开始时的时钟走快了，也不会等得比升一级更久。</summary>
    public bool 尝试完成升级()
    {
        if (!正在升级 || !存档系统.时间源已确定) return false;
        long 现在 = 存档系统.获取当前可靠时间戳();
        升级完成时间戳 = Math.Min(升级完成时间戳, 现在 + 获取升级所需秒数());
        if (现在 < 升级完成时间戳) return false;
        等级 = Math.Clamp(等级 + 1, 1, 最大等级);
        升级完成时间戳 = 0;
        快捷_存档.标记数据变动();
        // Raised after the level and time stamp are settled, so listeners see the finished state.
        已升级?.Invoke();
        return true;
    }

    public bool 尝试自动开始升级() => 自动升级 && 存档系统.时间源已确定 && 开始升级();
}
