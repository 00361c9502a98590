using System.Numerics;

namespace Ink;

/// <summary>Shows where a scroll view stands, and moves it when dragged. Its skin draws the handle: where it begins and how long it is, as parts of the whole.</summary>
public sealed class ScrollBar : Control, IDrag
{
    float start, length = 1;
    ScrollView? view;

    protected override SkinState State => base.State with { Value = start, Extent = length };

    /// <summary>The axis it stands for: across when it is wider than high.</summary>
    int Axis => Node.Size.X > Node.Size.Y ? 0 : 1;

    internal void Follow(ScrollView view)
    {
        this.view = view;
        float range = view.Range[Axis], whole = range + view.Content!.Parent!.Size[Axis];
        Node.Active = range > 0;
        float from = range > 0 ? Math.Clamp(view.Offset[Axis], 0, range) / whole : 0, part = whole > 0 ? 1 - (range / whole) : 1;
        if (from == start && part == length) return;
        (start, length) = (from, part);
        ShowState();
    }

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        MoveTo(pointer);
    }

    public void OnDrag(Pointer pointer) => MoveTo(pointer);

    void MoveTo(Pointer pointer)
    {
        if (view == null || !Takes(pointer)) return;
        Vector2 at = (Node.ToLocal(pointer.Point) - Node.Corner) / Node.Size;
        float along = Axis == 0 ? at.X : 1 - at.Y, room = 1 - length;
        Vector2 offset = view.Offset;
        offset[Axis] = room > 0 ? Math.Clamp((along - (length / 2)) / room, 0, 1) * view.Range[Axis] : 0;
        view.ScrollTo(offset);
    }
}
