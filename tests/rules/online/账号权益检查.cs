/*
 * Checks how the permanent ad-free right is synced from the server and claimed once VIP progress
 * is high enough. 升满 only raises the two counters and lets time pass; the program notices and
 * sends the claim itself. An unanswered claim is kept in the save as JSON, so a retry can resend
 * the same text. A refusal stores the time before which no new claim may go out.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 账号权益检查 : IDisposable
{
    const string 领取 = "vip-ad-free/claim";

    readonly 服务器环境 环境 = new(有网络时间: true);

    public void Dispose() => 环境.Dispose();

    [Theory]
    [InlineData("""{"ok":true,"entitlements":{"ad_free":{"enabled":true}}}""", true, true, null)]
    [InlineData("""{"ok":true,"entitlements":{"ad_free":{"enabled":false}}}""", true, false, null)]
    [InlineData("""{"ok":false,"entitlements":{"ad_free":{"enabled":true}}}""", false, false, "权益响应格式错误")]
    [InlineData("""{"ok":true,"entitlements":{"ad_free":{"enabled":"true"}}}""", false, false, "权益响应格式错误")]
    [InlineData("""{"ok":true""", false, false, "权益响应格式错误")]
    public void 只有明白的答复才改存档(string 答复, bool 已同步, bool 免广告, string? 错误)
    {
        // Cleared first because startup may already have synced; only the scripted reply can then
        // set it.
        环境.存档.永久免广告已同步 = false;
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("entitlements") ? new(200, 答复) : null;
        环境.等(账号权益客户端.同步());
        Assert.Equal((已同步, 免广告, 错误), (环境.存档.永久免广告已同步, 账号权益客户端.永久免广告, 账号权益客户端.同步错误));
    }

    void 升满()
    {
        (环境.存档.通用.VIP经验, 环境.存档.通用.累计广告观看次数) = (300, 300);
        环境.经过(10);
    }

    [Fact]
    public void VIP升满就去领_答复丢了原样再送()
    {
        环境.丢掉答复(领取, 1);
        升满();
        HttpCall[] 送过 = 环境.问过(领取);
        Assert.Equal((2, 送过[0].Text), (送过.Length, 送过[1].Text));
        Assert.Equal((true, null), (环境.存档.本地VIP永久免广告已解锁, 环境.存档.VIP免广告待确认请求Json));
        Assert.Contains("VIP7永久免广告权益已生效", 环境.提示);
        // Another 100 seconds without a third request shows a granted right is not claimed again.
        环境.经过(100);
        Assert.Equal(2, 环境.问过(领取).Length);
        存档核对.完好();
    }

    [Fact]
    public void 没有答复就等下一次机会_再送的还是同一个请求()
    {
        // Both the first send and its retry are lost, which leaves the request waiting in the
        // save.
        环境.丢掉答复(领取, 2);
        升满();
        环境.经过(3600);
        Assert.Equal(2, 环境.问过(领取).Length);
        // An hour alone triggers nothing; a change in VIP experience is the next occasion, and the
        // stored request goes out again.
        环境.存档.通用.VIP经验++;
        环境.经过(2);
        Assert.True(环境.存档.本地VIP永久免广告已解锁);
        Assert.Single(环境.问过(领取).Select(static 问 => 问.Text).Distinct());
    }

    [Fact]
    public void 开机时问不到时间_后来问到了就去领()
    {
        // This second environment starts without network time, unlike the field, so the claim must
        // hold back until 有网络时间 is called.
        using var 断网 = new 服务器环境();
        (断网.存档.通用.VIP经验, 断网.存档.通用.累计广告观看次数) = (300, 300);
        断网.经过(100);
        Assert.Empty(断网.问过(领取));
        断网.有网络时间();
        断网.经过(600);
        Assert.True(断网.存档.本地VIP永久免广告已解锁);
    }

    [Theory]
    [InlineData("RATE_LIMITED", 429, 1, true)]
    [InlineData("LOCAL_PROGRESS_NOT_MET", 403, 360, false)]
    [InlineData("ENTITLEMENT_AUTO_GRANT_BLOCKED", 403, 10000, false)]
    public void 被拒绝了_到时候才再问(string 缘由, int 状态, int 等多少分钟, bool 还是同一个请求)
    {
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains(领取) ? 服务器环境.Json(new { ok = false, error_code = 缘由 }, 状态) : null;
        升满();
        // The restart shows that the waiting time is kept in the save, since still only one claim
        // has been sent.
        环境.启动();
        Assert.Equal(还是同一个请求, 环境.存档.VIP免广告待确认请求Json != null);
        Assert.Single(环境.问过(领取));
        // 10000 is never waited out: it marks the blocked case, which is stored as long.MaxValue
        // and ends the test here.
        Assert.Equal(等多少分钟 == 10000, 环境.存档.VIP免广告下次允许时间戳 == long.MaxValue);
        if (等多少分钟 == 10000) return;

        // Minutes become seconds with 20 to spare: a wait of 1 gives 80 seconds, and 360 gives
        // 21620.
        环境.经过((等多少分钟 * 60) + 20);
        HttpCall[] 送过 = 环境.问过(领取);
        Assert.Equal((2, 还是同一个请求), (送过.Length, 送过[0].Text == 送过[1].Text));
    }

    [Fact]
    public void 要求更新的拒绝_更新了就作废()
    {
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains(领取) ? 服务器环境.Json(new { error_code = "CLIENT_UPDATE_REQUIRED" }, 403) : null;
        升满();
        环境.经过(100);
        Assert.Single(环境.问过(领取));
        int 原来 = 程序设置.构建号;
        程序设置.构建号++;
        环境.经过(100);
        // Restored before the assertion, so a failure cannot leave the raised build number for
        // other tests.
        程序设置.构建号 = 原来;
        Assert.Equal(2, 环境.问过(领取).Length);
    }
}
