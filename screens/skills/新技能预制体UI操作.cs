/*
 * Fills one list row from a skill and the player's save entry for it. 技能列表面板 reuses rows for
 * different skills, so 初始化 sets the texts, flags and handlers again each time; assigning Clicked
 * replaces the previous skill's handler. Details and equipping open in their own panels.
 */
using Ink;

namespace 青砚山;

/// <summary>列表里的一行：一门技能现在有多强，点开详情，或者带进战斗环。</summary>
public sealed class 新技能预制体UI操作 : Behaviour
{
    /// <summary>说明的上下各留多少，和一行至少多高。</summary>
    const float 说明以外 = 192, 最矮 = 336;

    public CanvasGroup 整体 { get; set; } = null!;
    public Image 技能图标 { get; set; } = null!;
    public 技能边框控制 技能边框 { get; set; } = null!;
    public Text 技能品质文本 { get; set; } = null!;
    public Text 技能名称文本 { get; set; } = null!;
    public Text 技能等级文本 { get; set; } = null!;
    public Text 技能介绍文本 { get; set; } = null!;
    public Text 技能数量文本 { get; set; } = null!;
    public Text 技能间隔文本 { get; set; } = null!;
    public Button 技能详情按钮 { get; set; } = null!;
    public Button 技能装备按钮 { get; set; } = null!;
    public Node 是否装备 { get; set; } = null!;

    /// <summary>还没有拥有的按一级说明，暗着。</summary>
    public void 初始化(技能基类 技能)
    {
        存档技能类? 拥有 = 快捷_存档.存档.技能.获取技能(技能.技能ID);
        int 等级 = 拥有?.技能等级 ?? 1;

        Node.Name = 技能.技能名称;
        整体.Alpha = 拥有 == null ? 0.55f : 1;
        技能图标.Sprite = 游戏图标.获取技能图标(技能);
        技能品质文本.Value = 技能显示.品质名(技能);
        技能品质文本.Color = 品质字色.返回品质字体颜色(技能.技能品质);
        技能名称文本.Value = 技能.技能名称;
        技能等级文本.Value = $"Lv:{等级}";
        技能介绍文本.Value = 技能显示.格式化技能介绍(技能.获取基础描述(等级));
        技能数量文本.Value = $"技能数量：{拥有?.技能数量 ?? 0}";
        技能间隔文本.Value = $"技能间隔：{技能.获取当前所需触发次数(等级)}";
        是否装备.Active = 快捷_存档.存档.技能已携带(技能.技能ID);
        技能边框.SetEquipped(是否装备.Active);
        红点UI工具.显示(技能详情按钮.Node, 拥有?.是否可升级() ?? false, 46, new(14, 14));

        // With no save entry there is nothing to show in detail or to equip, so both buttons are
        // off.
        技能详情按钮.Interactable = 技能装备按钮.Interactable = 拥有 != null;
        技能详情按钮.Clicked = () => 技能ui详情.打开(技能.技能ID);
        技能装备按钮.Clicked = () => 更换技能脚本.打开(技能.技能ID);

        // Measured after the text is set, at its present width. A description 100 high needs 292
        // and gets the minimum 336; one 200 high gives 392.
        float 说明高 = 技能介绍文本.PreferredSize(技能介绍文本.Node.Size.X).Y;
        Node.Size = Node.Size with { Y = Math.Max(最矮, 说明高 + 说明以外) };
    }
}
