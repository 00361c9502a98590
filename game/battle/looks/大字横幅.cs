/*
 * Plays a banner for 1.6 unscaled seconds: 播放 sets text, colours and pulse count, then OnUpdate
 * drives 渐变 until time runs out or nobody watches.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>大事当头：屏幕四边的光搏动，当中一笔墨，上面写着大字。首领来袭、战败。</summary>
public sealed class 大字横幅 : Behaviour
{
    const float 秒数 = 1.6f;

    static readonly Sprite 边框图 = 画边框();

    float _已过;
    int _搏动;

    public Image 边框 { get; set; } = null!;
    public Node 墨带 { get; set; } = null!;
    public Text 文本 { get; set; } = null!;

    public void 播放(string 文, SKColorF 字色, SKColorF 边色, int 搏动)
    {
        if (!战斗画面.有人看) return;
        (文本.Value, 文本.Color) = (文, 字色);
        (边框.Sprite, 边框.Color, _搏动) = (边框图, 边色, 搏动);
        (_已过, Node.Active) = (0, true);
        // Applied at once, so the restarted banner does not show the values its last run ended on.
        渐变();
    }

    public void 收起() => Node.Active = false;

    protected override void OnUpdate()
    {
        _已过 += (float)Clock.UnscaledDelta;
        if (_已过 >= 秒数 || !战斗画面.有人看) 收起();
        else 渐变();
    }

    void 渐变()
    {
        float 程 = _已过 / 秒数;
        // Only the positive half waves glow, so a 搏动 of 7 gives four pulses and 4 gives two.
        // Without Max, Pow would return NaN for the negative halves.
        边框.Color = 边框.Color.WithAlpha(0.65f * MathF.Pow(Math.Max(0, MathF.Sin(_搏动 * MathF.PI * 程)), 0.55f));
        墨带.Get<CanvasGroup>()!.Alpha = Math.Min(1, 程 / 0.08f) * Math.Min(1, (1 - 程) / 0.2f);
        // 从远处砸到眼前，再慢慢逼近
        墨带.Scale = new Vector2(1 + (0.06f * 程) + (0.9f * MathF.Pow(Math.Max(0, 1 - (程 / 0.12f)), 2)));
    }

    static Sprite 画边框()
    {
        const int 宽 = 90, 高 = 195, 边 = 10;
        return 光影.画("警示边框", 宽, 高, (x, y) => 1 - (Math.Min(Math.Min(x, 宽 - 1 - x), Math.Min(y, 高 - 1 - y)) / 边));
    }
}
