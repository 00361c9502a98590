/*
 * Shows a notice, waits 1.5 real seconds in a coroutine and then reports the ad as watched to the
 * end.
 */
using Ink;

namespace 青砚山;

/// <summary>桌面上没有广告可放：等一会儿就算看完。</summary>
public sealed class 广告占位服务 : I广告服务
{
    const double 等待秒数 = 1.5;

    public void 请求广告(Action<bool> 放完)
    {
        告诉玩家.文本提示("广告播放中，片刻就好");
        协程运行器.运行协程(等一会儿(放完));
    }

    static IEnumerator<Wait> 等一会儿(Action<bool> 放完)
    {
        yield return Wait.RealSeconds(等待秒数);
        放完(true);
    }
}
