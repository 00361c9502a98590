/*
 * Swells a node along half a sine wave, peaking midway, and ignores game time scale. It sets Scale
 * outright, so the node's resting scale must be 1.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>鼓起来一下，再恢复原样：格子触发、层数变了、货币进账。</summary>
public sealed class 跳动 : Behaviour
{
    float 秒数, 已过, 放大;

    /// <summary>正在跳的从头来过。</summary>
    public void 跳(float 秒数, float 最大缩放) => (this.秒数, 已过, 放大) = (秒数, 0, 最大缩放 - 1);

    protected override void OnUpdate()
    {
        if (已过 >= 秒数) return;
        已过 = Math.Min(秒数, 已过 + (float)Clock.UnscaledDelta);
        Node.Scale = new Vector2(1 + (放大 * MathF.Sin(已过 / 秒数 * MathF.PI)));
    }

    /// <summary>
    /// Hiding midway would otherwise leave it swollen.
    /// </summary>
    protected override void OnHidden() => (Node.Scale, 已过) = (Vector2.One, 秒数);
}
