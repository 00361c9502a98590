/*
 * Works the skill screens from the bottom bar: equipping, upgrading, removing and breaking down
 * skills, and checking that their texts fit. The constructor adds a clear record and one 破限石, 拥有
 * puts skills into the save, and 点 presses a node by its path under the UI scene. Results are read
 * from the save, from the panel rows and from the running battle. Dispose checks the errors and
 * the save after each case.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>像玩家一样，从底栏点进去。</summary>
public sealed class 技能界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public 技能界面检查()
    {
        环境.存档.记录安全最快通关时长(5, 30);
        快捷_物品.添加物品(物品编号.破限石, 1);
    }

    public void Dispose()
    {
        Assert.Empty(环境.错误);
        存档核对.完好(环境.存档);
        环境.Dispose();
    }

    存档技能类 拥有(int 技能ID, int 等级 = 1, int 书 = 0)
    {
        var 技能 = 环境.存档.技能.添加指定技能(技能ID, 1)!;
        (技能.技能等级, 技能.技能数量) = (等级, 书);
        环境.存档.技能.更新集合认证码();
        return 技能;
    }

    /// <summary>
    /// Throws with the path when the node is missing, so a renamed node shows up by name and not as
    /// a null error further on.
    /// </summary>
    static Node 找(string 路径) => Scene.Find("UI场景/" + 路径) ?? throw new ArgumentException(路径);
    static T 找<T>(string 路径) where T : Behaviour => 找(路径).Get<T>()!;

    void 点(string 路径)
    {
        // Time passes before the press so that a panel just opened is in place, and after it so
        // that its effect can be read.
        环境.经过(0.1);
        Input.Press(找(路径));
        环境.经过(0.1);
    }

    void 打开技能界面() => 点("顶层/底部切换栏背景图/2");

    const string 列表 = "中层/技能面板/面板/技能框/视口/列表/", 弹层 = "中层/点击关闭面板/", 详情按钮 = 弹层 + "技能详情预制体/按钮/";

    static string[] 各行 => [.. Scene.Find<技能列表面板>()!.技能列表.Children.Select(行 => 行.Name)];

    [Fact]
    public void 点两下就带上一门技能_打得出来()
    {
        foreach (int 技能ID in new[] { 1001, 2003, 2005 }) 拥有(技能ID);
        打开技能界面();
        点(列表 + "无影追魂爪/技能装备按钮");
        点(弹层 + "技能更换总面板/环场/技能格子预制体/2");

        Assert.Equal(2005, 环境.存档.获取携带技能(2));
        // The skill just equipped moves to the head of the list, ahead of those not carried.
        Assert.Equal(["无影追魂爪", "拔刀式·起", "沧浪剑法·元"], 各行);
        Assert.True(找(列表 + "无影追魂爪/是否装备").Active);

        点("顶层/底部切换栏背景图/3");
        环境.经过(2);
        // Slots count from 1 in the save and from 0 in the battle, so slot 2 there is index 1
        // here.
        var 技能 = 环境.战场.角色脚本.数据.获取格子技能(1)!;
        Assert.Equal((2005, 技能.最大冷却), (技能.技能配置.技能ID, 技能.当前冷却));
    }

    [Fact]
    public void 特殊技能只能放两格_也卸不下()
    {
        打开技能界面();
        点("中层/技能面板/面板/技能类型切换栏/通用技能按钮");
        点("中层/技能面板/面板/品质切换栏/特殊技能按钮");
        Assert.Equal(["神速"], 各行);
        点(列表 + "神速/技能装备按钮");
        Assert.Equal(["1", "6"], 找(弹层 + "技能更换总面板/环场/技能格子预制体").Children.Where(格 => 格.Get<Button>()!.Interactable).Select(格 => 格.Name));
        UI管理器.关闭UI("点击关闭面板");

        点("中层/技能面板/面板/技能类型切换栏/法术技能按钮");
        // Changing the skill type puts the quality tab back to the first grade. No spell is owned,
        // so the list is empty.
        Assert.True(找<Toggle>("中层/技能面板/面板/品质切换栏/凡品技能按钮").On);
        Assert.Empty(各行);
    }

    [Fact]
    public void 升阶_卸下_列表跟着变()
    {
        拥有(3001, 等级: 4, 书: 10);
        拥有(1001);
        环境.存档.携带技能(技能表.查找(3001)!, 3);
        打开技能界面();
        点(列表 + "苍潭鸣刀·江/技能详情按钮");
        Assert.Equal("升阶", 找<Button>(详情按钮 + "升级按钮").Label!.Value);
        点(详情按钮 + "升级按钮");
        Assert.Equal("Lv:5", 找<Text>(列表 + "苍潭鸣刀·江/题/技能等级文本").Value);
        Assert.False(找<Button>(详情按钮 + "升级按钮").Interactable);

        点(详情按钮 + "卸下按钮");
        // An ID of 0 stands for an empty slot.
        Assert.Equal((0, false), (环境.存档.获取携带技能(3), 找(列表 + "苍潭鸣刀·江/是否装备").Active));
        // Once removed, the skill loses its place at the head, and 拔刀式·起 comes first.
        Assert.Equal(["拔刀式·起", "苍潭鸣刀·江"], 各行);
    }

    /// <summary>一开始慢，三秒后最快；四十本大约四秒半分完。</summary>
    [Theory]
    [InlineData(1, 1, 0, "")]
    [InlineData(40, 0.1, 39, "")]
    [InlineData(40, 1, 37, "共分解2本技能书，获得20内力精华")]
    [InlineData(40, 5.5, 0, "共分解39本技能书，获得390内力精华")]
    public void 按住分解越来越快(int 书, double 秒, int 剩下, string 总结)
    {
        // The first book goes at the press and is not part of the closing summary. After one
        // second 3 of 40 are gone, 37 remain and the summary speaks of 2; a single book gives no
        // summary. Each one yields 10, so the total expected is 30 there.
        var 技能 = 拥有(1001, 书: 书);
        技能ui详情.打开(1001);
        环境.经过(0.1);
        Input.Hold(找(弹层 + "技能详情预制体/分解/分解按钮"));
        环境.经过(秒, 0.01);
        Input.LetGo();
        环境.经过(0.1);

        Assert.Equal((剩下, (书 - 剩下) * 10L), (技能.技能数量, 快捷_货币.内力精华));
        string[] 说过 = [.. Scene.FindAll<文本提示>().Select(提示 => 提示.tmp!.Value)];
        if (总结 != "") Assert.Contains(总结, 说过);
        else Assert.DoesNotContain(说过, 话 => 话.StartsWith("共分解"));
    }

    [Fact]
    public void 右键点分解_一本也不少()
    {
        var 技能 = 拥有(1001, 书: 5);
        技能ui详情.打开(1001);
        环境.经过(0.1);
        // The right button must not start the breakdown, so the count stays as it was.
        Input.Press(找(弹层 + "技能详情预制体/分解/分解按钮"), PointerButton.Secondary);
        Assert.Equal(5, 技能.技能数量);
    }

    [Fact]
    public void 环上的空格是普通攻击_没有什么可装卸()
    {
        环境.经过(0.1);
        环境.按(环境.战场.人物移动脚本.技能格子预制体.Find("5")!);
        foreach (string 按钮 in new[] { "装备按钮", "卸下按钮" })
        {
            // The buttons look grey yet still take presses, so that they can tell the player why
            // nothing happens.
            Assert.True(找<Button>(详情按钮 + 按钮) is { Interactable: true, Grey: true });
            点(详情按钮 + 按钮);
        }
        // Both hints may be on screen together, so they are sorted before the comparison.
        Assert.Equal(["普通攻击无需卸下", "普通攻击无需装备"], 环境.提示.Order());
        Assert.NotNull(Scene.Find<技能ui详情>());
    }

    [Fact]
    public void 放回原来的格子_什么也没变_暗着的格子说为什么放不下()
    {
        拥有(1001);
        环境.存档.携带技能(技能表.查找(1001)!, 3);
        环境.经过(0.5);
        // Kept to be compared by identity at the end: the same object means that putting the skill
        // back in its own slot did not rebuild the fighter.
        战斗角色 主角 = 环境.战场.角色脚本.数据;
        更换技能脚本.打开(1001);
        点(弹层 + "技能更换总面板/环场/技能格子预制体/6");
        Assert.Equal(["最上和最下两格只放特殊技能"], 环境.提示);
        点(弹层 + "技能更换总面板/环场/技能格子预制体/3");
        Assert.Null(Scene.Find<更换技能脚本>());
        环境.经过(0.5);
        Assert.Same(主角, 环境.战场.角色脚本.数据);
    }

    [Fact]
    public void 升了级的技能_主角重整之后才照新的打()
    {
        拥有(1001, 书: 3);
        环境.存档.携带技能(技能表.查找(1001)!, 3);
        环境.经过(0.5);
        技能ui详情.打开(1001);
        // Searches for the panel on each call, so it reads the notice as it is now.
        bool 说着() => Scene.Find<技能ui详情>()!.还没生效.Active;
        Assert.False(说着());
        点(详情按钮 + "升级按钮");
        Assert.True(说着());
        // Upgrading alone leaves the fighter with the old skill. Marking an attribute change makes
        // it renew itself a little later, and then the notice must disappear.
        属性变更通知.标记属性变更(0);
        环境.经过(1.5);
        Assert.False(说着());
    }

    [Fact]
    public void 每门技能的字都放得下()
    {
        // The high level and the many books make for long texts, the case most likely to overflow.
        foreach (var 条目 in 技能名录.全部) 拥有(条目.技能ID, 等级: 19, 书: 99);
        var 总览 = Panels.Instantiate("预制体/技能/技能总览面板", Scene.Find("UI场景/中层")!)!;
        foreach (var 页签 in 总览.GetAllBelow<Toggle>())
        {
            页签.On = true;
            环境.经过(0.1);
            核对(总览);
        }
        // The overview is removed before the detail panels are opened one by one.
        总览.Destroy();
        foreach (var 条目 in 技能名录.全部)
        {
            技能ui详情.打开(条目.技能ID);
            环境.经过(0.05);
            核对(找(弹层 + "技能详情预制体"));
        }

        // Lists each visible text that is cut off with its path and words, so a failure names the
        // places to mend.
        static void 核对(Node 面板) => Assert.Empty(面板.GetAllBelow<Text>()
            .Where(字 => 字.Node.ActiveInScene && 字.CutOff).Select(字 => $"{字.Node.Path}: {字.Value}"));
    }
}
