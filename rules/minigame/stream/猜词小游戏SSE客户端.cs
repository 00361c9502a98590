/*
 * Keeps one event stream open for a session and turns its frames into page callbacks. 启动 runs the
 * 保持连接 coroutine, which connects, drains queued frames through 处理帧 and reconnects after a growing
 * delay. The stored position (lastEventId, round and revision) decides whether a frame is
 * delivered, dropped as a repeat or answered with 需要完整校准. That callback leaves the position as it
 * was, so the page has to call 完整校准后重置事件位置 once it has fetched everything again.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>猜词页开着时一直听着服务器。断了就隔一阵再连，漏听了就请页面从头取一遍。</summary>
public sealed class 猜词小游戏SSE客户端 : Behaviour
{
    static readonly int[] 重连延迟 = [1, 2, 5, 10, 30];

    Routine? 运行协程;
    服务器会话? 会话;
    string? lastEventId;
    int 最后回合Id, 最后Revision;

    public Action<SSE游戏事件>? 收到事件 { get; set; }
    public Action? 需要完整校准 { get; set; }
    public bool 已连接 { get; private set; }

    /// <summary>已经在替这个会话听着，就接着听；服务器不让它听，就不再去敲门。</summary>
    public void 启动(服务器会话 会话)
    {
        // 会话 stays set after a 401 has ended the coroutine, so the same session does not start a
        // second one.
        if (this.会话 == 会话) return;
        停止();
        this.会话 = 会话;
        运行协程 = Run(保持连接());
    }

    public void 停止()
    {
        运行协程?.Stop();
        (会话, 已连接) = (null, false);
    }

    /// <summary>整题重取过了：从这一题的下一次变化听起。</summary>
    public void 完整校准后重置事件位置(int roundId) => (lastEventId, 最后回合Id, 最后Revision) = (null, Math.Max(0, roundId), 0);

    protected override void OnHidden() => 停止();

    IEnumerator<Wait> 保持连接()
    {
        for (int 次 = 0; 会话 is { 有效: true }; 次++)
        {
            ConcurrentQueue<SSE帧> 待处理帧 = [];
            using (HttpRequest 请求 = 服务器请求.收听("/api/game/events", 会话, lastEventId, new SSE流下载器(待处理帧).收到))
            {
                // 断了也先听完已经到的。
                while (!请求.Done || !待处理帧.IsEmpty)
                {
                    while (待处理帧.TryDequeue(out SSE帧? 帧)) 处理帧(帧);
                    // A connection that worked starts the delays over: the next break waits 1
                    // second, then 2, 5, 10, and 30 from there on.
                    if (已连接) 次 = 0;
                    yield return Wait.NextFrame;
                }
                已连接 = false;
                if (请求.Status == 401)
                {
                    需要完整校准?.Invoke();
                    yield break;
                }
            }
            yield return Wait.RealSeconds(重连延迟[Math.Min(次, 重连延迟.Length - 1)]);
        }
    }

    void 处理帧(SSE帧 帧)
    {
        // With the position at 3:5, frame 3:5 is dropped, 3:6 is delivered, and 3:7 shows a gap
        // and asks for a refetch. A later round, or a position with revision 0, accepts whichever
        // revision comes first.
        if (帧.Event == "connected") 已连接 = true;
        else if (帧.Event == SSE帧.请重取 || !尝试解析事件Id(帧.Id, out int 回合, out int 修订)) 需要完整校准?.Invoke();
        else if (回合 < 最后回合Id || (回合 == 最后回合Id && 修订 <= 最后Revision)) return;
        else if ((回合 == 最后回合Id && 最后Revision > 0 && 修订 != 最后Revision + 1) || 读事件(帧.Data) is not { } 事件 || (事件.round_id, 事件.revision) != (回合, 修订)) 需要完整校准?.Invoke();
        else
        {
            (lastEventId, 最后回合Id, 最后Revision) = (帧.Id, 回合, 修订);
            收到事件?.Invoke(事件);
        }
    }

    static SSE游戏事件? 读事件(string 内容)
    {
        try
        {
            return JsonSerializer.Deserialize<SSE游戏事件>(内容);
        }
        catch (JsonException 错误)
        {
            Log.Warning("[猜词SSE] 事件解析失败: {0}", 错误.Message);
            return null;
        }
    }

    /// <summary>「第几题:第几次变化」，都从一数起。</summary>
    static bool 尝试解析事件Id(string? 编号, out int 回合, out int 修订)
    {
        (回合, 修订) = (0, 0);
        return 编号?.Split(':') is [var 前, var 后] && int.TryParse(前, out 回合) && int.TryParse(后, out 修订) && 回合 >= 1 && 修订 >= 1;
    }
}
