/*
 * Checks the achievement panel: claiming rows, collecting point rewards, choosing the tier shown
 * on opening, and updating while open. Tests write progress straight into the save and call
 * 成就系统.检查成就, or report kills, and then read the rows and buttons. Dispose also asserts, so each
 * test ends by proving that no errors were logged and that the save is still consistent.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

public sealed class 成就界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose()
    {
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
        环境.Dispose();
    }

    [Fact]
    public void 点一下就领_领过的挪到已完成_点数够了领奖励()
    {
        环境.存档.成就.累计击败小怪 = 100;
        成就系统.检查成就(成就条件类型.累计击败小怪);
        环境.按(底栏 + "5");
        Node 菜单按钮 = Scene.Find<菜单栏按钮>()!.Node.Find("功能菜单/成就按钮")!;
        环境.经过(1);
        Assert.True(菜单按钮.Find("底/红点")!.Active);
        环境.按(菜单按钮);
        成就UI 面板 = Scene.Find<成就UI>()!;
        // Searches afresh on each call, because claiming moves rows between lists; only active
        // rows count.
        成就行 行(string 名) => 面板.成就列表.GetAllBelow<成就行>().First(行 => 行.Node.Active && 行.名称.Value == 名);
        Assert.Equal(("未达成", false), (面板.领取奖励按钮.Label!.Value, 面板.领取奖励按钮.Interactable));

        环境.按(行("小怪I").Node);
        环境.按(行("小怪II").Node);
        // Compares with the live counter and not with 100, so kills made in the meantime do not
        // break the check.
        Assert.Equal($"击败 {环境.存档.成就.累计击败小怪}/1000", 行("小怪III").进度.Value);
        Assert.Equal("总成就点：30", 面板.总成就点文本.Value);
        环境.按(面板.已完成成就按钮.Node);
        Assert.Equal(["小怪I", "小怪II"], 面板.成就列表.GetAllBelow<成就行>().Where(static 行 => 行.Node.Active).Select(static 行 => 行.名称.Value));

        环境.按(面板.领取奖励按钮.Node);
        Assert.NotNull(Scene.Find<奖励脚本>());
        Assert.Equal(10, 快捷_物品.获取物品数量(物品编号.强化石));
        // After the reward is taken the panel moves on to a tier that 30 points do not reach, so
        // the button returns to its unreached text.
        Assert.Equal("未达成", 面板.领取奖励按钮.Label!.Value);
        环境.按空处();
        环境.按(面板.全部领取按钮.Node);
        // Claiming everything left adds 20 points to the 30, which reaches the 50-point tier, and
        // its reward is taken in the same press.
        Assert.Equal((50, 50), (环境.存档.成就.累计成就点, 环境.存档.成就.已领取最高成就点奖励阈值));
        Assert.NotNull(Scene.Find<奖励脚本>());
    }

    /// <summary>脱下一件，一整套就不成了：按过以后那一行不再亮着。</summary>
    [Fact]
    public void 条件已经不满足的_按一下就熄了()
    {
        环境.存档.装备.获取当前套装备()[0]!.剩余强化次数 = 0;
        环境.存档.装备.获取当前套装备()[0]!.强化次数 = 5;
        成就系统.检查成就(成就条件类型.穿戴单件强化等级);
        UI管理器.创建互斥面板("成就界面");
        环境.经过(0.5);
        成就行 行 = Scene.FindAll<成就行>().First(static 行 => 行 is { Shown: true, 领取.Node.Active: true } && 行.名称.Value.StartsWith("强化"));
        string 名 = 行.名称.Value;
        // Undoes the condition after the row has lit up, so the press finds a claim that no longer
        // holds.
        环境.存档.装备.获取当前套装备()[0]!.剩余强化次数 = 5;
        环境.按(行.Node);
        // The row is found again by name, since the list may have been reordered by the press.
        Assert.False(Scene.FindAll<成就行>().First(行 => 行.Shown && 行.名称.Value == 名).领取.Node.Active);
    }

    /// <summary>
    /// With 600 points and nothing taken, the lowest open tier, 20, is shown. With 8300 points and
    /// 8000 taken nothing is open, so the view goes to the highest, 12000, and that tier reads as
    /// claimed only once it was taken.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "12000", "未达成")]
    [InlineData(600, 0, "20", "领取奖励")]
    [InlineData(8300, 8000, "12000", "未达成")]
    [InlineData(12000, 12000, "12000", "已领取")]
    public void 打开就看到能领的一档_没有就是最高的(int 点, int 领到, string 看到, string 按钮)
    {
        (环境.存档.成就.累计成就点, 环境.存档.成就.已领取最高成就点奖励阈值) = (点, 领到);
        成就UI 面板 = UI管理器.创建互斥面板("成就界面")!.Get<成就UI>()!;
        环境.经过(0.5);
        Toggle 选中 = 面板.阶段列表.GetAllBelow<Toggle>().Single(static 格 => 格 is { On: true, Shown: true });
        Assert.Equal((看到, 按钮), (选中.Node.Find<Text>("所需成就点数文本")!.Value, 面板.领取奖励按钮.Label!.Value));
        var 视口 = 面板.阶段列表.GetAbove<ScrollView>()!;
        // The scroll offset may lie at most one viewport width before the chosen tier, which keeps
        // its left edge in view.
        Assert.InRange(视口.Offset.X, 选中.Node.Position.X - 面板.阶段列表.Parent!.Size.X, 选中.Node.Position.X);
    }

    [Fact]
    public void 开着的时候_打下去的也写上()
    {
        成就UI 面板 = UI管理器.创建互斥面板("成就界面")!.Get<成就UI>()!;
        环境.经过(0.5);
        环境.按(面板.阶段列表.Children[3]);
        for (int i = 0; i < 100; i++) 成就系统.报告击败小怪();
        // Kills are reported without touching the panel, so the wait lets it refresh by itself;
        // the first visible row then becomes claimable.
        环境.经过(1.5);
        成就行 头一行 = 面板.成就列表.GetAllBelow<成就行>().First(static 行 => 行.Shown);
        Assert.Equal(("小怪I", true), (头一行.名称.Value, 头一行.领取.Node.Active));
        Assert.True(面板.阶段列表.Children[3].Get<Toggle>()!.On); // 正看着的一档不变
    }
}
