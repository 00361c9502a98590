/*
 * Shows one skill's name, quality and description, with optional buttons for using or forgetting
 * it. The caller supplies an action for each button it wants, and a missing action hides that
 * button. Each action receives the panel itself, so it can call 关闭 when it is done.
 */
using Ink;

namespace 青砚山;

/// <summary>一种灵兽技能是什么；从灵兽界面打开时，还能就地打书或遗忘。</summary>
public sealed class 灵兽技能详情面板 : Behaviour
{
    public 物品按钮 技能图标 { get; set; } = null!;
    public Text 技能名称文本 { get; set; } = null!;
    public Text 技能品质文本 { get; set; } = null!;
    public Text 技能介绍文本 { get; set; } = null!;
    /// <summary>出战的灵兽会什么，敌人登场时才看。</summary>
    public Text 生效说明 { get; set; } = null!;
    public Button 使用按钮 { get; set; } = null!;
    public Button 遗忘按钮 { get; set; } = null!;

    /// <summary>能做什么就有什么按钮，做在这只灵兽身上。</summary>
    public static void 打开(int 技能ID, 灵兽基类? 兽 = null, Action<灵兽技能详情面板>? 使用 = null, Action<灵兽技能详情面板>? 遗忘 = null)
    {
        // An ID with no skill data opens nothing.
        if (灵兽技能名录.根据ID获得技能数据(技能ID) is { } 技能)
            UI管理器.创建叠加点击关闭面板("预制体/灵兽/显示技能书详情面板")?.Get<灵兽技能详情面板>()?.初始化(技能, 兽, 使用, 遗忘);
    }

    void 初始化(灵兽技能基类 技能, 灵兽基类? 兽, Action<灵兽技能详情面板>? 使用, Action<灵兽技能详情面板>? 遗忘)
    {
        奖励样子 样子 = 灵兽显示.技能(技能.技能ID);
        技能图标.显示(样子.图标, 样子.品质背景);
        (技能名称文本.Value, 技能名称文本.Color) = (技能.技能名称, 样子.颜色);
        技能品质文本.Value = $"{技能.技能品质}";
        技能介绍文本.Value = 技能显示.格式化技能介绍(样子.介绍 ?? "");
        生效说明.Node.Active = 兽 is { 正在出战: true };
        // The wording follows the forget action: if there is none, the learning text is set. The
        // line above decides whether it is seen.
        生效说明.Value = 遗忘 != null ? "忘掉以后，打完这一关才失效" : "学会以后，下个敌人起生效";
        (使用按钮.Node.Active, 使用按钮.Clicked) = (使用 != null, () => 使用?.Invoke(this));
        // Using needs a pet and no reason against learning; without a pet the button is grey.
        使用按钮.Grey = 兽 == null || 兽.为何不能学(技能.技能ID) != null;
        (遗忘按钮.Node.Active, 遗忘按钮.Clicked) = (遗忘 != null, () => 遗忘?.Invoke(this));
    }

    /// <summary>
    /// Closes through the panel's own node, so callers need no other reference.
    /// </summary>
    public void 关闭() => 点击关闭.关上(Node);
}
