/*
 * Shows one acupoint's selection and glow.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>图上的一个穴位，打通得越深越亮。</summary>
public sealed class 经脉穴位 : Behaviour
{
    public Graphic 光 { get; set; } = null!;

    /// <param name="阶段">每十级一段，从 0 到 1。</param>
    public void 显示(float 阶段, bool 选中, SKColorF 组色)
    {
        Node.Get<Toggle>()!.SetSilently(选中);
        // Stage 0 hides the light; stage 0.1 gives 0.64 and stage 1 gives full alpha.
        光.Color = 组色.WithAlpha(阶段 > 0 ? 0.6f + (0.4f * 阶段) : 0);
    }
}
