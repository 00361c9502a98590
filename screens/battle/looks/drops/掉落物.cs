/*
 * Moves one dropped item from throw to landing to fading, driven by the unscaled time in _已过. 抛出
 * stores path and timings and must come first; OnUpdate then runs 飞 until it sets _已落地, and 立着
 * afterwards. Unless _保持 is set, 立着 destroys the node 2 s after landing, and 散去 is invoked on
 * destruction.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>一件掉落的物品：迸出来，落地，立在品质颜色的光柱里，过一会儿消失。</summary>
public sealed class 掉落物 : Behaviour
{
    const float 持续秒数 = 2, 淡去秒数 = 0.3f, 悬浮高度 = 10, 悬浮速度 = 0.7f;

    抛物线 _路;
    float _延迟, _飞行秒数, _已过;
    bool _已落地, _保持;
    int _几个 = 1;
    Vector2 _图标处;

    public Image 图标 { get; set; } = null!;
    public Image 光晕 { get; set; } = null!;
    public SpriteFrames 光柱 { get; set; } = null!;
    public Node 投影 { get; set; } = null!;
    /// <summary>不止一个时才写。</summary>
    public Text 数量 { get; set; } = null!;

    /// <summary>不见了的时候说一声。</summary>
    public Action? 散去 { get; set; }

    public void 抛出(Sprite? 图, string 品质, SKColorF 颜色, 抛物线 路, float 延迟, float 飞行秒数, bool 落地后保持)
    {
        (图标.Sprite, 光晕.Color, 光柱.Folder) = (图, 颜色.WithAlpha(0.75f), "图标/掉落光柱/" + 品质);
        (_路, _延迟, _飞行秒数, _保持) = (路, 延迟, 飞行秒数, 落地后保持);
        _图标处 = 图标.Node.Position;
        图标.Node.Active = 光晕.Node.Active = false;
        飞();
    }

    public void 再来一个()
    {
        (数量.Value, 数量.Node.Active) = ($"×{++_几个}", true);
        数量.Node.GetOrAdd<跳动>().跳(0.2f, 1.4f);
    }

    protected override void OnUpdate()
    {
        _已过 += (float)Clock.UnscaledDelta;
        if (!_已落地) 飞();
        else 立着(_已过 - _延迟 - _飞行秒数);
    }

    void 飞()
    {
        // Icon and halo were hidden by 抛出 and stay so until the delay is over.
        if (_已过 < _延迟) return;
        // Capped at 1 so a long frame still lands on the end of the path. Delay 0.08 and flight
        // 0.75 give 0.5 at 0.455 s.
        float 程 = Math.Min(1, (_已过 - _延迟) / _飞行秒数);
        图标.Node.Active = 光晕.Node.Active = true;
        Node.Position = _路.在(程);
        图标.Node.Rotation = (1 - 程) * 360 * MathF.Sign(_路.起点.X - _路.落点.X);
        if (程 < 1) return;
        _已落地 = true;
        按钮音效服务.播放掉落音效();
        光柱.Node.Active = 投影.Active = true;
    }

    void 立着(float 秒)
    {
        // The sine is moved into 0 to 1, about 1.43 s a round; the icon rises as the shadow
        // shrinks towards 0.82.
        float 浮 = (MathF.Sin(秒 * 悬浮速度 * MathF.Tau) + 1) / 2;
        图标.Node.Position = _图标处 + new Vector2(0, 浮 * 悬浮高度);
        投影.Scale = new Vector2(1 - (0.18f * 浮));
        if (_保持) return;
        Node.Get<CanvasGroup>()!.Alpha = Math.Min(1, (持续秒数 - 秒) / 淡去秒数);
        if (秒 >= 持续秒数) Node.Destroy();
    }

    protected override void OnDestroyed() => 散去?.Invoke();
}
