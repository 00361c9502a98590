/*
 * Draws a smooth line through a group of acupoints and moves motes of light along it. 连起 samples
 * the curve into points, records the running distance at each, and builds colour and brightness by
 * position along the line. OnUpdate then uses the same points, distances and brightness to place
 * and fade the motes, and does nothing until 连起 has run.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>把一组穴位连成一条气脉：通到哪里亮到哪里，几点灵气沿着它走。</summary>
public sealed class 经脉图连线 : Behaviour
{
    const int 每段点数 = 14;
    const float 弯 = 0.9f;
    const float 每秒走 = 230;
    static readonly SKColorF 未通颜色 = new(0.56f, 0.66f, 0.72f, 0.35f);

    readonly List<Vector2> 各点 = [];
    /// <summary>
    /// Running length up to the point of the same index in 各点; the last entry is the total.
    /// </summary>
    readonly List<float> 里程 = [];
    Curve 亮度 = new();

    /// <summary>由宽到窄叠着的几条线，合起来是一道光。</summary>
    public Node 光线 { get; set; } = null!;
    /// <summary>沿线走动的几点光。</summary>
    public Node 灵气 { get; set; } = null!;

    /// <summary>
    /// Needs at least two acupoints, and one stage for each.
    /// </summary>
    public void 连起(IReadOnlyList<Node> 穴位, IReadOnlyList<float> 各阶段, SKColorF 组色)
    {
        Vector2[] 各穴 = [.. 穴位.Select(穴 => Node.ToLocal(穴.WorldPosition))];
        各点.Clear();
        里程.Clear();
        // Eight acupoints give 7 × 14 + 1 = 99 samples; the extra one closes the line on the last
        // acupoint.
        for (int i = 0; i < (各穴.Length - 1) * 每段点数 + 1; i++)
        {
            各点.Add(曲线上(各穴, i / (float)每段点数));
            里程.Add(i == 0 ? 0 : 里程[^1] + Vector2.Distance(各点[^2], 各点[^1]));
        }

        // Acupoint position as a share of total length, from 0 to 1, the scale used by both curve
        // and gradient.
        float 处(int 第几穴) => 里程[第几穴 * 每段点数] / 里程[^1];
        // A closed acupoint is 0, stage 0.1 gives 0.505 and stage 1 gives 1.
        亮度 = new([.. 各阶段.Select((阶段, i) => (处(i), 阶段 > 0 ? 0.45f + (0.55f * 阶段) : 0))]);
        var 颜色 = new Gradient(
            [.. 各阶段.Select((阶段, i) => (处(i), 阶段 > 0 ? 组色 : 未通颜色))],
            [.. 各阶段.Select((_, i) => (处(i), Math.Max(未通颜色.Alpha, 亮度[处(i)])))]);
        foreach (Node 点 in 灵气.Children) 点.Get<Graphic>()!.Color = 组色;
        foreach (LineStrip 一条 in 光线.GetAllBelow<LineStrip>()) (一条.Points, 一条.Colors) = ([.. 各点], 颜色);
    }

    /// <summary>过每一个穴位的平滑曲线；整数处正是穴位。</summary>
    static Vector2 曲线上(Vector2[] 各穴, float 处)
    {
        // At the very end 处 equals the last index, so the segment is held back by one and t
        // becomes 1.
        int 段 = Math.Min((int)处, 各穴.Length - 2);
        float t = 处 - 段;
        Vector2 起 = 各穴[段], 止 = 各穴[段 + 1];
        // Cubic Hermite blend of two positions and their two tangents.
        return (起 * (1 + (2 * t)) * (1 - t) * (1 - t)) + (去向(段) * t * (1 - t) * (1 - t))
            + (止 * t * t * (3 - (2 * t))) - (去向(段 + 1) * t * t * (1 - t));

        Vector2 去向(int 穴) => 弯 * (各穴[Math.Min(穴 + 1, 各穴.Length - 1)] - 各穴[Math.Max(穴 - 1, 0)]);
    }

    protected override void OnUpdate()
    {
        if (里程.Count == 0) return;
        foreach ((int 第几, Node 点) in 灵气.Children.Index())
        {
            // Motes are spaced evenly, three of them at 0, 1/3 and 2/3 of the line, and wrap to
            // the start.
            float 走到 = (float)(((Clock.UnscaledNow * 每秒走 / 里程[^1]) + (第几 / (double)灵气.Children.Count)) % 1) * 里程[^1];
            // At distance 0 the search returns index 0, which has no predecessor, so it is raised
            // to 1.
            int 后 = Math.Max(1, 里程.FindIndex(程 => 程 >= 走到));
            点.Position = Vector2.Lerp(各点[后 - 1], 各点[后], (走到 - 里程[后 - 1]) / (里程[后] - 里程[后 - 1]));
            Graphic 光 = 点.Get<Graphic>()!;
            光.Color = 光.Color.WithAlpha(亮度[走到 / 里程[^1]]);
        }
    }
}
