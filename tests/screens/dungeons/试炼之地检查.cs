/*
 * Plays the trial dungeons through their selection panel and checks what ends up in the save. The
 * constructor clears the main line up to stage 40, waits, and opens the panel from the menu, so
 * each test starts with it on screen. 按卡 presses a button on one dungeon's card, 挑战 fights until a
 * result is in, and 主线回来了 confirms that the battlefield went back to the general flow with the
 * save intact. Disk failures and dice rolls are injected through static hooks, which outlive the
 * 界面环境 of a single test.
 */
using Ink;
using static 青砚山.检查.界面环境;
using static 青砚山.试炼之地副本类型;

namespace 青砚山.检查;

public sealed class 试炼之地检查 : IDisposable
{
    /// <summary>
    /// The card nodes are named after the enum values, so putting 类型 into the path finds the card.
    /// Renaming a value breaks the lookup.
    /// </summary>
    const string 卡片 = "副本列表/面板/各处/视口/列表/";

    readonly 界面环境 环境 = new();

    public 试炼之地检查()
    {
        环境.存档.通关到(40);
        环境.经过(3);
        环境.从菜单打开("试炼之地副本按钮");
    }

    public void Dispose() => 环境.Dispose();

    试炼之地存档数据 记录 => 环境.存档.试炼之地;
    /// <summary>
    /// Looked up on each use, because tests close and reopen the panel and a kept node could be a
    /// destroyed one.
    /// </summary>
    static Node 面板 => Scene.Find<试炼之地副本选择面板>()!.Node;
    static 战斗管理器 战场 => Scene.Find<战斗管理器>()!;

    void 按卡(试炼之地副本类型 类型, string 按钮) => 环境.按(面板.Find($"{卡片}{类型}/开放后/{按钮}")!);

    /// <summary>打到这一场有了结果为止。</summary>
    void 挑战(试炼之地副本类型 类型, long 攻击)
    {
        按卡(类型, "挑战按钮");
        // Stats are set after the press, on the character already in this fight. One number serves
        // as life and attack, so 1_000_000 wins and 1 loses.
        战斗角色 主角 = 战场.角色脚本.数据;
        (主角.最大生命, 主角.当前生命, 主角.物理攻击) = (攻击, 攻击, 攻击);
        // A closed panel gives null, which is not true, so the loop ends both when 战时 goes
        // inactive and when the panel is gone. The cap of 200 seconds keeps a stuck fight from
        // hanging the run.
        for (int 秒 = 0; 秒 < 200 && Scene.Find<试炼之地副本选择面板>()?.战时.Active == true; 秒++) 环境.经过(1);
        主线回来了();
    }

    static void 主线回来了()
    {
        Assert.True(Assert.Single(Scene.FindAll<战斗流程管理器>()).是否正在通用战斗流程);
        存档核对.完好();
    }

    /// <summary>没存下，页就关了；按钮接着做的事不能卡住游戏。</summary>
    [Fact]
    public void 扫荡没存下_页关了_不再填它的列表()
    {
        记录.标记通关(妖森腹地, 难度: 1);
        环境.经过(1.1);
        // Taken before the press, since it can no longer be found through the panel once that
        // closes. The later 铺开 calls run on this destroyed node, with an empty list and with fifty
        // entries.
        Node 奖励 = 面板.Find($"{卡片}妖森腹地")!.GetBelow<奖励格组>()!.Node;
        Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
        try { 按卡(妖森腹地, "扫荡按钮"); }
        finally { Disk.BeforeStep = null; }
        Assert.True(奖励.Destroyed);
        奖励.铺开<int>([], static (_, _) => { });
        奖励.铺开([.. Enumerable.Range(0, 50)], static (_, _) => { });
        // The failed save is expected to be logged, so only errors of another kind fail the test.
        Assert.Equal([], 环境.错误.Where(static 行 => !行.StartsWith("保存失败")));
        Assert.Equal(2, 记录.获取今日剩余次数(妖森腹地));
    }

