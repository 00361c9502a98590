using System.Numerics;

namespace Ink;

/// <summary>Says at one edge of a scroll view that more follows there, and fades as the end comes near. The game brings the skins.</summary>
sealed class ScrollEdge
{
    public const float Depth = 90;
    const float Near = 80;

    readonly string look;
    readonly Vector2 side;
    readonly bool ahead;
    Skin? skin;

    ScrollEdge(string look, Vector2 side, bool ahead) => (this.look, this.side, this.ahead) = (look, side, ahead);

    public static ScrollEdge[] All(string look) =>
    [
        new(look + ".下", -Vector2.UnitY, ahead: true), new(look + ".上", Vector2.UnitY, ahead: false),
        new(look + ".右", Vector2.UnitX, ahead: true), new(look + ".左", -Vector2.UnitX, ahead: false),
    ];

    public void Follow(ScrollView view)
    {
        float left = Vector2.Dot(ahead ? view.Range - view.Offset : view.Offset, Vector2.Abs(side));
        // In steps, as each shade is drawn anew.
        float shade = MathF.Ceiling(Math.Clamp(left / Near, 0, 1) * 8) / 8;
        if (shade == 0 && skin == null) return;
        skin ??= Show(view.Content!.Parent!);
        skin.Node.Active = shade > 0;
        skin.Alpha = shade;
    }

    /// <summary>Above the content, along the whole edge. A copied view has it already.</summary>
    Skin Show(Node viewport)
    {
        if (viewport.Find<Skin>(look) is { } copied) return copied;
        Vector2 middle = (side + Vector2.One) / 2, half = (Vector2.One - Vector2.Abs(side)) / 2;
        var node = new Node(look, viewport) { AnchorMin = middle - half, AnchorMax = middle + half, Pivot = middle, SizeDelta = Vector2.Abs(side) * Depth };
        return node.Add(new Skin { Look = look, CatchesInput = false });
    }
}
