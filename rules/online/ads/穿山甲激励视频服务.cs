/*
 * Prepares the ad network and plays rewarded videos through it. 初始化 installs the service where a
 * network exists and starts a coroutine that waits for consent, gets the configuration and starts
 * the SDK with retries. 请求广告 plays through 放一段 when ready; otherwise it starts or joins that
 * preparation and reports false at once. 放完 has to be called on each path, because 广告服务入口 refuses
 * further ads until it is.
 */
using Ink;

namespace 青砚山;

/// <summary>手机上真的放广告。玩家同意隐私政策以后才准备：问服务器放哪一家的，再启动广告网络。</summary>
public sealed class 穿山甲激励视频服务(穿山甲SDK 广告网络) : I广告服务
{
    const double 请求超时秒数 = 8, 手动重试冷却秒数 = 60;

    static readonly double[] 重试间隔 = [5, 15, 30];

    广告远程配置? 远程配置;
    Routine? 正在初始化;
    bool SDK已调用Init, 已停止;
    /// <summary>
    /// Negative infinity lets the first attempt through whatever the clock reads.
    /// </summary>
    double 下次允许手动重试时间 = double.NegativeInfinity;

    [AfterFirstScene]
    static void 初始化()
    {
        if (穿山甲SDK.当前 is not { } 广告网络) return;
        var 服务 = new 穿山甲激励视频服务(广告网络);
        广告服务入口.服务 = 服务;
        服务.尝试重新初始化();
    }

    bool 可以播放 => 远程配置 != null && 广告网络.已就绪;

    public void 请求广告(Action<bool> 放完)
    {
        if (!已停止 && 可以播放)
        {
            协程运行器.运行协程(放一段(放完));
            return;
        }
        if (!已停止) 告诉玩家.文本提示(尝试重新初始化() ? "广告服务正在初始化，请稍后再试" : "广告服务暂不可用，请稍后再试");
        放完(false);
    }

    /// <summary>手上的一段自己会收场。</summary>
    public void 停止服务()
    {
        已停止 = true;
        正在初始化?.Stop();
    }

    // 准备

    /// <summary>正在准备，或者从现在开始准备。刚失败过就歇一会儿。</summary>
    bool 尝试重新初始化()
    {
        // A preparation already under way counts as started, so two never run side by side.
        if (正在初始化 is { Running: true }) return true;
        if (Clock.UnscaledNow < 下次允许手动重试时间) return false;
        正在初始化 = 协程运行器.运行协程(开始新一轮初始化());
        return true;
    }

    IEnumerator<Wait> 开始新一轮初始化()
    {
        while (!隐私同意状态.已同意) yield return Wait.NextFrame;
        // A configuration accepted earlier is kept, so a new round after an SDK failure goes
        // straight to starting the SDK.
        if (远程配置 == null) yield return Wait.For(取配置());
        if (远程配置 != null) yield return Wait.For(开始SDK初始化());
        // Counted from the end of the failed round: failing at second 100 refuses new rounds until
        // 160.
        if (!可以播放) 下次允许手动重试时间 = Clock.UnscaledNow + 手动重试冷却秒数;
    }

    /// <summary>问不到就用自带的；问到的不能用，就听它的。</summary>
    IEnumerator<Wait> 取配置()
    {
        using HttpRequest 请求 = HttpRequest.Get(程序设置.游戏服务器 + 广告远程配置.广告配置地址, 请求超时秒数).Send();
        yield return Wait.Until(() => 请求.Done);
        // Only a failed request falls back to the default. An answer that is unreadable or
        // switched off leaves 远程配置 null, and no ad plays.
        广告远程配置? 新的 = 请求.Succeeded ? 服务器请求.读懂<广告远程配置>(请求.Bytes, out _) : 广告远程配置.创建默认配置();
        if (!请求.Succeeded) Log.Warning("[穿山甲] 远程广告配置请求失败：{0}，使用本地默认配置", 请求.Error);
        if ((新的 == null ? "远程广告配置解析失败" : 新的.检查()) is { } 原因) Log.Error("[穿山甲] {0}", 原因);
        else 远程配置 = 新的;
    }

