/*
 * Plays one dropped item's life on unscaled time: a wait, the flight along 路, then hovering in its
 * light pillar until it fades. 初始化 must run before the first OnUpdate, for it stores the path and
 * timings that 飞 and 立着 read. OnUpdate adds up 已过 and calls 飞 until 已落地 turns true, and from then
 * on 立着. Destroying the node invokes 销毁回调, through which 掉落展示 gets the slot back.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>一件掉落的物品：迸出来，落地，立在品质颜色的光柱里，过一会儿消失。</summary>
public sealed class 掉落光柱序列帧 : Behaviour
{
    const float 持续时间 = 2, 淡去秒数 = 0.3f, 悬浮高度 = 10, 悬浮速度 = 0.7f, 闪光秒数 = 0.45f;

    抛物线 路;
    float 出现延迟, 本次飞行时间, 已过;
    bool 已落地, 落地后保持显示;
    int 几个 = 1;
    Vector2 图标处;
    SKColorF 品质颜色;

    public Image 装备图像 { get; set; } = null!;
    public Image 掉落光晕 { get; set; } = null!;
    public SpriteFrames 光柱图像 { get; set; } = null!;
    public Node 投影图形 { get; set; } = null!;
    /// <summary>不止一个时才写。</summary>
    public Text 数量 { get; set; } = null!;

    /// <summary>不见了的时候说一声。</summary>
    public Action? 销毁回调 { get; set; }

    public void 初始化(Sprite? 图, string 品质, SKColorF 颜色, 抛物线 路, float 出现延迟, float 本次飞行时间, bool 落地后保持显示)
    {
        (装备图像.Sprite, 掉落光晕.Sprite, 光柱图像.Folder) = (图, 掉落光晕.Sprite!.Dyed((SKColor)颜色), "图标/掉落光柱/" + 品质);
        品质颜色 = 颜色;
        (this.路, this.出现延迟, this.本次飞行时间, this.落地后保持显示) = (路, 出现延迟, 本次飞行时间, 落地后保持显示);
        // Kept as the resting point: 立着 offsets from it afresh, so the hover doesn't pile up frame
        // after frame.
        图标处 = 装备图像.Node.Position;
        装备图像.Node.Active = 掉落光晕.Node.Active = false;
        飞();
    }

    public void 再来一个()
    {
        (数量.Value, 数量.Node.Active) = ($"×{++几个}", true);
        数量.Node.GetOrAdd<跳动>().跳(0.2f, 1.4f);
    }

    protected override void OnUpdate()
    {
        已过 += (float)Clock.UnscaledDelta;
        if (!已落地) 飞();
        else 立着(已过 - 出现延迟 - 本次飞行时间);
    }

    void 飞()
    {
        if (已过 < 出现延迟) return;
        float 程 = Math.Min(1, (已过 - 出现延迟) / 本次飞行时间);
        if (!装备图像.Node.Active) 出现();
        Node.Position = 路.在(程);
        // Spins back from a full turn to upright at landing; equal X at both ends gives Sign 0 and
        // no spin.
        装备图像.Node.Rotation = (1 - 程) * 360 * MathF.Sign(路.起点.X - 路.落点.X);
        if (程 < 1) return;
        已落地 = true;
        按钮音效服务.播放掉落音效();
        光柱图像.Node.Active = 投影图形.Active = true;
    }

    void 出现()
    {
        装备图像.Node.Active = 掉落光晕.Node.Active = true;
        装备图像.Node.GetOrAdd<跳动>().跳(闪光秒数, 1.12f);
        装备图像.Node.GetOrAdd<图像闪光>().闪(品质颜色.WithAlpha(0.45f), 闪光秒数);
    }

    void 立着(float 秒)
    {
        float 浮 = (MathF.Sin(秒 * 悬浮速度 * MathF.Tau) + 1) / 2;
        装备图像.Node.Position = 图标处 + new Vector2(0, 浮 * 悬浮高度);
        投影图形.Scale = new Vector2(1 - (0.18f * 浮));
        if (落地后保持显示) return;
        // Full until 1.7 s after landing, then down: at 1.85 s it is 0.15 / 0.3 = 0.5.
        Node.Get<CanvasGroup>()!.Alpha = Math.Min(1, (持续时间 - 秒) / 淡去秒数);
        if (秒 >= 持续时间) Node.Destroy();
    }

    protected override void OnDestroyed() => 销毁回调?.Invoke();
}
