using System.Numerics;

namespace Ink;

/// <summary>
/// Many people click everything twice. The second time is meant for what the first one found there, never for what it has brought:
/// that wants to be seen before it is pressed.
/// </summary>
static class LastClick
{
    /// <summary>Seconds from letting go to a press that still belongs to the click; after one that missed, it has to come sooner.</summary>
    const double Second = 0.25, Further = 0.2;

    static Target? target;
    static double until;
    static int frame;

    public static Vector2 Spot { get; private set; }

    /// <summary>Whether a press belongs to the last click and would hit something else than it did. A finger never comes down twice at quite the same spot.</summary>
    public static bool Misses(Target now, Pointer pointer) => target is { } then && (Unseen(now) || (Clock.UnscaledNow < until && Near(pointer))) && !then.Is(now);

    /// <summary>After a frame that took long, several clicks come at once: what the first has brought isn't even in its place yet.</summary>
    static bool Unseen(Target now) => Clock.Frame == frame && now.Since == frame;

    static bool Near(Pointer pointer) => Vector2.Distance(pointer.Point, Spot) < Input.DragDistance * (pointer.Id == 0 ? 2 : 5);

    public static void Was(Target hit, Vector2 point) => (target, Spot, until, frame) = (hit, point, Clock.UnscaledNow + Second, Clock.Frame);

    /// <summary>Whoever goes on this fast has still not looked.</summary>
    public static void GoesOn() => until = Math.Max(until, Clock.UnscaledNow + Further);

    public static void Forget() => target = null;
}
