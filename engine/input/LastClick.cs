using System.Numerics;

namespace Ink;

/// <summary>
/// Many people click everything twice. The second time is meant for what the first one found there, never for what it has brought:
/// that wants to be seen before it is pressed.
/// </summary>
static class LastClick
{
    static Target? target;
    static double time;

    public static Vector2 Spot { get; private set; }

    /// <summary>Whether a press belongs to the last click and would hit something else than it did.</summary>
    public static bool Misses(Target now, Vector2 point) =>
        target is { } then && Clock.UnscaledNow - time < Input.DoubleClick && Vector2.Distance(point, Spot) < Input.DragDistance * 2 && !then.Is(now);

    public static void Was(Target hit, Vector2 point) => (target, Spot, time) = (hit, point, Clock.UnscaledNow);

    /// <summary>Whoever goes on clicking has not looked yet.</summary>
    public static void GoesOn() => time = Clock.UnscaledNow;

    public static void Forget() => target = null;
}
