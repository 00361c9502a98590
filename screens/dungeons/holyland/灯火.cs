/*
 * Varies a light's alpha with two summed sines.
 */
using Ink;

namespace 青砚山;

/// <summary>灯光随火苗微微起伏。光铺满整个画面，所以一秒只变十几次。</summary>
public sealed class 灯火 : Behaviour
{
    限速 变化 = new(1.0 / 15);

    protected override void OnUpdate()
    {
        if (!变化.放行()) return;
        double 时 = Clock.UnscaledNow;
        // The sines sum to at most 1.5, so 起伏 stays within -1 to 1 and the alpha within 0.72 to 1.
        double 起伏 = (Math.Sin(时 * 1.7) + (Math.Sin(时 * 4.3) * 0.5)) / 1.5;
        Graphic 光 = Node.Get<Graphic>()!;
        光.Alpha = (float)(0.86 + (0.14 * 起伏));
    }
}
