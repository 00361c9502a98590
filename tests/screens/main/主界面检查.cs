/*
 * Covers the main screen: bottom tabs, menu, side buttons, stacked layers, confirmation dialogs,
 * floating hints, window sizes and a replaced save. Tests press through 界面环境, let time pass, and
 * compare the open pages in UI管理器, the tab toggles read by 选中, and the hints on screen. Time
 * matters, because hints fade and red dots are refreshed with a delay. Several tests start from
 * the tab behaviour checked first: a second press closes the page again.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>像玩家那样把主界面走一遍。</summary>
public sealed class 主界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static bool 选中(string 页) => UI管理器.UI场景!.Find<Toggle>(底栏 + 页)!.On;

    [Fact]
    public void 页签按一下打开_再按关上_锁着的不动别的()
    {
        环境.按(底栏 + "1");
        Assert.True(UI管理器.是否已打开UI("角色界面"));

        环境.按(底栏 + "2");
        // A locked tab answers with a hint and leaves the open page and its tab alone.
        Assert.Equal((true, false), (选中("1"), 选中("2")));
        Assert.True(UI管理器.是否已打开UI("角色界面"));
        Assert.Equal(["通关第5关后开放"], 环境.提示);

        环境.按(底栏 + "1");
        Assert.False(选中("1"));
        Assert.False(UI管理器.是否已打开UI("角色界面"));
        环境.按(底栏 + "1");
        环境.按(底栏 + "3");
        Assert.False(选中("1"));
        Assert.False(UI管理器.是否有遮挡战斗的页面打开);
    }

    [Fact]
    public void 菜单点外面就关_页签跟着放下()
    {
        环境.按(底栏 + "5");
        Assert.True(选中("5"));
        环境.按(Scene.Find<菜单栏按钮>()!.Node.Find("功能菜单/灵兽按钮")!);
        Assert.Equal(["通关第20关后开放"], 环境.提示);
        环境.按空处();
        Assert.Null(Scene.Find<菜单栏按钮>());
        Assert.False(选中("5"));
    }

    [Fact]
    public void 菜单里有哪个红点亮着_菜单的页签就也亮()
    {
        bool 商店有新货 = false;
        // The condition reads a local variable, so the test can switch the shop's dot on and off
        // at will.
        功能红点.登记(红点Key.商店功能, () => 商店有新货);
        bool 亮着()
        {
            // Gives the red dots time to be evaluated again before the tab is read.
            环境.经过(0.6);
            return UI管理器.UI场景!.Find(底栏 + "5/红点") is { Active: true };
        }

        Assert.True(亮着());
        // Puts out the other sources first, by visiting the features and claiming achievements and
        // point rewards, so that afterwards the shop alone decides.
        foreach (string 功能 in 红点系统.功能开放关卡.Keys) 红点系统.标记功能已进入(功能);
        成就系统.领取所有可领取成就();
        成就点奖励系统.领取奖励(20);
        Assert.False(亮着());
        商店有新货 = true;
        Assert.True(亮着());
        商店有新货 = false;
        Assert.False(亮着());
    }

    [Fact]
    public void 每个侧边按钮都有回应()
    {
        foreach (Button 钮 in UI管理器.UI场景!.Find("中层/按钮")!.GetAllBelow<Button>())
        {
            环境.按(钮.Node);
            Assert.True(UI管理器.是否有遮挡战斗的页面打开 || 环境.提示.Length > 0, 钮.Node.Name);
            环境.按空处();
            // Lets old hints fade, or the next button could pass on the answer of the one before.
            环境.经过(2);
            Assert.False(UI管理器.是否有遮挡战斗的页面打开, 钮.Node.Name);
        }
    }

    [Fact]
    public void 弹窗盖着弹层盖着面板_中途改了窗口_一层层关回去()
    {
        环境.按(底栏 + "1");
        UI管理器.创建点击关闭面板("设置面板", 是否已注册UI: true);
        UI管理器.显示奖励面板([new(奖励.铜币, 1), new(奖励.物品, 2, 92)]);
        奖励脚本.打开奖励详情(new(奖励.物品, 2, 92));
        // Each new layer sits 10 above the last, in the order the three were opened.
        Assert.Equal([110, 120, 130], Scene.FindAll<点击关闭>().Select(static 层 => 层.Node.Get<Canvas>()!.Order));
        int 答应 = 0;
        UI管理器.显示确认弹窗("好吗？", () => 答应++);
        环境.经过(0.1);

        Screen.Size = new(540, 1170);
        环境.经过(0.1);
        // The dialog covers the detail page, so pressing through it throws, also after the window
        // has changed size.
        Assert.Throws<InvalidOperationException>(() => Input.Press(Scene.Find<奖励详情显示页面>()!.Node));
        环境.确定();
        Assert.Equal((1, true), (答应, Scene.Find<确认弹窗>() == null));
        // Each press on empty space closes just the top layer, leaving 2, 1 and 0, while the
        // character page underneath stays open.
        for (int 剩 = 2; 剩 >= 0; 剩--)
        {
            环境.按空处();
            Assert.Equal(剩, Scene.FindAll<点击关闭>().Count);
        }
        Assert.True(UI管理器.是否已打开UI("角色界面"));
    }

    [Fact]
    public void 确认弹窗一次只处理一个回答_出了错也关得掉()
    {
        int 次数 = 0;
        // With 确定后关闭 false the dialog stays after each confirmation, so two presses give two calls
        // and only cancelling closes it.
        确认弹窗 弹窗 = UI管理器.显示确认弹窗("再来？", () => 次数++, 确定后关闭: false)!;
        环境.经过(0.1);
        环境.按(弹窗.确定按钮!.Node);
        环境.按(弹窗.确定按钮!.Node);
        Assert.Equal((2, true), (次数, 弹窗.IsAlive()));
        环境.按(弹窗.取消按钮!.Node);
        Assert.False(弹窗.IsAlive());
    }

    [Fact]
    public void 提示一句顶一句_一样的接着说_不挡按键_一会儿就散()
    {
        for (int i = 0; i < 3; i++) UI管理器.文本提示($"{i}");
        环境.经过(0.1);
        List<文本提示> 各句 = [.. Scene.FindAll<文本提示>()];
        // The newest hint stays at the bottom and pushes earlier ones up by 90 each.
        Assert.Equal([180, 90, 0], 各句.Select(句 => 句.Node.Position.Y - 各句[2].Node.Position.Y));

        环境.经过(1);
        // Repeating a sentence still on screen renews it. After another 0.6 seconds the other two
        // have gone and this one remains, once.
        UI管理器.文本提示("1");
        环境.经过(0.6);
        Assert.Equal(["1"], 环境.提示);

        UI管理器.文本提示("两行的\n一句");
        UI管理器.文本提示("又一句");
        环境.经过(0.1);
        各句 = [.. Scene.FindAll<文本提示>()];
        // The lower edge of the two-line hint must lie at or above the upper edge of the next, so
        // spacing has to follow the real height.
        Assert.True(各句[1].Node.ToWorld(各句[1].Node.Corner).Y >= 各句[2].Node.ToWorld(各句[2].Node.Corner + 各句[2].Node.Size).Y);
        环境.经过(1.6);
        Assert.Empty(环境.提示);
    }

    [Fact]
    public void 窗口比界面宽_点在旁边的山里也关弹层_问着话就不关()
    {
        Screen.Size = new(1920, 1000);
        环境.经过(0.1);
        环境.按("中层/用户信息");
        确认弹窗 问 = UI管理器.显示确认弹窗("？", static () => { })!;
        环境.按空处();
        Assert.True(问.IsAlive() && Scene.Find<个人信息面板>() != null);
        // The question has to be answered first; only then does a press beside the interface close
        // the layer below.
        问.取消();
        环境.按空处();
        Assert.Null(Scene.Find<个人信息面板>());
    }

    [Fact]
    public void 换场景的当口没有界面_说一句话也不出错()
    {
        // With the interface destroyed, a hint and a dialog have nowhere to go, and both calls
        // must return without throwing.
        UI管理器.UI场景!.Destroy();
        UI管理器.文本提示("存档已停止读写");
        UI管理器.显示确认弹窗("退出？", null);
        Assert.Null(UI管理器.中层);
    }

    [Fact]
    public void 存档换过_只留设置面板_页签放下_主线接着打()
    {
        环境.按(底栏 + "1");
        UI管理器.创建点击关闭面板("设置面板", 是否已注册UI: true);
        UI管理器.显示奖励面板([new(奖励.铜币, 1)]);
        UI管理器.显示确认弹窗("？", null);
        环境.经过(0.1);

        // The throwing action makes the transaction fail and return false, and its message is
        // shown as a hint. Pages built on the old data close, the settings panel stays, and the
        // battle page is open again.
        Assert.False(存档系统.实例!.执行立即保存事务(static () => throw new InvalidOperationException("买不成"), "没有买成"));
        环境.经过(0.1);

        Assert.NotNull(Scene.Find<设置脚本>());
        Assert.Null(Scene.Find<奖励脚本>());
        Assert.Null(Scene.Find<确认弹窗>());
        Assert.False(UI管理器.是否已打开UI("角色界面"));
        Assert.False(选中("1"));
        Assert.True(UI管理器.是否已打开UI("战斗"));
        Assert.Contains("没有买成", 环境.提示);
    }
}
