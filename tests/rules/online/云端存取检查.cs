/*
 * Drives the cloud-save client against the in-process game server, from login through writing,
 * reading and importing a save. Requests go through two helpers that log in first, run the
 * coroutine to its end and hand back what the callback received. Failures come from 抢答, which
 * replaces a reply, or 丢掉答复, which lets the server act and then loses the reply. The tests also
 * edit the save and server files on disk, always between App.End or the last request and the next
 * 启动, so that loading meets the damaged data.
 */
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

public sealed class 云端存取检查 : IDisposable
{
    readonly 服务器环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    (云存档响应? 响应, string? 错误) 问(Func<Action<云存档响应?, string?>, IEnumerator<Wait>> 事)
    {
        (云存档响应?, string?) 答 = default;
        // Login runs before the request is built, since 事 is not invoked until the next line. If
        // the callback never fires, the result stays (null, null).
        环境.做(云存档Api客户端.确保登录(_ => { }));
        环境.做(事((响应, 错误) => 答 = (响应, 错误)));
        return 答;
    }

    string? 写入()
    {
        string? 错误 = null;
        环境.做(云存档Api客户端.确保登录(_ => { }));
        环境.等(云存档Api客户端.覆盖写入存档(存档系统.实例!.导出云存档Json()!, (_, 原因) => 错误 = 原因));
        return 错误;
    }

    [Fact]
    public void 写上去_读下来_还是那份进度_答复丢了再读不多费机会()
    {
        快捷_货币.铜币 = 321;
        灵兽基类.收养([.. 灵兽基类.孵化(4, 20_000)]); // 好几兆
        Assert.Null(写入());
        快捷_货币.铜币 = 5;
        // The server handles the first read, but its body breaks off midway. A single recorded
        // call shows the client does not repeat a read by itself.
        环境.丢掉答复("current", 1, 断在半路: true);
        Assert.Equal((null, "网络连接失败，请检查网络后重试"), 问(云存档Api客户端.读取存档));
        Assert.Single(环境.问过("current"));
        (云存档响应? 响应, _) = 问(云存档Api客户端.读取存档);
        Assert.True(存档系统.实例!.导入云存档Json(响应!.save_data!.ToJsonString()));
        // The revision is 1 because there was one write, however many times it was read.
        Assert.Equal((321, 1, 18), (快捷_货币.铜币, 响应.server_revision, 响应.remaining_cloud_save_ops));
    }

    [Fact]
    public void 换上从前的存档_那以后用积分买的还在_只领一次()
    {
        Assert.Null(写入());
        当前题响应 题 = null!;
        环境.做(猜词小游戏Api客户端.获取当前题((答, _) => 题 = 答!));
        // The answer is taken from the server's own data file, so the guess is right and earns the
        // points spent below.
        string 谜底 = (string)JsonNode.Parse(File.ReadAllText(Path.Combine(Folders.Data, "server.json")))![0]!["猜词"]!["谜底"]!;
        环境.做(猜词小游戏Api客户端.提交猜词(题.round_id, 谜底, static (_, _) => { }));
        买(3);
        Assert.True(存档系统.实例!.导入云存档Json(问(云存档Api客户端.读取存档).响应!.save_data!.ToJsonString()));
        领到(3);
        买(2);
        Assert.True(存档系统.实例.换回收起的进度());
        领到(5);

        买(1);
        string 主档 = Path.Combine(存档系统.实例.存档目录!, "game_save.dat");
        App.End();
        // The main file is spoiled only after App.End, so nothing written at shutdown can replace
        // the broken text before the next start reads it.
        File.WriteAllText(主档, "坏了");
        环境.启动();
        领到(6);

        // Taken before the last purchase, so putting these bytes back gives a save that knows of 6
        // portions while the server has sold 7.
        byte[] 留着的 = File.ReadAllBytes(主档);
        买(1);
        App.End();
        File.WriteAllBytes(主档, 留着的);
        环境.启动();
        领到(7);

        void 买(int 数量) => 环境.等(小游戏积分购买.购买(小游戏积分商品配置.获取商品("inner_power_essence_10")!, 数量, static (_, _, _) => { }));

        // 每次打开积分商店，都先领没领到的。
        void 领到(int 份数)
        {
            // Each portion is worth 30, so for 3 portions the balance must be below 90 before and
            // exactly 90 after. The first check proves something was still owed; the second pass
            // of the loop proves it is not paid twice.
            Assert.True(快捷_货币.内力精华 < 份数 * 30);
            for (int 次 = 0; 次 < 2; 次++) 环境.等(小游戏积分购买.处理待发放购买());
            Assert.Equal(份数 * 30, 快捷_货币.内力精华);
        }
    }

    [Theory]
    [InlineData(true, "该奖励已领取")]
    [InlineData(false, "您已兑换过该礼包")]
    public void 服务器的记录坏了一份_用另一份_都坏了从头记起_礼包不发两遍(bool 都坏, string 再兑换)
    {
        Assert.Null(写入());
        Assert.True(环境.兑换("青砚开山").成功);
        long 妖晶 = 快捷_货币.妖晶;
        File.WriteAllText(Path.Combine(Folders.Data, "server.json"), "[{");
        // With the backup emptied as well, no server record is readable: the cloud save no longer
        // exists and the player is told so. With one copy left, both stay as they were.
        if (都坏) File.WriteAllBytes(Path.Combine(Folders.Data, "server.backup.json"), []);

        环境.启动();
        Assert.Equal(!都坏, 问(云存档Api客户端.获取状态).响应!.exists);
        Assert.Equal(都坏, 环境.提示.Exists(static 话 => 话.Contains("从头记起")));
        Assert.Equal((再兑换, 妖晶), (环境.兑换("青砚开山").消息, 快捷_货币.妖晶));
        Assert.Null(写入());
    }

