/*
 * Fits its node to the whole interface, whatever its parent's place or scale.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>和整个界面一样大，不管战斗排在界面的哪里、比它高出多少。</summary>
public sealed class 满屏 : Fitter
{
    protected override void Fit()
    {
        if (UI管理器.UI场景 is not { } 界面) return;
        // Both corners pass through world space into the parent's space, so their difference is
        // already in the units Node.Size needs.
        Vector2 低 = Node.Parent!.ToLocal(界面.ToWorld(界面.Corner)), 高 = Node.Parent.ToLocal(界面.ToWorld(界面.Corner + 界面.Size));
        Node.Size = 高 - 低;
        Node.WorldPosition = 界面.ToWorld(界面.Corner + (界面.Size / 2));
    }
}
