/*
 * Sets the image's Light to a colour and lets it fade linearly over game time, down to 底光.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>让旁边的图像亮一下，再褪回原样。</summary>
public sealed class 图像闪光 : Behaviour
{
    SKColorF 色;
    float 秒数, 剩余;

    /// <summary>闪过之后还留着的光：结了霜，没有就是原样。</summary>
    public SKColorF 底光
    {
        get;
        set
        {
            field = value;
            // During a flash the running fade picks up the new value itself.
            if (剩余 <= 0) Node.Get<Image>()!.Light = value;
        }
    }

    public void 闪(SKColorF 色, float 秒数)
    {
        (this.色, this.秒数, 剩余) = (色, 秒数, 秒数);
        Node.Get<Image>()!.Light = 色;
    }

    protected override void OnUpdate()
    {
        if (剩余 <= 0) return;
        剩余 = Math.Max(0, 剩余 - (float)Clock.Delta);
        // Redraws on beats only, but the last step is let through so the light ends exactly on 底光.
        if (!Clock.Beat && 剩余 > 0) return;
        float 亮 = 色.Alpha * 剩余 / 秒数;
        Node.Get<Image>()!.Light = 亮 > 底光.Alpha ? 色.WithAlpha(亮) : 底光;
    }
}
