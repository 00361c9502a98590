/*
 * Acts as both the ad SDK and the video it loads, records its calls in 经过, and leaves loading and
 * playing pending until a test completes them.
 */
namespace 青砚山.检查;

/// <summary>手机上的广告网络：启动成不成、玩家看没看完，由检查来定。</summary>
sealed class 假广告网络 : 穿山甲SDK, 激励视频
{
    public int 启动失败几次 { get; set; }
    public List<string> 经过 { get; } = [];
    public TaskCompletionSource<激励视频> 加载 { get; set; } = new();
    public TaskCompletionSource<bool> 放映着 { get; set; } = new();

    public bool 已就绪 { get; private set; }
    public string 版本 => "1";

    public void 配置(广告远程配置 配置) => 经过.Add("配置" + 配置.appId);

    public Task 启动()
    {
        经过.Add("启动");
        // The old value is compared before it drops: with 4, calls one to four fail and the fifth
        // succeeds.
        已就绪 = 启动失败几次-- <= 0;
        return 已就绪 ? Task.CompletedTask : Task.FromException(new InvalidOperationException("网络不通"));
    }

    public Task<激励视频> 加载激励视频(string 广告位Id, string 用户Id) => 加载.Task;
    public Task<bool> 放映() => 放映着.Task;
    public void Dispose() => 经过.Add("放掉");
}
