using System.Numerics;

namespace Ink;

public sealed partial class Node
{
    /// <summary>Something that the layout depends on changed, here or below.</summary>
    internal bool LayoutDirty;

    /// <summary>The size that the node's behaviours were told last.</summary>
    Vector2 toldSize = new(float.NaN);

    /// <summary>Content, children or their flags changed in a way that may ask for other room.</summary>
    public void LayoutChanged() => Layout.Changed(this);

    /// <summary>Puts the node where its group wants it, counted from the parent's upper left corner, y downward.</summary>
    internal void PutAt(Vector2 corner, Vector2 size)
    {
        var place = new Vector2(corner.X + (size.X * pivot.X), -corner.Y - (size.Y * (1 - pivot.Y)));
        if (anchorMin == Vector2.UnitY && anchorMax == Vector2.UnitY && sizeDelta == size && position == place) return;
        anchorMin = anchorMax = Vector2.UnitY;
        sizeDelta = size;
        position = place;
        PlaceChanged();
    }

    /// <summary>Tells the behaviours when the size differs from last time; returns whether it does.</summary>
    internal bool TellSize()
    {
        Vector2 size = Size;
        if (size == toldSize) return false;
        toldSize = size;
        for (int i = 0; i < behaviours.Count; i++) behaviours[i].TellRectChanged();
        return true;
    }
}
