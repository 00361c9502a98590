namespace Ink;

/// <summary>Steps for a button that goes on working while it is held.</summary>
public static class Hold
{
    /// <summary>Waits, then acts again and again until the action returns false. The pause between is asked for with the seconds passed since the first time. Real time.</summary>
    public static IEnumerator<Wait> Repeat(double delay, Func<double, double> pause, Func<bool> act)
    {
        yield return Wait.RealSeconds(delay);
        for (double start = Clock.RealNow; act();) yield return Wait.RealSeconds(pause(Clock.RealNow - start));
    }

    public static IEnumerator<Wait> Repeat(double delay, double pause, Func<bool> act) => Repeat(delay, _ => pause, act);
}