    [Fact]
    public void 几处同时登录_只登录一次_令牌失效就重新登录()
    {
        // The gift sync is started but not awaited, so it and the entitlement sync need a login at
        // the same moment and must share one auth/tap call.
        Routine 礼包 = 自建CDK客户端.同步待领取();
        环境.等(账号权益客户端.同步());
        环境.等(礼包);
        Assert.Single(环境.问过("auth/tap"));
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("status") ? new(401) : null;
        Assert.Equal("登录已失效，请重新登录", 问(云存档Api客户端.获取状态).错误);
        // Returning null hands requests back to the server; the 401 has already dropped the old
        // token, so this query logs in a second time.
        环境.抢答 = _ => null;
        Assert.Null(问(云存档Api客户端.获取状态).错误);
        Assert.Equal(2, 环境.问过("auth/tap").Length);
    }

    [Theory]
    [InlineData(1, false, null)]
    [InlineData(1, true, null)]
    [InlineData(2, false, "网络连接失败，请检查网络后重试")]
    [InlineData(2, true, "网络连接失败，请检查网络后重试")]
    public void 写入的答复丢了_原样再送一次_只写一遍(int 次数, bool 断在半路, string? 错误)
    {
        环境.丢掉答复("upsert", 次数, 断在半路);
        Assert.Equal(错误, 写入());
        HttpCall[] 送过 = 环境.问过("upsert");
        // Both sends must carry identical text. When two replies are lost the server has processed
        // the write twice, yet the revision below is still 1.
        Assert.Equal((2, 送过[0].Text), (送过.Length, 送过[1].Text));
        Assert.Equal(1, 问(云存档Api客户端.获取状态).响应!.server_revision);
    }

    [Theory]
    [InlineData(200, """{"ok":true,"forced":false,"server_revision":9}""", "服务器未确认强制覆盖，已停止本次写入")]
    [InlineData(200, """{"ok":false}""", "服务器拒绝写入存档")]
    [InlineData(409, """{"error":"REQUEST_ID_CONFLICT"}""", "云存档写入请求冲突，请重新点击写入")]
    [InlineData(413, "", "存档过大，无法上传")]
    [InlineData(422, "", "云存档覆盖请求无效，请更新客户端后重试")]
    public void 写不成_说清缘由_不再送(int 状态, string 正文, string 错误)
    {
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("upsert") ? new(状态, 正文) : null;
        Assert.Equal(错误, 写入());
        Assert.Single(环境.问过("upsert"));
        // A refused write must leave the known revision alone, even in the first case, where the
        // reply claims revision 9.
        Assert.Equal(0, 云存档Api客户端.ServerRevision);
    }

    [Fact]
    public void 服务器把送去的令牌念回来_也不进日志()
    {
        // The refusal echoes the whole login request, so an error message or log line that quoted
        // the reply would expose the key.
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("auth/tap") ? new(400, 问.Text) : null;
        环境.启动();
        string? 错误 = null;
        环境.做(云存档Api客户端.确保登录(答 => 错误 = 答));
        Assert.Equal("请求失败：400", 错误);
        Assert.DoesNotContain(环境.日志, static 行 => 行.Contains(Tap账户临时数据.accessToken!.macKey));
    }

    [Fact]
    public void 没完没了的答复不收_话再长也只占一句()
    {
        环境.抢答 = static 问 => 问.Address.AbsolutePath.Contains("status") ? new(200, $$"""{"exists":true,"updated_at":"{{new string('长', 1 << 20)}}"}""") : null;
        Assert.Equal("云存档状态解析失败：收到的不是游戏服务器的答复，请稍后重试", 问(云存档Api客户端.获取状态).错误);

        // The body is 1000 characters with 500 line breaks and the notice is 3000 characters; each
        // must reach the player as one line of at most 100.
        环境.抢答 = static _ => new(500, string.Concat(Enumerable.Repeat("喂\n", 500))) { Headers = { ["X-Notice"] = Uri.EscapeDataString(new string('吵', 3000)) } };
        string 错误 = 问(云存档Api客户端.获取状态).错误!;
        Assert.All([错误, .. 环境.提示], static 话 => Assert.True(话.Length <= 100 && !话.Contains('\n'), 话));
        Assert.Contains(环境.提示, static 话 => 话.StartsWith('吵'));
    }

    [Fact]
    public void 坏的答复和换了账号的答复_都不算数()
    {
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("current") ? new(200, """{"exists":tr""") : null;
        Assert.Equal("云存档读取响应解析失败：收到的不是游戏服务器的答复，请稍后重试", 问(云存档Api客户端.读取存档).错误);
        环境.抢答 = 问 =>
        {
            // The account context is reset while the read is under way; null then lets the server
            // answer properly, so the change of account is the only reason to reject it.
            if (问.Address.AbsolutePath.Contains("current")) 账号存档上下文.重置();
            return null;
        };
        Assert.Equal((null, "登录账号已变化，本次云存档请求已取消"), 问(云存档Api客户端.读取存档));
    }
}
