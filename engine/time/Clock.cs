namespace Ink;

/// <summary>The clocks of the frame, in seconds. Doubles, since the game runs for days.</summary>
public static class Clock
{
    /// <summary>Length of a fixed step.</summary>
    public const double FixedDelta = 0.02;

    /// <summary>The longest scaled frame: a suspended computer loses no battle.</summary>
    public const double LongestDelta = 0.1;

    const int BeatsPerSecond = 30;

    /// <summary>How fast scaled time runs.</summary>
    public static double Scale { get; set; } = 1;

    /// <summary>Frames a second that the window aims at.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    public static int Frame { get; private set; }
    public static double Delta { get; private set; }
    public static double UnscaledDelta { get; private set; }

    /// <summary>Scaled time since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Comes true thirty times a second, for everybody in the same frame: what breathes, glows or fades need not change more often, and in between much stays as it is.</summary>
    public static bool Beat { get; private set; }

    /// <summary>Unscaled frame time since the start.</summary>
    public static double UnscaledNow { get; private set; }

    /// <summary>Real time since the start, also while the computer sleeps; stands still when frames are stepped by hand.</summary>
    public static double RealNow => RealSource?.Invoke() ?? UnscaledNow;

    /// <summary>Frames are stepped by hand: nothing goes on beside them, so that a check sees the same every time.</summary>
    public static bool ByHand => RealSource == null;

    /// <summary>The window's counter; none where frames are stepped by hand.</summary>
    internal static Func<double>? RealSource { get; set; }

    internal static void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        Delta = Math.Min(seconds, LongestDelta) * Scale;
        Now += Delta;
        Beat = Math.Floor((UnscaledNow + seconds) * BeatsPerSecond) > Math.Floor(UnscaledNow * BeatsPerSecond);
        UnscaledNow += seconds;
    }

    internal static void Reset()
    {
        Frame = 0;
        Delta = UnscaledDelta = Now = UnscaledNow = 0;
        Scale = 1;
    }
}
