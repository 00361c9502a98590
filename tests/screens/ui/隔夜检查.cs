/*
 * Keeps a panel open across a simulated midnight and checks that its text changes by itself. Each
 * test uses up or records something for the day, opens the panel, and hands 过零点 the expected text
 * before and after.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>页面开着过了零点，不用关掉再开。</summary>
public sealed class 隔夜检查 : IDisposable
{
    const string 昨天 = "2020-01-01";

    readonly 界面环境 环境 = new();

    public 隔夜检查()
    {
        环境.存档.通关到(100);
        环境.经过(3);
    }

    public void Dispose() => 环境.Dispose();

    void 进副本(string 哪个)
    {
        环境.从菜单打开($"{哪个}副本按钮");
    }

    /// <summary>
    /// 写着 is a function so that the text is read anew on both sides of the reset. Midnight is made
    /// by dating the stored records to a past day and then running the daily check.
    /// </summary>
    void 过零点(string 之前, string 之后, Func<string> 写着)
    {
        环境.经过(1.1);
        Assert.Equal(之前, 写着());
        环境.存档.通用.上次每日重置日期 = 环境.存档.太虚古妖.记录日期 = 环境.存档.限购商店.每日购买日期 = 昨天;
        存档系统.实例!.检查每日重置();
        环境.经过(1.1);
        Assert.Equal(之后, 写着());
    }

    [Fact]
    public void 试炼之地的次数()
    {
        环境.存档.试炼之地.标记通关(试炼之地副本类型.妖森腹地, 难度: 4);
        进副本("试炼之地");
        试炼卡 卡 = Scene.Find<试炼卡>()!;
        过零点("挑战次数:2/3", "挑战次数:3/3", () => 卡.挑战次数文本.Value);
    }

    [Fact]
    public void 太虚古妖当天的成绩()
    {
        太虚古妖管理器.更新战斗数据(5e9, 5);
        进副本("太虚古妖");
        过零点("当日最高伤害：50亿\n当日最高血量阶段：5", "当日最高伤害：0\n当日最高血量阶段：0", () => Scene.Find<太虚古妖面板UI脚本>()!.今日最高文本.Value);
    }

    [Fact]
    public void 每日限购()
    {
        快捷_货币.妖晶 = 1000;
        Assert.True(限购商店系统.购买(每日: true, 0));
        环境.按(侧栏 + "活动按钮");
        环境.按(Scene.Find<活动面板>()!.Node.Find("切换列表/限购商店按钮")!);
        过零点("每日限购:1/5", "每日限购:0/5", () => Scene.Find<限购商店面板>()!.商品列表.Children[1].Get<限购商品行>()!.限购次数文本.Value);
    }
}
