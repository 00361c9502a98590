/*
 * Squashes the battle ring vertically to fit its parent and has the 立着 below it counter that; with
 * no room left it keeps the last shape.
 */
using Ink;

namespace 青砚山;

/// <summary>战斗环躺在地上。地方矮了，就像俯得更低去看：圈子扁下来，立在上面的仍然端正。规则量的远近不变，在哪个窗口里都打得一样。</summary>
public sealed class 地面 : Fitter
{
    /// <summary>离父节点的边多远：让出关卡、血条，和伸出圈外的格子。</summary>
    public Margins 四周 { get; set; }

    protected override void Fit()
    {
        float 扁 = Math.Min(1, (Node.Parent!.Size.Y - 四周.Down) / Node.Size.Y);
        if (扁 <= 0) return;
        Node.Position = new(0, (四周.Bottom - 四周.Top) / 2);
        if (扁 == Node.Scale.Y) return;
        Node.Scale = new(1, 扁);
        foreach (立着 物 in Node.GetAllBelow<立着>()) 物.站直(扁);
    }
}