    IEnumerator<Wait> 开始SDK初始化()
    {
        for (int 次 = 0; !广告网络.已就绪; 次++)
        {
            Task 启动中 = 启动一次();
            yield return Wait.Until(() => 启动中.IsCompleted);
            // Waiting for IsCompleted does not rethrow, so the failure has to be read from the
            // task itself.
            if (启动中.Exception?.InnerException is not { } 错误) break;
            // Three intervals allow four attempts: after failures with 次 0, 1 and 2 it waits 5, 15
            // and 30 seconds, and the failure with 次 3 ends the round.
            if (次 == 重试间隔.Length)
            {
                Log.Error("[穿山甲] SDK 初始化失败，已达到最大重试次数：{0}", 错误.Message);
                yield break;
            }
            Log.Warning("[穿山甲] SDK 初始化失败：{0}，将在{1:0}秒后第{2}次重试", 错误.Message, 重试间隔[次], 次 + 1);
            yield return Wait.RealSeconds(重试间隔[次]);
        }
        Log.Info("[穿山甲] SDK 初始化成功，版本：{0}，广告位：{1}", 广告网络.版本, 远程配置!.rewardedAdSlotId);
    }

    /// <summary>
    /// Being async, it puts an exception from 配置 into the task too, where the retry loop sees it.
    /// </summary>
    async Task 启动一次()
    {
        // The network accepts only one configuration per run, so a retry repeats just 启动.
        if (!SDK已调用Init) 广告网络.配置(远程配置!);
        SDK已调用Init = true;
        await 广告网络.启动();
    }

    // 播放

    IEnumerator<Wait> 放一段(Action<bool> 放完)
    {
        // Becomes true only when the showing reports a full view. The finally block passes it on
        // at each exit, after the video has been disposed.
        bool 奖励有效 = false;
        try
        {
            Task<激励视频> 加载 = 广告网络.加载激励视频(远程配置!.rewardedAdSlotId!, 获取广告用户Id());
            yield return Wait.Until(() => 加载.IsCompleted || 已停止);
            if (已停止)
            {
                // The load goes on after stopping, so a separate coroutine waits for the video and
                // disposes it.
                协程运行器.运行协程(加载好就放掉(加载));
                yield break;
            }
            if (加载.Exception?.InnerException is { } 加载错误)
            {
                说失败("激励视频加载失败", 加载错误, "广告加载失败，请稍后再试");
                yield break;
            }
            using 激励视频 视频 = 加载.Result;
            Task<bool> 放映 = 视频.放映();
            yield return Wait.Until(() => 放映.IsCompleted || 已停止);
            if (已停止) yield break;
            if (放映.Exception?.InnerException is { } 播放错误) 说失败("激励视频播放失败", 播放错误, "广告播放失败，请稍后再试");
            else if (!(奖励有效 = 放映.Result)) 告诉玩家.文本提示("完整观看广告后才能领取奖励");
        }
        finally { 放完(奖励有效); }
    }

    static IEnumerator<Wait> 加载好就放掉(Task<激励视频> 加载)
    {
        yield return Wait.Until(() => 加载.IsCompleted);
        // A failed load has no video, and reading its Result would throw.
        if (加载.IsCompletedSuccessfully) 加载.Result.Dispose();
    }

    static void 说失败(string 事, Exception 错误, string 提示)
    {
        Log.Error("[穿山甲] {0}：{1}", 事, 错误.Message);
        告诉玩家.文本提示(提示);
    }

    /// <summary>
    /// Takes the first identity available: player id, Tap unionId, ProviderUserId, then the device
    /// id.
    /// </summary>
    static string 获取广告用户Id() =>
        服务器会话状态.PlayerId > 0 ? $"{服务器会话状态.PlayerId}"
        : Tap账户临时数据.unionId ?? 服务器会话状态.ProviderUserId ?? 渠道存储.设备标识;
}
