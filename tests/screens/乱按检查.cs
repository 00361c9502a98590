/*
 * Presses thousands of random controls and checks that nothing piles up, no text is spoiled, the
 * save stays intact and the main battle goes on. 乱按 does the pressing and gathers bad text in 坏字,
 * while 现状 closes everything and measures nodes and memory. The seed is fixed, so the choice of
 * presses is drawn from the same random sequence on each run.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>有人闭着眼睛按了一个钟头。</summary>
public sealed class 乱按检查
{
    [Fact]
    public void 随便开随便关_什么也不攒下_存档完好_主线还打着()
    {
        using var 环境 = new 界面环境();
        var 骰 = new Random(20);
        // 什么都开放了，也什么都买得起。
        环境.存档.已验证最高通关大关卡 = 200;
        环境.存档.货币.铜币 = 环境.存档.货币.妖晶 = 环境.存档.货币.异宝碎片 = 环境.存档.货币.内力精华 = 10_000_000;
        // These 300 presses come before the first measurement, so that whatever is created on
        // first use is not counted as growth.
        乱按(环境, 骰, 300);
        (int 节点, long 内存) 起初 = 现状(环境);
        乱按(环境, 骰, 3000);
        (int 节点, long 内存) 后来 = 现状(环境);

        Assert.True(环境.游戏.Errors.Length == 0, string.Join('\n', 环境.游戏.Errors.Distinct()));
        Assert.True(坏字.Count == 0, string.Join('\n', 坏字));
        Assert.Equal(起初.节点, 后来.节点);
        Assert.InRange(后来.内存, 0, 起初.内存 + 8_000_000);
        存档核对.完好();
        Assert.Equal((true, false, 1.0), (环境.流程.是否正在通用战斗流程, 战斗场景载入.实例!.借出中, Clock.Scale));
    }

    readonly HashSet<string> 坏字 = [];

    void 乱按(界面环境 环境, Random 骰, int 次数)
    {
        for (int i = 0; i < 次数; i++)
        {
            // 撤回隐私同意会真的退出游戏。
            Control[] 各处 = [.. Scene.FindAll<Control>().Where(static 处 => 处.Shown && 处.Node.Name != "撤回隐私同意按钮")];
            if (骰.Next(4) == 0) 环境.按空处();
            else
            {
                Node 处 = 各处[骰.Next(各处.Length)].Node;
                try { if (骰.Next(5) == 0) 环境.双击(处); else 环境.按(处); }
                catch (InvalidOperationException) { } // 被别的盖着，玩家也按不到
            }
            if (i % 10 == 0) 坏字.UnionWith(面板检查.写坏的字(UI管理器.UI场景!));
            if (骰.Next(10) == 0) 环境.经过(1);
        }
    }

    /// <summary>全部关掉以后还剩多少。</summary>
    static (int 节点, long 内存) 现状(界面环境 环境)
    {
        UI管理器.关闭所有确认弹窗();
        if (UI管理器.是否已打开UI("妖族圣地")) UI管理器.关闭UI("妖族圣地");
        // The number of layers is read once and counted down, so the loop ends even if a press
        // closes nothing.
        for (int 层 = Scene.FindAll<点击关闭>().Count; 层 > 0; 层--) 环境.按空处();
        Scene.Find<底部按钮>()!.切换到战斗标签();
        环境.经过(3);
        return (Scene.Roots.Sum(数节点), GC.GetTotalMemory(forceFullCollection: true));
    }

    /// <summary>战斗自己打着，随时会飘起一句话，亮起一个红点。</summary>
    static int 数节点(Node 节点) => 节点.Name is "战斗" or "文本提示" or "红点" ? 0 : 1 + 节点.Children.Sum(数节点);
}
