/*
 * Opens a panel for a pet after fusion and fills in its icon, name and effective skills, with a
 * note shown if the pet is currently fighting.
 */
using Ink;

namespace 青砚山;

/// <summary>合成之后，看看主宠现在会什么。</summary>
public sealed class 新灵兽面板 : Behaviour
{
    public Image 灵兽图标 { get; set; } = null!;
    public Text 灵兽名称文本 { get; set; } = null!;
    public Node 生效说明 { get; set; } = null!;
    public Node 灵兽技能 { get; set; } = null!;

    public static void 打开(灵兽基类 灵兽)
    {
        // If no panel carrying this behaviour comes back, nothing is filled in.
        if (UI管理器.创建点击关闭面板("预制体/灵兽/新灵兽面板")?.Get<新灵兽面板>() is not { } 面板) return;
        面板.灵兽图标.Sprite = 灵兽显示.加载灵兽图标(灵兽);
        面板.灵兽名称文本.Value = 灵兽.灵兽名称 ?? "";
        面板.生效说明.Active = 灵兽.正在出战;
        灵兽显示.摆出技能(面板.灵兽技能, 灵兽.获取有效技能列表());
    }
}
