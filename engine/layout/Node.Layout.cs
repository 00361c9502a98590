using System.Numerics;

namespace Ink;

public sealed partial class Node
{
    /// <summary>Something that the layout depends on changed, here or below.</summary>
    internal bool LayoutDirty;

    // What the content wanted since the last change, with open width and with the width asked for last.
    Vector2? openWish, boundWish;
    float boundWidth;

    internal Vector2? WishAt(float width) => float.IsPositiveInfinity(width) ? openWish : width == boundWidth ? boundWish : null;

    internal void KeepWish(float width, Vector2 size)
    {
        if (float.IsPositiveInfinity(width)) openWish = size;
        else (boundWidth, boundWish) = (width, size);
    }

    internal void MarkDirty()
    {
        LayoutDirty = true;
        openWish = boundWish = null;
    }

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
