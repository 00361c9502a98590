/*
 * Lists the holy lands with their enter and sweep buttons, redrawing twice a second so ticket
 * count and unlock state stay current.
 */
using Ink;

namespace 青砚山;

/// <summary>圣地的门口：十处圣地，付一张门票进去，或者把走通过的扫荡一遍。</summary>
public sealed class 妖族圣地难度选择面板 : Behaviour
{
    const double 刷新间隔 = 0.5;

    double 下次刷新;

    /// <summary>头一行是样板。</summary>
    public ScrollView 难度列表 { get; set; } = null!;
    public Text 圣地门票数量文本 { get; set; } = null!;
    public Button 额外选择按钮 { get; set; } = null!;

    protected override void OnFirstFrame()
    {
        // Must come first, because it creates the rows that are scrolled to below.
        刷新();
        // Child 0 is the template, so three cleared lands lead to child 4, the fourth land. Once
        // all are cleared, it stays on the last.
        int 该去 = 妖族圣地副本配置.各难度.Count(static 地 => 妖族圣地副本系统.已通关(地.难度)) + 1;
        难度列表.Show(难度列表.Content!.Children[Math.Min(该去, 妖族圣地副本配置.各难度.Count)]);
    }

    protected override void OnUpdate()
    {
        if (Clock.UnscaledNow >= 下次刷新) 刷新();
    }

    void 刷新()
    {
        下次刷新 = Clock.UnscaledNow + 刷新间隔;
        难度列表.Content!.铺开(妖族圣地副本配置.各难度, (行, 圣地) => 行.Get<圣地难度项>()!.显示(圣地, () => 尝试进入副本(圣地), () => 尝试扫荡副本(圣地)));
        圣地门票数量文本.Value = $"圣地门票：{快捷_物品.获取物品数量(物品编号.圣地门票)}";
        额外选择按钮.Label!.Value = 广告奖励系统.妖族圣地四选一已激活 ? "四选一 已激活" : "额外选择";
    }

    static void 尝试进入副本(妖族圣地难度 圣地)
    {
        if (!妖族圣地副本系统.进入副本(圣地.难度)) return;
        UI管理器.关闭UI("点击关闭面板");
        UI管理器.创建UI(妖族圣地副本面板.界面名);
    }

    void 尝试扫荡副本(妖族圣地难度 圣地)
    {
        妖族圣地副本系统.扫荡副本(圣地.难度);
        // Sweeping may have destroyed this panel.
        if (!Destroyed) 刷新();
    }
}
