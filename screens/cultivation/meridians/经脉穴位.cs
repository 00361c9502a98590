/*
 * Lights one point on the figure and flashes it when its level rises. 显示 compares the new level
 * with the last one it was given and starts the flash as a routine.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>图上的一个穴位，打通得越深越亮；刚升了级就闪一下。</summary>
public sealed class 经脉穴位 : Behaviour
{
    const double 闪多久 = 0.6;

    int? 原等级;
    Routine? 正在闪;

    public Graphic 光 { get; set; } = null!;

    /// <param name="亮度">从 0 到 1；0 是没有打通。</param>
    public void 显示(int 等级, float 亮度, bool 选中, SKColorF 组色)
    {
        Node.Get<Toggle>()!.SetSilently(选中);
        // Closed points are fully transparent; opened ones run from 0.75 up to 1.
        光.Color = 组色.WithAlpha(亮度 > 0 ? 0.75f + (0.25f * 亮度) : 0);
        // The first call has no earlier level, and comparing with null is false, so opening the
        // page causes no flash.
        if (等级 > 原等级)
        {
            // Stops a flash still running, so two routines don't fight over the scale.
            正在闪?.Stop();
            正在闪 = Run(闪一下());
        }
        原等级 = 等级;
    }

    IEnumerator<Wait> 闪一下()
    {
        double 开始 = Clock.UnscaledNow;
        try
        {
            // 余 falls from 1 to 0 in 0.6 s of unscaled time. Squared, it takes the scale from 2.8
            // through 1.45 at half time to 1.
            for (double 余 = 1; 余 > 0; 余 = 1 - ((Clock.UnscaledNow - 开始) / 闪多久))
            {
                光.Node.Scale = new(1 + (1.8f * (float)(余 * 余)));
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            // In a finally block, so the normal size also returns when the enumerator is disposed
            // midway.
            光.Node.Scale = new(1);
        }
    }
}
