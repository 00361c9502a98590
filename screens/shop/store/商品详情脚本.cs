/*
 * Shows one product and lets the player choose how many portions to buy. 打开 creates the panel,
 * stores what the shop passed in, fills the texts and caps the amount; a changed amount runs
 * 刷新价格文本. Paying is left to the shop's callback. OnUpdate renews the cap when the balance moves.
 */
using Ink;
using 青砚山.界面;
using static 青砚山.数值显示工具;

namespace 青砚山;

/// <summary>一种商品细看，挑好几份再买。卖什么、什么价，由打开它的商店说。</summary>
public sealed class 商品详情脚本 : Behaviour
{
    /// <summary>
    /// One portion may hold several pieces; the chosen number multiplies it.
    /// </summary>
    奖励数据 一份 = null!;
    long 价格;
    /// <summary>
    /// A function rather than a number, so that income earned meanwhile counts.
    /// </summary>
    Func<long> 余额 = static () => 0;
    string 货币 = "";
    改动哨 余额改动;

    public Text 商品名称文本 { get; set; } = null!;
    public 物品按钮 商品背景图 { get; set; } = null!;
    public Text 商品品质文本 { get; set; } = null!;
    public Text 商品来源文本 { get; set; } = null!;
    public Text 商品介绍文本 { get; set; } = null!;
    public 数量选择 购买数量 { get; set; } = null!;
    /// <summary>有的商店不卖太多，由它写上。</summary>
    public Text 一次最多文本 { get; set; } = null!;
    public Text 商品单价文本 { get; set; } = null!;
    public Text 商品总价文本 { get; set; } = null!;
    public Button 购买按钮 { get; set; } = null!;

    /// <summary>买了也开着，还能再买几份。</summary>
    public bool 接着挑 { get; set; }

    /// <param name="价格">一份的。</param>
    /// <param name="整件卖">只有这一份，不用挑数量；单价按个算。</param>
    /// <param name="购买">玩家要买几份；这时详情已经关上，除非说了买完接着挑。</param>
    /// <param name="自己的说法">同一样东西，有的商店另有介绍。</param>
    public static 商品详情脚本? 打开(奖励数据 一份, long 价格, string 货币, Func<long> 余额, bool 整件卖, Action<int> 购买, (品质 品质, string 介绍)? 自己的说法 = null)
    {
        if (UI管理器.创建叠加点击关闭面板("预制体/商店/商品详情")?.Get<商品详情脚本>() is not { } 详情) return null;
        (详情.一份, 详情.价格, 详情.货币, 详情.余额) = (一份, 价格, 货币, 余额);
        详情.更新商品详情显示(自己的说法);
        // A lot sold whole shows the price per piece: 300 for 4 pieces gives 75.00. Otherwise this
        // is the price of one portion.
        详情.商品单价文本.Value = $"单价：{(整件卖 ? $"{(double)价格 / 一份.数量:0.00}" : 格式化(价格))} {货币}";
        // Has to come before 照着余额, which reads this flag to hold a whole lot at one.
        详情.购买数量.Node.Active = !整件卖;
        详情.购买数量.改了 = 详情.刷新价格文本;
        详情.照着余额();
        详情.购买按钮.Clicked = () =>
        {
            if (!详情.接着挑) 点击关闭.关上(详情.Node);
            购买(详情.购买数量.数量);
        };
        return 详情;
    }

    /// <summary>看着的时候，战斗也在进账。</summary>
    protected override void OnUpdate()
    {
        if (余额改动.变了(余额())) 照着余额();
    }

    /// <summary>
    /// The cap is what the balance can pay for: 1000 at 300 each gives 3. A balance of 100 gives 0,
    /// which is raised to 1, and the buy button turns grey instead. 价格 is a divisor here, so it
    /// must not be zero.
    /// </summary>
    void 照着余额() => 购买数量.设置(购买数量.数量, 购买数量.Node.Active ? (int)Math.Clamp(余额() / 价格, 1, int.MaxValue) : 1);

    void 更新商品详情显示((品质 品质, string 介绍)? 自己的说法)
    {
        奖励样子 样子 = 奖励样子.看(一份);
        物品类? 物品 = 一份.奖励类型 == 奖励.物品 ? 快捷_物品.获取物品配置(一份.ID) : null;
        技能基类? 技能 = 一份.奖励类型 == 奖励.人物技能书 ? 技能表.查找(一份.ID) : null;
        // The shop's own quality wins, then the item's, then the skill's; 凡品 is left for the rest.
        品质 品质 = 自己的说法?.品质 ?? 物品?.品质 ?? 技能?.技能品质 ?? 品质.凡品;
        string 种类 = 物品 != null ? "物品" : 技能 != null ? "技能" : "货币";
        商品名称文本.Value = 样子.名称;
        (商品品质文本.Value, 商品品质文本.Color) = ($"{品质} {种类}", 品质字色.返回品质字体颜色(品质));
        商品来源文本.Value = 物品?.来源说明 ?? "";
        商品介绍文本.Value = 自己的说法?.介绍 ?? 样子.介绍 ?? "用于升级技能的通用碎片材料。";
    }

    void 刷新价格文本()
    {
        int 份数 = 购买数量.数量;
        商品脚本.填格子(商品背景图, new(一份.奖励类型, 一份.数量 * 份数, 一份.ID));
        商品总价文本.Value = $"总价：{格式化(价格 * 份数)} {货币}";
        // Compares the whole total with the live balance; being exactly equal is enough to buy.
        购买按钮.Grey = 价格 * 份数 > 余额();
        商品总价文本.Color = 购买按钮.Grey ? 色板.朱亮 : 色板.金字;
    }
}
