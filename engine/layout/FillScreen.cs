using System.Numerics;

namespace Ink;

/// <summary>Fills the parent, or the screen, and scales with it: a larger one shows things larger, another shape gives more room.</summary>
public sealed class FillScreen : Fitter
{
    /// <summary>The size at which nothing is scaled.</summary>
    public Vector2 Reference { get; set; } = new(1080, 1920);

    protected internal override void Fit()
    {
        Vector2 room = Node.ParentSize, factors = room / Reference;
        if (!(factors.X > 0 && factors.Y > 0)) return;
        float scale = MathF.Sqrt(factors.X * factors.Y);
        Node.Anchor(0.5f, 0.5f);
        Node.Position = Vector2.Zero;
        Node.SizeDelta = room / scale;
        Node.Scale = new(scale);
    }
}
