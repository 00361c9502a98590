/*
 * Draws a smooth line through a group's points and moves small lights along it. 更新连线 samples the
 * curve, measures the distance to each sample and builds brightness and colour along that
 * distance. OnUpdate then uses the same samples to place and fade the lights. Distance, not sample
 * number, is the common scale, so the lights keep an even speed over long and short segments.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>把一组穴位连成一条气脉：通到哪里亮到哪里，几点灵气沿着它走。</summary>
public sealed class 经脉图连线 : Behaviour
{
    const int 每段点数 = 12;
    const float 弯 = 0.9f, 每秒走 = 230;
    static readonly SKColorF 未通颜色 = new(0.56f, 0.66f, 0.72f, 0.35f);

    /// <summary>
    /// Empty until the first 更新连线, which OnUpdate takes as nothing to move yet.
    /// </summary>
    Vector2[] 各点 = [];
    /// <summary>走到各点有多远。</summary>
    float[] 里程 = [];
    Curve 沿线亮度 = new();

    /// <summary>由宽到窄叠着的几条线，合起来是一道光。</summary>
    public Node 光线 { get; set; } = null!;
    /// <summary>沿线走动的几点光。</summary>
    public Node 灵气 { get; set; } = null!;

    /// <param name="亮度">各个穴位的，从 0 到 1；0 是没有打通。</param>
    public void 更新连线(IReadOnlyList<Node> 穴位, IReadOnlyList<float> 亮度, SKColorF 颜色)
    {
        // Brought into this node's space, because the points sit under another parent.
        Vector2[] 各穴 = [.. 穴位.Select(穴 => Node.ToLocal(穴.WorldPosition))];
        // Neighbouring segments share their end sample: 8 points give 7 × 12 + 1 = 85 samples, and
        // sample i × 12 is point i.
        各点 = [.. Enumerable.Range(0, ((各穴.Length - 1) * 每段点数) + 1).Select(第几 => 曲线上(各穴, 第几 / (float)每段点数))];
        里程 = new float[各点.Length];
        for (int i = 1; i < 各点.Length; i++) 里程[i] = 里程[i - 1] + Vector2.Distance(各点[i - 1], 各点[i]);

        var 明暗 = new (float, float)[各穴.Length];
        var 各色 = new (float, SKColorF)[各穴.Length];
        var 浓淡 = new (float, float)[各穴.Length];
        for (int i = 0; i < 各穴.Length; i++)
        {
            // The position is a share of the total length from 0 to 1. A closed point has
            // brightness 0; an opened one starts above 0.45, so 0.1 gives 0.505. The line's
            // opacity does not fall below that of 未通颜色, which keeps closed stretches faintly
            // visible.
            float 处 = 里程[i * 每段点数] / 里程[^1], 亮 = 亮度[i] > 0 ? 0.45f + (0.55f * 亮度[i]) : 0;
            (明暗[i], 各色[i], 浓淡[i]) = ((处, 亮), (处, 亮 > 0 ? 颜色 : 未通颜色), (处, Math.Max(未通颜色.Alpha, 亮)));
        }
        沿线亮度 = new(明暗);
        var 颜色变化 = new Gradient(各色, 浓淡);
        foreach (LineStrip 线 in 光线.GetAllBelow<LineStrip>()) (线.Points, 线.Colors) = (各点, 颜色变化);
        foreach (Graphic 光 in 灵气.GetAllBelow<Graphic>()) 光.Color = 颜色;
    }

    /// <summary>过每一个穴位的平滑曲线；整数处正是穴位。</summary>
    static Vector2 曲线上(Vector2[] 各穴, float 处)
    {
        // The cap makes the very last sample the end (t = 1) of the final segment instead of the
        // start of one that does not exist.
        int 段 = Math.Min((int)处, 各穴.Length - 2);
        float t = 处 - 段, 余 = 1 - t;
        // A cubic Hermite blend: at t = 0 just the segment's first point remains, at t = 1 just
        // its second, and the directions shape the bend between.
        return (各穴[段] * (1 + (2 * t)) * 余 * 余) + (去向(段) * t * 余 * 余)
            + (各穴[段 + 1] * (1 + (2 * 余)) * t * t) - (去向(段 + 1) * 余 * t * t);

        // The direction at a point follows its two neighbours, so adjoining segments meet without
        // a kink. At either end the point stands in for its missing neighbour.
        Vector2 去向(int 穴) => 弯 * (各穴[Math.Min(穴 + 1, 各穴.Length - 1)] - 各穴[Math.Max(穴 - 1, 0)]);
    }

    protected override void OnUpdate()
    {
        if (各点.Length == 0) return;
        foreach ((int 第几, Node 点) in 灵气.Children.Index())
        {
            // Lights start evenly spaced along the length and wrap to the beginning at the end.
            float 走到 = (float)(((Clock.UnscaledNow * 每秒走) + (里程[^1] * 第几 / 灵气.Children.Count)) % 里程[^1]);
            // Finds the first sample at or past the distance. At distance 0 that is index 0, so it
            // is raised to 1 to leave a sample before it. With distances 0, 10, 25 and a light at
            // 15, it is 2, and the light sits a third of the way along.
            int 后 = Math.Max(1, Array.FindIndex(里程, 程 => 程 >= 走到));
            点.Position = Vector2.Lerp(各点[后 - 1], 各点[后], (走到 - 里程[后 - 1]) / (里程[后] - 里程[后 - 1]));
            Graphic 光 = 点.Get<Graphic>()!;
            光.Alpha = 沿线亮度[走到 / 里程[^1]];
        }
    }
}
