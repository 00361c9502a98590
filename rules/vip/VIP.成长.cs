/*
 * Turns watched adverts into VIP experience and points, and hands out the daily gift. 结算广告成长
 * checks for a save, reliable time and the daily limit before it calls 添加VIP经验, which raises 已升级
 * when the level grows.
 */
using Ink;

namespace 青砚山;

/// <summary>每看一段广告长一点经验，一天至多十点；每天按等级领一份物品。</summary>
public static partial class VIP
{
    public const int 每日有效广告 = 10, 每个广告积分 = 100;

    public static event Action? 已升级;

    static 通用数据基类? 通用 => 存档系统.实例?.数据?.通用;

    public static int VIP经验 => 通用?.VIP经验 ?? 0;
    public static int 今日有效广告 => Math.Clamp(通用?.今日广告VIP经验 ?? 0, 0, 每日有效广告);
    public static bool 可领取每日奖励 => 通用 is { VIP每日奖励已领取: false };
    public static VIP等级信息 当前等级信息 => 获取VIP等级信息(VIP等级);

    /// <summary>在发广告奖励的那笔事务里调用。</summary>
    /// <param name="增加今日实际观看进度">真的看了一段，不是免看。</param>
    public static void 结算广告成长(bool 增加今日实际观看进度)
    {
        if (通用 is not { } 记录) return;
        if (!存档系统.服务器时间可用)
        {
            Log.Warning("[VIP] 未取得可靠网络时间，本次广告不累计VIP资格进度");
            return;
        }
        // Comes before the limit check below, so a real view is counted even when experience is
        // already full for the day, itself up to 10.
        if (增加今日实际观看进度) 记录.今日实际观看广告次数 = Math.Min(每日有效广告, 记录.今日实际观看广告次数 + 1);
        // From here on nothing is granted past the tenth advert: no experience, total or points.
        if (记录.今日广告VIP经验 >= 每日有效广告) return;
        记录.今日广告VIP经验++;
        if (增加今日实际观看进度) 记录.累计广告观看次数 = 战斗数值.饱和相加(Math.Max(0, 记录.累计广告观看次数), 1);
        添加VIP经验(1);
        快捷_货币.加广告积分(每个广告积分);
    }

    static void 添加VIP经验(int 数量)
    {
        通用数据基类 记录 = 通用!;
        // Read before the experience changes, or no rise could be seen.
        int 原等级 = 记录.VIP等级;
        记录.VIP经验 = 战斗数值.饱和相加(记录.VIP经验, 数量);
        // Marked before the event, so the change is noted even if a listener throws.
        快捷_存档.标记数据变动();
        if (记录.VIP等级 <= 原等级) return;
        Log.Info("VIP 等级提升：{0} -> {1}", 原等级, 记录.VIP等级);
        已升级?.Invoke();
    }

    /// <summary>按领取时的等级给；当天再升级不补。</summary>
    public static bool 尝试领取每日VIP奖励() => 可领取每日奖励 && 存档系统.时间作数()
        && 奖励发放.领取(当前等级信息.每日奖励, static () => 通用!.VIP每日奖励已领取 = true, "VIP每日奖励保存失败，领取已撤销");
}
