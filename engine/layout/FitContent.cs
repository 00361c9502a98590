using System.Numerics;

namespace Ink;

/// <summary>Makes its node as large as the content wants to be.</summary>
public sealed class FitContent : Fitter
{
    /// <summary>Its width too, not the height alone.</summary>
    public bool FitsWidth { get; set; }

    internal bool Fits(int axis) => axis == 1 || FitsWidth;

    protected internal override void Fit()
    {
        // A group above that sizes its children has the last word.
        LayoutGroup? above = Node.Parent?.Get<LayoutGroup>();
        Vector2 size = Node.Size;
        if (FitsWidth && above?.Sizes(0) != true) size.X = Layout.Wish(Node, 0, float.PositiveInfinity) ?? size.X;
        if (above?.Sizes(1) != true) size.Y = Layout.Wish(Node, 1, size.X) ?? size.Y;
        Node.Size = size;
    }
}
