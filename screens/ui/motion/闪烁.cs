/*
 * Flashes a cell by lighting the images below it and enlarging it by up to 5%, on unscaled time.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>刚换上的装备、刚学会的技能，在它的格子里闪几下；完了还是原样。</summary>
public sealed class 闪烁 : Behaviour
{
    const double 时长 = 0.8, 每秒几下 = 3;

    /// <summary>
    /// Starts at the end, so a newly added component stays idle.
    /// </summary>
    double 已过 = 时长;

    /// <summary>正在闪的从头来过。</summary>
    public static void 闪(Node 格子)
    {
        闪烁 闪 = 格子.GetOrAdd<闪烁>();
        闪.已过 = 0;
        闪.照(1);
    }

    protected override void OnUpdate()
    {
        if (已过 >= 时长) return;
        已过 += Clock.UnscaledDelta;
        // Runs 2.4 cosine waves, starting at full light and first dark after a sixth of a second.
        // The cut at 时长 falls mid-wave, hence the forced 0.
        照(已过 < 时长 ? (float)(1 + Math.Cos(已过 * 每秒几下 * Math.Tau)) / 2 : 0);
    }

    protected override void OnHidden()
    {
        if (已过 < 时长) 照(0);
        已过 = 时长;
    }

    void 照(float 亮)
    {
        Node.Scale = new(1 + (0.05f * 亮));
        foreach (Image 图 in Node.GetAllBelow<Image>()) 图.Light = SKColors.White.WithAlpha((byte)(110 * 亮));
    }
}
