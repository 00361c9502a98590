/*
 * Presses things twice in quick succession and checks that the second press does not act on
 * whatever the first one brought up. The first two tests load the sample save through 玩了很久, open
 * pages with 打开, and compare the number of open layers (开着几层) or the contents of the save before
 * and after. 界面环境.双击 supplies the double press and sends the second one to the screen position of
 * the first. The last test starts at the entrance screen instead and keeps pressing the place
 * where the start button was.
 */
using System.Numerics;
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>在电脑上，许多人什么都按两下。第二下不会按着刚换上来的东西。</summary>
public sealed class 双击检查
{
    /// <summary>什么都有一些的人，正要看这一页。</summary>
    static 界面环境 玩了很久()
    {
        var 环境 = new 界面环境();
        存档系统.实例!.数据 = 样例存档.建立();
        (快捷_货币.妖晶, 快捷_货币.内力精华) = (1_000_000, 1_000_000);
        存档系统.实例.应用导入后运行时状态(广播数据替换: true, 执行每日重置: false);
        环境.经过(0.5);
        return 环境;
    }

    static T 打开<T>(界面环境 环境, string 页) where T : Behaviour
    {
        UI管理器.创建互斥面板(页);
        环境.经过(0.5);
        return Scene.Find<T>()!;
    }

    /// <summary>
    /// A page counts as one layer, and popups are added on top: a page with one confirm popup over
    /// it gives 2.
    /// </summary>
    static int 开着几层 => Scene.FindAll<点击关闭>().Count + Scene.FindAll<确认弹窗>().Count + (UI管理器.有页开着 ? 1 : 0);

    /// <summary>战斗自己会多给的不算。</summary>
    static string 家当 => $"{快捷_货币.妖晶} {string.Join(',', 快捷_存档.存档.携带的普通技能ID)} {string.Join(',', 快捷_存档.存档.灵兽.灵兽列表.SelectMany(static 兽 => 兽.技能列表))}";

    [Fact]
    public void 打开的都开着_一件东西也没给出去()
    {
        using 界面环境 环境 = 玩了很久();
        string 原有 = 家当;

        foreach (Node 按钮 in UI管理器.UI场景!.Find("中层/按钮")!.Children.Where(static 钮 => 钮.Name != "进入副本按钮")) 双击开一层(按钮);
        foreach (string 页签 in (string[])["1", "2", "4", "5"])
        {
            双击开一层(UI管理器.UI场景!.Find(底栏 + 页签)!);
            Scene.Find<底部按钮>()!.切换到战斗标签();
        }

        灵兽显示脚本 灵兽 = 打开<灵兽显示脚本>(环境, "灵兽界面");
        // Child 0 of both lists is left out; the cells to press start at index 1.
        foreach (Node 格 in 灵兽.灵兽技能.Children.Skip(1).Concat(灵兽.灵兽技能书.Children.Skip(1))) 双击开一层(格);

        技能列表面板 技能 = 打开<技能列表面板>(环境, "技能界面");
        // ToArray fixes the buttons before the first press, because pressing them may change the
        // rows being enumerated. Six rows give at most twelve buttons.
        foreach (Button 按钮 in 技能.Node.GetAllBelow<新技能预制体UI操作>().Where(static 行 => 行.Node.Active).Take(6).SelectMany(static 行 => (Button[])[行.技能详情按钮, 行.技能装备按钮]).ToArray()) 双击开一层(按钮.Node);

        商店UI 商店 = 打开<商店UI>(环境, "商店面板");
        foreach (商店类型 哪家 in Enum.GetValues<商店类型>())
        {
            // The enum value is used as a child index, so 商店类型 must keep the order of the category
            // list.
            环境.按(商店.商店类别列表.Children[(int)哪家]);
            环境.经过(0.5);
            foreach (Node 货 in 商店.商品容器.Children.Where(static 货 => 货.Get<Button>() is { Shown: true, Interactable: true }).Take(12)) 双击开一层(货);
        }
        Assert.Equal(原有, 家当);
        Assert.Empty(环境.错误);

        void 双击开一层(Node 节点)
        {
            int 原来 = 开着几层;
            环境.双击(节点);
            // Exactly one more layer: the original count would mean the second press closed it
            // again, and two more that it opened something else. The path stands on both sides so
            // that a failure names the button.
            Assert.Equal((节点.Path, 原来 + 1), (节点.Path, 开着几层));
            // Only popups are closed here. A page stays open, so the tab loop goes back to the
            // battle tab itself.
            if (UI管理器.最上面的弹层 is { } 弹层) 环境.按(弹层.Node.Children[0].Find("关闭印") ?? 弹层.Node);
        }
    }

