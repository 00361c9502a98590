/*
 * Shops as a player would: buying several at once, switching shops, buying from, upgrading and
 * refreshing the 妖市, and watching a price come within reach. 页 and 详情 look up the open shop and
 * the detail panel on each use, and 逛 changes the shop shown. The sums are picked so that the
 * money runs out at a known point.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>像玩家那样逛一圈商店。</summary>
public sealed class 商店界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static 商店UI 页 => Scene.Find<商店UI>()!;
    static 商品详情脚本 详情 => Scene.Find<商品详情脚本>()!;

    /// <summary>
    /// Relies on the category buttons standing in the order of the enum values.
    /// </summary>
    void 逛(商店类型 商店) => 环境.按(页.商店类别列表.Children[(int)商店]);

    [Fact]
    public void 写个数买一批_换一家_买走妖市一件_升级再刷新()
    {
        (快捷_货币.妖晶, 快捷_货币.内力精华) = (350, 20);
        快捷_物品.添加物品(物品编号.妖市石, 1);
        UI管理器.创建互斥面板("商店面板");
        环境.经过(0.1);

        环境.按(页.商品容器.Children[2]);
        // The price is 100 and the purse holds 350, so the 9 typed is cut down to 3, leaving 50
        // after the purchase.
        Input.Type(详情.购买数量.数量输入框.Node, "9");
        Assert.Equal(("3", "总价：300 妖晶"), (详情.购买数量.数量输入框.Value, 详情.商品总价文本.Value));
        环境.按(详情.购买按钮.Node);
        环境.收下奖励();
        Assert.Equal((3, "妖晶:50"), (快捷_物品.获取物品数量(物品编号.破限石), 页.当前货币数量文本.Value));
        Assert.False(页.商品容器.Children[^1].Get<Button>()!.Interactable);

        逛(商店类型.神秘商店);
        环境.按(页.商品容器.Children[1]);
        环境.按(详情.购买按钮.Node);
        环境.收下奖励();
        Assert.Equal((1, "技能商店", "内力精华:0", false), (快捷_物品.获取物品数量(物品编号.凡品技能书), 页.商店标题文本.Value, 页.当前货币数量文本.Value, 页.妖晶广告按钮.Active));
        // The first book used up all 20, so the same purchase must now be refused.
        环境.按(页.商品容器.Children[1]);
        环境.按(详情.购买按钮.Node);
        Assert.Equal(["内力精华不足，需要 20"], 环境.提示);

        快捷_货币.妖晶 = 5000;
        逛(商店类型.妖市商店);
        string[] 货 = 货名();
        Assert.Equal(10, 货.Length);
        环境.按(页.商品容器.Children[3]);
        Assert.False(详情.购买数量.Node.Active);
        环境.按(详情.购买按钮.Node);
        环境.收下奖励();
        // Child 0 of the container is not an item, so pressing child 3 buys the item at index 2 of
        // 货, and the rest must keep their order.
        Assert.Equal(货.Where((_, 第几) => 第几 != 2), 货名());

        环境.按(页.妖市升级按钮.Node);
        环境.确定();
        环境.按(页.妖市刷新按钮.Node);
        环境.确定();
        环境.经过(0.1);
        Assert.Equal((10, "妖市等级：2", "妖晶*10"), (货名().Length, 页.妖市等级文本.Value, 页.妖市刷新所需妖晶文本.Value));
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    [Fact]
    public void 看着详情时攒够了_就买得起()
    {
        快捷_货币.内力精华 = 19;
        UI管理器.创建互斥面板("商店面板");
        环境.经过(0.1);
        逛(商店类型.神秘商店);
        环境.按(页.商品容器.Children[1]);
        Assert.True(详情.购买按钮.Grey);
        // Takes 19 to 60, which pays for three at 20 each; the open detail panel must notice by
        // itself.
        快捷_货币.加内力精华(41);
        环境.经过(0.1);
        Assert.Equal((false, "/ 3"), (详情.购买按钮.Grey, 详情.购买数量.上限文本.Value));
    }

    static string[] 货名() => [.. 页.商品容器.Children.Skip(1).Select(static 格 => 格.Get<商品脚本>()!).Select(static 格 => 格.商品名称文本.Value + 格.商品价格文本.Value)];
}
