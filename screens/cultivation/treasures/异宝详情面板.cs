/*
 * Shows one 异宝 at its current and next level, either as a fresh find or as a list entry that can
 * be broken for fragments. 打开 creates the panel and 初始化 stores the id, sets the mode and fills it.
 * 点击破碎 then closes the panel on success or redraws it on failure.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一件异宝现在和下一级的效果。刚抽到的只是给人看看；从列表点开的可以破碎，换一件重抽。</summary>
public sealed class 异宝详情面板 : Behaviour
{
    int 异宝ID;
    限速 连点 = 限速.防连点;

    public Text 标题 { get; set; } = null!;
    public Node 霞光 { get; set; } = null!;
    public Image 异宝图标 { get; set; } = null!;
    public Text 异宝名称文本 { get; set; } = null!;
    public Text 异宝等级文本 { get; set; } = null!;
    public Text 当前等级效果文本 { get; set; } = null!;
    public Text 下一等级 { get; set; } = null!;
    public Text 下一等级效果文本 { get; set; } = null!;
    public Node 破碎区 { get; set; } = null!;
    public Text 破碎后下一次抽取所需文本 { get; set; } = null!;
    public Text 破碎所得异宝碎片文本 { get; set; } = null!;
    public Text 找回说明 { get; set; } = null!;
    public Text 破碎消耗妖晶文本 { get; set; } = null!;
    public Button 破碎按钮 { get; set; } = null!;

    public static void 打开(int 异宝ID, bool 刚得到) => UI管理器.创建点击关闭面板("预制体/异宝/异宝详情面板预制体")?.Get<异宝详情面板>()?.初始化(异宝ID, 刚得到);

    void 初始化(int 异宝ID, bool 刚得到)
    {
        this.异宝ID = 异宝ID;
        标题.Value = 刚得到 ? "获得异宝" : "异宝信息";
        (霞光.Active, 破碎区.Active) = (刚得到, !刚得到);
        破碎按钮.Clicked = 点击破碎;
        刷新面板();
        // Comes after 刷新面板, which puts the picture in place that is to flash.
        if (刚得到) 异宝图标.亮个相(色板.漆暗);
    }

    void 刷新面板()
    {
        // Without an owned entry or a configuration the method leaves the panel as it is, so the
        // fields below can rely on both.
        if (快捷_异宝.获取已拥有异宝(异宝ID) is not { 等级: var 等级 } || 异宝配置库.根据ID获取(异宝ID) is not { } 配置) return;
        bool 满级 = 等级 >= 配置.上限等级;
        异宝图标.Sprite = 游戏图标.获取异宝图标(异宝ID);
        异宝名称文本.Value = 配置.名称;
        异宝等级文本.Value = $"Lv{等级}";
        当前等级效果文本.Value = 配置.获取描述(等级);
        下一等级.Value = 满级 ? "已满级" : "下一等级";
        下一等级.Node.Active = !满级;
        // The level after the current one is looked up only below the cap.
        下一等级效果文本.Value = 满级 ? "已满级" : 配置.获取描述(等级 + 1);

        // One figure serves twice: as the fragments gained by breaking and as the recovery price
        // quoted in 找回说明.
        long 返还 = 快捷_异宝.计算破碎获得异宝碎片(), 妖晶 = 快捷_异宝.计算下次破碎所需妖晶();
        bool 够 = 快捷_货币.妖晶 >= 妖晶;
        破碎后下一次抽取所需文本.Value = $"破碎后下一次抽取所需：\n{数值显示工具.格式化(快捷_异宝.计算抽取所需异宝碎片())} > {数值显示工具.格式化(返还)}";
        破碎所得异宝碎片文本.Value = $"+{数值显示工具.格式化(返还)}";
        破碎消耗妖晶文本.Value = $"-{数值显示工具.格式化(妖晶)}";
        破碎消耗妖晶文本.Color = 够 ? 色板.字 : 色板.朱亮;
        找回说明.Value = $"Lv{等级} 会留着，找回要 {数值显示工具.格式化(返还)} 异宝碎片，异宝越多越贵";
        破碎按钮.显示("破碎", 够, 为何不能: "妖晶不够");
    }

    void 点击破碎()
    {
        if (!连点.放行()) return;
        if (快捷_异宝.破碎异宝(异宝ID)) 点击关闭.关上(Node);
        else 刷新面板();
    }
}
