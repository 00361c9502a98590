/*
 * Runs a warning of 1.6 unscaled seconds: 播放 resets the time and activates the node, then OnUpdate
 * advances the fade until time runs out, the enemy falls or nobody watches.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>首领来了：屏幕四边红光搏动，当中打出警告。</summary>
public sealed class Boss警示 : Behaviour
{
    const float 秒数 = 1.6f;

    static readonly Sprite 边框图 = 画边框();

    float _已过;

    public Image 边框 { get; set; } = null!;
    public Node 标题 { get; set; } = null!;
    public 敌人 敌人 { get; set; } = null!;

    public void 播放()
    {
        (边框.Sprite, _已过, Node.Active) = (边框图, 0, true);
        渐变();
    }

    protected override void OnUpdate()
    {
        _已过 += (float)Clock.UnscaledDelta;
        if (_已过 >= 秒数 || 敌人.正在倒下 || !战斗画面.有人看) Node.Active = false;
        else 渐变();
    }

    void 渐变()
    {
        float 程 = _已过 / 秒数;
        // The sine is positive in four stretches of the run, giving four pulses. Max keeps
        // negatives out of Pow, which would return NaN for them.
        边框.Color = 边框.Color.WithAlpha(0.85f * MathF.Pow(Math.Max(0, MathF.Sin(7 * MathF.PI * 程)), 0.55f));
        标题.Get<CanvasGroup>()!.Alpha = Math.Min(1, 程 / 0.08f) * Math.Min(1, (1 - 程) / 0.2f);
        // 从远处砸到眼前，再慢慢逼近
        标题.Scale = new Vector2(1 + (0.06f * 程) + (0.9f * MathF.Pow(Math.Max(0, 1 - (程 / 0.12f)), 2)));
    }

    static Sprite 画边框()
    {
        const int 宽 = 90, 高 = 195, 边 = 13;
        var 点 = new SKColor[宽 * 高];
        for (int i = 0; i < 点.Length; i++)
        {
            int x = i % 宽, y = i / 宽;
            // 1 on the outermost pixels, 0 from 13 pixels inward; the next line smooths the slope
            // between.
            float 近 = 1 - Math.Min(1, Math.Min(Math.Min(x, 宽 - 1 - x), Math.Min(y, 高 - 1 - y)) / (float)边);
            点[i] = SKColors.White.WithAlpha((byte)(255 * 近 * 近 * (3 - (2 * 近))));
        }
        return Sprite.FromPixels("警示边框", 宽, 高, 点);
    }
}
