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

    public static Vector2 Spot { get; private set; }

    /// <summary>Whether a press belongs to the last click and would hit something else than it did. A finger never comes down twice at quite the same spot.</summary>
    public static bool Misses(Target now, Pointer pointer) =>
        target is { } then && Clock.UnscaledNow < until && Vector2.Distance(pointer.Point, Spot) < Input.DragDistance * (pointer.Id == 0 ? 2 : 5) && !then.Is(now);

    public static void Was(Target hit, Vector2 point) => (target, Spot, until) = (hit, point, Clock.UnscaledNow + Second);

    /// <summary>Whoever goes on this fast has still not looked.</summary>
    public static void GoesOn() => until = Math.Max(until, Clock.UnscaledNow + Further);

    public static void Forget() => target = null;
}
