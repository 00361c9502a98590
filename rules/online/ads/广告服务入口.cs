/*
 * Leads from a wish to watch an ad to its reward. 请求 checks the slot and gives 看一段 the grant to
 * run; 看一段 skips the ad or has 服务 play one, and 领取 then saves the grant. 正在播放 is held until the
 * service calls back, so an implementation that stays silent blocks later ads.
 */
using Ink;

namespace 青砚山;

/// <summary>哪里要看广告都从这里走：免看的当场就给，其余一次放一段。</summary>
public static class 广告服务入口
{
    static bool 正在播放;

    public static I广告服务 服务 { get; set; } = new 广告占位服务();

    [BeforeFirstScene]
    static void 重置服务() => (服务, 正在播放) = (new 广告占位服务(), false);

    /// <summary>看完就发这个广告位的奖励。</summary>
    public static void 请求(广告位 位)
    {
        if (!广告奖励系统.是否可观看(位))
        {
            告诉玩家.文本提示(广告奖励系统.获取不可观看提示(位));
            return;
        }
        奖励数据? 所得 = null;
        // The slot is tested again when claiming. 所得 is filled inside the transaction and read
        // only after it has been saved.
        看一段(() => 广告奖励系统.是否可观看(位), () => 所得 = 广告奖励系统.处理广告成功(位), "广告奖励保存失败，奖励未发放", () =>
        {
            if (所得 != null) 告诉玩家.显示奖励([所得]);
            else 告诉玩家.文本提示("广告奖励领取成功");
        });
    }

    /// <summary>看完或免看就发放，会员经验跟着长：都在一笔事务里，要么都有，要么都没有。</summary>
    /// <param name="还能领">看的时候也许过了零点、换了存档。</param>
    public static void 看一段(Func<bool> 还能领, Action 发放, string 失败提示, Action 领到了)
    {
        if (!存档系统.时间作数()) return;
        if (正在播放) 告诉玩家.文本提示("广告正在加载，请稍候");
        else if (广告奖励系统.免看广告) 协程运行器.运行协程(领取(计入实际观看次数: false));
        else
        {
            正在播放 = true;
            服务.请求广告(看完了 =>
            {
                正在播放 = false;
                if (看完了) 协程运行器.运行协程(领取(计入实际观看次数: true));
            });
        }

        IEnumerator<Wait> 领取(bool 计入实际观看次数)
        {
            // 正好在结算离线收益，就等它存好：看过的广告不白看。
            while (存档系统.实例 is { 正在执行立即保存事务: true }) yield return Wait.NextFrame;
            if (存档系统.实例 is not { 数据: not null } 存档 || !还能领()) yield break;
            bool 已保存 = 存档.执行立即保存事务(() =>
            {
                发放();
                // Runs after the grant, so growth from this ad does not enlarge this ad's own
                // reward.
                VIP.结算广告成长(计入实际观看次数);
            }, 失败提示);
            if (已保存) 领到了();
        }
    }
}
