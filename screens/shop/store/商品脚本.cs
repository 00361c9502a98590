/*
 * Draws one shelf cell with its item, price and discount. The first 显示 turns a shop product into
 * plain values for the second, which takes any reward and price. A null 打开详情 means locked: the
 * cell fades, hides its currency icon and can't be pressed.
 */
using Ink;

namespace 青砚山;

/// <summary>货架上的一格：是什么，多少钱；还没开放的写着到哪一关。</summary>
public sealed class 商品脚本 : Behaviour
{
    /// <summary>还没开放时淡下去。</summary>
    public CanvasGroup 样子 { get; set; } = null!;
    public 物品按钮 格子 { get; set; } = null!;
    public Node 折扣 { get; set; } = null!;
    public Text 折扣文本 { get; set; } = null!;
    public Text 商品名称文本 { get; set; } = null!;
    public Image 商品货币图标 { get; set; } = null!;
    public Text 商品价格文本 { get; set; } = null!;

    public void 显示(商店商品实例 商品, Action 打开详情) => 显示(
        商品.内容(),
        $"{商品.模板.货币类型}",
        商品.已解锁 ? 数值显示工具.格式化(商品.计算总价()) : $"{商品.模板.解锁关卡}关开放",
        商品.已解锁 ? 打开详情 : null,
        商品.折扣百分比);

    /// <param name="打开详情">空着就是还没开放。</param>
    public void 显示(奖励数据 内容, string 货币, string 价格, Action? 打开详情, int 折扣百分比 = 100)
    {
        商品名称文本.Value = 填格子(格子, 内容).名称;
        // The badge appears below 100; 80 shows as "8折".
        折扣.Active = 折扣百分比 < 100;
        折扣文本.Value = $"{折扣百分比 / 10}折";

        bool 已解锁 = 打开详情 != null;
        商品货币图标.Node.Active = 已解锁;
        商品货币图标.Sprite = Resources.Sprite($"图标/货币/{货币}");
        商品价格文本.Value = 价格;
        样子.Alpha = 已解锁 ? 1 : 0.45f;
        // The handler is set even when null, so a cell that is filled again drops its old one.
        Button 按钮 = Node.Get<Button>()!;
        (按钮.Interactable, 按钮.Clicked) = (已解锁, 打开详情);
    }

    /// <summary>只有一个的不写数量。</summary>
    public static 奖励样子 填格子(物品按钮 格子, 奖励数据 一份)
    {
        奖励样子 样子 = 奖励样子.看(一份);
        格子.显示(样子.图标, 样子.品质背景, 数量: 一份.数量 > 1 ? $"x{数值显示工具.格式化(一份.数量)}" : "");
        return 样子;
    }
}
