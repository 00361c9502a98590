/*
 * Lists the entries of 各难度 as rows, with the ticket count and the state of the extra choice above
 * them.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>圣地的门口：十处圣地，付一张门票进去，或者把走通过的扫荡一遍。</summary>
public sealed class 妖族圣地难度选择面板 : 常新面板
{
    public ScrollView 难度列表 { get; set; } = null!;
    public Text 圣地门票数量文本 { get; set; } = null!;
    public Button 额外选择按钮 { get; set; } = null!;

    protected override void OnFirstFrame()
    {
        刷新显示();
        int 走通几处 = 各难度.Count(static 圣地 => 妖族圣地副本系统.已通关(圣地.难度));
        // Needs the rows that 刷新显示 has just laid out. With 3 cleared it scrolls to child 4, and
        // the index stops at 各难度.Count.
        难度列表.Show(难度列表.Content!.Children[Math.Min(走通几处 + 1, 各难度.Count)]);
    }

    protected override void 刷新显示()
    {
        圣地门票数量文本.Value = $"圣地门票：{快捷_物品.获取物品数量(物品编号.圣地门票)}";
        额外选择按钮.Label!.Value = 广告奖励系统.妖族圣地四选一已激活 ? "已激活" : "额外选择";
        难度列表.Content!.铺开(各难度, static (行, 圣地) => 行.Get<圣地难度项>()!.显示(圣地));
    }
}
