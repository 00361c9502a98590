using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>鼓起来一下，再恢复原样：格子触发、层数变了、货币进账。</summary>
public sealed class 跳动 : Behaviour
{
    float _秒数, _已过, _放大;

    /// <summary>正在跳的从头来过。</summary>
    public void 跳(float 秒数, float 最大缩放) => (_秒数, _已过, _放大) = (秒数, 0, 最大缩放 - 1);

    protected override void OnUpdate()
    {
        if (_已过 >= _秒数) return;
        _已过 = Math.Min(_秒数, _已过 + (float)Clock.UnscaledDelta);
        Node.Scale = new Vector2(1 + (_放大 * MathF.Sin(_已过 / _秒数 * MathF.PI)));
    }

    protected override void OnHidden() => (Node.Scale, _已过) = (Vector2.One, _秒数);
}
