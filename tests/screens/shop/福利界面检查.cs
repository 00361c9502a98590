/*
 * Claims the welfare rewards the way a player does: sign-in, the privilege card, limited
 * purchases, login rewards and VIP gifts. Each case enters from the side bar, presses through the
 * panels, accepts the reward popups and compares item counts and 妖晶 with exact sums. 有 counts an
 * item, 亮着 tells whether a side button shows its red dot, and 页 finds a node among the activity
 * pages.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>像玩家那样把福利领一遍。</summary>
public sealed class 福利界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static int 有(int 物品ID) => 快捷_物品.获取物品数量(物品ID);

    static bool 亮着(string 侧钮) => UI管理器.UI场景!.Find($"{侧栏}{侧钮}/红点")!.Active;

    static Node 页(string 路径) => Scene.Find<活动面板>()!.Node.Find("页面列表/" + 路径)!;

    [Fact]
    public void 签到_看广告再领_领第一档_买月卡_买一件限购()
    {
        快捷_货币.妖晶 = 5000;
        环境.按(侧栏 + "活动按钮");
        环境.按(页("每日签到页面/每日签到/签到按钮"));
        环境.收下奖励();
        环境.按(页("每日签到页面/每日签到/广告再领一次按钮"));
        环境.确定();
        // The advertisement takes time to play, and its reward popup comes after it.
        环境.经过(2);
        环境.收下奖励();
        环境.按(Scene.Find<活动签到面板>()!.累计奖励列表.Children[1].Find("签到按钮")!);
        环境.收下奖励();
        Assert.Equal((4, 4 + 3, 5300), (有(物品编号.圣地门票), 有(物品编号.神迹加速卷), 快捷_货币.妖晶));

        环境.按(Scene.Find<活动面板>()!.每日特权按钮.Node);
        环境.按(Scene.Find<特权卡页>()!.价格按钮.Node);
        环境.确定();
        环境.按(Scene.Find<特权卡页>()!.领取按钮.Node);
        环境.收下奖励();
        // The card costs 3280 and its first daily claim returns 150, so 5300 becomes 2170.
        Assert.Equal((6, 5300 - 3280 + 150), (有(物品编号.圣地门票), 快捷_货币.妖晶));

        环境.按(Scene.Find<活动面板>()!.Node.Find("切换列表/限购商店按钮")!);
        环境.按(Scene.Find<限购商店面板>()!.永久按钮.Node);
        Node 神速 = Scene.Find<限购商店面板>()!.商品列表.Children[1].Find("购买按钮")!;
        环境.按(神速);
        环境.确定();
        环境.收下奖励();
        // The one-time item costs 1200, which leaves 970, and its button must then be locked.
        Assert.Equal((false, 5300 - 3280 + 150 - 1200), (神速.Get<Button>()!.Interactable, 快捷_货币.妖晶));

        环境.按空处();
        // The red dots are not refreshed at once, so some time passes before they are read.
        环境.经过(1.1);
        Assert.False(亮着("活动按钮"));
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    [Fact]
    public void 看过永久限购再回来_摆着的和买到的都是每日的()
    {
        环境.按(侧栏 + "活动按钮");
        环境.按(Scene.Find<活动面板>()!.Node.Find("切换列表/限购商店按钮")!);
        环境.按(Scene.Find<限购商店面板>()!.永久按钮.Node);
        环境.按(Scene.Find<活动面板>()!.每日签到按钮.Node);
        环境.按(Scene.Find<活动面板>()!.Node.Find("切换列表/限购商店按钮")!);
        // Looked up again after coming back. The daily tab must be the one switched on, and the
        // rows shown must match the number of daily goods, with none left over from the permanent
        // list.
        限购商店面板 商店 = Scene.Find<限购商店面板>()!;
        Assert.Equal((true, false, 限购商店系统.每日商品.Count), (商店.每日按钮.On, 商店.永久按钮.On, 商店.商品列表.Children.Count(static 行 => 行.Active)));
    }

    [Fact]
    public void 登录奖励从第一天看起_换一天看时广告照样发原来那天()
    {
        环境.存档.成就.累计登录天数 = 2;
        环境.存档.登录奖励已领取[0] = true;
        // The claimed flags were changed directly, so their code has to be renewed to match.
        环境.存档.更新登录奖励认证码();
        环境.按(侧栏 + "登录奖励按钮");
        登录奖励面板 面板 = Scene.Find<登录奖励面板>()!;
        Assert.Equal("已领取", 面板.普通领取按钮.Label!.Value);
        环境.按(面板.天数选择.Children[1]);
        环境.按(面板.广告领取按钮.Node);
        环境.确定();
        // Moves to the fifth day while the advertisement for the second is still playing. The
        // reward must follow the day it was started for, and not the one on view.
        环境.按(面板.天数选择.Children[4]);
        Assert.Equal("未解锁", 面板.普通领取按钮.Label!.Value);
        环境.经过(2);
        环境.收下奖励();
        Assert.Equal((5, 5, 0), (有(物品编号.破限石), 有(物品编号.圣地门票), 有(物品编号.超级兽决)));

        环境.按(面板.天数选择.Children[1]);
        // The plain reward is separate from the advertised one: it adds one 破限石 to the five. With
        // both days claimed, the red dot goes out.
        环境.按(面板.普通领取按钮.Node);
        环境.收下奖励();
        环境.按空处();
        环境.经过(1.1);
        Assert.Equal((6, false), (有(物品编号.破限石), 亮着("登录奖励按钮")));
        存档核对.完好();
    }

    [Fact]
    public void VIP福利按等级领_翻看别的等级不改变领到的()
    {
        环境.存档.通用.VIP经验 = 10;
        环境.按(侧栏 + "VIP福利按钮");
        VIP面板 面板 = Scene.Find<VIP面板>()!;
        Input.Hold(面板.VIP特权文本.Node);
        // Swiping and the next button both move the text to other levels, yet the claim must still
        // pay for the player's own level.
        Input.Slide(new(-200, 0));
        Input.LetGo();
        环境.按(面板.下一级按钮.Node);
        Assert.Equal("炼妖大师 特权:", 面板.VIP特权等级标题.Value);
        环境.按(面板.领取每日奖励按钮.Node);
        环境.收下奖励();
        Assert.Equal((3, 50, false), (有(物品编号.圣地门票), 有(物品编号.强化石), 面板.领取每日奖励按钮.Interactable));
    }

    [Theory]
    [InlineData("登录奖励按钮")]
    [InlineData("VIP福利按钮")]
    public void 还没领的物品_点开说哪里还有(string 按钮)
    {
        环境.按(侧栏 + 按钮);
        // Pressing the last item of the reward grid opens its details, where the sources must name
        // the shop.
        环境.按(Scene.Find<奖励格组>()!.Node.Children[^1]);
        Assert.Contains("商店", Scene.Find<物品详细面板>()!.物品来源文本.Value);
    }
}
