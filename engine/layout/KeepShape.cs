using System.Numerics;

namespace Ink;

/// <summary>
/// Lays its node out at the size it is made for, then scales it as a whole until it just fits into the parent, or into the screen.
/// What can do with less height says so: then it becomes lower first, and everything in it stays as large as the width allows.
/// </summary>
public class KeepShape : Fitter
{
    /// <summary>Width and height the content is made for.</summary>
    public Vector2 DesignSize { get; set; } = new(1440, 3120);

    /// <summary>The height that the content can do with; 0: all of it.</summary>
    public float Least { get; set; }

    protected internal override void Fit()
    {
        Vector2 room = Node.ParentSize;
        if (!(room.X > 0 && room.Y > 0 && DesignSize.X > 0 && DesignSize.Y > 0)) return;
        Node.Anchor(0.5f, 0.5f);
        Node.Position = Vector2.Zero;
        Node.Scale = new(FitRoom.Scale(room, DesignSize, Least));
        Node.SizeDelta = FitRoom.Lower(room / Node.Scale, DesignSize, Least);
    }
}
