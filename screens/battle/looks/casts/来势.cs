/*
 * Carries the bend, width and overshoot that 剑光 uses for a hit's stroke, and dyes the effect's
 * graphics.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>一下怎么落到敌人身上，是「预制体/特效/来势」里的一个文件：白的，朝右，由五行染色。从主角手里牵过来的那道光也记在里面。</summary>
public sealed class 来势 : Behaviour
{
    /// <summary>零是笔直的。</summary>
    public float 弯 { get; set; }
    public float 粗 { get; set; } = 40;

    /// <summary>冲过敌人多远，按主角离他多远算。</summary>
    public float 冲过 { get; set; }

    public void 染(SKColorF 色)
    {
        // Each graphic keeps its own alpha, so faint parts stay faint.
        foreach (Graphic 图 in Node.GetAllBelow<Graphic>()) 图.Color = 色.WithAlpha(图.Alpha);
    }
}
