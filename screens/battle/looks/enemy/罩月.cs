/*
 * Puts its node on the moon's centre in the UI scene and scales it to undo the parent's own scale.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>罩着「山水」里的月亮。山水铺满界面；战斗排在界面的哪里、缩了多少，都不相干。</summary>
public sealed class 罩月 : Fitter
{
    protected override void Fit()
    {
        if (UI管理器.UI场景 is not { } 界面) return;
        Node.WorldPosition = 界面.ToWorld(界面.Corner + 山水画法.月心(界面.Size));
        Node.Scale = new(界面.World.M11 / Node.Parent!.World.M11);
    }
}
