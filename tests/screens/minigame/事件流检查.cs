/*
 * Tests the event stream in two layers: SSE流下载器 cuts raw bytes into frames on a queue, and
 * 猜词小游戏SSE客户端 turns frames into game events, asks for a full refetch when some are missing, and
 * reconnects. The downloader is fed directly; the client talks to scripted replies.
 */
using System.Collections.Concurrent;
using System.Text;
using Ink;

namespace 青砚山.检查;

public sealed class 事件流检查
{
    /// <summary>一个字节一个字节地到，切出来的也一样。</summary>
    [Theory]
    [InlineData("event: x\nid: 3:1\ndata: 甲\ndata: 乙\n\n", "3:1 x 甲\n乙")]
    [InlineData("event:x\r\ndata:  甲\r\n\r\n", "- x  甲")]
    [InlineData(": 注释\nretry: 5\nid: 1:1\ndata: 没有名字\n\nevent: y\n\n", "- y ")]
    [InlineData("event: x\ndata: 没有说完\n", "")]
    public void 切成一段段(string 流, string 各段)
    {
        ConcurrentQueue<SSE帧> 队列 = [];
        var 下载 = new SSE流下载器(队列);
        // Single bytes split multi-byte characters and \r\n pairs, so the downloader has to keep
        // partial input between calls.
        foreach (byte 一个 in Encoding.UTF8.GetBytes(流)) 下载.收到(new[] { 一个 });
        Assert.Equal(各段, string.Join('|', 队列.Select(static 帧 => $"{帧.Id ?? "-"} {帧.Event} {帧.Data}")));
    }

    [Fact]
    public void 一下来得太多_只留下一句请重取()
    {
        ConcurrentQueue<SSE帧> 队列 = [];
        var 下载 = new SSE流下载器(队列);
        for (int 次 = 0; 次 < 5000; 次++) 下载.收到(Encoding.UTF8.GetBytes($"id: 1:{次}\nevent: e\n\n"));
        Assert.InRange(队列.Count, 2, 200);
        // A reader that falls behind gets a short queue ending in a request to refetch, instead of
        // 5000 frames.
        Assert.Equal(SSE帧.请重取, 队列.Last().Event);
    }

    [Fact]
    public void 没完没了的一行不会撑破内存()
    {
        var 下载 = new SSE流下载器([]);
        Assert.Throws<InvalidDataException>(() =>
        {
            // About 4 MB without a line break; the downloader has to throw before taking it all.
            for (int 次 = 0; 次 < 1000; 次++) 下载.收到(new byte[4096]);
        });
    }

    [Fact]
    public void 过时的丢掉_漏了的请求重取_断了再连()
    {
        using var 环境 = new 界面环境();
        int 连了几次 = 0;
        Http.Script!.On(本机服务器.地址 + "/guessword/api/game/events", _ =>
        {
            连了几次++;
            // Each id is round:revision. The repeated 5:3 and the older round 4:9 are dropped, 5:6
            // skips a revision and asks for a refetch, 0:1 asks for one too, and 6:8 follows 6:7
            // normally.
            string 流 = string.Concat("5:3 5:3 5:4 5:6 4:9 6:7 0:1 6:8".Split(' ').Select(static 号 =>
                $"id: {号}\nevent: e\ndata: {{\"type\":\"{号}\",\"round_id\":{号[0]},\"revision\":{号[2]}}}\n\n"));
            return new(200, "event: connected\n\n" + (连了几次 == 1 ? 流 : "event: resync_required\n\n"));
        }).On(本机服务器.地址, 本机服务器.回答);
        协程运行器.运行协程(云存档Api客户端.确保登录(Assert.Null));
        环境.经过(0.2);

        List<string> 听到 = [];
        猜词小游戏SSE客户端 流 = Scene.Add(new Node("流")).Add<猜词小游戏SSE客户端>();
        流.收到事件 = 事件 => 听到.Add(事件.type!);
        流.需要完整校准 = () => 听到.Add("重取");
        流.启动(云存档Api客户端.会话!);
        环境.经过(0.5);
        Assert.Equal(["5:3", "5:4", "重取", "6:7", "重取", "6:8"], 听到);
        Assert.False(流.已连接);

        环境.经过(1);
        Assert.Equal((2, "重取"), (连了几次, 听到[^1]));
        // Reconnecting sends the last id received, which tells the server where the client
        // stopped.
        Assert.Equal("6:8", Http.Script.Calls[^1].Headers["Last-Event-ID"]);

        // 每回都连上了的，总是隔一秒；关了页再打开，马上就连
        环境.经过(8);
        Assert.InRange(连了几次, 8, 11);
        // Counts anew, to show that a restart connects within 0.2 seconds instead of waiting out
        // the one-second pause.
        连了几次 = 0;
        流.停止();
        流.启动(云存档Api客户端.会话!);
        环境.经过(0.2);
        Assert.Equal(1, 连了几次);
    }
}
