/*
 * Plays trips through the sanctuary dungeon: entering by ticket, exploring for cards, fighting,
 * withdrawing, running away and closing the game halfway. A scripted die is loaded just before
 * each exploration, so the cards that turn up are known. The tests watch two things together, the
 * current trip and whether the main-line battle is running, since one has to give way to the
 * other. Several tests make disk writes fail for a while and check that neither the trip nor its
 * rewards are lost or settled wrongly.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山.检查;

/// <summary>像玩家那样提着灯笼走一趟妖族圣地。</summary>
public sealed class 圣地界面检查 : IDisposable
{
    /// <summary>
    /// Both are path prefixes searched from the UI scene, so each must keep its trailing slash.
    /// </summary>
    const string 圣地 = "妖族圣地副本/台/", 桌 = 圣地 + "通用选择面板/";

    readonly 界面环境 环境 = new();
    readonly 剧本骰 骰 = new();

    public 圣地界面检查()
    {
        环境.存档.通关到(20);
        // Entering costs one ticket, so a test that enters once has two left.
        快捷_物品.添加物品(圣地门票, 3);
    }

    public void Dispose()
    {
        骰.Dispose();
        环境.Dispose();
    }

    static 妖族圣地副本系统? 趟 => 妖族圣地副本系统.实例;
    static Node? 找(string 路径) => UI管理器.UI场景!.Find(路径);
    static 圣地难度项 难度(int 第几) => Scene.Find<妖族圣地难度选择面板>()!.难度列表.Content!.Children[第几].Get<圣地难度项>()!;
    /// <summary>
    /// The main line counts as running when a battle flow manager exists below the battle scene
    /// loader.
    /// </summary>
    static bool 主线在打 => Scene.Find<战斗场景载入>()!.Node.GetBelow<战斗流程管理器>() != null;

    void 打开圣地()
    {
        环境.从菜单打开("妖族圣地副本按钮");
        环境.经过(0.1);
    }

    void 进圣地()
    {
        打开圣地();
        环境.按(难度(1).进入按钮.Node);
        环境.经过(0.1);
    }

    void 迎战()
    {
        进圣地();
        探索(0.6f, 0.7f);
        环境.按(找(桌 + "空")!.Children[1]);
    }

    /// <summary>
    /// The rolls must be queued before the press that uses them. The second that follows lets the
    /// cards turn over, since they refuse presses until then.
    /// </summary>
    void 探索(params float[] 各数)
    {
        骰.接着(各数);
        环境.按(桌 + "探索按钮");
        环境.经过(1);
    }

    [Fact]
    public void 打一伙猎妖人_领了秘匣_从传送阵回来_主线接着打()
    {
        // A thousand uses of every pill make the hero strong enough to win within the time allowed
        // below.
        foreach (丹药配置类 丹药 in 丹药表.全部) 快捷_丹药.增加使用次数(丹药.物品ID, 1000);
        进圣地();
        Assert.False(主线在打);

        探索(0.6f, 0.7f); // 精英，三个
        Assert.Equal("逃跑:成功率40%，逃跑失败会激怒敌方，使敌方攻击+50%", 找(桌 + "空")!.Children[2].Get<圣地牌>()!.卡牌效果文本.Value);
        环境.按(找(桌 + "空")!.Children[1]);
        Assert.Equal(副本情形.交战, 趟!.情形);
        // The limit of 300 turns a fight that never ends into a failed assertion instead of a
        // hanging test.
        for (int 秒 = 0; 秒 < 300 && 趟.情形 == 副本情形.交战; 秒++) 环境.经过(1);
        Assert.Equal((副本情形.开匣, 3L), (趟.情形, 环境.存档.成就.累计击败妖族圣地精英怪物));
        Assert.Null(找(圣地 + "战场/战斗"));

        int 几件 = 趟.宝箱.Count;
        环境.按(圣地 + "宝箱奖励/全部领取按钮");
        Assert.Equal(几件, 趟.临时背包.Count);

        // This roll brings up the teleport card, which opens the way to withdraw.
        探索(0.985f);
        环境.按(找(桌 + "空")!.Children[1]);
        环境.按(圣地 + "去路/撤离按钮");
        环境.确定();
        环境.经过(0.2);
        Assert.Null(趟);
        Assert.Null(找("妖族圣地副本"));
        Assert.True(主线在打);
        Assert.NotNull(Scene.Find<奖励脚本>());
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    [Fact]
    public void 打到一半_别处有什么没存下_这一仗重新打过()
    {
        foreach (丹药配置类 丹药 in 丹药表.全部) 快捷_丹药.增加使用次数(丹药.物品ID, 1000);
        迎战();
        环境.经过(2);

        // A transaction that throws is rolled back and returns false. The fight starts over, but
        // the trip goes on and the main line stays away.
        Assert.False(存档系统.实例!.执行立即保存事务(static () => throw new InvalidOperationException(), null));
        环境.经过(0.2);
        Assert.Equal((副本情形.交战, false), (趟!.情形, 主线在打));
        for (int 秒 = 0; 秒 < 300 && 趟.情形 == 副本情形.交战; 秒++) 环境.经过(1);
        Assert.Equal(副本情形.开匣, 趟.情形);
    }

    [Fact]
    public void 没存下_画面和这一趟都还在_关了游戏才没有()
    {
        进圣地();
        探索(0.985f);
        环境.按(找(桌 + "空")!.Children[1]);
        环境.按(圣地 + "去路/撤离按钮");
        // Writes fail only while the withdrawal is confirmed, so the settlement itself is what
        // cannot be saved.
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        环境.确定();
        Disk.BeforeStep = null;
        环境.经过(0.2);
        Assert.True(趟 is { 可以撤离: true } && !主线在打);
        Assert.Contains("妖族圣地结算保存失败，奖励未发放", 环境.提示);

        // 别处的改动没存下，也不碍这一趟的事。
        Assert.False(存档系统.实例!.执行立即保存事务(static () => throw new InvalidOperationException(), null));
        环境.经过(0.2);
        Assert.True(趟 is { 可以撤离: true } && !主线在打);

        // The trip must be playable and not merely present, so one more card is drawn and chosen.
        探索(0.1f, 0);
        Assert.Equal(副本情形.选牌, 趟!.情形);
        环境.按(找(桌 + "空")!.Children[2]);
        Assert.Equal(副本情形.探索, 趟.情形);

        // A restart ends the unsaved trip and brings the main line back, while the ticket stays
        // spent.
        环境.游戏.Restart();
        环境.经过(0.3);
        Assert.True(趟 == null && 主线在打);
        Assert.Equal(2, 快捷_物品.获取物品数量(圣地门票));
    }

    [Fact]
    public void 最后一次探索会关上传送阵_先问一声()
    {
        进圣地();
        while (!趟!.在最后一层) 趟.走进下一秘境();
        探索(0.985f);
        环境.按(找(桌 + "空")!.Children[1]);
        // With a single exploration left, the next one would close the open teleport, and that is
        // what triggers the question.
        趟.当前层剩余探索次数 = 1;

        环境.按(桌 + "探索按钮");
        Assert.Equal(副本情形.探索, 趟.情形);
        // Queued only now, because the first press merely asked and used no roll.
        骰.接着(0.1f, 0);
        环境.确定();
        Assert.Equal((副本情形.选牌, 0), (趟.情形, 趟.当前层剩余探索次数));
    }

    /// <summary>最后一层走完了也跑得掉，走到守护者面前就不行了。</summary>
    [Fact]
    public void 跑路_什么也不带走_主线接着打()
    {
        进圣地();
        while (!趟!.在最后一层) 趟.走进下一秘境();
        趟.当前层剩余探索次数 = 1;
        骰.接着(0.1f, 0);
        环境.按(桌 + "探索按钮");
        环境.经过(1);
        环境.按(找(桌 + "空")!.Children[1]);
        环境.经过(1);
        Assert.Equal(副本情形.终关, 趟.情形);
        环境.按(圣地 + "跑路按钮");
        环境.按(Scene.Find<确认弹窗>()!.取消按钮!.Node);
        环境.按(找(桌 + "空")!.Children[1]);
        // Once the guardian is faced the run button is gone, so the trip is ended by a direct call
        // below.
        Assert.Equal((副本情形.终关, false), (趟.情形, 找(圣地 + "跑路按钮")!.Active));
        妖族圣地副本系统.放弃副本();
        环境.经过(0.2);

        进圣地();
        环境.按(圣地 + "跑路按钮");
        环境.确定();
        Assert.Contains("已通过跑路按钮强制撤离妖族圣地，本次不结算任何奖励，正在切换主线战斗。", 环境.提示);
        环境.经过(0.2);
        Assert.True(趟 == null && 主线在打);
        Assert.Null(找("妖族圣地副本"));
        Assert.Empty(环境.游戏.Errors);
    }

    [Fact]
    public void 牌没翻好按不动_问跑路时战斗停着()
    {
        foreach (丹药配置类 丹药 in 丹药表.全部) 快捷_丹药.增加使用次数(丹药.物品ID, 1000);
        进圣地();
        骰.接着(0.6f, 0.7f); // 精英，三个
        环境.按(桌 + "探索按钮");
        环境.经过(0.1);
        Node 迎战 = 找(桌 + "空")!.Children[1];
        // Pressing a card that is still turning throws, which shows that it cannot be chosen
        // early.
        Assert.Throws<InvalidOperationException>(() => Input.Press(迎战));
        环境.经过(1);
        环境.按(迎战);

        环境.经过(0.5);
        环境.按(圣地 + "跑路按钮");
        // Read with the question already open; thirty seconds later it must be exactly the same,
        // and it falls again once the question is cancelled.
        double 剩 = 环境.战场.获取剩余战斗时间();
        环境.经过(30);
        Assert.Equal((剩, 副本情形.交战), (环境.战场.获取剩余战斗时间(), 趟!.情形));
        环境.按(Scene.Find<确认弹窗>()!.取消按钮!.Node);
        环境.经过(1);
        Assert.True(环境.战场.获取剩余战斗时间() < 剩);
    }

    [Fact]
    public void 刷新按了两下_只换一手牌()
    {
        进圣地();
        探索(0.1f, 0);
        骰.接着(0.9f);
        环境.双击(找(圣地 + "去路/刷新按钮")!);
        Assert.Equal(2, 趟!.卡牌刷新次数);
    }

    [Fact]
    public void 战败存不下_就重新打过_存得下才算败()
    {
        迎战();
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        // Three rounds, because a defeat that cannot be saved must restart the fight each time and
        // not only once.
        for (int 次 = 0; 次 < 3; 次++)
        {
            环境.经过(0.2);
            环境.战场.角色死亡回调();
            环境.游戏.Step();
            Assert.Equal((副本情形.交战, true, false), (趟!.情形, 环境.流程.是否正在通用战斗流程, 主线在打));
        }
        Disk.BeforeStep = null;
        环境.战场.角色死亡回调();
        环境.经过(0.2);
        Assert.True(趟 == null && 主线在打);
    }

    /// <summary>按下去的那一刻，最后一下也许已经落了下来。</summary>
    [Fact]
    public void 问跑路时倒下了_这一问不用再答_别的还等着()
    {
        迎战();
        环境.经过(0.5);
        环境.按(圣地 + "跑路按钮");
        UI管理器.显示确认弹窗("还没存好", static () => { });
        // The hero falls while the question is open. That question must vanish, the unrelated one
        // must stay, and the defeat notice goes on top.
        环境.战场.角色脚本.数据.直接扣血(long.MaxValue);
        Assert.Equal("防御只挡住", Scene.FindAll<确认弹窗>()[^1].附言文本!.Value[..5]);
        Assert.Equal(["还没存好", "你败在了秘境里。"], Scene.FindAll<确认弹窗>().Select(static 问 => 问.消息文本!.Value));
        环境.经过(0.5);
        Assert.Equal((1, null, true), (Clock.Scale, 趟, 主线在打));
    }

    [Fact]
    public void 问着跑路又去关窗口_先不走_战斗仍停着等他()
    {
        迎战();
        环境.经过(0.5);
        环境.按(圣地 + "跑路按钮");
        App.Leave();
        UI管理器.文本提示("再按一次 Esc 键退出游戏");
        环境.经过(2);
        // Tips run out even though the battle clock is stopped.
        Assert.Empty(环境.提示);
        // The leave question lies on top. Cancelling it keeps the clock at 0 because the run
        // question is still open; cancelling that one sets it back to 1.
        foreach (int 快慢 in (int[])[0, 1])
        {
            环境.按(Scene.FindAll<确认弹窗>()[^1].取消按钮!.Node);
            Assert.Equal(快慢, Clock.Scale);
        }
    }

    [Fact]
    public void 打点掉的那件_看得见是哪一件()
    {
        进圣地();
        // The middle entry differs from its two equal neighbours, so the roll of 0.5 can be seen
        // to take the middle one of three.
        趟!.临时背包.AddRange([new(奖励.物品, 强化石, 7), new(奖励.物品, 魔盒, 1), new(奖励.物品, 强化石, 7)]);
        探索(0.6f, 0); // 普通，要一件
        骰.接着(0.5f);
        环境.按(找(桌 + "空")!.Children[3]);
        Assert.Equal("魔盒", Assert.Single(Scene.FindAll<淡去>()).Node.Get<物品按钮>()!.物品名称文本.Value);
        环境.经过(1.5);
        Assert.Empty(Scene.FindAll<淡去>());
    }

    [Fact]
    public void 圣地里关窗口_先问一声_定了才走()
    {
        进圣地();
        App.Leave();
        环境.经过(0.1);
        环境.按(Scene.Find<确认弹窗>()!.取消按钮!.Node);
        Assert.True(App.Running && 趟 != null);
        App.Leave();
        环境.经过(0.1);
        环境.确定();
        Assert.False(App.Running);
    }

    [Fact]
    public void 圣地里关窗口_没存下又不走了_这一趟还在()
    {
        进圣地();
        App.Leave();
        环境.经过(0.1);
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        环境.确定();
        Disk.BeforeStep = null;
        环境.经过(0.1);
        // The failed save puts up another question, and refusing it must leave the trip and its
        // run button as they were.
        环境.按(Scene.Find<确认弹窗>()!.取消按钮!.Node);
        环境.经过(0.1);
        Assert.True(趟 != null && !主线在打 && 找(圣地 + "跑路按钮")!.Active);
    }

    [Fact]
    public void 掉落里只知道品质的_也点得开()
    {
        打开圣地();
        环境.按(难度(1).奖励按钮.Node);
        环境.经过(0.3);
        // Entries ending in 妖灵 name only a quality, so their details must describe a random pick.
        物品按钮 问号 = Scene.Find<妖族圣地掉落详情面板>()!.圣地掉落容器.Node.GetAllBelow<物品按钮>().First(static 格 => 格.物品名称文本.Value.EndsWith("妖灵"));
        环境.按(问号.Node);
        Assert.StartsWith("随机一只", Scene.Find<奖励详情显示页面>()!.介绍文本.Value);
        环境.经过(0.3);
        环境.按(Scene.Find<奖励详情显示页面>()!.Node.Find("按钮")!);
        环境.经过(0.1);
        Assert.True(Scene.Find<奖励详情显示页面>() == null && Scene.Find<妖族圣地掉落详情面板>() != null);
    }
}
