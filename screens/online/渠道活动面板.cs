/*
 * Lists channel activities, drawing the cached document first and replacing it if a fetch
 * succeeds. Without privacy consent nothing is fetched, and the cache alone decides what is shown.
 */
using Ink;

namespace 青砚山;

/// <summary>商店渠道正在办的活动，点开是它的网页。先摆上次记下的，再看有没有新的。</summary>
public sealed class 渠道活动面板 : Behaviour
{
    static string 缓存键 => $"channel_activities_{渠道存储.渠道标识}_v1";
    static string 配置地址 => "/game-config/channel-activities/android?channel=" + 渠道存储.渠道标识;

    const float 一行 = 364, 三行半 = 1200, 上下 = 208;

    public Node 列表容器 { get; set; } = null!;
    public Text 状态文本 { get; set; } = null!;

    protected override void OnFirstFrame()
    {
        搬来旧缓存();
        var 文档 = new 远程文档<渠道活动配置>(配置地址, 缓存键, 64 * 1024, "[渠道活动]") { 查看类型 = false };
        bool 有缓存 = 文档.当前配置 != null;
        // Cached entries may have ended since they were stored, so they are filtered to those in
        // progress.
        if (有缓存) 刷新活动列表(文档.当前配置!.activities!.FindAll(static 活动 => 活动!.正在进行));
        else 状态文本.Value = 隐私同意状态.已同意 ? "活动加载中..." : "暂无活动";
        if (隐私同意状态.已同意) Run(文档.取回(static _ => true, 取到了 =>
        {
            // A failed fetch leaves the cached list on screen; the error appears only if there was
            // none.
            if (取到了) 刷新活动列表(文档.当前配置!.activities!);
            else if (!有缓存) 状态文本.Value = "活动加载失败，请稍后再试";
        }));
    }

    /// <summary>有几版的键少一道横线。</summary>
    static void 搬来旧缓存()
    {
        string 旧键 = 缓存键.Replace("_v1", "v1");
        if (!Preferences.Has(旧键)) return;
        // A value already under the current key wins over the old one.
        if (!Preferences.Has(缓存键)) Preferences.Set(缓存键, Preferences.Text(旧键));
        Preferences.Delete(旧键);
        Preferences.Save();
    }

    /// <summary>有几个活动，框就有多高。</summary>
    void 刷新活动列表(List<渠道活动数据?> 各活动)
    {
        // Two activities give 728 + 208 = 936; none still gets one row's height, 572, and five are
        // capped at 1408.
        Node.Size = Node.Size with { Y = Math.Clamp(各活动.Count * 一行, 一行, 三行半) + 上下 };
        状态文本.Value = 各活动.Count == 0 ? "暂无活动" : "";
        列表容器.铺开(各活动, (行, 活动) => 行.Get<渠道活动行>()!.显示(活动!));
    }
}
