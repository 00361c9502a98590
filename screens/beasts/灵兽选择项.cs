/*
 * Fills one entry of the pet list and passes the pet's ID on when its toggle is switched on.
 */
using Ink;

namespace 青砚山;

/// <summary>灵兽列表里的一只。</summary>
public sealed class 灵兽选择项 : Behaviour
{
    public Image 灵兽图标 { get; set; } = null!;
    public Text 灵兽名称文本 { get; set; } = null!;
    public Text 灵兽技能数量文本 { get; set; } = null!;
    public Node 灵兽是否出战 { get; set; } = null!;
    public Node 是否上锁 { get; set; } = null!;

    public void 显示(灵兽基类 灵兽, bool 选中, Action<int> 选择)
    {
        int 灵兽ID = 灵兽.灵兽ID;
        灵兽图标.Sprite = 灵兽显示.加载灵兽图标(灵兽);
        灵兽名称文本.Value = 灵兽.灵兽名称 ?? "";
        灵兽技能数量文本.Value = $"技能数量：{灵兽.获取有效技能列表().Count}";
        灵兽是否出战.Active = 灵兽.是否出战;
        是否上锁.Active = 灵兽.是否锁定;
        Toggle 开关 = Node.Get<Toggle>()!;
        开关.打开时(() => 选择(灵兽ID));
        // Marks the shown pet silently. If this reached the handler above, drawing the list would
        // itself count as a choice and redraw the details.
        开关.SetSilently(选中);
    }
}
