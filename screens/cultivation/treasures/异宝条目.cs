/*
 * Presents one 异宝 in a list and picks its single action button from its state: recover when
 * broken, nothing at the level cap, upgrade otherwise. 显示 fills the texts and hands label, price
 * and action to 显示按钮, which checks the fragments and guards the click. The row itself opens the
 * detail panel unless the item is broken.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>列表里的一件异宝：拥有的可以升级，点开看详情；破碎的暗着、盖了印，可以找回。</summary>
public sealed class 异宝条目 : Behaviour
{
    /// <summary>
    /// Held per row rather than per 显示 call, so redrawing the row does not reset the double-click
    /// guard.
    /// </summary>
    限速 连点 = 限速.防连点;

    public Image 异宝图标 { get; set; } = null!;
    public Text 异宝名称文本 { get; set; } = null!;
    public Text 异宝等级文本 { get; set; } = null!;
    public Text 异宝描述文本 { get; set; } = null!;
    public Text 异宝总加成文本 { get; set; } = null!;
    public Button 升级异宝按钮 { get; set; } = null!;
    public CanvasGroup 样子 { get; set; } = null!;
    public Node 破碎印 { get; set; } = null!;
    public Text 消耗异宝碎片文本 { get; set; } = null!;

    public void 显示(存档异宝类 异宝, bool 已破碎)
    {
        (int id, int 等级) = (异宝.id, 异宝.等级);
        异宝配置类 配置 = 异宝配置库.根据ID获取(id)!;
        Node.Name = 配置.名称;
        异宝图标.Sprite = 游戏图标.获取异宝图标(id);
        异宝名称文本.Value = 配置.名称;
        异宝等级文本.Value = $"Lv.{等级}/Lv.{配置.上限等级}";
        异宝描述文本.Value = 配置.获取描述(等级);
        异宝总加成文本.Value = 配置.获取总加成文本(等级);

        (样子.Alpha, 破碎印.Active) = (已破碎 ? 0.45f : 1, 已破碎);
        Button 整条 = Node.Get<Button>()!;
        整条.Interactable = !已破碎;
        整条.Clicked = () => 异宝详情面板.打开(id, 刚得到: false);
        if (已破碎) 显示按钮("找回", 快捷_异宝.计算找回所需异宝碎片(id), () => 快捷_异宝.找回异宝(id));
        else if (等级 >= 配置.上限等级) 显示按钮("已满级", 0, null);
        else 显示按钮("升级", 快捷_异宝.计算升级所需异宝碎片(id), () => 升级(id));
    }

    void 升级(int id)
    {
        // The flash is played only when 升级异宝 reports success.
        if (快捷_异宝.升级异宝(id)) 异宝图标.亮个相(色板.月);
    }

    void 显示按钮(string 字, long 价, Action? 做)
    {
        // A price of 0 counts as affordable, so with a non-negative balance a row at its cap gives
        // the level reason, not a shortage of fragments.
        bool 够 = 快捷_货币.异宝碎片 >= 价;
        升级异宝按钮.显示(字, 做 != null && 够, 为何不能: 够 ? "已经升到头了" : "异宝碎片不够");
        升级异宝按钮.Clicked = () =>
        {
            if (连点.放行()) 做?.Invoke();
        };
        消耗异宝碎片文本.Value = 数值显示工具.格式化(价);
        消耗异宝碎片文本.Color = 够 ? 色板.墨 : 色板.朱;
    }
}
