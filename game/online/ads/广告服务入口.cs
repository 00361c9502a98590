/*
 * Carries an ad request from button to reward. 请求 checks the slot and gives 看一段 a callback that
 * settles the reward; 看一段 calls it at once for ad-free players, or plays one video and goes on in
 * a coroutine. 正在播放 is shared, so a request made during playback only shows a notice.
 */
using Ink;

namespace 青砚山;

/// <summary>哪里要看广告都从这里走：免看的当场就给，其余一次放一段。</summary>
public static class 广告服务入口
{
    static bool 正在播放;

    public static 激励视频服务 服务 { get; set; } = new 本地激励视频();

    [BeforeFirstScene]
    static void 重置服务() => (服务, 正在播放) = (new 本地激励视频(), false);

    /// <summary>看完就发这个广告位的奖励。</summary>
    public static void 请求(广告位 位, Action? 已领取 = null)
    {
        if (!广告奖励系统.是否可观看(位)) 上层接口.文本提示(广告奖励系统.获取不可观看提示(位));
        else 看一段(真看了 =>
        {
            if (广告奖励系统.处理广告成功(位, 真看了)) 已领取?.Invoke();
        });
    }

    /// <summary>奖励由调用者自己发。</summary>
    /// <param name="领取">看完或免看都会来；真的看了一段才是真，交给「VIP.结算广告成长」。</param>
    public static void 看一段(Action<bool> 领取)
    {
        if (正在播放) 上层接口.文本提示("广告正在加载，请稍候");
        else if (广告奖励系统.免看广告) 领取(false);
        else
        {
            正在播放 = true;
            服务.播放(看完了 =>
            {
                // Cleared before the result is looked at, because a closed or failed video also
                // answers here and must not block the next one.
                正在播放 = false;
                // Runs on the shared runner, so the claim can wait out a save transaction even if
                // the caller's interface is gone.
                if (看完了) 协程运行器.运行协程(等结算完(() => 领取(true)));
            });
        }
    }

    /// <summary>看完时正好在结算离线收益，就等它存好：看过的广告不白看。</summary>
    static IEnumerator<Wait> 等结算完(Action 领取)
    {
        while (存档系统.实例 is { 正在执行立即保存事务: true }) yield return Wait.NextFrame;
        领取();
    }
}
