/*
 * Exercises the item detail panel and its quantity picker with a single kind of item in the bag,
 * so the first cell is the one under test. 打开 stocks the item, walks to the item tab and ends in
 * 点开, which presses that cell; 点开 alone is enough while the page is still open. Tests move time
 * forward themselves, which drives held buttons and step-by-step hatching.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

/// <summary>从背包点开一种物品，挑个数，用掉。</summary>
public sealed class 物品详细检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// Call it once per test: the bottom tab is a toggle, and a second press would close the page.
    /// </summary>
    物品详细面板 打开(int 数量, int 物品ID = 物品编号.小妖晶袋子)
    {
        快捷_物品.清空所有物品();
        快捷_物品.添加物品(物品ID, 数量);
        Input.Press(UI管理器.UI场景!.Find("顶层/底部切换栏背景图/1")!);
        环境.经过(0.1);
        Node 物品栏 = UI管理器.中层!.Find("角色面板预制体/面板/物品栏")!;
        Input.Press(物品栏.Find("道具切换按钮")!);
        环境.经过(0.1);
        return 点开();
    }

    物品详细面板 点开()
    {
        Input.Press(UI管理器.中层!.Find("角色面板预制体/面板/物品栏/背包/背包容器面板/背包容器")!.Children[0]);
        环境.经过(0.1);
        return Scene.Find<物品详细面板>()!;
    }

    [Fact]
    public void 按住加号一直加_松手再加一()
    {
        物品详细面板 面板 = 打开(250);
        Input.Hold(面板.使用数量.增加数量按钮.Node);
        环境.经过(0.95, 0.01);
        // Holding for 0.95 seconds has reached 6, and letting go adds one more. The half second
        // after that must add nothing.
        Assert.Equal(("6", "/ 250"), (面板.使用数量.数量输入框.Value, 面板.使用数量.上限文本.Value));
        Input.LetGo();
        环境.经过(0.5);
        Assert.Equal(("7", "/ 250"), (面板.使用数量.数量输入框.Value, 面板.使用数量.上限文本.Value));
    }

    [Fact]
    public void 两根手指按过加号_都抬起来就不再加()
    {
        物品详细面板 面板 = 打开(250);
        Node 加号 = 面板.使用数量.增加数量按钮.Node;
        // The middle of the button in world coordinates, so both fingers land on it.
        Vector2 处 = 加号.ToWorld(加号.Corner + (加号.Size / 2));
        for (int 手指 = 1; 手指 <= 2; 手指++) Input.PointerDown(处, id: 手指);
        for (int 手指 = 1; 手指 <= 2; 手指++) Input.PointerUp(处, id: 手指);
        // Each finger counts once, giving 3. The two seconds would expose a repeat that went on
        // after both were lifted.
        环境.经过(2);
        Assert.Equal("3", 面板.使用数量.数量输入框.Value);
    }

    [Fact]
    public void 用掉一些还剩的接着用_用完就关上()
    {
        物品详细面板 面板 = 打开(10);
        // Using 7 of 10 leaves 3, and the picker drops to that limit, so the second press uses up
        // the rest and closes the panel.
        面板.使用数量.数量滑动条.Value = 7;
        Input.Press(面板.使用按钮.Node);
        环境.经过(0.1);
        Assert.Equal(("3", "/ 3"), (面板.使用数量.数量输入框.Value, 面板.使用数量.上限文本.Value));
        Scene.Find<奖励脚本>()!.Node.GetAbove<点击关闭>()!.点击事件();
        Input.Press(面板.使用按钮.Node);
        环境.经过(0.1);
        Assert.Null(Scene.Find<物品详细面板>());
        存档核对.完好();
    }

    [Fact]
    public void 没用成就什么也没变()
    {
        // Starting at 25001 makes a single use visible: 25000 is written as 2.5万, while 25001 is
        // written in full. The first try, before any stage is cleared, must leave the number as it
        // is.
        物品详细面板 面板 = 打开(25001, 物品编号.小铜币袋子);
        Assert.Equal("25001", 用一个());
        环境.存档.通关到(1);
        Assert.Equal("2.5万", 用一个());

        string 用一个()
        {
            Input.Press(面板.使用按钮.Node);
            环境.经过(0.1);
            return 面板.物品背景图.物品数量文本.Value;
        }
    }

    [Fact]
    public void 写多少就是多少_写的时候又得了几个也一样()
    {
        数量选择 数量 = 打开(20).使用数量;
        Input.Press(数量.数量输入框.Node);
        // Clears the field, which has to stay empty while it is being edited, even as the limit
        // follows the new stock.
        Input.KeyDown(Key.Backspace);
        快捷_物品.添加物品(物品编号.小妖晶袋子, 5);
        环境.经过(0.1);
        Assert.Equal(("", "/ 25"), (数量.数量输入框.Value, 数量.上限文本.Value));
        // The digits 1 and 2 arrive on either side of another gain and must still join into 12.
        Input.Text("1");
        快捷_物品.添加物品(物品编号.小妖晶袋子, 5);
        环境.经过(0.1);
        Input.Text("2");
        Assert.Equal(12, 数量.数量);

        // Above the stock of 30 the number is cut to 30; an empty entry becomes 1.
        Input.Type(数量.数量输入框.Node, "31");
        Assert.Equal(("30", 30), (数量.数量输入框.Value, 数量.数量));
        Input.Type(数量.数量输入框.Node, "");
        Assert.Equal(("1", 1), (数量.数量输入框.Value, 数量.数量));
    }

    [Fact]
    public void 一千只蛋一步步孵_半途关上就一只也没孵()
    {
        const int 三技能灵兽蛋 = 53;
        物品详细面板 面板 = 打开(1000, 三技能灵兽蛋);
        面板.使用数量.数量滑动条.Value = 1000;
        Input.Press(面板.使用按钮.Node);
        // Checked before any time passes: the press alone gets through 400 of the 1000. Closing at
        // this point must leave no beasts and all the eggs, so nothing may reach the save before
        // the last step.
        Assert.Equal((true, "正在孵化 400 / 1000"), (面板.进度区.ActiveInScene, 面板.进度文本.Value));
        点击关闭.关上(面板.Node);
        环境.经过(0.5);
        Assert.Equal((0, 1000), (环境.存档.灵兽.灵兽列表.Count, 快捷_物品.获取物品数量(三技能灵兽蛋)));

        面板 = 点开();
        面板.使用数量.数量滑动条.Value = 900;
        Input.Press(面板.使用按钮.Node);
        环境.经过(0.5);
        Assert.Equal((900, 100, "/ 100"), (环境.存档.灵兽.灵兽列表.Count, 快捷_物品.获取物品数量(三技能灵兽蛋), 面板.使用数量.上限文本.Value));
        Assert.True(面板.使用按钮.Node.ActiveInScene);
        // 900 results are shown with 8 to 16 nodes, one child not counted, so the list does not
        // build a node for each reward.
        Assert.InRange(Scene.Find<奖励脚本>()!.预制体存放面板.Node.Children.Count - 1, 8, 16);
        存档核对.完好();
    }
}
