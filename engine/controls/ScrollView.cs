using System.Numerics;

namespace Ink;

/// <summary>
/// Shows a part of something larger: a viewport, which cuts off, holds the content, which moves. Glides on when it is let go and gives way at its ends.
/// Refilling the content in one go keeps the place.
/// </summary>
public sealed class ScrollView : Behaviour, IDrag, IWheel
{
    /// <summary>Part of the speed that is left after a second of gliding.</summary>
    const double Glide = 0.135;

    /// <summary>How fast it comes back from beyond its ends, and how fast the wheel is followed.</summary>
    const double Return = 14, WheelPace = 20;

    const float WheelStep = 0.12f;

    /// <summary>Units a second from which on nothing inside can be aimed at: a touch only stops it.</summary>
    const float Rush = 200;

    Vector2 speed, wheel, dragged;
    Pointer? finger;
    ScrollEdge[] edges = [];

    /// <summary>What moves; its parent is the viewport.</summary>
    public Node? Content { get; set; }

    public bool Across { get; set; }
    public bool Down { get; set; } = true;

    /// <summary>Shows where the view stands; hidden while everything fits.</summary>
    public ScrollBar? Bar { get; set; }

    /// <summary>The skins shown at an edge as long as more follows there: this name, a dot and the side.</summary>
    public string Edge { get; set; } = "还有";

    Node View => Content!.Parent!;
    bool Ready => Content?.Parent != null;

    /// <summary>How far it is scrolled: rightward and downward from the beginning.</summary>
    public Vector2 Offset => Ready ? new Vector2(-Content!.Position.X, Content.Position.Y) * Axes : Vector2.Zero;

    /// <summary>The largest offset.</summary>
    public Vector2 Range => Ready ? Vector2.Max(Vector2.Zero, (Content!.Size * Content.Scale) - View.Size) * Axes : Vector2.Zero;

    Vector2 Axes => new(Across ? 1 : 0, Down ? 1 : 0);

    protected override void OnCreated()
    {
        edges = ScrollEdge.All(Edge);
        if (!Ready) return;
        // Held at its upper left, the content may grow and shrink without moving.
        Vector2 size = Content!.Size, pivot = Content.Pivot;
        if (Across) (Content.AnchorMin, Content.AnchorMax, pivot.X) = (Content.AnchorMin with { X = 0 }, Content.AnchorMax with { X = 0 }, 0);
        if (Down) (Content.AnchorMin, Content.AnchorMax, pivot.Y) = (Content.AnchorMin with { Y = 1 }, Content.AnchorMax with { Y = 1 }, 1);
        Content.Pivot = pivot;
        Content.Size = size;
        Place(Vector2.Zero);
    }

    public void ScrollTo(Vector2 offset)
    {
        if (!Ready) return;
        speed = wheel = Vector2.Zero;
        Layout.Now(Content!);
        Place(Vector2.Clamp(offset, Vector2.Zero, Range));
    }

    /// <summary>Scrolls no farther than is needed to see a node of the content, clear of the shade at the edges.</summary>
    public void Show(Node node)
    {
        if (!Ready || !node.IsBelow(Content!)) return;
        Layout.Now(Content!);
        Vector2 lower = View.ToLocal(node.ToWorld(node.Corner)) - View.Corner, upper = lower + (node.Size * Content!.Scale), room = View.Size;
        Vector2 clear = Vector2.Clamp((room - (upper - lower)) / 2, Vector2.Zero, new(ScrollEdge.Depth));
        (lower, upper) = (lower - clear, upper + clear);
        Vector2 move = new(
            upper.X > room.X ? Math.Min(upper.X - room.X, lower.X) : Math.Min(0, lower.X),
            lower.Y < 0 ? Math.Min(-lower.Y, room.Y - upper.Y) : Math.Min(0, room.Y - upper.Y));
        if (move != Vector2.Zero) ScrollTo(Offset + move);
    }

    void Place(Vector2 offset)
    {
        if (Across) Content!.Position = Content.Position with { X = -offset.X };
        if (Down) Content!.Position = Content.Position with { Y = offset.Y };
    }

    protected override void OnHidden()
    {
        finger = null;
        speed = wheel = Vector2.Zero;
    }

    protected override void OnLateUpdate()
    {
        if (!Ready) return;
        // What was refilled in this frame has its size now.
        Layout.Now(Content!);
        Vector2 range = Range, offset = Offset;
        double time = Clock.UnscaledDelta;
        if (finger != null)
        {
            if (time > 0) speed = Vector2.Lerp(speed, dragged / (float)time, 0.5f);
            dragged = Vector2.Zero;
        }
        else if (time > 0)
        {
            offset += speed * (float)time;
            speed *= (float)Math.Pow(Glide, time);
            if (speed.Length() < 10) speed = Vector2.Zero;

            if (wheel != Vector2.Zero)
            {
                Vector2 step = wheel.Length() < 1 ? wheel : wheel * (float)(1 - Math.Exp(-WheelPace * time));
                wheel -= step;
                offset = Vector2.Clamp(offset + step, Vector2.Zero, range);
            }

            Vector2 beyond = offset - Vector2.Clamp(offset, Vector2.Zero, range);
            if (beyond != Vector2.Zero)
            {
                speed *= (float)Math.Exp(-Return * time);
                Vector2 left = beyond * (float)Math.Exp(-Return * time);
                offset += (left.Length() < 0.5f ? Vector2.Zero : left) - beyond;
            }
            if (offset != Offset) Place(offset);
        }
        Bar?.Follow(this);
        foreach (ScrollEdge edge in edges) edge.Follow(this);
    }

    public bool Follows(Pointer pointer)
    {
        if (!Ready || finger != null || pointer.Button != PointerButton.Primary) return false;
        Vector2 way = Vector2.Abs(pointer.Point - pointer.PressedAt);
        return way.X > way.Y ? Range.X > 0 : Range.Y > 0;
    }

    public bool OnTouch(Pointer pointer)
    {
        bool rushing = speed.Length() > Rush;
        speed = wheel = Vector2.Zero;
        return rushing;
    }

    public void OnDragStart(Pointer pointer)
    {
        finger = pointer;
        dragged = Vector2.Zero;
    }

    public void OnDrag(Pointer pointer)
    {
        if (pointer != finger || !Ready) return;
        Vector2 move = (View.ToLocal(pointer.Point - pointer.Moved) - View.ToLocal(pointer.Point)) * new Vector2(1, -1) * Axes;
        Vector2 offset = Offset, beyond = Vector2.Abs(offset - Vector2.Clamp(offset, Vector2.Zero, Range));
        // Beyond its ends it follows more and more unwillingly.
        move *= Vector2.One - Vector2.Min(Vector2.One, beyond * 2 / View.Size);
        dragged += move;
        Place(offset + move);
    }

    public void OnDragEnd(Pointer pointer)
    {
        if (pointer == finger) finger = null;
    }

    public bool OnWheel(Vector2 notches)
    {
        if (!Ready) return false;
        Vector2 range = Range, from = Offset + wheel;
        Vector2 wanted = new Vector2(notches.X, -notches.Y) * View.Size * WheelStep;
        // An ordinary wheel also moves what only goes sideways.
        if (range.Y == 0 && notches.X == 0) wanted.X = -notches.Y * View.Size.X * WheelStep;
        Vector2 move = Vector2.Clamp(from + wanted, Vector2.Zero, range) - from;
        if (move == Vector2.Zero) return false;
        speed = Vector2.Zero;
        wheel += move;
        return true;
    }
}