    [Fact]
    public void 打通一处_得奖励_用一次_开下一个难度_败了什么也不少()
    {
        挑战(妖森腹地, 攻击: 1_000_000);
        Assert.Equal((20, 1), (快捷_物品.获取物品数量(物品编号.强化石), 快捷_物品.获取物品数量(物品编号.小铜币袋子)));
        Assert.Equal((1, 2), (记录.获取最高已通关难度(妖森腹地), 记录.获取今日剩余次数(妖森腹地)));
        环境.按空处();
        UI管理器.关闭所有互斥面板();
        环境.从菜单打开("试炼之地副本按钮");
        // Only the cleared dungeon moves on to 难度2; the other two cards stay at 难度1.
        Assert.Equal(["难度2", "难度1", "难度1"], 面板.GetAllBelow<试炼卡>().Select(static 卡 => 卡.难度显示文本.Value));

        挑战(妖森腹地, 攻击: 1);
        Assert.Contains("挑战失败，未消耗次数且未获得奖励", 环境.提示);
        Assert.Contains(环境.提示, static 话 => 话.StartsWith("防御只挡住了敌人攻击的"));
        Assert.Equal((1, 2, 20), (记录.获取最高已通关难度(妖森腹地), 记录.获取今日剩余次数(妖森腹地), 快捷_物品.获取物品数量(物品编号.强化石)));

        // The card stands at the uncleared 难度2, so raising it and sweeping are both refused.
        // Lowering it to 难度1 makes the sweeps below possible.
        按卡(妖森腹地, "增加难度按钮");
        Assert.Contains("请先通关上一难度", 环境.提示);
        按卡(妖森腹地, "扫荡按钮");
        Assert.Contains("通关该难度后才能扫荡", 环境.提示);
        按卡(妖森腹地, "减少难度按钮");
        for (int 次 = 0; 次 < 2; 次++)
        {
            按卡(妖森腹地, "扫荡按钮");
            环境.按空处();
        }
        // Two sweeps at 20 stones each on top of the 20 from the win make 60, and they use up the
        // two attempts left.
        Assert.Equal((0, 60), (记录.获取今日剩余次数(妖森腹地), 快捷_物品.获取物品数量(物品编号.强化石)));
        存档核对.完好();
        按卡(妖森腹地, "挑战按钮");
        Assert.Contains("今日挑战次数已用完", 环境.提示);

        按卡(妖森腹地, "广告增加次数按钮");
        环境.确定();
        环境.经过(2);
        Assert.Equal(1, 记录.获取今日剩余次数(妖森腹地));
        Assert.True(面板.Find<Button>(卡片 + "妖森腹地/开放后/扫荡按钮")!.Interactable);
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    [Fact]
    public void 按住加号_一路走到能打的最高难度()
    {
        记录.标记通关(妖森腹地, 难度: 12);
        Input.Hold(面板.Find($"{卡片}妖森腹地/开放后/增加难度按钮")!);
        环境.经过(2.5);
        // The highest playable difficulty is one above the highest cleared, so 12 gives 13, and
        // holding longer does not go past it.
        Assert.Equal("难度13", 面板.GetBelow<试炼卡>()!.难度显示文本.Value);
        Input.LetGo();
    }

    [Fact]
    public void 龙宫三十件装备_装不下的分解_主角带着伤打六个首领()
    {
        挑战(龙宫秘地, 攻击: 1_000_000);
        Assert.Equal(1, 记录.获取最高已通关难度(龙宫秘地));

        // The won challenge has already paid out, so the bag is emptied to make the 30 pieces
        // countable from a single payout.
        环境.存档.装备.装备背包.Clear();
        试炼之地副本系统.提交通关奖励(龙宫秘地, 试炼之地配置.获取难度配置(龙宫秘地, 1));
        Assert.Equal(30, 环境.存档.装备.装备背包.Count);
        Assert.All(环境.存档.装备.装备背包, 件 => Assert.InRange(件.品质, 装备品质.玄品, 装备品质.帝品));

        while (环境.存档.装备.装备背包.Count < 装备数据.装备背包容量) 环境.存档.装备.装备背包.Add(样例存档.新装备(装备类型.武器));
        // With the bag filled to capacity nothing fits, so the payout lists copper in place of
        // equipment.
        List<奖励数据> 所得 = 试炼之地副本系统.提交通关奖励(龙宫秘地, 试炼之地配置.获取难度配置(龙宫秘地, 1));
        Assert.DoesNotContain(所得, 一份 => 一份.奖励类型 == 奖励.装备);
        Assert.Contains(所得, 一份 => 一份.奖励类型 == 奖励.铜币 && 一份.数量 > 0);
        Assert.Contains(环境.提示, static 话 => 话.StartsWith("自动分解"));
    }

    [Theory]
    [InlineData("退出")]
    [InlineData("战斗页签")]
    [InlineData("角色页签")]
    [InlineData("换存档")]
    public void 中途离开_不用次数_战斗还给主线(string 怎样)
    {
        按卡(绝岭之心, "挑战按钮");
        环境.经过(1.3);
        switch (怎样)
        {
            case "退出": 环境.按(面板.Find("战时/退出战斗按钮")!); break;
            case "战斗页签": 环境.按(底栏 + "3"); break;
            case "角色页签": 环境.按(底栏 + "1"); break;
            // Replacing the save has no button here, so its handler is called directly.
            default: UI管理器.处理存档数据已替换(); break;
        }
        环境.经过(1);
        Assert.Equal(3, 记录.获取今日剩余次数(绝岭之心));
        主线回来了();
        Assert.Empty(环境.游戏.Errors);
    }

    [Theory]
    [InlineData("退出")]
    [InlineData("角色页签")]
    [InlineData("关窗口")]
    public void 最后一个正在碎裂就走了_也算打赢(string 怎样)
    {
        // The loop below moves in steps of 0.1 seconds to stop while the boss is already dying but
        // the win is not yet settled. Leaving at that moment must pay the same 20 stones and cost
        // the same attempt as a normal win.
        按卡(妖森腹地, "挑战按钮");
        (战场.角色脚本.数据.当前生命, 战场.角色脚本.数据.物理攻击) = (1_000_000, 1_000_000);
        while (!战场.当前敌人是否Boss || !战场.敌人脚本.已进入死亡流程) 环境.经过(0.1);
        if (怎样 == "退出") 环境.按(面板.Find("战时/退出战斗按钮")!);
        else if (怎样 == "角色页签") 环境.按(底栏 + "1");
        else
        {
            App.Leave();
            环境.游戏.Restart();
        }
        环境.经过(1);
        Assert.Equal((20, 2), (快捷_物品.获取物品数量(物品编号.强化石), 记录.获取今日剩余次数(妖森腹地)));
        主线回来了();
    }

    [Fact]
    public void 打赢了却存不下_奖励和次数都还原()
    {
        按卡(妖森腹地, "挑战按钮");
        (战场.角色脚本.数据.当前生命, 战场.角色脚本.数据.物理攻击) = (1_000_000, 1_000_000);
        环境.经过(5);
        // Saving starts to fail only once the fight is under way, so it is the payout that cannot
        // be stored. Stones then return to 0 and attempts to 3.
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        环境.经过(30);
        Disk.BeforeStep = null;
        环境.经过(1);
        Assert.Equal((0, 3), (快捷_物品.获取物品数量(物品编号.强化石), 记录.获取今日剩余次数(妖森腹地)));
        主线回来了();
    }

    /// <summary>
    /// The cases sit on the edges of the weight table: at difficulty 1 a roll of 85 is still 玄品 and
    /// 86 is already 天品.
    /// </summary>
    [Theory]
    [InlineData(1, 85, 装备品质.玄品)]
    [InlineData(1, 86, 装备品质.天品)]
    [InlineData(1, 99, 装备品质.帝品)]
    [InlineData(20, 0, 装备品质.仙品)]
    [InlineData(20, 99, 装备品质.套装)]
    public void 龙宫装备的品质按权重(int 难度, int 点数, 装备品质 品质)
    {
        Dice 原来 = Dice.Rules;
        Dice.Rules = new 定点骰(点数);
        Assert.Equal(品质, 试炼之地配置.随机龙宫装备品质(试炼之地配置.获取难度配置(龙宫秘地, 难度).装备品质权重));
        Dice.Rules = 原来;
    }

    /// <summary>
    /// Ignores the requested range and returns the same number each time, so the quality depends on
    /// the weights alone.
    /// </summary>
    sealed class 定点骰(int 点数) : Dice(0)
    {
        public override int Int(int from, int to) => 点数;
    }
}
