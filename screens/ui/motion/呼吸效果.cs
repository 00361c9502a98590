/*
 * Makes a node breathe in size and opacity. OnShown stores its scale and alpha, OnUpdate
 * multiplies them by a wave, and OnHidden puts them back.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>一大一小、一明一暗地呼吸。步调相同的都同起同落；没有另说，就是红点的步调。</summary>
public sealed class 呼吸效果 : Behaviour
{
    /// <summary>分这么多级就看不出台阶；不用每帧都重画。</summary>
    const int 级数 = 12;

    Vector2 初始缩放;
    float 初始透明度;
    double 亮起于;
    bool 安静;

    public double 循环时长 { get; set; } = 1.2;
    public float 最小缩放 { get; set; } = 0.88f;
    public float 最小透明度 { get; set; } = 0.58f;

    /// <summary>招呼这么多下就安静下来；零是一直呼吸。</summary>
    public int 几下 { get; set; }

    protected override void OnShown() => (初始缩放, 初始透明度, 亮起于, 安静) = (Node.Scale, Node.Get<Graphic>()?.Alpha ?? 1, Clock.UnscaledNow, false);

    protected override void OnUpdate()
    {
        if (安静) return;
        // The phase comes from the global clock, not from when this was shown, so equal periods
        // stay in step. A sine of 0 gives 0.5, level 6 of 12.
        float 起伏 = MathF.Round((float)((Math.Sin(Clock.UnscaledNow * Math.Tau / 循环时长) + 1) / 2) * 级数) / 级数;
        照(最小缩放 + ((1 - 最小缩放) * 起伏), 最小透明度 + ((1 - 最小透明度) * 起伏));
        // Stops only at the peak, where both factors are 1 and the node looks untouched. Three
        // breaths of 1.2 seconds mean at least 3.6 seconds.
        安静 = 几下 > 0 && 起伏 == 1 && Clock.UnscaledNow >= 亮起于 + (几下 * 循环时长);
    }

    protected override void OnHidden() => 照(1, 1);

    void 照(float 缩放, float 透明度)
    {
        Node.Scale = 初始缩放 * 缩放;
        if (Node.Get<Graphic>() is { } 图) 图.Alpha = 初始透明度 * 透明度;
    }
}
