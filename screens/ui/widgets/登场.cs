/*
 * Plays a short entrance each time the node is shown, fading it in while 内容 rises or grows into
 * place. 照 turns progress from 0 to 1 into a pose.
 */
using Ink;

namespace 青砚山;

/// <summary>打开时边显出来边到位，末了略略过头再收住：面板从低处升起，小件从小长到原样。</summary>
public sealed class 登场 : Behaviour
{
    const float 秒数 = 0.2f, 过头 = 3, 最长一帧 = 1 / 30f, 起初多低 = 60;

    float 已过;

    /// <summary>动的一块。</summary>
    public Node? 内容 { get; set; }

    public float 起初大小 { get; set; } = 0.9f;

    /// <summary>一串东西一个接一个地来，各自晚几秒。</summary>
    public float 延迟 { get; set; }

    protected override void OnShown()
    {
        已过 = 0;
        照(0);
    }

    protected override void OnUpdate()
    {
        if (已过 >= 延迟 + 秒数) return;
        // 刚打开的一帧最慢，别让它把动作吞了
        已过 += Math.Min((float)Clock.UnscaledDelta, 最长一帧);
        照(Math.Clamp((已过 - 延迟) / 秒数, 0, 1));
    }

    void 照(float 程)
    {
        // The remaining distance goes from 1 to 0 and is negative after a third of the way.
        // Halfway it is 0.25 * (1 - 1.5) = -0.125: the panel sits 7.5 too high, or a small piece
        // is at 1.0125 times its size.
        float 余 = 1 - 程, 还差 = 余 * 余 * (1 - (过头 * 程));
        Node.GetOrAdd<CanvasGroup>().Alpha = Math.Min(1, 程 / 0.4f);
        // 大的只挪不缩：挪动的照原样贴，变大的每帧都要重画
        if (内容?.Get<FitRoom>() is { } 面板) 面板.Sunk = 起初多低 * 还差;
        else 内容?.Scale = new(1 - ((1 - 起初大小) * 还差));
    }
}
