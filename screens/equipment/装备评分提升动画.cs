/*
 * Bobs its node on a sine of unscaled time, between 0 and 4 above the recorded 基准位置, two cycles a
 * second; hiding restores that position.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>比身上那件好的，箭头一跳一跳。</summary>
public sealed class 装备评分提升动画 : Behaviour
{
    const float 跳动高度 = 4, 跳动速度 = 2;

    Vector2 基准位置;

    protected override void OnShown() => 基准位置 = Node.Position;

    protected override void OnHidden() => Node.Position = 基准位置;

    protected override void OnUpdate() =>
        Node.Position = 基准位置 + new Vector2(0, (float)((Math.Sin(Math.Tau * 跳动速度 * Clock.UnscaledNow) + 1) / 2 * 跳动高度));
}
