using System.Numerics;

namespace Ink;

/// <summary>A value between two ends, set by dragging; or, not draggable, a bar that shows one. Doubles hold every amount that can be chosen.</summary>
public class Slider : Control, IDrag
{
    double least, most = 1, value;
    bool whole, ready;

    public double Min { get => least; set => Bound(ref least, value); }
    public double Max { get => most; set => Bound(ref most, value); }
    public bool WholeNumbers { get => whole; set { whole = value; Value = this.value; } }

    /// <summary>Off: a bar that only shows its value.</summary>
    public bool Draggable { get; set; } = true;

    /// <summary>Spans the part of its parent that lies below the value.</summary>
    public Node? Fill { get; set; }

    /// <summary>Stands at the value.</summary>
    public Node? Handle { get; set; }

    /// <summary>Setting it tells <see cref="Changed"/>.</summary>
    public double Value { get => Fitted(value); set => Set(value, tell: true); }

    public Action<double>? Changed { get; set; }

    public void SetSilently(double value) => Set(value, tell: false);

    /// <summary>The value as a part of the way from one end to the other.</summary>
    public float Part => most > least ? (float)((Value - least) / (most - least)) : 0;

    internal override bool Idle => !Draggable;

    protected override SkinState State => base.State with { Value = Part };

    double Fitted(double wanted) => Math.Max(least, Math.Min(most, whole ? Math.Round(wanted) : wanted));

    void Bound(ref double field, double bound)
    {
        field = bound;
        Value = value;
    }

    protected override void OnCreated()
    {
        ready = true;
        value = Fitted(value);
    }

    protected override void OnShown() => Show();

    void Set(double wanted, bool tell)
    {
        // Until it is created the ends may still be on their way.
        double now = ready ? Fitted(wanted) : wanted;
        bool changed = now != value;
        value = now;
        if (Node == null) return;
        Show();
        if (changed && ready && tell) Tell(Changed, now);
    }

    void Show()
    {
        if (Fill is { } fill) fill.AnchorMax = fill.AnchorMax with { X = Part };
        if (Handle is { } handle) (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin with { X = Part }, handle.AnchorMax with { X = Part });
        ShowState();
    }

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    public void OnDrag(Pointer pointer) => Follow(pointer);

    void Follow(Pointer pointer)
    {
        if (!Takes(pointer)) return;
        // The handle's way, or the whole width.
        Node way = Handle?.Parent ?? Fill?.Parent ?? Node;
        Vector2 at = way.ToLocal(pointer.Point) - way.Corner;
        Value = least + ((most - least) * Math.Clamp(at.X / way.Size.X, 0, 1));
    }
}
