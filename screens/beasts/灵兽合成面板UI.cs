/*
 * Runs a fusion from choice to result. The two choices are held as IDs, and each change goes
 * through 选中, which stores both and redraws the pets and the skill preview. 开始合成 checks a fresh
 * preview, performs the fusion, opens the result panel and resets the choices. Pets are looked up
 * in the save each time they are needed, so one that has gone reads as not chosen.
 */
using Ink;

namespace 青砚山;

/// <summary>选主宠和副宠，先看合成后的技能，再合成。</summary>
public sealed class 灵兽合成面板UI : Behaviour
{
    /// <summary>
    /// Zero stands for no choice.
    /// </summary>
    int 主宠ID, 副宠ID;

    public Button 主宠选择按钮 { get; set; } = null!;
    public Button 副宠选择按钮 { get; set; } = null!;
    public Image 主宠图标 { get; set; } = null!;
    public Image 副宠图标 { get; set; } = null!;
    public Button 合成按钮 { get; set; } = null!;
    public Node 必定保留 { get; set; } = null!;
    public Text 必定保留标题 { get; set; } = null!;
    public Node 概率保留 { get; set; } = null!;
    public Text 概率保留标题 { get; set; } = null!;
    public Node 未选提示 { get; set; } = null!;
    public Text 可能失去文本 { get; set; } = null!;
    /// <summary>接着还给它合成。</summary>
    public bool 合成后留下主宠 { get; set; }

    灵兽基类? 选中主宠 => 查找(主宠ID);
    灵兽基类? 选中副宠 => 查找(副宠ID);

    static 灵兽基类? 查找(int 灵兽ID) => 快捷_存档.存档.灵兽.灵兽列表.Find(兽 => 兽.灵兽ID == 灵兽ID);

    /// <summary>不离开正在看的灵兽，就地给它合成。</summary>
    public static void 打开(灵兽基类 主宠) =>
        UI管理器.创建叠加点击关闭面板("预制体/灵兽/灵兽合成/简易合成面板")?.Get<灵兽合成面板UI>()?.选中(主宠.灵兽ID, 0);

    protected override void OnCreated()
    {
        红点系统.标记功能已进入(红点Key.灵兽合成功能);
        // Choosing a main pet clears the partner, since which partners fit depends on the main
        // pet.
        主宠选择按钮.Clicked = () => 灵兽合成选择宠物面板.打开(null, 灵兽ID => 选中(灵兽ID, 0));
        副宠选择按钮.Clicked = 选择副宠;
        合成按钮.Clicked = 开始合成;
        刷新界面();
    }

    void 选择副宠()
    {
        // A partner can't be offered without a main pet, because the picker would otherwise open
        // in main-pet mode.
        if (选中主宠 is not { } 主宠) UI管理器.文本提示("请先选择主宠。");
        else 灵兽合成选择宠物面板.打开(主宠, 灵兽ID => 选中(主宠ID, 灵兽ID));
    }

    void 选中(int 主宠ID, int 副宠ID)
    {
        (this.主宠ID, this.副宠ID) = (主宠ID, 副宠ID);
        刷新界面();
    }

    void 刷新界面()
    {
        刷新单个宠物显示(主宠选择按钮, 主宠图标, 选中主宠, "请选择主宠");
        刷新单个宠物显示(副宠选择按钮, 副宠图标, 选中副宠, "请选择副宠");
        // Either pet may be null here; the preview then decides whether fusion is possible.
        刷新合成技能预览(灵兽基类.获取合成预览(选中主宠, 选中副宠));
    }

    void 刷新合成技能预览(灵兽合成预览数据 预览)
    {
        // One result drives both, so the hint shows exactly when the button is grey.
        合成按钮.Grey = 未选提示.Active = !预览.可以合成;
        必定保留标题.Node.Active = 必定保留.Active = 预览.必定保留技能.Count > 0;
        概率保留标题.Node.Active = 概率保留.Active = 预览.概率保留技能.Count > 0;
        概率保留标题.Value = $"{(预览.概率池来自随机补充技能 ? "概率获得" : "概率保留")}：其中 {预览.需要随机技能数量} 个";
        灵兽显示.摆出技能(必定保留, 预览.必定保留技能);
        灵兽显示.摆出技能(概率保留, 预览.概率保留技能);

        // Of the uncertain skills, just those the main pet already has can be lost. If it knows 1
        // and 2 and the pool is 2 and 3, skill 2 alone is considered, and it is named if it is of
        // high quality or above.
        string 可能失去 = 灵兽显示.写难得的(预览.概率保留技能.Intersect(选中主宠?.技能列表 ?? []));
        可能失去文本.Node.Active = 可能失去 != "";
        可能失去文本.Value = $"{选中主宠?.灵兽名称}可能失去：{可能失去}";
    }

    static void 刷新单个宠物显示(Button 按钮, Image 图标, 灵兽基类? 灵兽, string 空着时)
    {
        图标.Sprite = 灵兽显示.加载灵兽图标(灵兽);
        按钮.Label!.Value = 灵兽?.灵兽名称 ?? 空着时;
    }

    void 开始合成()
    {
        // Keeps both objects in locals, because the success message still needs the partner's name
        // after fusion, when a lookup by ID may no longer find it.
        灵兽基类? 主宠 = 选中主宠, 副宠 = 选中副宠;
        // The preview must come first: the null-forgiving calls below rely on it refusing a
        // missing pet.
        if (灵兽基类.获取合成预览(主宠, 副宠) is { 可以合成: false, 失败原因: var 原因 }) UI管理器.文本提示(原因);
        else if (!主宠!.合成灵兽(副宠!)) UI管理器.文本提示("灵兽合成失败，请稍后重试。");
        else
        {
            UI管理器.文本提示($"灵兽合成成功：{主宠.灵兽名称} 已与 {副宠!.灵兽名称} 完成合成。");
            新灵兽面板.打开(主宠);
            // The partner is cleared either way; the main pet stays chosen if 合成后留下主宠 is set,
            // ready for another round.
            选中(合成后留下主宠 ? 主宠ID : 0, 0);
        }
    }
}
