/*
 * Checks the effect viewer: how names are translated, where its index starts and where a press
 * plays an effect. The panel tests go through 打开, which fills a three-entry library and sets the
 * index before any time passes.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class 特效检查
{
    /// <summary>
    /// Words split at separators and at case changes, and unknown ones stay as they are: Abc_Def
    /// gives AbcDef. A name with nothing but separators comes back whole.
    /// </summary>
    [Theory]
    [InlineData("FireExplosion_Heavy", "火焰爆炸重")]
    [InlineData("Star2D-Spin", "Star2D旋转")]
    [InlineData("Star_2D", "星形2D")]
    [InlineData("SWORDHit critical", "剑斩命中暴击")]
    [InlineData("Abc_Def", "AbcDef")]
    [InlineData("", "未知特效")]
    [InlineData("_-", "_-")]
    public void 名字逐词翻译(string 英文, string 中文) => Assert.Equal(中文, 特效名翻译.翻译特效名称(英文));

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
        // Index 2 is the last of three, so the next one wraps round to the first.
        环境.按(面板.Find("操作/下一个按钮")!);
        Assert.Equal("水飞溅 (1 / 3)", 名称.Value);
        环境.按(名称.Node.Parent!);
        Assert.Null(面板.Find("PE_WaterSplat"));

        环境.按(面板);
        Node 特效 = 面板.Find("PE_WaterSplat")!;
        Assert.True(Vector2.Distance(Screen.Size / 2, 特效.WorldPosition) < 1);
        环境.经过(3);
        Assert.False(特效.IsAlive());
        Assert.Empty(环境.游戏.Errors);
    }

    static (Node 面板, Text 名称) 打开(界面环境 环境, int 默认索引)
    {
        Node 面板 = Panels.Instantiate("预制体/测试/战斗特效测试", UI管理器.UI场景!)!;
        面板.Get<特效库>()!.模板 = ["WaterSplat", "FireHit", "SwordStrike"];
        面板.Get<战斗特效测试器>()!.默认特效索引 = 默认索引;
        环境.经过(0.05);
        return (面板, 面板.Find<Text>("操作/特效名称文本")!);
    }
}
