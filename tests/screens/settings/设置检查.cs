/*
 * Checks the settings panel: choices that take effect at once, redeem codes, cloud saves and
 * withdrawing consent. Each case opens the panel with 打开, works its controls and compares the
 * texts, the save and the requests sent. A case that needs a server calls 联网 first; without it
 * requests fail, which the offline case relies on. 抢答 may answer a request ahead of the local
 * server, and 问过 lists the recorded requests by part of their path.
 */
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

public sealed class 设置检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    /// <summary>给出空就让服务器自己答。</summary>
    Func<HttpCall, HttpReply?> 抢答 = static _ => null;

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// The field is read at each request, so a case may set 抢答 after calling this.
    /// </summary>
    void 联网() => Http.Script!.On(程序设置.游戏服务器, 问 => 抢答(问) ?? 本机服务器.回答(问));

    static HttpCall[] 问过(string 路径) => [.. Http.Script!.Calls.Where(问 => 问.Address.AbsolutePath.Contains(路径))];

    设置脚本 打开()
    {
        UI管理器.创建点击关闭面板("设置面板", 是否已注册UI: true);
        环境.经过(0.3);
        return Scene.Find<设置脚本>()!;
    }

    void 选(Dropdown 框, string 选项)
    {
        环境.按(框.Node);
        // The open list hangs under the UI scene and not under the dropdown, so the option is
        // looked up there by its label.
        环境.按(Scene.Find("UI场景/open list")!.GetAllBelow<Toggle>().Find(项 => 项.Label!.Value == 选项)!.Node);
    }

    [Fact]
    public void 策略帧数和音量改了就生效_再打开还在()
    {
        环境.存档.设置.游戏帧数 = 45;
        设置脚本 面板 = 打开();
        Assert.Equal((0, 0, 1), (面板.战斗策略下拉框.Index, 面板.失败策略下拉框.Index, 面板.游戏帧数下拉框.Index));

        选(面板.战斗策略下拉框, "留在本关");
        选(面板.游戏帧数下拉框, "120帧");
        // Pressing the slider leaves it at one half, the 0.5 expected below.
        环境.按(面板.音效滑动条.Node);
        Assert.Equal((true, false, 120, 120), (环境.存档.设置.战斗策略, 环境.存档.设置.失败策略, 环境.存档.设置.游戏帧数, Clock.TargetFrameRate));
        Assert.Equal((1, 0.5f), (音频设置.音乐音量, 音频设置.音效音量));

        // A freshly opened panel has to read the values back. A saved 120 shows as index 3, as 45
        // showed as index 1 at first.
        面板 = 打开();
        Assert.Equal((1, 3, 0.5), (面板.战斗策略下拉框.Index, 面板.游戏帧数下拉框.Index, 面板.音效滑动条.Value));
    }

    [Fact]
    public void 打开就问得到云端的情形()
    {
        联网();
        设置脚本 面板 = 打开();
        Assert.Equal(("云端状态：无云存档", "读取会覆盖本地进度，写入会覆盖云端存档"), (面板.云存档状态文本.Value, 面板.云存档提示文本.Value));
    }

    [Fact]
    public void 连不上服务器_就说连不上()
    {
        设置脚本 面板 = 打开();
        Assert.Equal(("玩家ID：未登录", "网络连接失败，请检查网络后重试"), (面板.玩家ID文本.Value, 面板.云存档提示文本.Value));
        // With no code typed the press ends in a hint, before any request.
        环境.按(面板.兑换按钮.Node);
        Assert.Equal(["请输入兑换码"], 环境.提示);
        Input.Type(面板.兑换码输入框.Node, " 青砚 ");
        环境.按(面板.兑换按钮.Node);
        环境.经过(0.1);
        Assert.Contains("网络连接失败，请检查网络后重试", 环境.提示);
        // A failed request must unlock both the button and the field, so the player can try again.
        Assert.True(面板.兑换按钮.Interactable && 面板.兑换码输入框.Editing);
    }

    [Fact]
    public void 兑换按两下只送一次_成了就清空()
    {
        联网();
        设置脚本 面板 = 打开();
        Input.Type(面板.兑换码输入框.Node, " 青砚开山 ");
        // Both presses come before any game time passes, so the second arrives while the first
        // request is still under way. One recorded call proves it was dropped.
        Input.Press(面板.兑换按钮.Node);
        Input.Press(面板.兑换按钮.Node);
        环境.经过(0.5);
        Assert.Equal("青砚开山", (string?)JsonNode.Parse(Assert.Single(问过("redeem")).Text)!["code"]);
        Assert.Contains("兑换成功，奖励已发放", 环境.提示);
        Assert.Equal("", 面板.兑换码输入框.Value);
    }

    [Theory]
    [InlineData(false, "云端暂无存档")]
    [InlineData(true, "读取云存档成功")]
    public void 读取云存档_战斗照打(bool 云端有, string 提示)
    {
        联网();
        设置脚本 面板 = 打开();
        环境.存档.货币.铜币 = 900;
        if (云端有) 云存档Api客户端.覆盖写入存档(存档系统.实例!.导出云存档Json()!, static (_, 错误) => Assert.Null(错误));
        环境.经过(0.2);
        // Puts the known revision back to 0 after the upload, so a 1 at the end can only come from
        // reading the save.
        云存档Api客户端.确认已导入版本(0);
        环境.存档.货币.铜币 = 100;

        抢答 = 问 =>
        {
            // Adds copper while the read request is being answered, as a running battle would. The
            // read must succeed although the local save has changed since it began.
            if (问.Address.AbsolutePath.Contains("current")) 环境.存档.货币.铜币 += 5;
            return null;
        };
        环境.按(面板.读取存档按钮.Node);
        环境.确定();
        环境.经过(0.2);

        Assert.Equal(提示, 面板.云存档提示文本.Value);
        // With a cloud save the copper goes back to at least 900, and later gains are allowed for.
        // Without one it stays near 100 and the revision stays 0.
        Assert.Equal((云端有, 云端有 ? 1 : 0), (环境.存档.货币.铜币 >= 900, 云存档Api客户端.ServerRevision));
        Assert.True(面板.IsAlive() && 面板.读取存档按钮.Interactable);
    }

    /// <summary>两个按钮长得像：问的时候说清换上哪一份、盖掉哪一份；盖掉了也换得回来。</summary>
    [Fact]
    public void 读写云存档之前_两边的进度都说清楚()
    {
        联网();
        环境.存档.通关到(20);
        设置脚本 面板 = 打开();
        // The read button is grey while the cloud is empty but still takes a press, and then
        // explains why there is nothing to read.
        Assert.Equal((true, false, false), (面板.读取存档按钮.Grey, 面板.写入存档按钮.Grey, 面板.换回进度按钮.Node.Active));
        环境.按(面板.读取存档按钮.Node);
        Assert.Equal("云端还没有存档，读不到什么", 附言());
        环境.按(Scene.Find<确认弹窗>()!.取消按钮!.Node);
        环境.按(面板.写入存档按钮.Node);
        Assert.StartsWith("换上本机的：通关20关　登录", 附言());
        Assert.EndsWith("\n盖掉云端的：还是空的", 附言());
        环境.确定();
        环境.经过(0.2);

        // The local save moves on to 31 while the cloud keeps 20, so each side of the question can
        // be told apart.
        环境.存档.通关到(31);
        环境.按(面板.读取存档按钮.Node);
        Assert.Matches("^换上云端的：版本 1　.*　通关20关\n盖掉本机的：通关31关　登录", 附言());
        环境.确定();
        环境.经过(0.2);
        Assert.Equal(20, 环境.存档.最高已通关大关卡);

        // Reading kept the replaced progress, and this button swaps it back: 31 returns and 20
        // goes out.
        环境.按(面板.换回进度按钮.Node);
        Assert.Matches("^换上原来的：通关31关.*\n换下现在的：通关20关", 附言());
        环境.确定();
        环境.经过(0.2);
        Assert.Equal(31, 环境.存档.最高已通关大关卡);

        // Earlier popups may still be in the scene, so the last one is read.
        static string 附言() => Scene.FindAll<确认弹窗>().Last().附言文本!.Value;
    }

    [Fact]
    public void 写入云存档_送出刚存好的进度()
    {
        联网();
        抢答 = static 问 => 问.Address.AbsolutePath.Contains("upsert")
            ? new(200, """{"ok":true,"forced":true,"server_revision":4,"updated_at":"坏时间","remaining_cloud_save_ops":2,"max_daily_cloud_save_ops":3}""") : null;
        设置脚本 面板 = 打开();
        // Changed after the panel opened, so finding 321 in the request proves that the save is
        // taken at the moment of writing.
        环境.存档.货币.广告积分 = 321;
        环境.按(面板.写入存档按钮.Node);
        环境.确定();
        环境.经过(0.2);
        Assert.Equal("写入云存档成功", 面板.云存档提示文本.Value);
        Assert.Equal(321, (long)JsonNode.Parse(问过("upsert")[0].Text)!["save_data"]!["货币"]!["广告积分"]!);
        // A time that can't be parsed is shown as it came, and the reset time missing from the
        // reply shows as two dashes.
        Assert.Equal(("当前可读写次数：2/3", "云端状态：版本 4  更新时间：坏时间", "次数刷新：--"), (面板.当前可读写次数文本.Value, 面板.云存档状态文本.Value, 面板.下次刷新时间文本.Value));
    }

    [Theory]
    [InlineData("2999-01-01T00:00:00Z", "今天的次数用完了，")]
    [InlineData("2020-01-01T00:00:00Z", "换上本机的：")]
    public void 云存档的次数用完了_过了刷新的时刻就不再提(string 刷新, string 附言)
    {
        联网();
        // Both rows report no operations left and differ in the reset time. If it still lies ahead
        // the popup says so; once it has passed, the zero is out of date and the usual question
        // appears.
        抢答 = 问 => 问.Address.AbsolutePath.Contains("status")
            ? new(200, $$"""{"ok":true,"exists":true,"server_revision":4,"remaining_cloud_save_ops":0,"max_daily_cloud_save_ops":3,"reset_at":"{{刷新}}"}""") : null;
        环境.按(打开().写入存档按钮.Node);
        Assert.StartsWith(附言, Scene.Find<确认弹窗>()!.附言文本!.Value);
    }

    [Fact]
    public void 撤回隐私同意_存档注销再退出()
    {
        联网();
        设置脚本 面板 = 打开();
        隐私同意状态.已同意 = true;
        var 商店 = new 假商店();
        渠道登录服务.当前 = 商店;
        环境.按(面板.撤回隐私同意按钮.Node);
        环境.确定();
        环境.经过(0.2);
        // The order matters: authentication is left before the account is logged out.
        Assert.Equal(["退出认证", "退出登录"], 商店.经过);
        Assert.Single(问过("auth/logout"));
        Assert.Equal((false, false, false), (App.Running, 隐私同意状态.已同意, Tap账户临时数据.已登录));
    }
}
