/*
 * Shows the chosen meridian's bonus and what its next step gives and costs, and carries out that
 * step. The next step is a group breakthrough, a single upgrade, or nothing at the top level. 显示
 * stores the meridian and fills the page; the buttons read that stored value when clicked. They
 * report the result and leave the redraw to the page that calls 显示.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>选中的那条经脉：加了多少，再进一步加多少、要什么。</summary>
public sealed class 经脉详情 : Behaviour
{
    /// <summary>
    /// Must be set through 显示 before a button is used, since the handlers and 组索引 read it.
    /// </summary>
    经脉升级配置 经脉 = null!;

    public Text 经脉名称文本 { get; set; } = null!;
    public Text 经脉等级文本 { get; set; } = null!;
    public Text 经脉属性加成文本 { get; set; } = null!;
    public Text 经脉下级属性加成文本 { get; set; } = null!;
    public Text 经脉升级所需文本 { get; set; } = null!;
    /// <summary>要突破，组里却还有没到的。</summary>
    public Text 还差文本 { get; set; } = null!;
    public Node 材料列表 { get; set; } = null!;
    public Node 圆满印 { get; set; } = null!;
    public Button 升级按钮 { get; set; } = null!;
    public Button 一键升级按钮 { get; set; } = null!;

    int 组索引 => 经脉升级系统.获取经脉组索引(经脉.ID);

    /// <summary>整组都到了，或者这一条正停着等。</summary>
    bool 该突破 => 经脉升级系统.组可以突破(组索引) || 经脉升级系统.等待突破(经脉);

    protected override void OnCreated()
    {
        // 自己到了、别的还没到的，由升级说明要等第几次突破。
        升级按钮.Clicked = () => 告诉玩家(经脉升级系统.组可以突破(组索引)
            ? 经脉升级系统.尝试突破组(组索引, out string 提示)
            : 经脉升级系统.尝试升级经脉(经脉, out 提示), 提示);
        // Upgrades within the whole group, with the shown meridian's ID passed along.
        一键升级按钮.Clicked = () => 告诉玩家(经脉升级系统.尝试自动升级组(组索引, 经脉.ID, out string 提示), 提示);
    }

    static void 告诉玩家(bool 成功, string 提示)
    {
        // Attributes are marked as changed on success alone, while the message appears either way.
        if (成功) 属性变更通知.标记属性变更();
        UI管理器.文本提示(提示);
    }

    public void 显示(经脉升级配置 经脉)
    {
        // Comes first, because 组索引, 该突破 and 加成 below all read this field.
        this.经脉 = 经脉;
        int 等级 = 经脉升级系统.获取经脉等级(经脉.ID), 已突破 = 经脉升级系统.获取组已突破次数(组索引);
        经脉名称文本.Value = 经脉.名称;
        经脉等级文本.Value = $"Lv:{等级}/{经脉升级系统.最大等级}";
        经脉属性加成文本.Value = $"当前加成：{加成(经脉升级系统.获取经脉累计属性加成(经脉))}";
        升级按钮.Label!.Value = 该突破 ? "突 破" : "升 级";
        // If the group can break through, the button depends on whether it can do so now;
        // otherwise on this meridian's own upgrade. The click handler splits the same way.
        升级按钮.Grey = !(经脉升级系统.组可以突破(组索引) ? 经脉升级系统.组可以立即突破(组索引) : 经脉升级系统.经脉可以升级(经脉));
        一键升级按钮.Grey = !经脉升级系统.组可以升级(组索引);
        // Each breakthrough asks for ten more levels: after 2, the group needs level 30. The text
        // names one meridian still short of it and is empty if none is.
        还差文本.Value = 该突破 && 经脉升级系统.突破还差的经脉(组索引, 已突破 + 1) is { } 还差 ? $"整组到 {(已突破 + 1) * 10} 级，{还差.名称}还差一些" : "";
        // Tested before the top level, so a meridian at its maximum can still show a due
        // breakthrough.
        if (该突破)
        {
            // This is the increase the breakthrough adds, whereas the upgrade branch shows the new
            // total at the next level with the same breakthrough count.
            经脉下级属性加成文本.Value = $"突破加成：{加成(经脉.计算突破属性增量(已突破 + 1))}";
            经脉升级所需文本.Value = "突破所需：";
            刷新升级材料(经脉升级系统.获取突破每色消耗(已突破 + 1));
        }
        else if (等级 < 经脉升级系统.最大等级)
        {
            经脉下级属性加成文本.Value = $"下级加成：{加成(经脉.计算累计属性加成(等级 + 1, 已突破))}";
            经脉升级所需文本.Value = "升级所需：";
            刷新升级材料(经脉.获取升级消耗(等级 + 1));
        }
        else
        {
            经脉下级属性加成文本.Value = "下级加成：已满级";
            经脉升级所需文本.Value = "";
            // An empty cost hides the material cells and brings up 圆满印.
            刷新升级材料([]);
        }
    }

    string 加成(float 数值) => $"{经脉.属性类型} +{经脉.格式化属性值(数值)}";

    void 刷新升级材料(Dictionary<经脉颜色, int> 消耗)
    {
        圆满印.Active = 消耗.Count == 0;
        foreach ((int 第几, Node 格) in 材料列表.Children.Index())
        {
            // Cells pair with costs by position, and spare cells are hidden.
            格.Active = 第几 < 消耗.Count;
            if (!格.Active) continue;
            (经脉颜色 颜色, int 需要) = 消耗.ElementAt(第几);
            // Each colour maps to an item, whose owned amount is compared with the need to choose
            // the text colour.
            int 物品ID = 经脉升级系统.获取经脉物品ID(颜色), 拥有 = 快捷_物品.获取物品数量(物品ID);
            格.Get<物品按钮>()!.显示物品(快捷_物品.获取物品配置(物品ID)!);
            Text 数量 = 格.Find<Text>("数量")!;
            (数量.Value, 数量.Color) = ($"{数值显示工具.格式化(拥有)}/{需要}", 拥有 >= 需要 ? 色板.字 : 色板.朱亮);
        }
    }
}
