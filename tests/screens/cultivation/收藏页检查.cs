/*
 * Plays through the collection pages, treasures and the demon tower, and then the attribute panel
 * that shows where each number comes from. Every test starts from a save cleared up to stage 50,
 * sets the currencies or treasures it needs, and works the real buttons. The attribute tests read
 * the panel as lines of name and value, and open a line by finding its name among them. Errors
 * logged by the game are checked once, when the test is torn down.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>像玩家那样抽异宝、收妖灵，再看看自己长了多少本事。</summary>
public sealed class 收藏页检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public 收藏页检查()
    {
        环境.存档.通关到(50);
    }

    public void Dispose()
    {
        // The errors are read while the game still exists but asserted only after disposal, so a
        // failing check cannot leave the environment behind.
        string[] 错误 = 环境.游戏.Errors;
        环境.Dispose();
        Assert.Empty(错误);
    }

    void 从菜单打开(string 按钮)
    {
        环境.按(底栏 + "5");
        环境.按(Scene.Find<菜单栏按钮>()!.Node.Find("功能菜单/" + 按钮)!);
        环境.经过(0.1);
    }

    /// <summary>按完等一会儿：连点只算一次。</summary>
    void 按(Node 节点)
    {
        环境.按(节点);
        环境.经过(0.6);
    }

    [Fact]
    public void 抽一件异宝_升级_破碎_再找回来()
    {
        // Enough for one draw only: the draw button must be off afterwards.
        快捷_货币.异宝碎片 = 200;
        快捷_货币.妖晶 = 10;
        从菜单打开("异宝按钮");
        异宝面板 页 = Scene.Find<异宝面板>()!;
        // Looks the first row up afresh on each call, because drawing, breaking and switching
        // lists change what stands there.
        异宝条目 条目() => 页.异宝列表.Node.Children[0].Get<异宝条目>()!;

        按(页.抽取异宝按钮.Node);
        异宝配置类 异宝 = 异宝配置库.根据ID获取(Assert.Single(快捷_异宝.所有异宝).id)!;
        Assert.Equal(("获得异宝", 异宝.名称), (Scene.Find<异宝详情面板>()!.标题.Value, Scene.Find<异宝详情面板>()!.异宝名称文本.Value));
        环境.按空处();
        Assert.Equal(("已发现异宝1/58", false), (页.已发现异宝文本.Value, 页.抽取异宝按钮.Interactable));

        快捷_货币.异宝碎片 = 1_000_000;
        环境.经过(0.1);
        // The draw may give any treasure, and one capped at level 1 cannot be upgraded. The
        // expected text follows: a cap of 1 shows Lv.1/Lv.1, a cap of 5 shows Lv.2/Lv.5.
        if (异宝.上限等级 > 1) 按(条目().升级异宝按钮.Node);
        Assert.Equal($"Lv.{Math.Min(2, 异宝.上限等级)}/Lv.{异宝.上限等级}", 条目().异宝等级文本.Value);

        按(条目().Node);
        Assert.Contains("找回要 200 异宝碎片", Scene.Find<异宝详情面板>()!.找回说明.Value);
        按(Scene.Find<异宝详情面板>()!.破碎按钮.Node);
        Assert.Null(Scene.Find<异宝详情面板>());
        // Breaking a treasure empties the list but does not undo its discovery.
        Assert.Equal("已发现异宝1/58", 页.已发现异宝文本.Value);
        Assert.NotEqual("", 页.空列表提示.Value);

        按(页.破碎空间按钮.Node);
        Assert.True(条目().破碎印.Active);
        // In the broken space the upgrade button of a row restores the treasure instead.
        按(条目().升级异宝按钮.Node);
        Assert.Equal(异宝.id, Assert.Single(快捷_异宝.所有异宝).id);
        存档核对.完好();
    }

    [Fact]
    public void 窗口矮下来_往下翻_一件异宝也只占一格()
    {
        foreach (异宝配置类 异宝 in 异宝配置库.全部) 快捷_异宝.调试设置异宝(异宝.id, 1);
        从菜单打开("异宝按钮");
        按(Scene.Find<异宝面板>()!.抽取异宝按钮.Node);
        Assert.Equal(("0", "异宝都见过了"), (Scene.Find<异宝面板>()!.消耗异宝碎片文本.Value, 环境.提示.Last()));
        // The window changes size while the list is open, so the rows must be laid out again
        // without showing a treasure twice.
        Screen.Size = new(720, 1080);
        格子列表 列表 = Scene.Find<异宝面板>()!.异宝列表;
        foreach (float 处 in new[] { 0f, 700, 100_000 })
        {
            列表.滚动.ScrollTo(new(0, 处));
            环境.经过(0.1);
            string[] 摆着的 = [.. 列表.Node.GetAllBelow<异宝条目>().Where(static 条目 => 条目.Node.Active).Select(static 条目 => 条目.异宝名称文本.Value)];
            Assert.Equal(摆着的.Distinct(), 摆着的);
        }
    }

    [Fact]
    public void 上到仙品那一层_选一只换来_灯亮了一点()
    {
        // One exchange costs 2000, so 2500 pays for the first and leaves 500, too little for the
        // second.
        快捷_货币.通用妖灵 = 2500;
        从菜单打开("锁妖塔按钮");
        锁妖塔切换按钮 页 = Scene.Find<锁妖塔切换按钮>()!;
        塔层 仙品层 = 页.品质切换栏.Find<塔层>("仙品品质切换按钮")!;
        锁妖塔类 妖灵 = 锁妖塔表.全部.Where(static 妖灵 => 妖灵.品质 == 品质.仙品).ElementAt(1);

        按(仙品层.Node);
        按(页.妖灵列表.Node.Children[1]);
        Assert.Equal((妖灵.名称, $"可生效数量:0/{妖灵.数量上限}"), (页.妖灵名称文本.Value, 页.可锁妖灵数量文本.Value));
        Assert.Equal(0, 仙品层.亮);
        按(页.兑换按钮.Node);
        Assert.Equal(("仙品 1/36", $"已收服1/{锁妖塔表.全部.Count}种", $"可生效数量:1/{妖灵.数量上限}"), (仙品层.Label!.Value, 页.收服文本.Value, 页.可锁妖灵数量文本.Value));
        Assert.True(仙品层.亮 > 0);
        按(页.妖灵列表.Node.Children[2]);
        环境.经过(1);
        Assert.Equal(1, 页.锁妖塔.Light.Alpha);
        // The button is greyed but still takes the press, because that press is what explains the
        // shortage.
        Assert.True(页.兑换按钮.Grey);
        按(页.兑换按钮.Node);
        Assert.Contains("通用妖灵不足！需要2000，当前只有500", 环境.提示);
        Assert.Equal((1, 500), (快捷_锁妖塔.获取锁妖塔数量(妖灵.id), 快捷_货币.通用妖灵));
        存档核对.完好();
    }

    [Fact]
    public void 属性一层层点开看是哪里来的()
    {
        快捷_异宝.调试设置异宝(22, 1);
        环境.按(底栏 + "1");
        环境.按(Scene.Find<角色载入>()!.人物属性.Node);
        环境.经过(0.1);
        // Counts the tasks before the first one about viewing the source of life, which gives that
        // task's index: three tasks before it make step 3.
        环境.存档.新手引导.当前步骤 = 新手任务配置表.全部.TakeWhile(static 任务 => 任务.条件 != 新手任务条件.查看生命来源).Count();

        点开("生命值");
        点开("基础生命值");
        Assert.Contains("异宝 +500", 各行());
        点开("魔化生命百分比");
        Assert.Contains("暂无养成来源 ", 各行());
        点开("物理爆伤");
        Assert.Contains("物理暴击伤害 50%", 各行());
        点开("生命值");
        // A second press on an open line folds away everything beneath it, nested lines included.
        Assert.DoesNotContain("异宝 +500", 各行());
        Assert.Equal(1, 环境.存档.新手引导.当前任务进度);
    }

    [Fact]
    public void 点敌人看它的属性()
    {
        敌人 敌 = Scene.Find<敌人>()!;
        while (敌.已进入死亡流程) 环境.经过(0.1);
        long 生命 = 敌.数据.最大生命;
        环境.按(敌.Node);
        环境.经过(0.1);
        Assert.Equal("敌人属性", Scene.Find<角色属性面板控制器>()!.标题.Value);
        点开("生命值");
        Assert.Contains($"基础生命值 {数值显示工具.格式化(生命)}", 各行());
        点开("生命百分比");
        Assert.Contains("敌人无养成来源 ", 各行());
    }

    static IEnumerable<Node> 属性行 => Scene.Find<角色属性面板控制器>()!.属性列表.Children.Skip(1);

    /// <summary>
    /// Each row holds several layers of which exactly one is active; Single fails the test if that
    /// breaks. An empty value leaves a trailing space, as in the expected texts above.
    /// </summary>
    static string[] 各行() => [.. 属性行.Select(static 行 => 行.Children.Single(static 层 => 层.Active)).Select(static 层 => $"{层.Find<Text>("名称")!.Value} {层.Find<Text>("数值")!.Value}")];

    /// <summary>
    /// The added space stops a name from matching a longer one that begins with it. A name that is
    /// not shown gives index -1, and ElementAt then throws.
    /// </summary>
    void 点开(string 名称) => 环境.按(属性行.ElementAt(Array.FindIndex(各行(), 行 => 行.StartsWith(名称 + " "))));
}
