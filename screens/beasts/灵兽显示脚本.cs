/*
 * Runs the pet page: a list to choose from, details of the chosen pet, and buttons acting on it.
 * OnUpdate polls two change watchers and rebuilds the list or the skill books when the saved data
 * has changed. Buttons therefore just change the data and leave the redraw to the next poll. A
 * click on a list entry redraws the details alone.
 */
using Ink;

namespace 青砚山;

/// <summary>灵兽一页：选一只来看，让它上阵、放生或锁住，给它打书。</summary>
public sealed partial class 灵兽显示脚本 : Behaviour
{
    /// <summary>
    /// Remembers the choice by ID; the pet itself is found again through 当前显示灵兽.
    /// </summary>
    int 当前灵兽ID;
    改动哨 灵兽改动, 技能书改动;

    public 格子列表 灵兽列表 { get; set; } = null!;
    public Node 灵兽技能 { get; set; } = null!;
    public Text 技能说明 { get; set; } = null!;
    public Node 灵兽技能书 { get; set; } = null!;
    /// <summary>四个页签，依次是全部和各品质。</summary>
    public Node 品质切换栏 { get; set; } = null!;
    public Image 灵兽大图标 { get; set; } = null!;
    public Text 灵兽名称文本 { get; set; } = null!;
    public Button 灵兽上阵按钮 { get; set; } = null!;
    public Button 灵兽放生按钮 { get; set; } = null!;
    public Button 合成按钮 { get; set; } = null!;
    public Button 灵兽锁定按钮 { get; set; } = null!;
    public Image 灵兽锁定图标 { get; set; } = null!;
    public Node 无灵兽提示 { get; set; } = null!;
    public Text 替补说明 { get; set; } = null!;
    public Node 无技能书提示 { get; set; } = null!;

    static List<灵兽基类> 全部灵兽 => 快捷_存档.存档.灵兽.灵兽列表;

    /// <summary>
    /// If the remembered pet is gone, for example released, the page falls back to the one 获取出战灵兽
    /// gives. Null means there is none to show.
    /// </summary>
    灵兽基类? 当前显示灵兽 => 全部灵兽.Find(兽 => 兽.灵兽ID == 当前灵兽ID) ?? 快捷_存档.存档.灵兽.获取出战灵兽();

    protected override void OnCreated()
    {
        灵兽上阵按钮.Clicked = () => 当前显示灵兽?.上阵灵兽();
        灵兽锁定按钮.Clicked = () => 当前显示灵兽?.切换灵兽锁定();
        灵兽放生按钮.Clicked = 灵兽放生;
        合成按钮.Clicked = 灵兽合成;
        灵兽显示.绑定品质页签(品质切换栏, 切换灵兽技能书显示);
    }

    protected override void OnUpdate()
    {
        if (灵兽改动.变了(快捷_存档.存档.灵兽)) 初始化灵兽显示列表();
        if (技能书改动.变了(快捷_存档.存档.灵兽技能书)) 初始化灵兽技能书面板();
    }

    void 显示灵兽详情(int 灵兽ID)
    {
        当前灵兽ID = 灵兽ID;
        初始化灵兽详情面板();
    }

    /// <summary>出战的在前，锁住的其次。</summary>
    void 初始化灵兽显示列表()
    {
        灵兽基类? 当前 = 当前显示灵兽;
        // Writes the fallback pet's ID back, so the highlighted entry below matches the details
        // shown.
        当前灵兽ID = 当前?.灵兽ID ?? 0;
        // True sorts before false in descending order, and the sort is stable, so pets equal on
        // both tests keep their saved order.
        灵兽基类[] 各兽 = [.. 全部灵兽.OrderByDescending(兽 => 兽.是否出战).ThenByDescending(兽 => 兽.是否锁定)];
        灵兽列表.显示("预制体/灵兽/灵兽选择预制体", 各兽.Length, (项, 第几) => 项.Get<灵兽选择项>()!.显示(各兽[第几], 各兽[第几].灵兽ID == 当前灵兽ID, 显示灵兽详情));
        无灵兽提示.Active = 当前 == null;
        // Needs at least one pet, and none of them sent out.
        替补说明.Node.Active = 当前 != null && !全部灵兽.Exists(兽 => 兽.是否出战);
        替补说明.Value = $"没有派灵兽上阵，跟着主角的是{全部灵兽.FirstOrDefault()?.灵兽名称}";
        初始化灵兽详情面板();
    }

    void 初始化灵兽详情面板()
    {
        灵兽基类? 兽 = 当前显示灵兽;
        灵兽大图标.Sprite = 灵兽显示.加载灵兽图标(兽);
        灵兽名称文本.Value = 兽?.灵兽名称 ?? "无";
        灵兽锁定图标.Sprite = Resources.Sprite($"图标/角色/装备/锁定图标/{(兽 is { 是否锁定: true } ? "闭锁" : "开锁")}");
        灵兽锁定按钮.Node.Active = 兽 != null;
        灵兽上阵按钮.显示(兽 == null ? "无灵兽" : 兽.是否出战 ? "已上阵" : "灵兽上阵", 兽 is { 是否出战: false });
        // The last argument explains a refusal: being sent out is named before being locked, so a
        // pet that is both gets the first text.
        灵兽放生按钮.显示(兽 == null ? "无灵兽" : 兽.是否出战 ? "上阵中" : "灵兽放生", 兽 is { 可以舍弃: true },
            兽 == null ? null : 兽.是否出战 ? "上阵中的灵兽无法放生，请先更换上阵灵兽。" : "锁定中的灵兽无法放生，请先解锁。");
        // Without a pet the button is off. With a pet that can't be a main pet it is greyed
        // instead, and 灵兽合成 answers a click with the reason.
        合成按钮.Interactable = 兽 != null;
        合成按钮.Grey = 兽?.为何不能作主宠() != null;
        初始化灵兽技能列表(兽);
    }

    void 灵兽合成()
    {
        if (当前显示灵兽 is not { } 兽) return;
        if (兽.为何不能作主宠() is { } 原因) UI管理器.文本提示(原因);
        else 灵兽合成面板UI.打开(兽);
    }

    void 灵兽放生()
    {
        if (当前显示灵兽 is not { } 兽) return;
        List<int> 技能 = 兽.获取有效技能列表();
        // The handler keeps the pet named in the question, so a change of selection while the
        // dialog is open can't redirect the release.
        UI管理器.显示确认弹窗($"确定要放生灵兽【{兽.灵兽名称}】吗？", () => 兽.放生(), 标题: "放生",
            附言: $"这一只会 {技能.Count} 个技能{(技能.Count == 0 ? "" : $"：{灵兽显示.写技能(技能)}")}。放走了什么也换不回来");
    }
}
