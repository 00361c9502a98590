/*
 * Drives the rewarded-ad service from fetching its configuration to paying out, with 假广告网络 as the
 * SDK and a scripted configuration server. A test first sets 答复 or the number of failures, then
 * calls 开始, since the service begins preparing as the game opens. After that 看 requests a video
 * and returns the callback result with the newest message.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>手机上放广告：先准备好，再一段段放。</summary>
public sealed class 激励视频检查 : IDisposable
{
    const string 配置 = """{"schemaVersion":1,"platform":"android","packageName":"com.tarnu.qingyanshan","enabled":true,"appId":"远程","appName":"a","rewardedAdSlotId":"s"}""";

    readonly 假广告网络 网络 = new();
    readonly HttpScript 服务器 = new();
    /// <summary>
    /// Empty until 开始 runs, so that each test can arrange the server and the network beforehand.
    /// </summary>
    入口环境? 环境;
    HttpReply 答复 = new(200, 配置);

    public void Dispose()
    {
        环境?.Dispose();
        // The SDK and the default ids are static and would otherwise leak into later tests.
        穿山甲SDK.当前 = null;
        程序设置.默认AppId = 程序设置.默认激励广告位Id = "";
    }

    void 开始(bool 已同意 = true)
    {
        穿山甲SDK.当前 = 网络;
        // Distinct from the id in the server configuration, so the recorded 配置 call shows which of
        // the two was used.
        程序设置.默认AppId = 程序设置.默认激励广告位Id = "自带";
        环境 = new(已同意: 已同意, 网络: 服务器.On(程序设置.游戏服务器 + "/game-config/ads/android", _ => 答复));
    }

    /// <summary>玩家要看一段；说的是最后那句提示。</summary>
    (bool? 看完, string? 提示) 看()
    {
        bool? 结果 = null;
        int 已有 = 环境!.提示.Length;
        广告服务入口.服务.请求广告(看完 => 结果 = 看完);
        环境.游戏.Pass(0.1);
        // A null result means that the callback has not run yet; a null message means that nothing
        // new was shown.
        return (结果, 环境.提示.Length > 已有 ? 环境.提示[^1] : null);
    }

    [Fact]
    public void 同意隐私以后才准备()
    {
        开始(已同意: false);
        Assert.Empty(网络.经过);
        环境!.按("隐私同意/面板/按钮/同意");
        环境.游戏.Pass(0.2);
        Assert.Equal(["配置远程", "启动"], 网络.经过);
    }

    [Theory]
    [InlineData(200, "false", null)]
    [InlineData(404, "true", "配置自带")]
    public void 服务器说停就停_问不到就用自带的(int 状态, string 开着, string? 准备)
    {
        答复 = new(状态, 配置.Replace("true", 开着));
        开始();
        Assert.Equal(准备, 网络.经过.FirstOrDefault());
        // The 404 case ends here, with the built-in id in use. Only the switched-off case goes on
        // to see the service come back.
        if (准备 != null) return;

        Assert.Equal((false, "广告服务暂不可用，请稍后再试"), 看());
        答复 = new(200, 配置);
        环境!.游戏.Pass(61, 0.5);
        Assert.Equal((false, "广告服务正在初始化，请稍后再试"), 看());
        Assert.Contains("启动", 网络.经过);
    }

    [Fact]
    public void 启动不了就隔一阵再试_试过四次歇一分钟()
    {
        网络.启动失败几次 = 4;
        开始();
        // The first attempt happens on opening. Each round finds no retry one second before the
        // delay is up and exactly one new call half a second after it.
        foreach (double 隔 in new[] { 5, 15, 30 })
        {
            int 已试 = 网络.经过.Count;
            环境!.游戏.Pass(隔 - 1, 0.1);
            Assert.Equal(已试, 网络.经过.Count);
            环境.游戏.Pass(1.5, 0.1);
            Assert.Equal(已试 + 1, 网络.经过.Count);
        }
        Assert.Equal("广告服务暂不可用，请稍后再试", 看().提示);
        // A request after the rest brings the fifth start, which succeeds; the configuration is
        // applied only once in all.
        环境!.游戏.Pass(61, 0.5);
        看();
        Assert.Equal(["配置远程", "启动", "启动", "启动", "启动", "启动"], 网络.经过);
    }

    [Fact]
    public void 看完才算_放不出来说一声_撤回同意就不再放()
    {
        开始();
        Assert.Equal((null, null), 看());
        网络.加载.SetException(new InvalidOperationException("没有广告"));
        环境!.游戏.Pass(0.1);
        Assert.Equal("广告加载失败，请稍后再试", 环境.提示[^1]);

        // A completion source can finish only once, so each new outcome needs a fresh one.
        网络.加载 = new();
        网络.加载.SetResult(网络);
        网络.放映着.SetResult(false);
        Assert.Equal((false, "完整观看广告后才能领取奖励"), 看());
        网络.放映着 = new();
        网络.放映着.SetResult(true);
        Assert.Equal((true, null), 看());

        // 停下时还在加载的一段，加载好了也不放，只放掉。
        网络.加载 = new();
        bool? 看完 = null;
        广告服务入口.服务.请求广告(是 => 看完 = 是);
        广告服务入口.服务.停止服务();
        环境.游戏.Pass(0.1);
        Assert.False(看完);
        Assert.Equal((false, null), 看());
        网络.加载.SetResult(网络);
        环境.游戏.Pass(0.1);
        // Three releases: the abandoned video, the fully watched one, and the one that finished
        // loading after the stop.
        Assert.Equal(3, 网络.经过.Count(static 事 => 事 == "放掉"));
    }
}
