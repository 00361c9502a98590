/*
 * Sells goods for minigame points. Showing the page handles undelivered purchases, then asks for
 * the balance. A purchase goes from the detail panel through a confirmation to 购买商品, and the
 * server's reply updates the balance. 正忙 blocks new purchases while either exchange is running.
 */
using Ink;

namespace 青砚山;

/// <summary>猜词得来的积分在这里花。每次打开先补发上回没领到的。</summary>
public sealed class 小游戏积分商店 : Behaviour
{
    bool 正忙;
    int 当前积分余额;

    public Text 余额文本 { get; set; } = null!;
    public Text 状态文本 { get; set; } = null!;
    public Node 商品容器 { get; set; } = null!;

    public static void 打开()
    {
        if (云存档Api客户端.会话 is { 有效: true }) UI管理器.创建点击关闭面板("预制体/小游戏/小游戏积分商店面板");
        else UI管理器.文本提示("请先完成小游戏登录");
    }

    protected override void OnCreated()
    {
        商品容器.铺开(小游戏积分商品配置.商品目录, (格, 商品) =>
        {
            商品脚本 卡 = 格.Get<商品脚本>()!;
            卡.显示(商品.内容(), "广告积分", $"{商品.Cost}", () => 打开商品详情(商品));
            卡.商品名称文本.Value = 商品.Name;
        });
        更新余额(0);
    }

    protected override void OnShown() => Run(刷新商店());

    IEnumerator<Wait> 刷新商店()
    {
        正忙 = true;
        yield return Wait.For(小游戏积分购买.处理待发放购买());
        yield return Wait.For(猜词小游戏Api客户端.获取小游戏积分余额((答, 错误) =>
        {
            if (答 != null) 更新余额(答.balance);
            状态文本.Value = 答 != null ? "积分余额已同步" : 错误 ?? "积分余额读取失败";
        }));
        正忙 = false;
    }

    void 更新余额(int 余额)
    {
        // A negative balance is shown and used as 0.
        当前积分余额 = Math.Max(0, 余额);
        余额文本.Value = $"小游戏积分：{当前积分余额}";
    }

    void 打开商品详情(小游戏积分商品配置 商品)
    {
        // The balance is passed as a function, so the detail panel can read the current value
        // after each purchase.
        if (正忙 || 商品详情脚本.打开(商品.内容(), 商品.Cost, "积分", () => 当前积分余额, 整件卖: false, 份数 => 点击购买(商品, 份数),
            商品.ItemId == 0 ? (品质.仙品, "用于提升技能的珍贵修炼资源。") : null) is not { } 详情) return;
        详情.接着挑 = true;
        详情.商品名称文本.Value = 商品.Name;
        详情.一次最多文本.Node.Active = true;
        详情.一次最多文本.Value = $"一次最多{小游戏积分商品配置.最大批量购买数量}份";
    }

    void 点击购买(小游戏积分商品配置 商品, int 份数)
    {
        if (正忙)
        {
            UI管理器.文本提示(状态文本.Value);
            return;
        }
        // A count of 0 becomes 1, and one above the batch limit becomes that limit.
        份数 = Math.Clamp(份数, 1, 小游戏积分商品配置.最大批量购买数量);
        // The casts to long keep price or quantity times count from overflowing an int.
        UI管理器.显示确认弹窗($"是否使用 {(long)商品.Cost * 份数} 小游戏积分兑换 {商品.Name} x{(long)商品.Quantity * 份数}？", () =>
        {
            // The page may have closed or become busy while the question was open, so both are
            // checked again.
            if (!Node.IsAlive()) UI管理器.文本提示("商店已关闭，未提交购买");
            else if (!正忙) 购买商品(商品, 份数);
        }, 标题: "确认操作");
    }

    /// <summary>积分扣了就一定要发到：关掉商店也不停下。</summary>
    void 购买商品(小游戏积分商品配置 商品, int 份数)
    {
        正忙 = true;
        状态文本.Value = "正在向服务器购买...";
        小游戏积分购买.购买(商品, 份数, (购买, 所得, 话) =>
        {
            // The reward or message is shown before the alive check, so the player learns the
            // outcome even after closing the shop; just the page's own state is skipped.
            if (所得 != null) UI管理器.显示奖励面板([所得]);
            else UI管理器.文本提示(话); // 详情还盖着下面那一行
            if (!Node.IsAlive()) return;
            正忙 = false;
            状态文本.Value = 话;
            if (购买 != null) 更新余额(购买.balance);
        });
    }
}
