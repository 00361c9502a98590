/*
 * Covers the click and hit sounds, and what the Escape key and closing the window do in different
 * states of the game. The test framework creates a new instance for each test, so each one runs in
 * its own 界面环境 and disposes of it. Escape closes open layers one at a time, leaves a running
 * battle before its page, and with nothing open wants a second press before the game stops.
 * Closing the window goes through App.Leave and asks the player when the save cannot be written.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 声音与返回键检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    void 按返回键()
    {
        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        环境.游戏.Step();
    }

    [Fact]
    public void 按钮一按就响_哪怕它关掉自己_静音就不响()
    {
        确认弹窗 弹窗 = UI管理器.显示确认弹窗("？", null)!;
        环境.经过(0.1);
        环境.按(弹窗.确定按钮!.Node);
        Assert.Single(环境.游戏.Sounds, "音乐/音效/按钮音效");
        音频设置.音效音量 = -1;
        环境.按(界面环境.底栏 + "5");
        // Sounds keeps growing during a test, so a count that is still one proves the muted press
        // added nothing.
        Assert.Single(环境.游戏.Sounds, "音乐/音效/按钮音效");
        Assert.Contains("音乐/背景音乐/背景音乐_1", 环境.游戏.Sounds);
    }

    [Fact]
    public void 同时打中许多下只响一次_重新开始也一样()
    {
        for (int 局 = 1; 局 <= 2; 局++)
        {
            for (int i = 0; i < 3; i++) 按钮音效服务.播放受击音效();
            // Restart does not empty Sounds, so the total equals the round: three plays at once
            // add one, and the second round must be able to add its own.
            Assert.Equal(局, 环境.游戏.Sounds.Count(static 声 => 声 == "音乐/音效/受击音效"));
            环境.游戏.Restart();
        }
    }

    [Fact]
    public void 两秒内再按一次才存档退出()
    {
        按返回键();
        Assert.Equal(["再按一次 Esc 键退出游戏"], 环境.提示);
        // The prompt lasts two seconds. A press after 2.1 seconds only starts a new wait, and one
        // 1.9 seconds after that falls inside it and quits.
        环境.经过(2.1);
        按返回键();
        Assert.True(App.Running);
        环境.存档.设置.失败策略 = true;
        环境.经过(1.9);
        按返回键();
        Assert.False(App.Running);
        环境.游戏.Restart();
        环境.经过(0.1);
        // The setting was changed without an explicit save, so finding it after the restart shows
        // that quitting wrote it.
        Assert.True(环境.存档.设置.失败策略);
    }

    /// <summary>画面卡了一下，返回键和后来的一按同时传来。</summary>
    [Fact]
    public void 已经取消的_不会又确定()
    {
        bool 确定了 = false;
        确认弹窗 弹窗 = UI管理器.显示确认弹窗("？", () => 确定了 = true)!;
        环境.经过(0.1);
        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        // Input.Press is used directly because 环境.按 would step a frame, and both inputs have to
        // arrive in the same one, Escape first.
        Input.Press(弹窗.确定按钮!.Node);
        环境.经过(0.1);
        Assert.Equal((false, false), (确定了, 弹窗.IsAlive()));
    }

    [Fact]
    public void 开着的一层一层关_关完了才是退出()
    {
        环境.按(界面环境.底栏 + "1");
        UI管理器.创建点击关闭面板("设置面板", 是否已注册UI: true);
        设置脚本 设置 = Scene.Find<设置脚本>()!;
        环境.按(设置.游戏帧数下拉框.Node);
        UI管理器.显示确认弹窗("？", static () => Assert.Fail("没有点确定"));

        // Listed in the order they must close, which is not the order of opening: the dropdown
        // goes before the popup that was opened after it.
        Func<bool>[] 各层 = [
            static () => Dropdown.Opened != null,
            static () => Scene.Find<确认弹窗>() != null,
            static () => Scene.Find<设置脚本>() != null,
            static () => UI管理器.是否已打开UI("角色界面")];
        for (int 关了 = 0; 关了 <= 各层.Length; 关了++)
        {
            // After n presses the first n entries are closed and the rest still open; n = 1 gives
            // false, true, true, true.
            Assert.Equal(各层.Select((_, 第几) => 第几 >= 关了), 各层.Select(static 开着 => 开着()));
            if (关了 < 各层.Length) 按返回键();
        }
        Assert.False(Scene.Find("UI场景")!.Find<Toggle>(界面环境.底栏 + "1")!.On);
        // 紧接着多按的一下，想关的也是层
        按返回键();
        Assert.Empty(环境.提示);
        环境.经过(1);
        按返回键();
        Assert.Equal(["再按一次 Esc 键退出游戏"], 环境.提示);
    }

    /// <summary>正打着的副本，先退出战斗，页还开着。</summary>
    [Theory]
    [InlineData("太虚古妖面板")]
    [InlineData("试炼之地副本选择面板")]
    public void 副本里先退出战斗_再关页(string 界面)
    {
        环境.存档.已验证最高通关大关卡 = 200;
        Node 页 = UI管理器.创建互斥面板(界面, UI管理器.UI场景)!;
        环境.经过(0.3);
        环境.按(页.GetAllBelow<Button>().First(static 钮 => 钮.Node is { Name: "挑战按钮", ActiveInScene: true }).Node);
        环境.经过(0.5);
        Assert.True(页.Find("战时")!.Active);
        按返回键();
        Assert.True(UI管理器.是否已打开UI(界面));
        环境.经过(0.3);
        Assert.False(页.Find("战时")!.Active);
        按返回键();
        Assert.False(UI管理器.是否已打开UI(界面));
        Assert.DoesNotContain(环境.提示, static 提示 => 提示.Contains("Esc"));
    }

    [Fact]
    public void 存不了就先问一声_走不走由玩家定()
    {
        环境.经过(2); // 新的一天也存好了
        Disk.BeforeStep = static _ => throw new IOException("磁盘满了");
        try
        {
            关窗口();
            Assert.StartsWith("存档失败，请稍后重试：磁盘读写出了错。", 问着的().消息文本!.Value);
            环境.按(问着的().取消按钮!.Node);
            环境.经过(8);
            Assert.True(App.Running);
            Assert.StartsWith("进度存不下来：磁盘读写出了错", Scene.Find<存档警示>()!.牌.GetBelow<Text>()!.Value);

            关窗口();
            环境.按(问着的().确定按钮!.Node);
            Assert.False(App.Running);
        }
        finally { Disk.BeforeStep = null; }

        void 关窗口()
        {
            App.Leave();
            环境.经过(0.1);
        }
        static 确认弹窗 问着的() => Assert.Single(Scene.FindAll<确认弹窗>());
    }
}
