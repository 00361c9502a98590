/*
 * Checks the boss whose life is split into numbered bars, fought against a five-minute clock for a
 * daily record. A shared helper enters through the menu and overwrites the hero's stats, so the
 * damage is predictable. However a fight ends, by time, defeat, leaving, swapping the save or
 * restarting, the damage must reach the record and the main line must come back, and a second
 * helper confirms the return. The remaining tests call the manager directly for box rolls and
 * claimable rewards.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 太虚古妖检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public 太虚古妖检查()
    {
        环境.存档.通关到(100);
        环境.经过(3);
    }

    public void Dispose() => 环境.Dispose();

    太虚古妖存档数据 记录 => 环境.存档.太虚古妖;
    static 战斗管理器 战场 => Scene.Find<战斗管理器>()!;
    static 太虚古妖面板UI脚本 页 => Scene.Find<太虚古妖面板UI脚本>()!;
    static Node 面板 => 页.Node;

    /// <summary>像玩家那样从菜单走进去开打，主角换成这么厉害的。</summary>
    void 开打(long 攻击, long 生命 = long.MaxValue)
    {
        环境.从菜单打开("太虚古妖副本按钮");
        环境.按(面板.Find("平时/挑战按钮")!);
        // The stats can only be replaced once the fight has created its hero. A crit chance of 0
        // keeps the hits even.
        战斗角色 主角 = 战场.角色脚本.数据;
        (主角.最大生命, 主角.当前生命, 主角.物理攻击, 主角.物理暴击) = (生命, 生命, 攻击, 0);
    }

    /// <summary>
    /// The first number is the bar just broken. Bar 2 holds 107,000 and bar 3 114,490, so 221,490
    /// breaks exactly both and 106,999 breaks none. Bar 1000 is the last: from 999 even the largest
    /// overflow breaks one, and from 1000 none.
    /// </summary>
    [Theory]
    [InlineData(1, 106_999, 0)]
    [InlineData(1, 107_000, 1)]
    [InlineData(1, 221_490, 2)]
    [InlineData(1, -5, 0)]
    [InlineData(999, long.MaxValue, 1)]
    [InlineData(1000, long.MaxValue, 0)]
    public void 余下的力气一管接一管地打穿(int 从, long 力气, int 几管) => Assert.Equal(几管, 太虚古妖管理器.计算溢出击败阶段数(从, 力气));

    [Fact]
    public void 打满五分钟_一下打穿几管就跳过几管_成绩和主线都回来()
    {
        开打(攻击: 300_000);
        while (记录.魔盒已判定最高阶段 == 0) 环境.经过(0.05);
        // 头一下三十万出头，减去第一管，还够打穿第二管
        Assert.Equal(2, 记录.魔盒已判定最高阶段);
        战斗角色 第三管 = 战场.敌人脚本.数据;
        Assert.Equal([114_490, 5325, 5325, 5304, 5304], new[] { 第三管.最大生命, 第三管.物理攻击, 第三管.法术攻击, 第三管.物理防御, 第三管.法术防御 });
        Assert.Equal([0.5f, 0.5f, 3, 3, 28.3f], new[] { 第三管.物理暴击, 第三管.法术暴击, 第三管.物理暴击伤害, 第三管.法术暴击伤害, MathF.Round(第三管.速度, 1) });
        Assert.InRange(战场.获取剩余战斗时间(), 290, 300);

        // Longer than the time left, so the fight runs out and settles by itself.
        环境.经过(310);
        Assert.True(记录.最高阶段 >= 3 && 记录.最高造成伤害 > 300_000);
        Assert.Equal(记录.最高阶段, 记录.魔盒已判定最高阶段);
        Assert.Equal($"{快捷_物品.获取物品数量(物品编号.魔盒)}", Scene.Find<奖励脚本>()!.Node.GetAllBelow<物品按钮>().Last().物品数量文本.Value);
        // 这一页开着，主线就等着
        Assert.True(面板.Find("平时")!.Active);
        Assert.Empty(Scene.FindAll<战斗流程管理器>());
        环境.按空处();
        环境.按(面板.Find("平时/退出副本按钮")!);
        主线回来了();
        Assert.Empty(环境.游戏.Errors);
    }

    [Theory]
    [InlineData("退出战斗", 0)]
    [InlineData("退出战斗", 2.3)]
    [InlineData("换存档", 1.1)]
    [InlineData("关面板", 4.7)]
    [InlineData("倒下", 1.7)]
    public void 何时怎样离开_打出的伤害都算数_战斗都还给主线(string 怎样, double 何时)
    {
        开打(攻击: 60_000);
        环境.经过(何时);
        // Counts only the damage on the current bar, so it is a lower bound for the record and not
        // the exact total.
        double 伤害 = 战场.敌人脚本.数据.最大生命 - 战场.敌人脚本.数据.当前生命;
        switch (怎样)
        {
            case "退出战斗":
                环境.按(面板.Find("战时/退出战斗按钮")!);
                环境.按(面板.Find("平时/退出副本按钮")!);
                break;
            case "换存档": UI管理器.处理存档数据已替换(); break;
            case "关面板": UI管理器.关闭所有互斥面板(); break;
            default:
                // The defeat needs a moment to settle before stepping back closes what it left
                // open.
                战场.角色脚本.数据.直接扣血(long.MaxValue);
                环境.经过(0.1);
                UI管理器.退一步();
                break;
        }
        环境.经过(1);
        Assert.True(记录.最高造成伤害 >= 伤害);
        主线回来了();
        Assert.Empty(环境.游戏.Errors);
    }

    [Fact]
    public void 打到一半关机_再开照样好好的_伤害也算数()
    {
        开打(攻击: 60_000);
        环境.经过(3);
        // Nothing leaves the fight first, so the damage has to be recorded without the usual exit.
        环境.游戏.Restart();
        环境.经过(1);
        Assert.True(记录.最高造成伤害 > 0);
        主线回来了();
        Assert.Empty(环境.游戏.Errors);
    }

    /// <summary>存不下来，问他走不走，他说先不走：这一场还要接着算。</summary>
    [Fact]
    public void 打到一半关窗口_打出的伤害也算数()
    {
        开打(攻击: 60_000);
        环境.经过(3);
        // The failed save makes closing ask again. Cancelling keeps the game open, and the fight
        // must go on counting.
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        App.Leave();
        Disk.BeforeStep = null;
        环境.经过(0.1);
        环境.按(Scene.Find<确认弹窗>()!.取消按钮!.Node);
        环境.经过(3);

        // Taken before the second attempt to close; the final record must be higher, which proves
        // that damage dealt after the refusal counts too.
        double 伤害 = 记录.最高造成伤害;
        App.Leave();
        环境.游戏.Restart();
        环境.经过(1);
        Assert.True(伤害 > 0 && 记录.最高造成伤害 > 伤害);
    }

    [Fact]
    public void 打到一半存不下_撤销了也回到主线()
    {
        using var 每管都掉魔盒 = new 剧本骰(0);
        开打(攻击: 300_000);
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        环境.经过(3);
        Disk.BeforeStep = null;
        环境.经过(1);
        // The failed save is undone as a whole: neither the judged bar nor the boxes may remain.
        Assert.Equal((0, 0), (记录.魔盒已判定最高阶段, 快捷_物品.获取物品数量(物品编号.魔盒)));
        Assert.NotEqual("厄宙", UI管理器.UI场景!.Find<Text>("中层/关卡/怪物名称文本")!.Value);
        主线回来了();
    }

    void 主线回来了()
    {
        环境.经过(0.1);
        // Exactly one flow manager must exist and be running; a second would mean that two battles
        // are being driven at once.
        Assert.True(Assert.Single(Scene.FindAll<战斗流程管理器>()).是否正在通用战斗流程);
        Assert.NotEqual("厄宙", 战场.敌人脚本.数据.名称);
        存档核对.完好();
    }

    [Fact]
    public void 魔盒每天每管只掷一次_换了一天从头来()
    {
        using (new 剧本骰(0))
        {
            // With every roll a hit, bars 1 to 5 give five boxes, the repeat gives none, and
            // reaching 8 adds only bars 6 to 8. The new date adds two, making ten in all.
            Assert.Equal((5, 0, 3), (太虚古妖管理器.结算首次阶段魔盒掉落(5), 太虚古妖管理器.结算首次阶段魔盒掉落(5), 太虚古妖管理器.结算首次阶段魔盒掉落(8)));
            记录.记录日期 = "2020-01-01";
            Assert.Equal(2, 太虚古妖管理器.结算首次阶段魔盒掉落(2));
        }
        Assert.Equal(10, 快捷_物品.获取物品数量(物品编号.魔盒));
        存档核对.完好();
    }

    [Fact]
    public void 判过没有掉魔盒的_重开游戏也不再掷()
    {
        Assert.Equal(0, 太虚古妖管理器.结算首次阶段魔盒掉落(1));
        环境.游戏.Restart();
        环境.经过(1);
        // The judged bar is kept even without a box; otherwise a restart would grant another roll.
        Assert.Equal(1, 记录.魔盒已判定最高阶段);
    }

    [Fact]
    public void 奖励看当天的成绩_阶段的一次领完_伤害的一档档领()
    {
        太虚古妖管理器.更新战斗数据(5e9, 5);
        // A weaker result on the same day must not lower the record.
        太虚古妖管理器.更新战斗数据(1, 1);
        Assert.True(功能红点.有(红点Key.太虚古妖功能));

        环境.从菜单打开("太虚古妖副本按钮");
        Node 阶段 = 页.领取阶段奖励按钮.Node, 伤害 = 页.领取血量奖励按钮.Node;
        环境.按(页.血量阶段列表容器.Children[3]);
        环境.按(阶段);
        点奖励面板的空纸();
        Assert.Null(Scene.Find<奖励脚本>());
        // The chosen row must survive both the claim and the closing of the reward panel.
        Assert.True(页.血量阶段列表容器.Children[3].Get<Toggle>()!.On);
        Assert.Equal((3, 2), (快捷_物品.获取物品数量(物品编号.小铜币袋子), 快捷_物品.获取物品数量(物品编号.小异宝袋子)));
        环境.按(阶段);
        Assert.Contains("没有可领取的阶段奖励", 环境.提示);

        // 五十亿那一档刚好够
        for (int 档 = 0; 档 < 6; 档++)
        {
            // Each press claims a single tier, so six claimable tiers count down to one.
            Assert.Equal(6 - 档, 太虚古妖管理器.获取可领取伤害奖励索引().Count());
            环境.按(伤害);
            环境.按空处();
        }
        Assert.Equal((80, 14), (环境.存档.货币.妖晶, 快捷_物品.获取物品数量(物品编号.凡品妖灵箱子)));
        环境.按(伤害);
        Assert.Contains("伤害未达到领取条件", 环境.提示);
        // Going back to a claimed tier gives a different refusal from one that has not been
        // reached.
        环境.按(页.血量阶段列表容器.Children[6]);
        环境.按(伤害);
        Assert.Contains("该血量奖励已领取", 环境.提示);
        Assert.False(功能红点.有(红点Key.太虚古妖功能));

        记录.记录日期 = "2020-01-01"; // 第二天，同样的成绩再领一遍
        太虚古妖管理器.更新战斗数据(5e9, 5);
        Assert.Equal((6, 2), (太虚古妖管理器.获取可领取伤害奖励索引().Count(), 太虚古妖管理器.可领取阶段奖励().Count));
        存档核对.完好();
    }

    void 点奖励面板的空纸()
    {
        Node 纸边的字 = Scene.Find<奖励脚本>()!.Node.Find("面板/提示")!;
        // Presses a point at the corner of the text instead of a node, so whatever lies there on
        // the paper takes the press.
        Input.Press(纸边的字.ToWorld(纸边的字.Corner));
        环境.游戏.Step();
    }
}
