/*
 * Points the shared data folder, network script, log and prompts at test versions, and puts them
 * back on Dispose. The constructor only defines the scene; 启动 opens it and returns the running
 * save system. Later calls reuse the same folder, so they see what was saved before.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>一台空电脑：自己的数据目录，没有网络，登录着一个账号。每次 启动 都是程序重新打开。</summary>
sealed class 存档环境 : IDisposable
{
    const string 场景 = "存档检查";

    readonly string 原目录 = Folders.Data;

    public 存档环境(string? 目录 = null)
    {
        this.目录 = 目录 ??= Directory.CreateTempSubdirectory("青砚山-").FullName;
        Folders.Data = 目录;
        Http.Script = 网络;
        Log.Written += 记下;
        Scene.Define(场景, () =>
        {
            告诉玩家.文本提示 = 提示.Add;
            存档系统.需要恢复 += _ => 恢复中心次数++;
            Assert.True(Tap账户临时数据.尝试保存(登录.登录().Result, out _));
            Scene.Add(new Node("存档系统")).Add<存档系统>();
        });
    }

    public string 目录 { get; }
    public 本地登录服务 登录 { get; } = new();
    public HttpScript 网络 { get; } = new();
    public List<string> 日志 { get; } = [];
    public List<string> 提示 { get; } = [];
    public int 恢复中心次数 { get; set; }

    public string 存档目录 => 渠道存储.获取存档目录();
    public string 路径(string 文件名) => Path.Combine(存档目录, 文件名);
    /// <summary>账号的那份记录不算。</summary>
    public string[] 文件名 => [.. Directory.GetFiles(存档目录).Select(Path.GetFileName).Where(static 名 => 名 != "account.json").Order(StringComparer.Ordinal)!];

    public 存档系统 启动()
    {
        日志.Clear();
        App.Start(typeof(存档系统).Assembly, 场景);
        return Scene.Find<存档系统>()!;
    }

    /// <summary>时间服务器连得上，总说是这一刻。</summary>
    public void 有网络时间(long 毫秒 = 1_800_000_000_000) => 网络.On(程序设置.美团时间, new HttpReply(200, $$"""{"data":{{毫秒}}}"""));

    /// <summary>一帧一帧走过这么多秒。</summary>
    public void 经过(double 秒, double 帧长 = 0.1)
    {
        // The small margin stops rounding from adding a frame: ten steps of 0.1 from 1 leave about
        // 1e-16, not 0.
        for (double 余下 = 秒; 余下 > 1e-9; 余下 -= 帧长) App.Step(帧长);
    }

    public void 过几天(int 天数) => 经过(天数 * 86400.0, 帧长: 3600);

    void 记下(LogLevel 级别, string 文本)
    {
        // The lock keeps log lines written from different threads from corrupting the list.
        lock (日志) 日志.Add(文本);
    }

    public void Dispose()
    {
        Disk.BeforeStep = null;
        App.End();
        Log.Written -= 记下;
        告诉玩家.文本提示 = _ => { };
        Http.Script = null;
        // Pending preferences are settled while the folder is still ours; only then is the path
        // restored and the folder deleted.
        Preferences.Settle();
        Folders.Data = 原目录;
        Directory.Delete(目录, recursive: true);
    }
}
