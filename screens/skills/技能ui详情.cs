/*
 * Shows one owned skill in a detail panel and carries out upgrading and unequipping, while
 * equipping is handed to 更换技能脚本. 打开 creates the panel, stores 技能ID and then draws, because each
 * refresh looks up the save entry and its config from that ID. A successful change refreshes the
 * open list first and then this panel. The ordinary attack uses the same panel with 技能ID left at
 * 0, and the click handlers take a null 拥有 for that case.
 */
using Ink;
using 青砚山.界面;
using SkiaSharp;

namespace 青砚山;

/// <summary>一门技能的详情：现在的效果，以后几级多出什么；升级、分解、装备、卸下。</summary>
public sealed partial class 技能ui详情 : 常新面板
{
    const float 行高 = 64;
    static readonly int[] 解锁等级 = [5, 10, 15, 20];
    static readonly SKColor 已解锁色 = new(56, 95, 157);

    int 技能ID;

    public Image 技能图标 { get; set; } = null!;
    public Text 技能名称文本 { get; set; } = null!;
    public Text 技能品质文本 { get; set; } = null!;
    public Text 技能类型文本 { get; set; } = null!;
    public Text 技能等级文本 { get; set; } = null!;
    public Text 技能数量文本 { get; set; } = null!;
    public Text 技能描述文本 { get; set; } = null!;
    public Node 解锁效果 { get; set; } = null!;
    /// <summary>主角带着它，却还照着先前的等级打。</summary>
    public Node 还没生效 { get; set; } = null!;
    /// <summary>升级要什么。</summary>
    public Node 代价 { get; set; } = null!;
    public Text 升级所需文本 { get; set; } = null!;
    public Text 还差文本 { get; set; } = null!;
    public Node 分解 { get; set; } = null!;
    public Text 分解所得文本 { get; set; } = null!;
    public Button 升级按钮 { get; set; } = null!;
    public Button 分解按钮 { get; set; } = null!;
    public Button 装备按钮 { get; set; } = null!;
    public Button 卸下按钮 { get; set; } = null!;

    存档技能类? 拥有 => 快捷_存档.存档.技能.获取技能(技能ID);

    [AfterFirstScene]
    static void 登记() => 功能红点.登记(红点Key.技能功能, 技能数据.存在可升级技能);

    public static void 打开(int 技能ID)
    {
        if (创建() is not { } 详情) return;
        详情.技能ID = 技能ID;
        详情.刷新显示();
    }

    static 技能ui详情? 创建() => UI管理器.创建点击关闭面板("预制体/技能/技能详情预制体")?.Get<技能ui详情>();

    protected override void OnCreated()
    {
        升级按钮.Clicked = 点击升级;
        装备按钮.Clicked = 点击装备;
        卸下按钮.Clicked = 点击卸下;
        绑定长按分解();
    }

    protected override void 刷新显示()
    {
        // Draws nothing when the save has no entry or the entry has no config, so the panel keeps
        // its last contents.
        if (拥有 is { } 技能 && 技能.获取技能() is { } 配置) 显示技能(技能, 配置);
    }

    void 显示技能(存档技能类 技能, 技能基类 配置)
    {
        技能图标.Sprite = 游戏图标.获取技能图标(配置);
        技能名称文本.Value = 配置.技能名称;
        技能品质文本.Value = $"{配置.技能品质}";
        技能品质文本.Color = 品质字色.返回品质字体颜色(配置.技能品质);
        技能类型文本.Value = $"{配置.类型}";
        技能等级文本.Value = $"LV{技能.技能等级}";
        技能数量文本.Value = 数值显示工具.格式化(技能.技能数量);
        // Compares the copy in the running battle with the save: level 3 there and level 5 here
        // shows the notice. With no battle manager in the scene the result is null and the notice
        // stays hidden.
        还没生效.Active = Scene.Find<战斗管理器>()?.角色脚本.数据.获取全部装备技能().Any(带着 => 带着.技能配置 == 配置 && 带着.技能等级 < 技能.技能等级) == true;
        技能描述文本.Value = 技能显示.格式化技能介绍(配置.获取基础描述(技能.技能等级));
        解锁效果.铺开(解锁等级, (行, 等级) => 刷新解锁效果(行, 配置, 等级, 技能.技能等级 >= 等级));

        // Set before the upgrade button, which reads this text back as the reason it can't be
        // pressed.
        升级所需文本.Value = 升级所需(技能);
        还差文本.Value = 还差几本(技能);
        还差文本.Node.Active = 还差文本.Value != "";
        分解所得文本.Value = $"分解获得: {数值显示工具.格式化(技能.分级获得数量())}内力精华";
        升级按钮.显示(技能.是否升阶等级() ? "升阶" : "升级", 技能.是否可升级(), 为何不能: 升级所需文本.Value);
        红点UI工具.显示(升级按钮.Node, 技能.是否可升级(), 46, new(14, 14));
        分解按钮.Interactable = 技能.技能数量 > 0;
        卸下按钮.显示("卸下", !配置.是否是特殊技能 && 快捷_存档.存档.技能已携带(技能ID), 为何不能: 配置.是否是特殊技能 ? "固定特殊技能不可卸下" : "没有带着它");
    }

    static void 刷新解锁效果(Node 行, 技能基类 配置, int 等级, bool 已解锁)
    {
        string 效果 = 配置.获取解锁效果(等级);
        行.Active = 效果 != "";
        行.Find<Text>("解锁图片/文本")!.Value = 已解锁 ? "已解锁" : $"{等级}级解锁";
        Text 文本 = 行.Find<Text>("解锁文本")!;
        文本.Value = 效果;
        // One line is 64 high and each line break adds another, so a text with two breaks makes a
        // row of 192.
        行.Size = 行.Size with { Y = 行高 * (1 + 效果.Count('\n')) };
        文本.Color = 已解锁 ? 已解锁色 : SKColors.Black;
    }

    static string 升级所需(存档技能类 技能)
    {
        if (技能.技能等级 >= 技能成长.最高等级) return "升级所需技能书: 已满级";
        string 书 = $"{数值显示工具.格式化(技能.技能数量)}/{数值显示工具.格式化(技能.升级所需数量())}";
        return 技能.是否升阶等级()
            ? $"升阶需本技能书:{书}\n升阶需破限石:{数值显示工具.格式化(快捷_物品.获取物品数量(物品编号.破限石))}/{技能.升阶所需破限石()}"
            : $"升级需本技能书:{书}";
    }

    /// <summary>
    /// Empty once enough books are held, which also hides the text. At level 4 with 12 of 30 books
    /// it reads 升到5级还差18本.
    /// </summary>
    static string 还差几本(存档技能类 技能) => 技能.升级所需数量() - 技能.技能数量 is > 0 and var 还差 ? $"升到{技能.技能等级 + 1}级还差{还差}本" : "";

    void 点击升级()
    {
        if (拥有?.升级技能() != true) return;
        技能图标.亮个相(色板.月);
        技能列表面板.刷新打开的列表();
        刷新显示();
    }

    void 点击装备()
    {
        if (拥有 == null) UI管理器.文本提示("普通攻击无需装备");
        else 更换技能脚本.打开(技能ID);
    }

    void 点击卸下()
    {
        if (拥有 == null) UI管理器.文本提示("普通攻击无需卸下");
        else if (快捷_存档.存档.卸下技能(技能ID))
        {
            技能列表面板.刷新打开的列表();
            刷新显示();
        }
    }
}
