using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ink;

/// <summary>The machine's own counters, which no change of the clock touches.</summary>
static partial class RealTime
{
    const int LinuxMonotonic = 1, LinuxBootTime = 7, MacContinuous = 4, MacUptime = 8;
    const double TicksOfWindows = 1e7, Nano = 1e-9;

    static readonly bool countersOfWindows = HasCountersOfWindows();

    /// <summary>Seconds that have passed, also while the computer slept.</summary>
    public static double Seconds => Read(withSleep: true);

    /// <summary>Seconds the computer has slept so far.</summary>
    public static double Slept => Read(withSleep: true) - Read(withSleep: false);

    static double Read(bool withSleep)
    {
        if (OperatingSystem.IsWindows()) return countersOfWindows ? ReadWindows(withSleep) : Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
        if (OperatingSystem.IsMacOS()) return ClockOfMac(withSleep ? MacContinuous : MacUptime) * Nano;
        ClockOfLinux(withSleep ? LinuxBootTime : LinuxMonotonic, out Moment moment);
        return moment.Seconds + (moment.Nanoseconds * Nano);
    }

    static double ReadWindows(bool withSleep)
    {
        ulong ticks;
        if (withSleep) QueryInterruptTime(out ticks);
        else QueryUnbiasedInterruptTime(out ticks);
        return ticks / TicksOfWindows;
    }

    /// <summary>Not everything that runs Windows programs has them; there the stopwatch counts, and nobody notices a sleep.</summary>
    static bool HasCountersOfWindows()
    {
        try { return OperatingSystem.IsWindows() && ReadWindows(withSleep: true) + ReadWindows(withSleep: false) >= 0; }
        catch (Exception missing) when (missing is EntryPointNotFoundException or DllNotFoundException) { return false; }
    }

    struct Moment
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ClockOfLinux(int clock, out Moment moment);

    [LibraryImport("libSystem", EntryPoint = "clock_gettime_nsec_np")]
    private static partial ulong ClockOfMac(int clock);

    [LibraryImport("kernelbase")]
    private static partial void QueryInterruptTime(out ulong ticks);

    [LibraryImport("kernel32")]
    private static partial int QueryUnbiasedInterruptTime(out ulong ticks);
}
