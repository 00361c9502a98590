/*
 * Checks what the game accepts from its server: update notices, community links and channel
 * activities. Most tests script one address, open the entrance through 入口环境, whose start-up leaves
 * time for the first answer, and then read the state of the service. Captured reply variables let
 * a test change the answer while the game runs. The last tests examine activity data and images
 * directly and then walk through the channel panel, online and offline.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

/// <summary>服务器说有没有新版、群在哪里、渠道在办什么；说得不对的一概不听。</summary>
public sealed class 远程配置检查
{
    static readonly string 更新 = 程序设置.游戏服务器 + "/game-config/app-update/android", 社区 = 程序设置.游戏服务器 + "/game-config/community/android";

    /// <summary>
    /// With its defaults this is an acceptable notice four builds ahead, so a case that changes one
    /// argument tests just that rule. The padding is trailing spaces, which keep the JSON valid and
    /// leave length as the only reason to refuse.
    /// </summary>
    static HttpReply 更新文档(int 修订号 = 5, int? 最新 = null, int 最低 = 1, string 内容 = "修了桥", string 类型 = "Application/JSON; charset=utf-8", bool 强制 = false, string 链接 = "https://a.test/u", int 添字 = 0) =>
        new(200, JsonSerializer.Serialize(new
        {
            schemaVersion = 1, configRevision = 修订号, platform = "android", packageName = 程序设置.包名, enabled = true,
            latestVersionName = "2.0.0", latestVersionCode = 最新 ?? 程序设置.构建号 + 4, minimumSupportedVersionCode = 最低, forceUpdate = 强制,
            updateContent = 内容, tapTapUpdateUrl = 链接, hykbUpdateUrl = "https://a.test/h",
        }) + new string(' ', 添字)) { Headers = { ["Content-Type"] = 类型 } };

    /// <summary>
    /// Each reply stands beside the state it should lead to. The rejected ones end as 无更新, the same
    /// state as being up to date, so a bad document never brings up a notice.
    /// </summary>
    static readonly Dictionary<string, (HttpReply, 游戏更新状态)> 各种答复 = new()
    {
        ["新了四版"] = (更新文档(), 游戏更新状态.普通更新),
        ["说了非更新不可"] = (更新文档(强制: true), 游戏更新状态.强制更新),
        ["这一版不能用了"] = (更新文档(最低: 程序设置.构建号 + 1), 游戏更新状态.强制更新),
        ["已经是最新"] = (更新文档(最新: 程序设置.构建号), 游戏更新状态.无更新),
        ["不是 JSON"] = (更新文档(类型: "text/plain"), 游戏更新状态.无更新),
        ["链接不是 https"] = (更新文档(链接: "http://a.test/u"), 游戏更新状态.无更新),
        ["链接是本机文件"] = (更新文档(链接: "file:///etc/passwd"), 游戏更新状态.无更新),
        ["太长"] = (更新文档(添字: 32 * 1024), 游戏更新状态.无更新),
        ["断了半截"] = (new(200, "{") { Headers = { ["Content-Type"] = "application/json" } }, 游戏更新状态.无更新),
    };

    /// <summary>
    /// Only the names travel as test data; the reply and the expected state are looked up by name
    /// inside the test.
    /// </summary>
    public static TheoryData<string> 答复名 => [.. 各种答复.Keys];

    [Theory]
    [MemberData(nameof(答复名))]
    public void 说得对才听(string 名)
    {
        (HttpReply 答复, 游戏更新状态 状态) = 各种答复[名];
        using var 环境 = new 入口环境(网络: new HttpScript().On(更新, 答复));
        Assert.Equal(状态, 游戏更新配置服务.当前状态);
    }

    [Fact]
    public void 修订号只进不退_断了网用记着的()
    {
        HttpReply 答复 = 更新文档();
        using var 环境 = new 入口环境(网络: new HttpScript().On(更新, _ => 答复));
        // The accepted notice has revision 5. The same number with other text and the lower number
        // 4 must both leave its text standing.
        foreach (HttpReply 不该听的 in new[] { 更新文档(内容: "同一号改了内容"), 更新文档(修订号: 4, 内容: "旧的") })
        {
            答复 = 不该听的;
            游戏更新配置服务.刷新远程配置();
            环境.游戏.Pass(0.1);
            Assert.Equal("修了桥", 游戏更新配置服务.更新内容);
        }
        // With the server out of reach after a restart, the text can only come from what was
        // stored earlier.
        答复 = HttpReply.Unreachable;
        环境.游戏.Restart();
        环境.游戏.Pass(0.2);
        Assert.Equal("修了桥", 游戏更新配置服务.更新内容);
    }

    [Fact]
    public void 从别处回来_再问一次有没有新版()
    {
        // Begins at revision 4, because a changed document is accepted only under a higher number;
        // returning to the app must then fetch revision 5.
        HttpReply 答复 = 更新文档(修订号: 4, 最新: 2);
        using var 环境 = new 入口环境(网络: new HttpScript().On(更新, _ => 答复));
        答复 = 更新文档();
        App.Return();
        环境.游戏.Pass(0.1);
        Assert.Equal(游戏更新状态.普通更新, 游戏更新配置服务.当前状态);
    }

    [Fact]
    public void 同意隐私以前什么也不问()
    {
        var 网络 = new HttpScript();
        using var 环境 = new 入口环境(已同意: false, 网络: 网络);
        // Even explicit initialization must send nothing before consent, which is why the calls
        // are counted on an empty script.
        游戏更新配置服务.确保初始化();
        社区配置服务.确保初始化();
        环境.游戏.Pass(0.2);
        Assert.Empty(网络.Calls);
    }

    [Fact]
    public void 有群才露面_点字抄下号码()
    {
        HttpReply 答复 = new(200, JsonSerializer.Serialize(new
        {
            schemaVersion = 1, configRevision = 1, platform = "android", packageName = 程序设置.包名, enabled = true,
            qqGroupNumber = "12345", qqGroupUrl = "https://a.test/q", tapTapUrl = "https://a.test/t", hykbUrl = "https://a.test/h",
        })) { Headers = { ["Content-Type"] = "application/json" } };
        // With no scripted community answer, the group row stays hidden.
        using (var 没有 = new 入口环境()) Assert.False(没有.看得见("入口/加群"));
        using var 环境 = new 入口环境(网络: new HttpScript().On(社区, 答复));
        环境.按("入口/加群/QQ群文本");
        环境.按("入口/加群/点击加群按钮");
        // The two presses do different things: the text copies the number and the button opens the
        // address.
        Assert.Equal(("12345", "https://a.test/q"), (Device.Current.Clipboard, Device.Current.OpenedAddress));
    }

    // 渠道活动

    [Theory]
    [InlineData("", "", true)]
    [InlineData("id", "有 空格", false)]
    [InlineData("id", "b", false)]
    [InlineData("endsAt", "2020-01-01T00:00:00Z", false)]
    [InlineData("imageUrl", "https://evil.test/uploads/channel-activities/a.png", false)]
    [InlineData("imageUrl", "https://qingyanshan.localhost/uploads/../server.json", false)]
    [InlineData("linkUrl", "javascript:alert(1)", false)]
    public void 活动有一项不对_整份都不用(string 项, string 值, bool 能用)
    {
        // Makes a new object on each call, because a JSON node can belong to only one parent.
        JsonObject 活动(string id) => new()
        {
            ["id"] = id, ["name"] = "灯会", ["timeText"] = "今晚", ["startsAt"] = "2026-01-01T00:00:00+08:00", ["endsAt"] = "2099-01-01T00:00:00+08:00",
            ["imageUrl"] = 程序设置.游戏服务器 + "/uploads/channel-activities/a.png", ["linkUrl"] = "https://a.test/",
        };
        JsonObject 第一个 = 活动("a");
        // The empty case leaves the document valid and proves the baseline. The others spoil one
        // field: "b" repeats the id of the second activity, and an end in 2020 lies before the
        // start in 2026.
        if (项 != "") 第一个[项] = 值;
        var 文档 = new JsonObject
        {
            ["schemaVersion"] = 1, ["configRevision"] = 1, ["platform"] = "android", ["packageName"] = 程序设置.包名, ["channel"] = "tap",
            ["activities"] = new JsonArray(第一个, 活动("b")),
        };
        // 检查 returns null when it finds nothing wrong; one bad activity is enough to reject the
        // whole document, although the second one is good.
        Assert.Equal(能用, 文档.Deserialize<渠道活动配置>()!.检查() == null);
    }

    [Fact]
    public void 断在半路的图片不要()
    {
        byte[] 图 = Resources.Bytes("图标/角色/物品/铜币箱子_26.webp")!;
        Assert.NotNull(外来图片.尝试创建图片("全", 图));
        // Half of a real image still begins with a proper header, so looking at the first bytes
        // alone would not be enough to reject it.
        Assert.Null(外来图片.尝试创建图片("半", 图[..(图.Length / 2)]));
        Assert.Null(外来图片.尝试创建图片("空", []));
    }

    [Fact]
    public void 渠道面板_摆出活动和图片_点开就兑换_断了网还看得见()
    {
        using var 环境 = new 界面环境();
        隐私同意状态.已同意 = true;
        Http.Script!.On(本机服务器.地址, 本机服务器.回答);
        环境.按(界面环境.侧栏 + "渠道按钮");
        环境.经过(0.3);
        渠道活动行[] 各行 = 看到的();
        Assert.Equal(["开山贺礼", "提灯夜行", "掌柜请客"], 各行.Select(static 行 => 行.名称.Value));
        // A sprite named after the server address shows that the picture was fetched, not taken
        // from the game's own resources.
        Assert.All(各行, static 行 => Assert.StartsWith(本机服务器.地址, 行.图片.Sprite!.Name));
        环境.按(各行[0].Node);
        环境.确定();
        环境.经过(0.3);
        Assert.Contains("兑换成功，奖励已发放", 环境.提示);
        环境.按空处();
        Assert.Equal([true, false, false], 各行.Select(static 行 => 行.领过印.Active));

        // An empty script takes the server away, so the rows shown on reopening have to come from
        // storage.
        Http.Script = new();
        环境.经过(1);
        环境.按空处();
        // 从前的版本记在另一个名字下面。
        Preferences.Set("channel_activities_tapv1", Preferences.Text("channel_activities_tap_v1"));
        // With the newer key gone only the copy under the old name remains, and reopening must
        // still find all three activities.
        Preferences.Delete("channel_activities_tap_v1");
        环境.按(界面环境.侧栏 + "渠道按钮");
        环境.经过(0.3);
        Assert.Equal(3, 看到的().Length);

        // Counts only rows that are active in the scene, leaving out hidden ones.
        static 渠道活动行[] 看到的() => [.. Scene.FindAll<渠道活动行>().Where(static 行 => 行.Node.ActiveInScene)];
    }
}
