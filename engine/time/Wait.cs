namespace Ink;

/// <summary>What a routine waits for; the default is the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, RealSeconds, Until, Steps }

    internal readonly Kind What;
    internal readonly double Length;
    internal readonly object? Target;

    Wait(Kind what, double length = 0, object? target = null) => (What, Length, Target) = (what, length, target);

    public static Wait NextFrame => default;

    /// <summary>Scaled seconds; 0 ends on the next frame.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Seconds, seconds);

    /// <summary>Real seconds, whatever the game's speed.</summary>
    public static Wait RealSeconds(double seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Until the condition holds; it is asked once a frame, first on the next one.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Until, target: condition);

    public static Wait For(Routine routine) => Until(() => !routine.Running);

    /// <summary>Until the task has ended. Frames stepped by hand wait for it there and then, so that a check sees the same every time.</summary>
    public static Wait For(Task task) =>
        Until(() => task.IsCompleted || (Clock.ByHand && ((IAsyncResult)task).AsyncWaitHandle.WaitOne()));

    /// <summary>Until these steps are through; they belong to the waiting routine and end with it.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, target: steps);
}