    [Fact]
    public void 一下只做一步()
    {
        using 界面环境 环境 = 玩了很久();
        灵兽显示脚本 灵兽 = 打开<灵兽显示脚本>(环境, "灵兽界面");
        环境.双击(灵兽.灵兽锁定按钮.Node);
        Assert.True(快捷_存档.存档.灵兽.灵兽列表[0].是否锁定);
        环境.按(灵兽.灵兽技能.Children[1]);
        环境.双击(Scene.Find<灵兽技能详情面板>()!.遗忘按钮.Node);
        // Forgetting a skill only asks first. Had the second press reached the popup's confirm
        // button, one of the three skills would already be gone.
        Assert.Equal(3, 快捷_存档.存档.灵兽.灵兽列表[0].技能列表.Count);
        环境.双击(Scene.Find<确认弹窗>()!.确定按钮!.Node);
        Assert.Equal((2, 1), (快捷_存档.存档.灵兽.灵兽列表[0].技能列表.Count, 开着几层));

        // 问完一句又问一句，两个「确定」在同一处
        UI管理器.显示确认弹窗("一", static () => UI管理器.显示确认弹窗("二", static () => { }));
        环境.经过(0.1);
        环境.双击(Scene.Find<确认弹窗>()!.确定按钮!.Node);
        Assert.Equal("二", Scene.Find<确认弹窗>()?.消息文本!.Value);
        环境.确定();

        // 买了一件，看得见得到了什么；点在商品外面，不会按着底下的刷新
        商店UI 商店 = 打开<商店UI>(环境, "商店面板");
        环境.按(商店.商品容器.Children[2]);
        环境.双击(Scene.Find<商品详情脚本>()!.购买按钮.Node);
        环境.收下奖励();
        环境.按(商店.商店类别列表.Children[(int)商店类型.妖市商店]);
        环境.按(商店.商品容器.Children[2]);
        // The first press lands outside the goods popup and closes it; the second falls on the
        // same point, where the refresh button now lies open. One layer left means only the shop
        // page remains.
        环境.双击(商店.妖市刷新按钮.Node.WorldPosition);
        Assert.Equal(1, 开着几层);

        // 升级升到头，同一处就换成了突破
        foreach (经脉升级配置 脉 in 经脉升级系统.获取所有经脉升级配置())
            快捷_存档.存档.经脉.已拥有.Single(有 => 有.ID == 脉.ID).等级 = 脉.ID == 1 ? 9 : 10;
        快捷_存档.存档.经脉.更新集合认证码();
        经脉详情 经脉 = 打开<经脉详情>(环境, "经脉界面");
        环境.双击(经脉.升级按钮.Node);
        // Meridian 1 went from 9 to 10, which turned the button into a breakthrough button under
        // the second press. The count of 0 shows that press was not taken; a new double press then
        // gives exactly one.
        Assert.Equal((10, "突 破", 0), (经脉升级系统.获取经脉等级(1), 经脉.升级按钮.Label!.Value, 经脉升级系统.获取组已突破次数(0)));
        环境.双击(经脉.升级按钮.Node);
        Assert.Equal(1, 经脉升级系统.获取组已突破次数(0));
        Assert.Empty(环境.错误);
    }

    [Fact]
    public void 开始游戏_先看见战斗()
    {
        using var 环境 = new 入口环境();
        Screen.Size = new(720, 1080);
        环境.游戏.Pass(0.1);
        Node 开始 = Scene.Find("UI场景/入口/游戏面板/开始游戏按钮")!;
        // The position is read before the press, since the later presses aim at the place and not
        // at the button, which may be gone.
        Vector2 处 = 开始.WorldPosition;
        Input.Press(开始);
        for (int i = 0; i < 10; i++)
        {
            环境.游戏.Pass(0.12);
            Input.PointerDown(处);
            Input.PointerUp(处);
        }
        环境.游戏.Pass(1);
        Assert.NotNull(Scene.Find<底部按钮>());
        Assert.Equal(0, 开着几层);
    }
}
