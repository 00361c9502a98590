/*
 * Carries one coin through delay, throw, lying on the ground and the flight to its target. 初始化
 * hands over path and timings; the coin then lies at the path's end until 收走 sets 收走于, since that
 * starts at infinity. OnUpdate picks the stage from 已过, and arrival or a lost target ends in
 * Destroy, which invokes 到达回调.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>一枚掉落的货币：迸出来，躺在地上，被收走时飞向货币栏。</summary>
public sealed class 货币掉落动画 : Behaviour
{
    const float 收走秒数 = 0.65f, 收走缩小 = 0.65f;

    抛物线 路;
    float 出现延迟, 抛射时间, 已过, 收走于 = float.PositiveInfinity;
    bool 已落地;
    Node? 飞行目标;
    Action? 到达回调;

    public Image 图标图像 { get; set; } = null!;
    public Image 光晕图像 { get; set; } = null!;

    /// <summary>到了、或者没到就散了，到达回调都恰好叫一次。</summary>
    public void 初始化(string 货币, SKColorF 颜色, Node? 目标, 抛物线 路, float 延迟, float 飞行秒数, Action? 到达回调)
    {
        (图标图像.Sprite, 光晕图像.Sprite) = (Resources.Sprite("图标/货币/" + 货币), 光晕图像.Sprite!.Dyed((SKColor)颜色));
        (飞行目标, this.路, 出现延迟, 抛射时间, this.到达回调) = (目标, 路, 延迟, 飞行秒数, 到达回调);
        图标图像.Node.Active = 光晕图像.Node.Active = false;
        Node.Position = 路.起点;
    }

    /// <summary>过一会儿飞走；还没落地的先落地。</summary>
    public void 收走(float 等待) => 收走于 = Math.Max(已过 + 等待, 出现延迟 + 抛射时间);

    protected override void OnUpdate()
    {
        已过 += (float)Clock.UnscaledDelta;
        if (已过 < 出现延迟) return;
        图标图像.Node.Active = 光晕图像.Node.Active = true;
        if (!已落地 && 已过 >= 出现延迟 + 抛射时间)
        {
            已落地 = true;
            按钮音效服务.播放货币音效();
        }
        if (已过 < 收走于) Node.Position = 路.在(Math.Min(1, (已过 - 出现延迟) / 抛射时间));
        else 飞向货币栏(Math.Min(1, (已过 - 收走于) / 收走秒数));
    }

    void 飞向货币栏(float 程)
    {
        // A target missing or gone ends the coin early; the callback still runs, so its slot is
        // freed and the balance updated.
        if (程 >= 1 || !飞行目标.IsAlive())
        {
            Node.Destroy();
            return;
        }
        float 缓 = 缓动.缓(程);
        // 落点 is in the parent's space, so it is brought to world space to be mixed with the
        // target's position.
        Node.WorldPosition = Vector2.Lerp(Node.Parent!.ToWorld(路.落点), 飞行目标.WorldPosition, 缓);
        Node.Scale = new Vector2(1 - (收走缩小 * 缓));
    }

    protected override void OnDestroyed() => 到达回调?.Invoke();
}
