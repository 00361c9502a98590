/*
 * Drives 主线战斗流程适配器 fight by fight without real battles and checks progress, records and drop
 * settlement. A test sets the save, calls 初始化, and then 打 reads a fight, reports its result and
 * verifies the follow-up. Position is read from the adapter, while lasting effects are read from
 * the save tree.
 */
namespace 青砚山.检查;

public sealed class 主线战斗检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 游戏数据 树;

    public 主线战斗检查() => 树 = 环境.启动().数据!;

    public void Dispose() => 环境.Dispose();

    /// <summary>按胜负一场场打下去，返回打到哪里。</summary>
    static string 打(主线战斗流程适配器 主线, string 胜负)
    {
        foreach (char 结果 in 胜负)
        {
            // Fetched anew for each fight because the previous result has moved the position. A
            // loss or a boss kill must ask for a reset of the fighters.
            战斗流程输入 输入 = 主线.获取当前战斗输入();
            战斗后续行为 后续 = 主线.处理战斗结果(new(结果 == '胜' ? 战斗结束类型.胜利 : 战斗结束类型.失败, null, null), 输入);
            Assert.Equal(结果 == '败' || 输入.怪物类型 == 怪物类型.Boss, 后续 == 战斗后续行为.重置人物后继续);
        }
        return $"{主线.当前大关卡}-{主线.当前小关卡}";
    }

    /// <summary>
    /// Saved stage 0 starts at 1, and a loss on stage 1 cannot go lower. Stage 1 is cleared by the
    /// sixth win, whereas on stage 11 six wins only reach the seventh fight.
    /// </summary>
    [Theory]
    [InlineData(0, "胜胜", false, "1-3")]
    [InlineData(1, "胜胜胜胜胜胜", false, "2-1")]
    [InlineData(1, "胜胜胜胜胜胜", true, "1-1")]
    [InlineData(1, "胜败", false, "1-1")]
    [InlineData(9, "胜胜败", false, "8-1")]
    [InlineData(9, "胜胜败", true, "9-1")]
    [InlineData(11, "胜胜胜胜胜胜", false, "11-7")]
    public void 过了首领进一关_败了退一关_或照设置留下(int 存档关卡, string 胜负, bool 留在大关, string 到达)
    {
        树.通用.当前战斗关卡 = 存档关卡;
        树.设置.战斗策略 = 树.设置.失败策略 = 留在大关;
        var 主线 = new 主线战斗流程适配器();
        主线.初始化();

        Assert.Equal(到达, 打(主线, 胜负));
        Assert.Equal(主线.当前大关卡, 树.通用.当前战斗关卡);
    }

    [Fact]
    public void 过首领记下最快通关_离线收益从第一次过的关算起()
    {
        树.通用.离线关卡开始时间戳 = 1; // 过第一关以前恢复过备份
        var 主线 = new 主线战斗流程适配器();
        主线.初始化();
        打(主线, "胜胜");
        环境.经过(30);
        Assert.True(主线.重置到第一小关()); // 主角变了样，这一关连时间也从头来
        打(主线, "胜胜胜胜胜");
        环境.经过(12);
        环境.有网络时间();
        打(主线, "胜");
        打(主线, "胜胜胜胜胜胜");

        Assert.Equal((1, 2), (树.通用.离线关卡, 树.最高已通关大关卡));
        // Just the 12 seconds after the restart count, not the 30 before it. Stage 2 is cleared
        // with no time passing and is recorded as 7, the shortest time accepted.
        Assert.Equal(12, 树.大关卡最快通关时长[1], 1);
        Assert.Equal(7, 树.大关卡最快通关时长[2]);
        环境.经过(1);
        Assert.Equal(1_800_000_000, 树.通用.离线关卡开始时间戳);
    }

    [Fact]
    public void 到了首领面前_异宝又少了一只小怪_还是打首领()
    {
        树.通用.当前战斗关卡 = 11;
        var 主线 = new 主线战斗流程适配器();
        主线.初始化();
        Assert.Equal("11-7", 打(主线, "胜胜胜胜胜胜"));
        // The total shrinks while the adapter already stands on the seventh fight, so the position
        // lies past the new end. It must still count as the boss, and one win leads to 12-1.
        快捷_异宝.调试设置异宝(异宝ID: 2, 1);
        Assert.Equal("12-1", 打(主线, "胜"));
    }

    [Fact]
    public void 掉落每场只结算一次_出了错战斗照样往前()
    {
        int 击败 = 0;
        主线战斗流程适配器.已击败 += _ =>
        {
            击败++;
            throw new InvalidOperationException("成就坏了");
        };
        var 主线 = new 主线战斗流程适配器();
        主线.初始化();
        战斗流程输入 输入 = 主线.获取当前战斗输入();
        主线.提前结算胜利掉落(输入);
        // The drop was already settled early for this input, so the handler runs once in all, and
        // its exception does not stop the advance.
        Assert.Equal(战斗后续行为.继续下一战, 主线.处理战斗结果(new(战斗结束类型.胜利, null, null), 输入));
        Assert.Equal((1, 2), (击败, 主线.当前小关卡));
    }
}
