using System.Numerics;

namespace Ink;

/// <summary>
/// Keeps its node inside the parent. Where that is too low the node becomes lower too, as far as its content can do with it,
/// and from there on smaller as a whole. In a panel file: <c>size="1240,2400" least="1500"</c>.
/// </summary>
public sealed class FitRoom : Fitter
{
    float wanted, placed = float.NaN, sunk;

    /// <summary>Width and height the content is made for; without it the node's own, which may follow from its content.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The height that the content can do with; 0: all of it.</summary>
    public float Least { get; set; }

    /// <summary>Kept free along the parent's edges, for what sticks out.</summary>
    public Margins Around { get; set; }

    /// <summary>How far below its place it lies, while it opens.</summary>
    public float Sunk
    {
        get => sunk;
        set
        {
            if (Take(ref sunk, value)) Layout.Fit(this);
        }
    }

    protected internal override void Fit()
    {
        // Whoever is stretched follows the parent already.
        if (Size == null && Node.AnchorMin != Node.AnchorMax) return;
        Vector2 parent = Node.ParentSize, room = parent - new Vector2(Around.Across, Around.Down), made = Size ?? Node.Size;
        if (!(room.X > 0 && room.Y > 0 && made.X > 0 && made.Y > 0)) return;
        float scale = Math.Min(1, Scale(room, made, Least));
        Node.Scale = new(scale);
        if (Size != null) Node.Size = Lower(room / scale, made, Least);

        // Where it lies in the full height may lie outside of this one; there it returns when there is room again.
        if (Node.Position.Y != placed) wanted = Node.Position.Y;
        float height = Node.Size.Y * scale, held = parent.Y * Node.AnchorMin.Y, pivot = Node.Pivot.Y;
        float lowest = Around.Bottom - held + (pivot * height), highest = parent.Y - Around.Top - held - ((1 - pivot) * height);
        Node.Position = Node.Position with { Y = placed = Math.Max(lowest, Math.Min(highest, wanted)) - sunk };
    }

    /// <summary>How large the content can be drawn in the room when it becomes as low as it can.</summary>
    internal static float Scale(Vector2 room, Vector2 made, float least) => Math.Min(room.X / made.X, room.Y / Lowest(made, least));

    internal static Vector2 Lower(Vector2 room, Vector2 made, float least) => made with { Y = Math.Clamp(room.Y, Lowest(made, least), made.Y) };

    static float Lowest(Vector2 made, float least) => least > 0 ? Math.Min(least, made.Y) : made.Y;
}
