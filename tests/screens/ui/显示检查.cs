/*
 * Checks how numbers are written and how the reward panel answers presses. The first two tests
 * call 数值显示工具 directly and need no running game; the other two start 界面环境, show rewards, and read
 * or press the cells.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 显示检查
{
    /// <summary>
    /// The unit is chosen before rounding: 99,999,999 is below one 亿, so it becomes 9999.9999万 and
    /// rounds to 10000万.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-0.001, "0")]
    [InlineData(12.346, "12.35")]
    [InlineData(9999, "9999")]
    [InlineData(-9999.5, "-9999.5")]
    [InlineData(12345, "1.23万")]
    [InlineData(-23456, "-2.35万")]
    [InlineData(99_999_999, "10000万")]
    [InlineData(100_000_000, "1亿")]
    [InlineData(123_456_789_012, "1234.57亿")]
    public void 大数带单位(double 数值, string 写作) => Assert.Equal(写作, 数值显示工具.格式化(数值));

    /// <summary>
    /// Halves go to the even neighbour, 1234.5 to 1234 and 1235.5 to 1236, and -0.3 loses its minus
    /// sign.
    /// </summary>
    [Theory]
    [InlineData(属性列表.增伤, 0.125f, "12.5%")]
    [InlineData(属性列表.生命值, 1234.5f, "1234")]
    [InlineData(属性列表.生命值, 1235.5f, "1236")]
    [InlineData(属性列表.生命值, -0.3f, "0")]
    public void 属性值(属性列表 属性, float 数值, string 写作) => Assert.Equal(写作, 数值显示工具.返回属性文本(属性, 数值));

    [Fact]
    public void 奖励格子写明给了什么()
    {
        using var 环境 = new 界面环境();
        奖励脚本 面板 = UI管理器.显示奖励面板([new(奖励.铜币, 25000), null, new(装备品质.仙品, 6), new(奖励.物品, 2, 99999), new(奖励.灵兽, 1, 5)])!.Get<奖励脚本>()!;
        环境.经过(0.1);
        物品按钮[] 格子 = [.. 面板.预制体存放面板.Node.Children.Skip(1).Select(static 节点 => 节点.Get<物品按钮>()!)];
        Assert.Equal(["铜币 2.5万 货币", "X6件装备  仙品", "未知物品 2 物品", "灵兽 #5 1 灵兽"],
            格子.Select(static 格 => $"{格.物品名称文本.Value} {格.物品数量文本.Value} {格.种类签.GetBelow<Text>()!.Value}"));

        环境.按(格子[0].Node);
        Assert.Null(Scene.Find<奖励详情显示页面>());
        环境.按(格子[2].Node);
        Assert.Equal("暂无物品介绍", Scene.Find<奖励详情显示页面>()!.介绍文本.Value);
        Assert.Null(UI管理器.显示奖励面板([]));
    }

    [Fact]
    public void 又按在换来奖励的那一处_就是收下_按别处才是细看()
    {
        using var 环境 = new 界面环境();
        按第一格();
        Assert.NotNull(Scene.Find<奖励详情显示页面>());
        // Closed by code and not by a press, so the last press remains the one on the cell, where
        // the second panel's first cell then appears.
        点击关闭.关上(Scene.Find<奖励详情显示页面>()!.Node);
        点击关闭.关上(Scene.Find<奖励脚本>()!.Node);
        环境.经过(1);

        按第一格();
        Assert.Null(Scene.Find<奖励详情显示页面>());
        Assert.Null(Scene.Find<奖励脚本>());

        void 按第一格()
        {
            奖励脚本 面板 = UI管理器.显示奖励面板([new(奖励.物品, 1, 物品编号.破限石)])!.Get<奖励脚本>()!;
            环境.经过(1);
            环境.按(面板.预制体存放面板.Node.Children[1]);
        }
    }
}
