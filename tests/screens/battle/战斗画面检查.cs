/*
 * Turns on the watched mode and checks what a player sees: effects, names, bars, banners, drops
 * and the coin counter. Most tests step at a sixtieth of a second, because they look at the middle
 * of an animation. 直到 waits for a moment that can't be timed in advance, and 带着打 sets up chosen
 * skills. Dispose also fails a test that logged an error along the way.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

/// <summary>有人看着的战斗：效果来了又去，不留下什么，货币栏上的数字总是对的。</summary>
public sealed class 战斗画面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public 战斗画面检查()
    {
        Screen.Watched = true;
        // 界面上本来的余额
        环境.经过(0.2);
    }

    public void Dispose()
    {
        Assert.Empty(环境.错误);
        环境.Dispose();
    }

    static string 铜币栏 => Scene.Find("UI场景/中层/货币/铜币/数量文本")!.Get<Text>()!.Value;
    string 铜币余额 => 数值显示工具.格式化(环境.存档.货币.铜币);

    void 直到(Func<bool> 条件)
    {
        // Gives up after 6000 frames, 100 seconds of play, so a condition that never comes true
        // fails instead of hanging.
        for (int i = 0; i < 6000 && !条件(); i++) 环境.经过(1 / 60.0, 1 / 60.0);
        Assert.True(条件());
    }

    [Fact]
    public void 看上十分钟_落点让出来_节点不增长()
    {
        环境.经过(300, 0.05);
        int 起初 = 界面环境.节点数;
        环境.经过(300, 0.05);
        // Effects in flight differ from moment to moment, so up to 60 extra nodes are allowed.
        Assert.InRange(界面环境.节点数, 0, 起初 + 60);

        直到(() => Scene.Find<掉落展示>()!.Node.Children.Any(static 物 => 物.Active && 物.Get<掉落光柱序列帧>() != null));
        Assert.All(Scene.FindAll<掉落光柱序列帧>(), static 物 => Assert.InRange(物.Node.Position.X, -400, 400));
    }

    [Fact]
    public void 所有技能接连放出来_身边总是干净的()
    {
        战斗管理器 战场 = 环境.战场;
        foreach (技能基类 技能 in 技能表.全部)
        {
            // Refilled before each skill so the target can't fall; half the maximum leaves room
            // for sums on it.
            战场.敌人脚本.数据.最大生命 = 战场.敌人脚本.数据.当前生命 = long.MaxValue / 2;
            战场.人物移动到位触发回调(战场.人物移动脚本.技能格子预制体.Find("3")!.Get<技能格>()!, new(技能, 20));
            环境.经过(0.1, 1 / 60.0);
            Assert.InRange(战场.出招.Node.Children.Count(static 件 => 件.Active), 0, 16);
        }
    }

    /// <summary>「天地游龙·流」一级往前跳一格，带出那一格的技能。</summary>
    [Fact]
    public void 一招带出另一招_先后亮出各自的名字_两格都暗下去()
    {
        带着打(4011, 2004);
        技能格 格(int 号) => 环境.战场.人物移动脚本.技能格子预制体.Find($"{号}")!.Get<技能格>()!;
        // The fill is still full in the frame the skill fires, so both names can be caught in
        // turn: the jumping skill first, the one it set off 0.3 seconds later.
        直到(() => 格(2).填充遮罩.Fill == 1);
        Assert.Equal((1, "天地游龙·流"), (格(3).填充遮罩.Fill, 环境.战场.技能名提示.文本.Value));
        环境.经过(0.3, 1 / 60.0);
        Assert.Equal((1, "点星截脉指"), (格(2).填充遮罩.Fill, 环境.战场.技能名提示.文本.Value));
    }

    [Fact]
    public void 只作准备时亮出名字_放出来才显法相()
    {
        带着打(3010);
        // Index 1 is the second cell, where 带着打 puts its first skill.
        战斗技能实例 技能 = 环境.战场.角色脚本.数据.获取格子技能(1)!;
        直到(() => 技能.已等待二次触发);
        Assert.Equal(("七煞尊魂幡", false), (环境.战场.技能名提示.文本.Value, 环境.战场.法相.Node.Active));
        Assert.NotNull(环境.战场.角色脚本.身形.Find("蓄势"));
        // The cooldown starts only when the skill is really released, which marks the second
        // trigger.
        直到(() => 技能.当前冷却 > 0);
        Assert.True(环境.战场.法相.Node.Active);
    }

    /// <summary>从第二格起放着这几门一级的技能，特殊格空着，敌人打不倒。</summary>
    void 带着打(params int[] 各技能)
    {
        foreach (int 技能ID in 各技能) 环境.存档.技能.添加指定技能(技能ID, 1);
        Array.Clear(环境.存档.携带的特殊技能ID);
        各技能.CopyTo(环境.存档.携带的普通技能ID, 0);
        // The hero has to be rebuilt to pick up the new skills, so the enemy's life is set only
        // after that step, on the data now in use.
        属性变更通知.标记属性变更(0);
        环境.经过(0.05);
        环境.战场.敌人脚本.数据.最大生命 = 环境.战场.敌人脚本.数据.当前生命 = long.MaxValue / 2;
    }

    [Fact]
    public void 护盾急着添添减减_一秒说一次合起来的()
    {
        战斗角色 主角 = 环境.战场.角色脚本.数据;
        Node 数字 = 环境.战场.飘字.Node;
        HashSet<string> 说过 = [];
        (主角.护盾强度, 主角.最大生命) = (0, 1000);
        // 18 rounds take 0.9 seconds, less than the one second between messages. Only the first
        // +100 may appear, not the later changes of +100 and -60.
        for (int i = 0; i < 18; i++)
        {
            主角.增加护盾(100);
            主角.消耗护盾(60);
            环境.经过(0.05, 1 / 60.0);
            说过.UnionWith(数字.GetAllBelow<Text>().Where(static 字 => 字.Node.ActiveInScene && 字.Value.Contains("护盾")).Select(static 字 => 字.Value));
        }
        Assert.Equal(["护盾:+100"], 说过);
    }

    [Fact]
    public void 血条里红的从不多于剩下的生命()
    {
        生命条 血条 = 环境.战场.角色脚本.血条;
        var 伤者 = new 战斗角色("伤者") { 最大生命 = 100, 当前生命 = 100 };
        血条.显示(伤者, 马上到位: true);
        环境.经过(0.1, 1 / 60.0);
        伤者.当前生命 = 30;
        环境.经过(0.1, 1 / 60.0);
        // Life is already 30%, but the bar is still on its way down. The scar covers the part from
        // 0.3 to the bar's end, so what stays red never exceeds the real life.
        Assert.True(血条.血条组件.Value > 0.5 && 血条.伤痕.Active);
        Assert.Equal(0.3, 血条.伤痕.AnchorMin.X, 3);
        Assert.Equal(血条.血条组件.Value, 血条.伤痕.AnchorMax.X, 3);
        环境.经过(1.5, 1 / 60.0);
        Assert.False(血条.伤痕.Active);
    }

    [Fact]
    public void 首领的墨影和他一同起伏()
    {
        敌人 首领 = 环境.战场.敌人脚本;
        首领.初始化(new("首领") { 最大生命 = long.MaxValue, 当前生命 = long.MaxValue }, 是否Boss: true, 样貌: null, 跳过死亡动画: false);
        for (int i = 0; i < 5; i++)
        {
            环境.经过(0.4, 1 / 60.0);
            Assert.InRange(Vector2.Distance(右上角(首领.Node), 右上角(首领.Boss墨影图片.Node)), 0, 0.3f);
        }
    }

    [Fact]
    public void 冻住的敌人一动不动_挨了打也一样()
    {
        敌人 敌 = 环境.战场.敌人脚本;
        敌.结冰(true);
        Vector2 原来 = 右上角(敌.Node);
        for (int i = 0; i < 5; i++)
        {
            // A blow would normally shake the body; under ice the point must stay exactly the
            // same.
            敌.挨重击();
            环境.经过(0.1, 1 / 60.0);
            Assert.Equal(原来, 右上角(敌.Node));
        }
        敌.结冰(false);
        环境.经过(1 / 60.0, 1 / 60.0);
        // One frame after thawing the movement goes on from where it stopped, without a jump.
        Assert.InRange(Vector2.Distance(原来, 右上角(敌.Node)), 0, 0.3f);
    }

    /// <summary>
    /// Runs the node's own deformation on a 100 by 100 square and returns the fourth vertex from
    /// the end, so two nodes moving alike give the same point.
    /// </summary>
    static Vector2 右上角(Node 谁)
    {
        var 网格 = new Mesh();
        网格.AddQuad(new(default, default), new(new(0, 100), default), new(new(100, 100), default), new(new(100, 0), default));
        谁.Get<怪物待机网格形变>()!.Change(网格);
        return 网格.Vertices[^4].Position;
    }

    [Fact]
    public void 只掉了钱_落地也听得见()
    {
        // Copied to an array first, because destroying a node changes the list being walked.
        foreach (Node 旧 in 环境.流程.掉落.Node.Children.Where(static 物 => 物.Active).ToArray()) 旧.Destroy();
        环境.流程.掉落.展示(new() { 最近掉落铜币 = 9 }, new(0, 300), default);
        Assert.DoesNotContain("音乐/音效/掉落音效", 环境.游戏.Sounds);
        环境.经过(1.2, 1 / 60.0);
        Assert.Contains("音乐/音效/掉落音效", 环境.游戏.Sounds);
    }

    [Fact]
    public void 接连打倒几个_掉的都不叠在一起()
    {
        掉落展示 掉落 = 环境.流程.掉落;
        物品类[] 各物 = [.. 物品表.全部.Take(2)];
        foreach (Node 旧 in 掉落.Node.Children.Where(static 物 => 物.Active).ToArray()) 旧.Destroy();
        // The same spot is given three times, so any distance between the drops comes from the
        // display itself.
        for (int i = 0; i < 3; i++) 掉落.展示(new() { 最近掉落物品ID = { 各物[0].id, 各物[1].id }, 最近掉落铜币 = 9, 最近掉落神迹能量 = 9 }, new(0, 300), default);
        环境.经过(1.2, 1 / 60.0);
        Assert.All(两两(掉落.Node.Children.Where(static 物 => 物.Active && 物.Get<掉落光柱序列帧>() != null)), static 距 => Assert.True(距 > 110));
        Assert.All(两两(掉落.Node.Children.Where(static 物 => 物.Active && 物.Get<货币掉落动画>() != null)), static 距 => Assert.True(距 > 50));

        static IEnumerable<float> 两两(IEnumerable<Node> 各样)
        {
            Node[] 列 = [.. 各样];
            // Without this, a list with no drops would pass the distance checks.
            Assert.NotEmpty(列);
            return from 甲 in 列 from 乙 in 列 where 甲 != 乙 select Vector2.Distance(甲.Position, 乙.Position);
        }
    }

    [Fact]
    public void 治满了血条缓缓到位_换上满血的人很快()
    {
        生命条 血条 = 环境.战场.角色脚本.血条;
        var 伤者 = new 战斗角色("伤者") { 最大生命 = 100, 当前生命 = 20 };
        血条.显示(伤者, 马上到位: true);
        环境.经过(0.1, 1 / 60.0);
        伤者.受到治疗(80);
        环境.经过(0.5, 1 / 60.0);
        // Half a second after healing from 20 to 100 the bar must still be moving.
        Assert.InRange(血条.血条组件.Value, 0.3, 0.9);

        伤者.当前生命 = 20;
        // Lets the bar sink low again, so reaching 1 within 0.2 seconds shows the quick change for
        // a new person.
        环境.经过(1.5, 1 / 60.0);
        血条.显示(new("来者") { 最大生命 = 100, 当前生命 = 100 }, 马上到位: false);
        环境.经过(0.2, 1 / 60.0);
        Assert.Equal(1, 血条.血条组件.Value);
    }

    [Fact]
    public void 敌人碎裂时没有血条()
    {
        直到(() => 环境.战场.敌人脚本.已进入死亡流程);
        Assert.False(环境.战场.敌人脚本.血条.Node.ActiveInScene);
        直到(() => !环境.战场.敌人脚本.已进入死亡流程);
        Assert.True(环境.战场.敌人脚本.血条.Node.ActiveInScene);
    }

    [Fact]
    public void 点正在倒下的敌人_也看得到它的属性()
    {
        直到(() => 环境.战场.敌人脚本.已进入死亡流程);
        环境.按(环境.战场.敌人脚本.Node);
        Assert.NotNull(Scene.Find<角色属性面板控制器>());
    }

    [Fact]
    public void 时间到了不说战败()
    {
        战斗管理器 场 = 环境.战场;
        场.配置战斗倒计时(1, 阶段切换保留: false);
        场.开始战斗(从头开始: true);
        // Too much life to be beaten in the one second allowed, so the fight ends on time.
        场.敌人脚本.数据.当前生命 = 场.敌人脚本.数据.最大生命 = 1_000_000_000;
        环境.经过(1.2);
        Assert.Contains("时间到", 场.横幅.文本.Value);
        场.角色脚本.数据.当前生命 = 0;
        场.角色死亡回调();
        Assert.Contains("战  败", 场.横幅.文本.Value);
    }

    /// <summary>
    /// The enemy hits for 1000: 300 defence stops 30%, while 4 stops 0.4%, which is told as
    /// nothing. 425 of 1000 life is 42.5%, shown as 43%.
    /// </summary>
    [Theory]
    [InlineData("防御", 0.3, "防御只挡住了敌人攻击的30%")]
    [InlineData("防御", 0.004, "防御挡不住敌人的攻击")]
    [InlineData("挨得住", 0.9, "倒下时，敌人还剩43%的生命")]
    [InlineData("耗血", 0.3, "「飓土狂沙·盾」耗去了你大半的生命")]
    [InlineData("搏命", 0.3, "灵兽的「超·殊死一搏」让你只剩1点生命")]
    [InlineData("搏命，又吸满了血", 0.3, "防御只挡住了敌人攻击的30%")]
    public void 横幅说败在哪里_再长也在屏幕里(string 怎样, double 挡住, string 败因)
    {
        战斗管理器 场 = 环境.战场;
        (战斗角色 主角, 战斗角色 敌人) = (场.角色脚本.数据, 场.敌人脚本.数据);
        (敌人.物理攻击, 敌人.法术攻击) = (1000, 10);
        (敌人.最大生命, 敌人.当前生命) = (1000, 425);
        (主角.物理防御, 主角.物理防御百分比, 主角.魔化物理防御百分比) = ((long)(1000 * 挡住), 0, 0);
        if (怎样 == "耗血") 主角.耗血(0.8, "飓土狂沙·盾");
        // Both 搏命 rows own the beast skill, but only the first is left at 1 life; after healing,
        // the skill no longer explains the defeat.
        if (怎样.StartsWith("搏命")) 环境.存档.灵兽.灵兽列表.Add(new() { 技能列表 = [63] });
        if (怎样 == "搏命") 主角.当前生命 = 1;
        主角.直接扣血(主角.当前生命);
        Assert.EndsWith($"\n<size=68>{败因}</size>", 场.横幅.文本.Value);
        Assert.InRange(场.横幅.文本.PreferredSize(float.PositiveInfinity).X, 400, 1400);
    }

    [Fact]
    public void 铜币飞到了_数字才变()
    {
        string 原来 = 铜币栏;
        直到(() => 铜币余额 != 原来);
        环境.经过(1, 1 / 60.0);
        // The balance has already changed, but the coins are still flying, so the bar must show
        // the old number for now.
        Assert.Equal(原来, 铜币栏);
        环境.经过(4, 1 / 60.0);
        Assert.NotEqual(原来, 铜币栏);
    }

    [Theory]
    [InlineData("战斗关了")]
    [InlineData("界面盖上了")]
    [InlineData("货币栏收起来了")]
    public void 铜币还在路上(string 出了什么事)
    {
        string 原来 = 铜币栏;
        直到(() => 铜币余额 != 原来);
        环境.经过(0.3, 1 / 60.0);
        switch (出了什么事)
        {
            case "战斗关了": 战斗场景载入.实例!.借出战斗(Scene.Find("UI场景/中层")!); break;
            case "界面盖上了": UI管理器.创建互斥面板("关卡总面板"); break;
            default: Scene.Find("UI场景/中层/货币")!.Active = false; break;
        }
        // Read after the interruption and before more time passes, so the bar is compared with the
        // balance at that moment.
        string 应有 = 铜币余额;
        if (出了什么事 == "战斗关了")
        {
            环境.经过(0.1, 1 / 60.0);
            // With the battle gone no coin can arrive, so the bar has to catch up almost at once;
            // in the other two cases it only has to change in the end.
            Assert.Equal(应有, 铜币栏);
        }
        else 直到(() => 铜币栏 != 原来);
    }
}
