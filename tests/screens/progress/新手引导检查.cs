/*
 * Plays the beginner's task card through the game's own screens and checks that doing what a task
 * asks makes it claimable. The constructor sets up a time reply and restarts the game before each
 * case; Dispose checks the logged errors and the save afterwards. Cases put the guide at a chosen
 * step by replacing 存档.新手引导 with a new record, let game time pass, act, and then read 新手任务系统 or
 * the card. 步 turns a condition into a step index, and 卡片 searches the scene on each use, so it
 * follows the panel when it is built anew.
 */
using System.Numerics;
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>头一回玩的人看见的卡片，和照着它做的事。</summary>
public sealed class 新手引导检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public 新手引导检查()
    {
        long 现在 = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        // The lambda runs for each request, so the reply is the start time caught above plus the
        // game clock in milliseconds. It has to be registered before the restart, or the starting
        // game would ask without getting this reply.
        Http.Script!.On(程序设置.美团时间, _ => new HttpReply(200, $$"""{"data":{{现在 + (long)(Clock.RealNow * 1000)}}}"""));
        环境.游戏.Restart();
        环境.经过(1);
    }

    public void Dispose()
    {
        // An error with 撤销 in its text is let through because the old-save case throws one on
        // purpose; anything else logged fails the case.
        Assert.DoesNotContain(环境.游戏.Errors, static 错误 => !错误.Contains("撤销"));
        存档核对.完好();
        环境.Dispose();
    }

    /// <summary>
    /// Gives the zero-based index of the first task with this condition, or -1 when there is none;
    /// later tasks sharing the condition can't be reached this way.
    /// </summary>
    static int 步(新手任务条件 条件) => 新手任务配置表.全部.ToList().FindIndex(任务 => 任务.条件 == 条件);

    static 新手任务面板 卡片 => Scene.Find<新手任务面板>()!;

    /// <summary>卡片上的话说点哪里，就点哪里。</summary>
    [Theory]
    [InlineData(新手任务条件.领取通关奖励, "通关奖励按钮", "领取奖励按钮")]
    [InlineData(新手任务条件.打开分解设置, 底栏 + "1", "分解设置按钮")]
    [InlineData(新手任务条件.查看生命来源, 底栏 + "1", "人物属性", "属性行")]
    [InlineData(新手任务条件.查看怪物属性, "敌人预制体")]
    [InlineData(新手任务条件.购买凡品技能书, 底栏 + "5", "商店按钮", "技能商店按钮", "凡品技能书", "购买按钮")]
    [InlineData(新手任务条件.使用凡品技能书, 底栏 + "1", "道具切换按钮", "凡品技能书", "使用按钮")]
    [InlineData(新手任务条件.领取离线收益, "离线收益按钮", "领取按钮")]
    [InlineData(新手任务条件.选择离线关卡, "关卡选择按钮", "1-10", "第5关/离线按钮", "确定")]
    [InlineData(新手任务条件.领取成就点奖励, 底栏 + "5", "成就按钮", "全部领取按钮")]
    [InlineData(新手任务条件.经脉升级, 底栏 + "4", "一键升级按钮")]
    [InlineData(新手任务条件.查看关卡掉落, "关卡选择按钮", "掉落详情按钮")]
    [InlineData(新手任务条件.使用物品, 底栏 + "1", "道具切换按钮", "天极丹", "使用按钮")]
    [InlineData(新手任务条件.进入圣地, 底栏 + "5", "妖族圣地副本按钮", "进入按钮")]
    [InlineData(新手任务条件.打开锁妖塔, 底栏 + "5", "锁妖塔按钮")]
    [InlineData(新手任务条件.上阵灵兽, 底栏 + "5", "灵兽按钮", "上阵按钮")]
    [InlineData(新手任务条件.抽取异宝, 底栏 + "5", "异宝按钮", "抽取异宝按钮")]
    [InlineData(新手任务条件.查看个人信息, "头像")]
    public void 照着话按_就做到了(新手任务条件 条件, params string[] 各处)
    {
        环境.存档.已验证最高通关大关卡 = 50;
        // The code is renewed after the cleared level above is changed, so that the two agree.
        环境.存档.更新最快通关时长认证码();
        环境.存档.通用.离线关卡 = 1;
        环境.存档.通用.设置离线开始时间戳();
        foreach (int 物品ID in (int[])[物品编号.天极丹, 物品编号.凡品技能书, 物品编号.圣地门票, .. Enumerable.Range(物品编号.白色命魂, 6)]) 快捷_物品.添加物品(物品ID, 100);
        (快捷_货币.异宝碎片, 快捷_货币.内力精华) = (1_000_000, 1_000_000);
        灵兽基类.收养(灵兽基类.创建随机灵兽(1));
        // The record is replaced after the items and the pet are handed out, so nothing in that
        // preparation counts as progress. The check for not claimable below proves the presses are
        // what completes the task.
        环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 步(条件) };
        环境.经过(0.5);
        Assert.False(新手任务系统.可领取);

        foreach (string 处 in 各处)
        {
            // A place is named either by the tail of a node path, which may span nodes as in
            // 第5关/离线按钮, or by the exact words of a text. Hidden parts are skipped and the first
            // match wins.
            Behaviour 找到 = UI管理器.UI场景!.GetAllBelow<Behaviour>().First(部件 => 部件.Shown && (部件.Node.Path.EndsWith('/' + 处) || (部件 as Text)?.Value == 处));
            // The match may be a mere label, so the press goes to the clickable part that GetAbove
            // finds for it.
            环境.按(((Behaviour)找到.Node.GetAbove<IClick>()!).Node);
            环境.经过(0.5);
        }
        Assert.True(新手任务系统.可领取);
    }

    [Fact]
    public void 打小怪_合成_打书_孵蛋_也算做到()
    {
        环境.存档.新手引导 = new() { 引导版本 = 7 };
        for (int 只 = 0; 只 < 5; 只++) new 主线战斗流程适配器().敌人倒下(new(怪物类型.普通, 1));
        Assert.True(新手任务系统.可领取);

        for (int i = 0; i < 2; i++) 灵兽基类.收养(灵兽基类.创建随机灵兽(1));
        List<灵兽基类> 各只 = 环境.存档.灵兽.灵兽列表;
        环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 步(新手任务条件.合成灵兽) };
        Assert.True(各只[0].合成灵兽(各只[1]));
        Assert.True(新手任务系统.可领取);

        // The pets are random, so the book is chosen as the first skill this one lacks; a fixed ID
        // might already be known to it.
        int 没学过的 = 灵兽技能名录.全部.First(技能 => !各只[0].技能列表.Contains(技能.技能ID)).技能ID;
        环境.存档.灵兽技能书.添加灵兽技能书(没学过的, 1);
        环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 步(新手任务条件.打入灵兽技能) };
        Assert.True(各只[0].使用灵兽技能书(没学过的));
        Assert.True(新手任务系统.可领取);

        // This step is looked up by its item parameter, because 步 would stop at the first task
        // with the same condition.
        环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 新手任务配置表.全部.ToList().FindIndex(static 任务 => 任务.参数 == 物品编号.一技能灵兽蛋) };
        快捷_物品.添加物品(物品编号.一技能灵兽蛋, 3);
        Assert.True(物品使用系统.使用物品(物品编号.一技能灵兽蛋, 3));
        Assert.True(新手任务系统.可领取);
    }

    /// <summary>九十一步，步步写得下，也不盖着哪个按钮。</summary>
    [Theory]
    [InlineData(720, 1560)]
    [InlineData(720, 1280)]
    [InlineData(720, 1080)]
    public void 卡片不挡着任何按钮(float 宽, float 高)
    {
        Screen.Size = new(宽, 高);
        环境.经过(0.1);
        // Gathered once, after the new screen size has settled. The card's own buttons are left
        // out, since they naturally lie on it.
        Control[] 各按钮 = [.. UI管理器.UI场景!.GetAllBelow<Control>().Where(static 钮 => 钮.Shown && !钮.Node.IsBelow(卡片.Node))];
        // Each step is shown twice, first achieved and then not: 样 0 and 1 are both step 0, and
        // with 91 steps the last value, 181, is step 90 not yet achieved.
        for (int 样 = 0; 样 < 新手任务配置表.全部.Count * 2; 样++)
        {
            int 步 = 样 / 2;
            环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 步, 当前步骤已达成 = 样 % 2 == 0 };
            环境.经过(0.3);
            Assert.Equal("", string.Join("\n", 面板检查.写坏的字(卡片.Node)));
            Assert.DoesNotContain(卡片.Node.GetAllBelow<Text>(), static 字 => 字.Shown && 字.ShownSize < 12);
            // What counts is the centre of each button, its corner plus half its size taken to
            // world coordinates. A card page may overlap a button's edge, but not that point.
            foreach (Control 钮 in 各按钮)
                Assert.False(卡片.任务面板.Children.Any(页 => 页.Contains(钮.Node.ToWorld(钮.Node.Corner + (钮.Node.Size / 2)))), $"{新手任务配置表.全部[步].内容}：盖着{钮.Node.Path}");
        }
    }

    [Fact]
    public void 只送一次的装备_留不下先问()
    {
        环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 步(新手任务条件.通关龙宫秘地), 当前步骤已达成 = true };
        // With gear up to tier 4 set to be broken down, the reward of this step would not be kept,
        // which is what makes the claim ask first.
        环境.存档.装备.修改保留设置(static 设置 => 设置.分解等阶上限 = 4);
        环境.经过(0.5);
        环境.按(卡片.操作按钮.Node);
        // While the question is open the reward stays claimable; it is used up by the
        // confirmation.
        Assert.Equal((true, "分解设置不留其中6件（4阶以内）"), (新手任务系统.可领取, Scene.Find<确认弹窗>()!.附言文本!.Value));
        环境.确定();
        Assert.False(新手任务系统.可领取);
        Assert.Contains(Scene.FindAll<文本提示>(), static 句 => 句.tmp.Value.StartsWith("自动分解6件"));
    }

    [Fact]
    public void 换上旧档_从第一步重新引导()
    {
        环境.存档.新手引导 = new() { 引导版本 = 3, 当前步骤 = 50 };
        环境.经过(0.5);
        Assert.Null(Scene.Find<新手任务面板>());
        // The exception makes the transaction fail and return false. The card, absent until now,
        // is then expected at step 1 and not at the old record's 50.
        Assert.False(存档系统.实例!.执行立即保存事务(static () => throw new InvalidOperationException("撤销"), null));
        环境.经过(0.5);
        Assert.StartsWith("新手任务 1/91", 卡片.标题文本.Value);
    }

    [Fact]
    public void 收起来_拖不出去_能领了有红点_做完就没有了()
    {
        环境.按(卡片.面板隐藏按钮.Node);
        Assert.Equal((false, true), (卡片.任务面板.Active, 卡片.隐藏后.Shown));
        新手任务系统.上报(新手任务条件.击杀小怪, 1, 5);
        环境.经过(0.5);
        Assert.True(卡片.隐藏后.Node.Find("红点")!.Active);

        环境.按(卡片.隐藏后.Node);
        Vector2 原处 = 卡片.任务面板.WorldPosition;
        Input.Hold(卡片.内容文本.Node);
        // The two opposite slides happen under one hold, so the panel must end exactly where it
        // began, even though the first goes far beyond the screen.
        Input.Slide(new(5000, 5000));
        Assert.NotEqual(原处, 卡片.任务面板.WorldPosition);
        Input.Slide(new(-5000, -5000));
        Assert.Equal(原处, 卡片.任务面板.WorldPosition);
        Input.Slide(new(5000, 5000));
        Input.LetGo();
        // The panel was let go after a far slide, so this press also shows that its button can
        // still be reached.
        环境.按(卡片.面板隐藏按钮.Node);
        原处 = 卡片.任务面板.WorldPosition;
        环境.按(卡片.面板隐藏按钮.Node);
        环境.按(卡片.隐藏后.Node);
        环境.按(卡片.面板隐藏按钮.Node);
        // The place noted after the first press must come back after the later presses, so folding
        // and unfolding doesn't make the card drift.
        Assert.Equal(原处, 卡片.任务面板.WorldPosition);
        环境.按(卡片.操作按钮.Node);
        Assert.Equal(2, 新手任务系统.第几步);

        // Index 90 is the last of the 91 steps, so claiming it leaves no next task and the card
        // has to go.
        环境.存档.新手引导 = new() { 引导版本 = 7, 当前步骤 = 90, 当前步骤已达成 = true };
        环境.按空处();
        环境.经过(0.5);
        环境.按(卡片.操作按钮.Node);
        环境.经过(0.5);
        Assert.Null(Scene.Find<新手任务面板>());
    }
}
