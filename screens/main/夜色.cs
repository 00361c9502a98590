/*
 * Derives a night index from the current main stage and cross-fades when it changes. 换成 puts the
 * old look on the 旧夜 overlay, switches the shared 山水画法.时令 and repaints; OnUpdate then fades the
 * overlay over two seconds of unscaled time.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>主线每过十关，山里慢慢换成另一种夜色；打开的页面也跟着换。</summary>
public sealed class 夜色 : Behaviour
{
    const int 几关一换 = 10;
    const float 秒数 = 2;

    int 时令;

    /// <summary>盖在新的上面，淡去就不见了。</summary>
    public Skin 旧夜 { get; set; } = null!;

    protected override void OnCreated() => 山水画法.时令 = 0;

    protected override void OnUpdate()
    {
        // Stages 1 to 10 give 0 and 11 gives 1; Max keeps stage 0 in the first group.
        if (存档系统.实例?.数据 is { } 树 && (Math.Max(1, 树.通用.当前战斗关卡) - 1) / 几关一换 is var 现在 && 现在 != 时令) 换成(现在);
        if (!旧夜.Node.Active) return;
        CanvasGroup 淡 = 旧夜.Node.GetOrAdd<CanvasGroup>();
        淡.Alpha = Math.Max(0, 淡.Alpha - ((float)Clock.UnscaledDelta / 秒数));
        旧夜.Node.Active = 淡.Alpha > 0;
    }

    void 换成(int 时令)
    {
        // Reads the old index, so it must precede the assignment below.
        旧夜.Look = $"山水.夜{山水画法.时令}";
        (旧夜.Node.GetOrAdd<CanvasGroup>().Alpha, 旧夜.Node.Active) = (1, true);
        山水画法.时令 = this.时令 = 时令;
        foreach (Skin 画 in Node.GetAllBelow<Skin>())
            if (画.Look is "山水" or "远景") 画.Repaint();
    }
}
