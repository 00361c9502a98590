/*
 * Wraps a save environment with a logged-in player and routes game-server requests first to 抢答
 * and, when that gives null, to the in-process server. Tests start coroutines through 做, 等 or 兑换,
 * which advance simulated time until they finish. Every request is recorded by the network script,
 * so 问过 can count and compare what was sent. 启动 can be called again to act as a restart.
 */
using System.IO.Pipelines;
using System.Text.Json;
using Ink;

namespace 青砚山.检查;

/// <summary>登录着的玩家和他的服务器：平时由程序里的那一台回答，检查可以抢在它前面答，或者叫它的答复丢在路上。</summary>
sealed class 服务器环境 : IDisposable
{
    readonly 存档环境 环境 = new();

    public 服务器环境(bool 有网络时间 = false)
    {
        if (有网络时间) 环境.有网络时间();
        环境.网络.On(程序设置.游戏服务器, 问 => 抢答(问) ?? 本机服务器.回答(问));
        隐私同意状态.已同意 = true;
        启动();
    }

    /// <summary>给出空就让服务器自己答。</summary>
    public Func<HttpCall, HttpReply?> 抢答 { get; set; } = _ => null;
    public List<奖励数据> 看到的 { get; } = [];
    public int 奖励面板数 { get; private set; }
    public List<string> 提示 => 环境.提示;
    public List<string> 日志 => 环境.日志;
    public 游戏数据 存档 => 快捷_存档.存档;

    public string[] 令牌们 => [.. 环境.网络.Calls.Select(static 问 => 问.Headers.GetValueOrDefault("X-Session-Token")).OfType<string>()];

    public HttpScript 网络 => 环境.网络;

    public HttpCall[] 问过(string 路径) => [.. 环境.网络.Calls.Where(问 => 问.Address.AbsolutePath.Contains(路径))];

    public void 经过(double 秒) => 环境.经过(秒);

    public void 有网络时间() => 环境.有网络时间();

    public void 启动()
    {
        环境.启动();
        // Restarting clears the panel count but not 看到的, which gathers rewards across restarts.
        奖励面板数 = 0;
        告诉玩家.显示奖励 = 奖励 =>
        {
            if (奖励 is not { Count: > 0 }) return;
            奖励面板数++;
            看到的.AddRange(奖励);
        };
        // Gives the work begun at startup a second of simulated time before the test goes on.
        环境.经过(1);
    }

    /// <summary>同一个账号从头玩起。</summary>
    public void 另开新档()
    {
        Directory.Delete(环境.存档目录, recursive: true);
        启动();
    }

    /// <summary>走完一段协程。</summary>
    public void 做(IEnumerator<Wait> 步骤) => 等(协程运行器.运行协程(步骤));

    public void 等(Routine 进行)
    {
        // Stops after 1000 steps of 0.05, about 50 simulated seconds, so a stuck coroutine fails
        // the next assertion instead of hanging the run.
        for (int 帧 = 0; 进行.Running && 帧 < 1000; 帧++) 环境.经过(0.05, 0.05);
        Assert.False(进行.Running);
        Assert.Null(进行.Error);
    }

    public (bool 成功, string 消息) 兑换(string 码)
    {
        (bool, string) 答 = default;
        等(自建CDK客户端.兑换(码, (成功, 消息) => 答 = (成功, 消息)));
        return 答;
    }

    /// <summary>服务器照做了，答复没有送到，或者断在半路。</summary>
    public void 丢掉答复(string 路径, int 次数, bool 断在半路 = false)
    {
        抢答 = 问 =>
        {
            // The count drops only for matching paths, because || skips the second test otherwise.
            // With 次数 = 2, the first two matches are lost and the third gets null, so the server
            // answers it.
            if (!问.Address.AbsolutePath.Contains(路径) || 次数-- <= 0) return null;
            // The server must act before the reply is thrown away; that is what makes a resend a
            // true duplicate.
            本机服务器.回答(问);
            return 断在半路 ? new() { Body = 断流() } : HttpReply.Unreachable;
        };
    }

    static Stream 断流()
    {
        var 管道 = new Pipe();
        // Completing the writer with an exception makes reading the body throw, as a dropped
        // connection would.
        管道.Writer.Complete(new IOException("Connection reset"));
        return 管道.Reader.AsStream();
    }

    public static HttpReply Json(object 内容, int 状态 = 200) =>
        new(状态, JsonSerializer.Serialize(内容)) { Headers = { ["Content-Type"] = "application/json" } };

    public void Dispose()
    {
        环境.Dispose();
        // The reward display is static, so it is emptied to stop later tests from writing into
        // this object's lists.
        告诉玩家.显示奖励 = _ => { };
    }
}
