/*
 * Shows one meridian's name, level, attribute and total bonus on a card, with a red dot when
 * something can be done.
 */
using Ink;

namespace 青砚山;

/// <summary>图旁的牌子：一条经脉叫什么，几级了，加了多少。</summary>
public sealed class 经脉牌 : Behaviour
{
    public Text 经脉名称文本 { get; set; } = null!;
    public Text 经脉等级文本 { get; set; } = null!;
    public Text 经脉属性文本 { get; set; } = null!;
    public Text 经脉加成文本 { get; set; } = null!;

    public void 显示(经脉升级配置 经脉, bool 选中, bool 有事可做)
    {
        // Set silently, so redrawing the cards does not count as a click.
        Node.Get<Toggle>()!.SetSilently(选中);
        经脉名称文本.Value = 经脉.名称;
        // The pattern binds 等级 below the maximum; otherwise the text is 满级.
        经脉等级文本.Value = 经脉升级系统.获取经脉等级(经脉.ID) is < 经脉升级系统.最大等级 and var 等级 ? $"{等级}级" : "满级";
        经脉属性文本.Value = $"{经脉.属性类型}";
        经脉加成文本.Value = $"+{经脉.格式化属性值(经脉升级系统.获取经脉累计属性加成(经脉))}";
        红点UI工具.显示(Node, 有事可做, 偏移: new(14, 14));
    }
}
