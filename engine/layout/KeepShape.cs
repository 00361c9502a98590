using System.Numerics;

namespace Ink;

/// <summary>Lays its node out at a fixed size, then scales it as a whole until it just fits into the parent, or into the screen.</summary>
public class KeepShape : Fitter
{
    /// <summary>Width and height the content is made for.</summary>
    public Vector2 DesignSize { get; set; } = new(1440, 3120);

    protected internal override void Fit()
    {
        Vector2 room = Node.ParentSize, factors = room / DesignSize;
        if (!(room.X > 0 && room.Y > 0 && DesignSize.X > 0 && DesignSize.Y > 0)) return;
        Node.Anchor(0.5f, 0.5f);
        Node.Position = Vector2.Zero;
        Node.SizeDelta = DesignSize;
        Node.Scale = new(MathF.Min(factors.X, factors.Y));
    }
}
