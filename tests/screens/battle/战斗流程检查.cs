/*
 * Drives the real battle flow frame by frame, mostly through 假战斗, and checks when cells fire, when
 * fights end and what survives an interruption. Timings rest on two figures the tests show: at the
 * starting speed the hero reaches about one cell a second, and a fight is lost after about 100
 * seconds. Waits are chosen just before or after such moments, so changing either figure means
 * changing them.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 战斗流程检查 : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom, so the interface is up before 面板 is hung under
    /// its middle layer.
    /// </summary>
    readonly 界面环境 环境 = new();
    readonly Node 面板 = new("副本", UI管理器.中层);

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// With 150 life the enemy falls on the second hit and the hero is reset, so the steps read 1 2
    /// 1 2. The other rows keep the hero walking, even when each hit brings a new enemy.
    /// </summary>
    [Theory]
    [InlineData(long.MaxValue, false, 战斗后续行为.继续下一战, "1 2 3 4 5 6 7 8 9 10 1 2")]
    [InlineData(1, true, 战斗后续行为.继续下一战, "1 2 3 4 5 6 7 8 9 10 1 2")]
    [InlineData(150, true, 战斗后续行为.重置人物后继续, "1 2 1 2 1 2 1 2")]
    public void 每圈每格触发一次_触发之中换了敌人或重建主角也一样(long 敌人生命, bool 换阶段, 战斗后续行为 胜利后, string 足迹)
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 敌人生命 = 敌人生命, 敌人只是换阶段 = 换阶段, 胜利后 = 胜利后 }.开打();
        环境.经过(15, 0.05);
        Assert.StartsWith(足迹, string.Join(' ', 战斗.足迹));
    }

    [Fact]
    public void 触发之中瞬移_经过的格子各触发一次_不再起跳_再从落脚处往前走()
    {
        var 战斗 = new 假战斗 { 面板 = 面板 }.开打();
        战斗角色 主角 = 战斗.战场.角色脚本.数据;
        主角.造成伤害后 += _ =>
        {
            // The jump starts on cell 9 and fires 10, 1 and 2. Those hits call this hook again,
            // but a jump within a jump must do nothing; the walk then goes on with 3 and 4.
            if (战斗.足迹.Count >= 9) 主角.现场!.瞬移并触发经过格子固定(3);
        };
        环境.经过(12, 0.05);
        Assert.StartsWith("1 2 3 4 5 6 7 8 9 10 1 2 3 4", string.Join(' ', 战斗.足迹));
    }

    [Fact]
    public void 走得快慢和出手快慢随速度_冻住的敌人停在原处()
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 敌人攻击 = 10 }.开打();
        int 挨打 = 0;
        战斗.战场.角色脚本.数据.受伤回调 += _ => 挨打++;
        环境.经过(10.5, 0.05);
        Assert.Equal((11, 10), (战斗.足迹.Count, 挨打));

        战斗.战场.角色脚本.数据.速度 = 525;
        战斗.战场.敌人脚本.数据.添加Buff(战斗Buff实例.冻结(1000));
        环境.经过(10, 0.05);
        // The first stretch gave 11 steps in 10.5 seconds. At speed 525 about 50 more come in 10
        // seconds, five times as fast, while the frozen enemy never strikes.
        Assert.InRange(战斗.足迹.Count, 60, 62);
        Assert.Equal(10, 挨打);
    }

    [Fact]
    public void 时间到了算败_每场恰好一个结果()
    {
        var 战斗 = new 假战斗 { 面板 = 面板 }.开打();
        // 99.8 seconds is just short of the limit; 101 more pass the end of the first and second
        // fights but not of the third.
        环境.经过(99.8);
        Assert.Empty(战斗.结果);
        环境.经过(101);
        Assert.Equal([战斗结束类型.失败, 战斗结束类型.失败], 战斗.结果);
        Assert.Equal(3, 战斗.场数);
    }

    [Fact]
    public void 叫停之后谁也不动()
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 主角生命 = 25, 敌人攻击 = 1000, 失败后 = 战斗后续行为.停止 }.开打();
        // The enemy's first blow is worth far more than 25 life, so the only fight is soon lost
        // and the flow stops.
        环境.经过(5);
        int 走过 = 战斗.足迹.Count;
        环境.经过(200);
        Assert.Equal((1, 走过, false), (战斗.结果.Count, 战斗.足迹.Count, 存档系统.正在持续战斗()));
    }

    [Fact]
    public void 藏起来就停住_再出现接着打()
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 敌人生命 = 150 }.开打();
        环境.经过(1.5, 0.05);
        Assert.True(战斗.战场.敌人脚本.已进入死亡流程);
        面板.Active = false;
        // Far longer than a whole fight, so this also shows that the clock stands still while the
        // panel is hidden.
        环境.经过(200);
        Assert.Equal((0, 2), (战斗.结果.Count, 战斗.足迹.Count));

        面板.Active = true;
        环境.经过(2.5, 0.05);
        Assert.Equal([战斗结束类型.胜利], 战斗.结果);
        Assert.Equal(4, 战斗.足迹.Count);
    }

    [Fact]
    public void 属性变了重建主角_一连串合成一次_敌人正在倒下就等他倒完()
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 敌人生命 = 350 }.开打();
        环境.经过(1.5);
        战斗角色 原来 = 战斗.战场.角色脚本.数据;
        属性变更通知.标记属性变更(0.5f);
        环境.经过(0.4);
        // A second mark restarts the half-second wait: 0.8 seconds after the first mark the hero
        // is still the old one, 0.2 later he is replaced.
        属性变更通知.标记属性变更(0.5f);
        环境.经过(0.4);
        Assert.Same(原来, 战斗.战场.角色脚本.数据);
        环境.经过(0.2);
        Assert.NotSame(原来, 战斗.战场.角色脚本.数据);
        // The rebuild asks for a new input but records no result.
        Assert.Equal((0, 2), (战斗.结果.Count, 战斗.场数));

        while (!战斗.战场.敌人脚本.已进入死亡流程) 环境.经过(0.1);
        属性变更通知.标记属性变更(0);
        环境.经过(0.8);
        // The enemy is falling, so the rebuild waits even though its delay was 0.
        Assert.Equal((0, 2), (战斗.结果.Count, 战斗.场数));
        环境.经过(0.5);
        // The win is recorded once, and two more inputs have been asked for since.
        Assert.Equal((1, 4), (战斗.结果.Count, 战斗.场数));
    }

    [Fact]
    public void 副本里换本事_伤和护盾和时间都留着_站起来过的也不再站起来()
    {
        var 战斗 = new 假战斗 { 面板 = 面板 }.开打();
        环境.经过(30);
        战斗角色 原来 = 战斗.战场.角色脚本.数据;
        (原来.当前生命, 原来.护盾, 原来.已复活) = (原来.返回当前核心属性(属性.最大生命值) / 4, 777, true);
        属性变更通知.标记属性变更(0);
        环境.经过(0.1);

        战斗角色 现在 = 战斗.战场.角色脚本.数据;
        Assert.NotSame(原来, 现在);
        Assert.Equal((2, 777, true), (战斗.场数, 现在.护盾, 现在.已复活));
        Assert.Equal(0.25, 现在.生命比例, 3);
        // About 30 of 100 seconds were used before the rebuild; a restarted clock would show
        // nearly 100.
        Assert.InRange(战斗.战场.获取剩余战斗时间(), 69, 70);
        环境.经过(71);
        Assert.Equal([战斗结束类型.失败], 战斗.结果);
        // The kept wound lasts only for that fight: the next one starts at full life.
        Assert.Equal(1, 战斗.战场.角色脚本.数据.生命比例);
    }

    [Theory]
    [InlineData("挑战", 2)]
    [InlineData("离开", 2)]
    [InlineData("换账号", 2)]
    [InlineData("还打第一关", 1)]
    public void 首领正在碎裂时主线收起来_这一关也算过了(string 怎样收起来, int 接着打)
    {
        while (!环境.战场.当前敌人是否Boss || !环境.战场.敌人脚本.已进入死亡流程)
        {
            // Set again on each pass because the hero's data can be replaced between fights.
            环境.战场.角色脚本.数据.物理攻击 = 1_000_000;
            环境.经过(0.1);
        }
        // The boss is falling but the win isn't booked yet, which is the gap this test needs.
        Assert.Equal((0, 1), (环境.存档.最高已通关大关卡, 环境.存档.通用.当前战斗关卡));
        switch (怎样收起来)
        {
            case "挑战": 战斗场景载入.实例!.借出战斗(面板); break;
            case "离开": App.Leave(); break;
            case "换账号": 账号存档上下文.准备退出当前账号(out _); break;
            default:
                环境.按(界面环境.侧栏 + "关卡选择按钮");
                环境.按(Scene.Find<关卡总面板脚本>()!.关卡详情列表.Content!.Find("第1关")!);
                环境.确定();
                break;
        }
        // However the battle is put away, the stage must count as cleared. The next stage is 2,
        // unless the player has just picked stage 1.
        Assert.Equal((1, 接着打), (环境.存档.最高已通关大关卡, 环境.存档.通用.当前战斗关卡));
    }

    [Fact]
    public void 掉落或开场出了错_战斗照样往前()
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 敌人生命 = 1 }.开打();
        战斗.敌人倒下时 = () => throw new InvalidOperationException("掉落坏了");
        int 坏过 = 0;
        战斗.敌人登场时 = () =>
        {
            // Only the first entrance fails, while the loot hook above fails at each death;
            // neither may stop the wins.
            if (坏过++ == 0) throw new InvalidOperationException("敌人坏了");
        };
        环境.经过(10);
        Assert.InRange(战斗.结果.Count, 5, 10);
        Assert.All(战斗.结果, 结果 => Assert.Equal(战斗结束类型.胜利, 结果));
    }

    [Fact]
    public void 溢出的力气接着砍后面的敌人_一个比一个轻()
    {
        var 战斗 = new 假战斗 { 面板 = 面板, 敌人生命 = 100 }.开打();
        List<long> 各刀 = [];
        战斗.战场.角色脚本.数据.造成伤害后 += 各刀.Add;
        环境.经过(0.05, 0.05);
        战斗.战场.启动仙品溢出连斩(1000, 0.3f, 0.3f, 4);
        Node 主角 = 战斗.战场.人物移动脚本.Node;
        var 站着 = 主角.Position;
        for (int i = 0; i < 2000 && 战斗.战场.仙品溢出连斩进行中; i++) 环境.经过(0.005, 0.005);
        // The first 100 is the ordinary hit. From 1000 each slash loses another 30%: 700, then
        // 400; the next would be 100, but the floor of 0.3 holds it and the last at 300.
        Assert.Equal([100, 700, 400, 300, 300], 各刀);
        Assert.Equal(站着, 主角.Position);
    }

    [Fact]
    public void 点格子看技能_点敌人看属性()
    {
        string 看(string 格子)
        {
            Input.Press(环境.流程.Node.Find(格子)!);
            string 技能 = Scene.Find<技能ui详情>()!.技能名称文本.Value;
            // Closed after reading, so the second look reads its own panel and not the first one.
            点击关闭.关上(Scene.Find<技能ui详情>()!.Node);
            return 技能;
        }
        Assert.Equal(("神速", "普通攻击"), (看("环场/技能格子预制体/1"), 看("环场/技能格子预制体/4")));

        Input.Press(环境.战场.敌人脚本.Node);
        环境.经过(0.1);
        Assert.Equal("敌人属性", Scene.Find<角色属性面板控制器>()!.标题.Value);
    }

    [Fact]
    public void 副本借走战斗时主线不回来_面板一关就回来_存档换过也接着打()
    {
        var 战斗 = new 假战斗 { 面板 = 面板 }.开打();
        // Asking for the main battle while it is lent out must change nothing; the borrowed flow
        // stays in place.
        战斗场景载入.实例!.确保主线战斗运行();
        环境.经过(1);
        Assert.Same(战斗.流程, 环境.流程);

        面板.Destroy();
        环境.经过(1);
        Assert.True(环境.流程 is { 是否正在通用战斗流程: true });
        // Returning must not leave the borrowed flow alive beside the new one.
        Assert.Single(Scene.FindAll<战斗流程管理器>());

        UI管理器.处理存档数据已替换();
        环境.经过(1);
        Assert.True(环境.流程 is { 是否正在通用战斗流程: true });
        Assert.Empty(环境.错误);
    }
}
