/*
 * Draws short curved strokes of light, using one node as a template and pooling its copies in 各笔.
 * 劈 works out a curve from hand through enemy and passes it to 划过, which takes an idle copy of the
 * same colour or makes one. Each copy then runs on its own 路 and 已过 in OnUpdate and hides itself
 * after 秒数, which frees it for reuse.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角出手或瞬移时掠过的一笔光。藏着的是样子，每一笔照它抄一份，画完了同色的接着用。</summary>
public sealed class 剑光 : Behaviour
{
    const int 段数 = 12;
    const float 秒数 = 0.24f, 瞬移粗 = 90;

    readonly List<剑光> 各笔 = [];
    Vector2[] 路 = [];
    float 已过;

    LineStrip 线 => Node.Get<LineStrip>()!;

    /// <summary>从主角的手弯弯地穿过敌人，再冲出去一截。</summary>
    public void 劈(Vector2 手, Vector2 敌, 来势 势, SKColorF 颜色, float 大小)
    {
        int 侧 = Dice.Looks.Chance(0.5f) ? 1 : -1;
        // The share of the curve at which it meets the enemy: 冲过 0.25 gives 0.8, so the whole path
        // is 1.25 times the distance.
        float 到 = 1 / (1 + 势.冲过), 未到 = 1 - 到;
        Vector2 路 = (敌 - 手) / 到, 弯 = 手 + (路 / 2) + (new Vector2(-路.Y, 路.X) * 侧 * 势.弯 * Dice.Looks.Float(0.5f, 1));
        // Solves the quadratic curve for its end point so that it passes exactly through 敌 at 到;
        // with 冲过 at 0 the end is 敌 itself.
        Vector2 止 = (敌 - (未到 * 未到 * 手) - (2 * 到 * 未到 * 弯)) / (到 * 到);
        // 笔锋总在弯的外侧
        划过(Enumerable.Range(0, 段数 + 1).Select(i => 弧(i / (float)段数)), 颜色, 势.粗 * 大小 * 侧);

        Vector2 弧(float 程) => Vector2.Lerp(Vector2.Lerp(手, 弯, 程), Vector2.Lerp(弯, 止, 程), 程);
    }

    /// <summary>沿着这些世界里的点。</summary>
    public void 划过(IEnumerable<Vector2> 路, SKColorF 颜色, float 粗 = 瞬移粗)
    {
        Sprite 笔墨 = 线.Texture!.Dyed((SKColor)颜色.WithAlpha(1));
        剑光? 一笔 = 各笔.Find(笔 => !笔.Node.Active && 笔.线.Texture == 笔墨);
        if (一笔 == null) 各笔.Add(一笔 = Node.Copy(Node.Parent!).Get<剑光>()!);
        (一笔.路, 一笔.已过) = ([.. 路.Select(Node.ToLocal)], 0);
        (一笔.线.Texture, 一笔.线.Width, 一笔.Node.Active) = (笔墨, 粗, true);
        // Draws at once, so a reused copy does not show its previous path.
        一笔.掠();
    }

    protected override void OnUpdate()
    {
        已过 += (float)Clock.Delta;
        if (已过 < 秒数) 掠();
        else Node.Active = false;
    }

    /// <summary>笔锋先到，笔尾跟上，淡去。</summary>
    void 掠()
    {
        // The head starts at 0.45 and reaches the end by about a third of the time; the tail
        // speeds up to 0.55 as the stroke fades to nothing.
        float 程 = 已过 / 秒数, 头 = Math.Min(1, 0.45f + (1.6f * 程)), 尾 = 0.55f * 程 * 程;
        线.Points = [.. Enumerable.Range(0, 段数 + 1).Select(i => 路上(尾 + ((头 - 尾) * i / 段数)))];
        线.Alpha = 1 - (程 * 程);
    }

    Vector2 路上(float 程)
    {
        float 段 = 程 * (路.Length - 1);
        // Keeps 起 + 1 inside the array when 程 is 1: with 13 points 段 is 12, 起 is 11 and the result
        // is the last point. The path needs at least two points.
        int 起 = Math.Min((int)段, 路.Length - 2);
        return Vector2.Lerp(路[起], 路[起 + 1], 段 - 起);
    }
}
