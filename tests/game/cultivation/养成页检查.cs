/*
 * Presses through the meridian and miracle pages as a player would, then compares the save, the
 * item counts and the texts on screen. Each test gets a fresh environment, and 底栏 and 侧栏 are path
 * prefixes taken from 界面环境. Time moves only when the environment is told to, so the length of a
 * hold is exact.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>像玩家那样打通经脉、升级神迹。</summary>
public sealed class 养成页检查 : IDisposable
{
    const string 经脉图 = "中层/经脉面板/面板/经脉图/";

    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static string 文(string 路径) => UI管理器.UI场景!.Find<Text>(路径)!.Value;

    [Fact]
    public void 点图上的穴位或旁边的牌子_升的就是那一条()
    {
        (环境.存档.已验证最高通关大关卡, 环境.存档.已迁移验证通关进度) = (10, true);
        // The highest stage was written directly, so the code that covers the clear records is
        // made again before the pages read them.
        环境.存档.更新最快通关时长认证码();
        for (int 命魂 = 物品编号.白色命魂; 命魂 <= 物品编号.红色命魂; 命魂++) 快捷_物品.添加物品(命魂, 2);
        环境.按(底栏 + "4");

        环境.按(经脉图 + "经脉背景图/第一组/3");
        Assert.Equal("冲血脉", 文(经脉图 + "当前组属性面板/纸/经脉名称文本"));
        环境.按(经脉图 + "当前组属性面板/升级按钮");
        Assert.Equal(1, 经脉升级系统.获取经脉等级(3));
        Assert.Equal("当前加成：物理攻击百分比 +1%", 文(经脉图 + "当前组属性面板/纸/经脉属性加成文本"));

        环境.按(经脉图 + "切换/七玄神脉按钮");
        环境.按(经脉图 + "经脉背景图/经脉列表/2");
        // Place 2 in the second group's list is meridian 12, as the next check shows; list places
        // and IDs differ there.
        环境.按(经脉图 + "当前组属性面板/一键升级按钮");
        Assert.Equal(1, 经脉升级系统.获取经脉等级(12));
        Assert.Equal("+100", 文(经脉图 + "经脉背景图/经脉列表/2/经脉加成文本"));

        环境.按(经脉图 + "切换/八正灵脉按钮");
        Assert.Equal("冲血脉", 文(经脉图 + "当前组属性面板/纸/经脉名称文本"));
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    [Fact]
    public void 轻点用一张加速卷_按住接着用_滑开不用_看广告得四张()
    {
        神迹数据 神迹 = 环境.存档.神迹;
        神迹.等级 = 20;
        快捷_货币.神迹能量 = 神迹.获取升级所需能量();
        快捷_物品.添加物品(物品编号.神迹加速卷, 10);
        环境.按(侧栏 + "神迹按钮");
        神迹面板 面板 = Scene.Find<神迹面板>()!;

        环境.按(面板.升级按钮.Node);
        Assert.Equal((true, 0, false), (神迹.正在升级, 快捷_货币.神迹能量, 面板.升级按钮.Interactable));
        环境.按(面板.加速按钮.Node);
        Assert.Equal(9, 还有());

        // Sliding off after 0.3 s cancels both the tap and the repeat: a further second of holding
        // leaves the count at 9.
        Input.Hold(面板.加速按钮.Node);
        环境.经过(0.3);
        Input.Slide(new(0, 300));
        环境.经过(1);
        Input.LetGo();
        Assert.Equal(9, 还有());

        // Holding for 1.2 s uses two cards, 9 to 7, and the second after release uses none.
        Input.Hold(面板.加速按钮.Node);
        环境.经过(1.2);
        Input.LetGo();
        环境.经过(1);
        Assert.Equal(7, 还有());

        环境.按(面板.Node.Find("加速卷框/广告获取加速卷按钮")!);
        环境.确定();
        环境.经过(2);
        Assert.Equal(11, 还有());
        Assert.Empty(环境.游戏.Errors);

        static int 还有() => 快捷_物品.获取物品数量(物品编号.神迹加速卷);
    }
}
