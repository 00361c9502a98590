/*
 * Flickers a light by summing two sine waves into −1 to 1, which gives an alpha between 0.72 and
 * 1.
 */
using Ink;

namespace 青砚山;

/// <summary>灯光随火苗微微起伏。光铺满整个画面，所以一秒只变十几次。</summary>
public sealed class 灯火 : Behaviour
{
    const double 间隔 = 1.0 / 15;

    double 下次;

    protected override void OnUpdate()
    {
        double 时 = Clock.UnscaledNow;
        if (时 < 下次) return;
        下次 = 时 + 间隔;
        double 起伏 = (Math.Sin(时 * 1.7) + (Math.Sin(时 * 4.3) * 0.5)) / 1.5;
        Graphic 光 = Node.Get<Graphic>()!;
        光.Color = 光.Color.WithAlpha((float)(0.86 + (0.14 * 起伏)));
    }
}
