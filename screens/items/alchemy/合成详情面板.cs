/*
 * Shows one recipe's materials against what the player holds and crafts the chosen number. 数量控制
 * owns the quantity: its 改了 callback redraws the materials, and OnUpdate sets it again when
 * holdings differ from the 持有 snapshot. On closing, the chosen quantity goes back to the caller.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一份配方：要什么、有多少，挑个数做。做成了自己关上。</summary>
public sealed class 合成详情面板 : Behaviour
{
    合成配方 当前选中配方 = null!;
    long[] 持有 = [];

    public Text 丹药名称 { get; set; } = null!;
    public Node 当前详情材料容器 { get; set; } = null!;
    public 数量选择 数量控制 { get; set; } = null!;
    public Button 炼制按钮 { get; set; } = null!;

    /// <param name="关上了">带着挑好的数量。</param>
    public static void 打开(合成配方 配方, int 数量, Action<int> 关上了)
    {
        合成详情面板? 面板 = null;
        // The lambda reads 面板 only at closing time, after this assignment has finished, which is
        // why the variable is declared beforehand.
        面板 = UI管理器.创建叠加点击关闭面板("预制体/物品/物品合成/合成详情面板", 回调: () => 关上了(面板!.数量控制.数量))?.Get<合成详情面板>();
        面板?.初始化(配方, 数量);
    }

    void 初始化(合成配方 配方, int 数量)
    {
        当前选中配方 = 配方;
        丹药名称.Value = 快捷_物品.获取物品配置(配方.产出ID)!.名称;
        炼制按钮.Label!.Value = 配方.做法;
        炼制按钮.Clicked = () =>
        {
            if (物品合成系统.执行批量合成(配方, 数量控制.数量)) 点击关闭.关上(Node);
        };
        // Attached before 设置 so that the first quantity change already reaches the redraw.
        数量控制.改了 = 刷新详情材料;
        数量控制.设置(数量, 物品合成系统.计算可合成上限(配方));
    }

    protected override void OnUpdate()
    {
        if (!持有.SequenceEqual(当前选中配方.各项消耗.Select(static 项 => 项.持有))) 数量控制.设置(数量控制.数量, 物品合成系统.计算可合成上限(当前选中配方));
    }

    void 刷新详情材料()
    {
        // The snapshot is taken together with the redraw, so OnUpdate compares against exactly
        // what the rows were built from.
        持有 = [.. 当前选中配方.各项消耗.Select(static 项 => 项.持有)];
        炼制按钮.Grey = 数量控制.上限 == 0;
        当前详情材料容器.铺开(当前选中配方.各项消耗, (行, 项) =>
        {
            奖励样子 样子 = 奖励样子.看(new(项.类型, 0, 项.物品ID));
            行.Find<Image>("品质框")!.Sprite = 样子.品质背景 ?? 游戏图标.获取品质背景(品质.凡品);
            行.Find<Image>("品质框/物品图标")!.Sprite = 样子.图标;
            行.Find<Text>("物品名称")!.Value = 样子.名称;
            // The need scales with the quantity: 3 per batch and 5 batches ask for 15.
            long 要 = 项.数量 * 数量控制.数量;
            行.Find<Text>("物品数量文本")!.Value = (项.持有 >= 要 ? 色板.墨 : 色板.词缀[4]).写(数值显示工具.格式化(项.持有)) + "/" + 数值显示工具.格式化(要);
            行.Get<Button>()!.Clicked = () =>
            {
                if (快捷_物品.获取物品配置(项.物品ID) is { } 材料) 物品详细面板.打开(材料, 允许背包交互: false);
            };
        });
    }
}
