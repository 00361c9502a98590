using System.Numerics;

namespace Ink;

/// <summary>What the player does. The window tells it between frames; a check does the same, or uses the hand (Input.Hand.cs).</summary>
public static partial class Input
{
    static readonly Dictionary<long, Pointer> pointers = [];

    /// <summary>Whether the mouse is on something that a click would do something with.</summary>
    internal static bool PointsAtControl => pointers.GetValueOrDefault(0)?.Hit?.GetAbove<Control>() is { Interactable: true, Idle: false };

    /// <summary>Where the last click was.</summary>
    public static Vector2 ClickedAt => LastClick.Spot;

    /// <summary>A press that moves farther than this is a drag.</summary>
    public static float DragDistance => Screen.Size.Y * 0.007f;

    /// <summary>Fingers have ids of their own, the mouse has 0. Points are world points: pixels from the lower left corner.</summary>
    public static void PointerDown(Vector2 point, PointerButton button = PointerButton.Primary, long id = 0)
    {
        Pointer pointer = At(point, id);
        // What the escape key closes is there until the next frame; whoever presses now doesn't mean it any more.
        if (pointer.Down || struck.Contains(Key.Escape)) return;
        Field?.LookAway(pointer.Hit);
        pointer.Press(button);
    }

    public static void PointerMove(Vector2 point, long id = 0) => At(point, id);

    public static void PointerUp(Vector2 point, PointerButton button = PointerButton.Primary, long id = 0)
    {
        Pointer pointer = At(point, id);
        if (pointer.Button != button) return;
        pointer.Release();
        if (id != 0) Lift(pointer);
    }

    /// <summary>The system took the pointer away: no click comes of it.</summary>
    public static void PointerLost(long id = 0)
    {
        if (!pointers.TryGetValue(id, out Pointer? pointer)) return;
        pointer.Release(cancelled: true);
        Lift(pointer);
    }

    public static void Wheel(Vector2 point, Vector2 notches)
    {
        bool used = false;
        for (Node? node = Delivery.Handler<IWheel>(HitTest.At(point)); node != null && !used; node = Delivery.Handler<IWheel>(node.Parent))
            Delivery.Tell<IWheel>(node, wheel => used |= wheel.OnWheel(notches));
    }

    static Pointer At(Vector2 point, long id)
    {
        if (!pointers.TryGetValue(id, out Pointer? pointer)) pointers[id] = pointer = new Pointer(id);
        pointer.Move(point);
        return pointer;
    }

    static void Lift(Pointer pointer)
    {
        pointers.Remove(pointer.Id);
        pointer.Hover(null);
    }

    /// <summary>Keys that went down or up count for one frame.</summary>
    internal static void EndFrame()
    {
        struck.Clear();
        released.Clear();
    }

    internal static void Reset()
    {
        pointers.Clear();
        LastClick.Forget();
        held.Clear();
        EndFrame();
        Field = null;
    }
}
