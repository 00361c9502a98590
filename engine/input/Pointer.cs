using System.Numerics;

namespace Ink;

/// <summary>The mouse or a finger. It holds one press at a time; another mouse button pressed meanwhile counts for nothing.</summary>
public sealed class Pointer
{
    Node? pressed, clicked, dragged, hovered, origin;
    Target? aim;
    bool missed;

    internal Pointer(long id) => Id = id;

    /// <summary>0 is the mouse.</summary>
    public long Id { get; }

    /// <summary>Where it is, as a world point.</summary>
    public Vector2 Point { get; private set; }

    /// <summary>How far it came with the last move.</summary>
    public Vector2 Moved { get; private set; }

    /// <summary>Where the press began.</summary>
    public Vector2 PressedAt { get; private set; }

    public bool Down { get; private set; }

    /// <summary>The button that is down, or was last.</summary>
    public PointerButton Button { get; private set; }

    /// <summary>The topmost node under it that catches input.</summary>
    public Node? Hit { get; private set; }

    /// <summary>While it is let go: whether that makes a click.</summary>
    public bool Clicks { get; private set; }

    internal void Move(Vector2 point)
    {
        Moved = point - Point;
        Point = point;
        Hit = HitTest.At(point);
        Hover(Delivery.Handler<IHover>(Hit));
        if (!Down) return;
        if (dragged == null && Vector2.Distance(point, PressedAt) > Input.DragDistance) StartDrag();
        else Delivery.Tell<IDrag>(dragged, drag => drag.OnDrag(this));
    }

    internal void Press(PointerButton button)
    {
        Down = true;
        Button = button;
        PressedAt = Point;
        origin = Hit;
        bool taken = false;
        for (Node? node = Delivery.Handler<IDrag>(Hit); node != null; node = Delivery.Handler<IDrag>(node.Parent))
            Delivery.Tell<IDrag>(node, drag => taken |= drag.OnTouch(this));
        aim = new(Hit);
        missed = LastClick.Misses(aim, this);
        if (taken || missed) return;
        pressed = Delivery.Handler<IPress>(Hit);
        clicked = Delivery.Handler<IClick>(Hit);
        Delivery.Tell<IPress>(pressed, press => press.OnPress(this));
    }

    void StartDrag()
    {
        // A list that was rebuilt under the finger is found again by what lies there now.
        for (Node? node = Delivery.Handler<IDrag>(origin.IsAlive() ? origin : Hit); node != null; node = Delivery.Handler<IDrag>(node.Parent))
        {
            bool follows = false;
            Delivery.Tell<IDrag>(node, drag => follows |= drag.Follows(this));
            if (!follows) continue;
            dragged = node;
            clicked = null;
            if (pressed != node) LetGo();
            Delivery.Tell<IDrag>(node, drag => drag.OnDragStart(this));
            Delivery.Tell<IDrag>(node, drag => drag.OnDrag(this));
            return;
        }
    }

    internal void Release(bool cancelled = false)
    {
        if (!Down) return;
        Node? target = clicked;
        Clicks = !cancelled && target.IsAlive() && Delivery.Handler<IClick>(Hit) == target;
        Down = false;
        LetGo();
        if (missed) LastClick.GoesOn();
        else if (Clicks) LastClick.Was(aim!, PressedAt);
        if (Clicks) Delivery.Tell<IClick>(target, click => click.OnClick(this));
        Clicks = false;
        Delivery.Tell<IDrag>(dragged, drag => drag.OnDragEnd(this));
        dragged = clicked = null;
    }

    void LetGo()
    {
        Node? target = pressed;
        pressed = null;
        Delivery.Tell<IPress>(target, press => press.OnRelease(this));
    }

    /// <summary>Leaves whatever it was over.</summary>
    internal void Hover(Node? node)
    {
        if (node == hovered) return;
        Node? left = hovered;
        hovered = node;
        Delivery.Tell<IHover>(left, hover => hover.OnLeave(this));
        Delivery.Tell<IHover>(node, hover => hover.OnEnter(this));
    }
}
