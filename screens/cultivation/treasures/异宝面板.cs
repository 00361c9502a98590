/*
 * Runs the 异宝 page with its draw button, owned and broken lists, and a picture that changes on a
 * timer. OnUpdate redraws the header and list when the collection or fragment count changes, so
 * drawing, upgrading and recovering need no direct call back here. The two tabs share one list,
 * and 显示破碎空间 decides which collection fills it. A successful draw opens the detail panel.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>异宝页：抽一件没见过的，升级拥有的，找回破碎的。</summary>
public sealed class 异宝面板 : Behaviour
{
    改动哨 异宝改动, 碎片改动;
    限速 连点 = 限速.防连点;
    /// <summary>
    /// Paces the moon picture, letting 换影 through at intervals of 1.6 seconds.
    /// </summary>
    限速 换影时刻 = new(1.6);

    public Text 已发现异宝文本 { get; set; } = null!;
    public Slider 发现进度 { get; set; } = null!;
    public Text 异宝碎片文本 { get; set; } = null!;
    public Text 消耗异宝碎片文本 { get; set; } = null!;
    public Button 抽取异宝按钮 { get; set; } = null!;
    /// <summary>月亮里轮流露出还没有见过的异宝，只见影子；都见过了就现出真身。</summary>
    public Image 月中异宝 { get; set; } = null!;
    public Toggle 异宝按钮 { get; set; } = null!;
    public Toggle 破碎空间按钮 { get; set; } = null!;
    public 格子列表 异宝列表 { get; set; } = null!;
    public Text 空列表提示 { get; set; } = null!;

    bool 显示破碎空间 => 破碎空间按钮.On;

    protected override void OnCreated()
    {
        异宝按钮.SetSilently(true);
        异宝按钮.打开时(从头列出);
        破碎空间按钮.打开时(从头列出);
        抽取异宝按钮.Clicked = 抽取异宝;
    }

    protected override void OnUpdate()
    {
        // Uses | so that both watchers take note of their new values in the same frame; || could
        // skip the second and cause an extra redraw.
        if (异宝改动.变了(快捷_异宝.当前数据) | 碎片改动.变了(快捷_货币.异宝碎片)) 刷新显示();
        if (换影时刻.放行()) 换影();
    }

    void 刷新显示()
    {
        刷新顶部信息();
        刷新异宝列表();
    }

    void 刷新顶部信息()
    {
        int 已发现 = 快捷_异宝.获取当前所有异宝数量(), 总数 = 异宝配置库.全部.Count;
        bool 还有 = 已发现 < 总数;
        // Once all are discovered no draw price is requested; the 0 keeps the cost text in its
        // normal colour while 还有 disables the button.
        long 碎片 = 快捷_货币.异宝碎片, 价 = 还有 ? 快捷_异宝.计算抽取所需异宝碎片() : 0;
        bool 够 = 碎片 >= 价;
        已发现异宝文本.Value = $"已发现异宝{已发现}/{总数}";
        发现进度.Value = 已发现 / (double)总数;
        异宝碎片文本.Value = $"异宝碎片:{数值显示工具.格式化(碎片)}";
        消耗异宝碎片文本.Value = 数值显示工具.格式化(价);
        消耗异宝碎片文本.Color = 够 ? 色板.字 : 色板.朱亮;
        抽取异宝按钮.显示(还有 ? "抽取异宝" : "已全部发现", 还有 && 够, 为何不能: 还有 ? "异宝碎片不够" : "异宝都见过了");
    }

    void 从头列出()
    {
        异宝列表.滚动.ScrollTo(default);
        刷新异宝列表();
    }

    void 刷新异宝列表()
    {
        // Sorted by id into an array, giving the cells a stable order and an index that still fits
        // the captured list when a cell is filled.
        存档异宝类[] 各件 = [.. (显示破碎空间 ? 快捷_异宝.破碎异宝库 : 快捷_异宝.所有异宝).OrderBy(static 异宝 => 异宝.id)];
        空列表提示.Value = 各件.Length > 0 ? "" : 显示破碎空间 ? "没有破碎的异宝" : "还没有异宝\n攒够碎片抽一件";
        异宝列表.显示("预制体/异宝/异宝预制体", 各件.Length, (格, 第几) => 格.Get<异宝条目>()!.显示(各件[第几], 显示破碎空间));
    }

    void 抽取异宝()
    {
        if (!连点.放行()) return;
        if (快捷_异宝.尝试抽取异宝(out 异宝配置类? 抽到)) 异宝详情面板.打开(抽到.id, 刚得到: true);
        // Returns to the owned tab whether or not the draw succeeded, which is where a new item
        // appears.
        异宝按钮.On = true;
    }

    void 换影()
    {
        异宝配置类[] 没见过 = 快捷_异宝.未发现的异宝;
        IReadOnlyList<异宝配置类> 可露面 = 没见过.Length > 0 ? 没见过 : 异宝配置库.全部;
        月中异宝.Sprite = 游戏图标.获取异宝图标(可露面[Dice.Looks.Int(0, 可露面.Count)].id);
        // The tint is cleared only when nothing is left to discover; until then each new sprite
        // keeps the image's existing Light.
        if (没见过.Length == 0) 月中异宝.Light = default;
    }
}
