/*
 * Checks the battle effects: how their names are translated, how the tester panel previews them,
 * and whether each one plays to its end and removes itself. The panel tests go through one helper
 * that builds the panel with three templates and lets a moment pass before the name label is read.
 * A last theory checks the element and attack style read from a skill name.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class 特效检查
{
    [Theory]
    [InlineData("FireExplosion_Heavy", "火焰爆炸重")]
    [InlineData("Star2D-Spin", "Star2D旋转")]
    [InlineData("Star_2D", "星形2D")]
    [InlineData("SWORDHit critical", "剑斩命中暴击")]
    [InlineData("Abc_Def", "AbcDef")]
    [InlineData("", "未知特效")]
    [InlineData("_-", "_-")]
    public void 名字逐词翻译(string 英文, string 中文) => Assert.Equal(中文, 特效名翻译.翻译特效名称(英文));

    /// <summary>
    /// Three templates give indices 0 to 2, so -3 is clamped to 0 (1 / 3) and 99 to 2 (3 / 3).
    /// </summary>
    [Theory]
    [InlineData(-3, "水飞溅 (1 / 3)")]
    [InlineData(1, "火焰命中 (2 / 3)")]
    [InlineData(99, "剑斩打击 (3 / 3)")]
    public void 从夹在库里的索引开始(int 默认索引, string 名称)
    {
        using var 环境 = new 界面环境();
        Assert.Equal(名称, 打开(环境, 默认索引).名称.Value);
    }

    [Fact]
    public void 点在空处才放特效_演完自己消失()
    {
        using var 环境 = new 界面环境();
        (Node 面板, Text 名称) = 打开(环境, 默认索引: 2);
        // Index 2 is the last template, so the next one wraps round to the first.
        环境.按(面板.Find("操作/下一个按钮")!);
        Assert.Equal("水飞溅 (1 / 3)", 名称.Value);
        // A press among the controls must not place an effect; only the later press on the panel
        // itself does.
        环境.按(名称.Node.Parent!);
        Assert.Null(面板.Find("PE_WaterSplat"));

        环境.按(面板);
        Node 特效 = 面板.Find("PE_WaterSplat")!;
        Assert.True(Vector2.Distance(Screen.Size / 2, 特效.WorldPosition) < 1);
        环境.经过(3);
        Assert.False(特效.IsAlive());
        Assert.Empty(环境.游戏.Errors);
    }

    [Fact]
    public void 每个特效都演得完()
    {
        using var 环境 = new 界面环境();
        Screen.Watched = true;
        var 台 = new Node("台", UI管理器.UI场景!);
        Assert.All(特效.全部, 名称 => Assert.NotNull(特效.放(名称, 台, default)));
        环境.经过(3);
        Assert.Empty(台.Children);
        Assert.Empty(环境.游戏.Errors);
    }

    [Theory]
    [InlineData("紫电穿云·毒", 伤害类型.法术伤害, "毒 咒")]
    [InlineData("大日奔雷掌", 伤害类型.物理伤害, "雷 拳")]
    [InlineData("烧火棍法", 伤害类型.物理伤害, "火 枪")]
    [InlineData("拔刀式·起", 伤害类型.物理伤害, "刃 刃")]
    [InlineData("", 伤害类型.法术伤害, "灵 咒")]
    public void 从名字看出五行和来势(string 名称, 伤害类型 类型, string 样子) =>
        Assert.Equal(样子, $"{望文.看五行(名称, 类型)} {望文.看来势(名称, 类型)}");

    static (Node 面板, Text 名称) 打开(界面环境 环境, int 默认索引)
    {
        Node 面板 = Panels.Instantiate("预制体/测试/战斗特效测试", UI管理器.UI场景!)!;
        面板.Get<特效库>()!.模板 = ["WaterSplat", "FireHit", "SwordStrike"];
        // Set before time first advances, so the label handed back already reflects this index.
        面板.Get<战斗特效测试器>()!.默认特效索引 = 默认索引;
        环境.经过(0.05);
        return (面板, 面板.Find<Text>("操作/特效名称文本")!);
    }
}
