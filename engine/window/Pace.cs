using static SDL.SDL3;

namespace Ink;

/// <summary>Keeps frames as far apart as the wanted frame rate says.</summary>
sealed class Pace
{
    double last = RealTime.Seconds, due;

    /// <summary>Waits until the next frame is due; tells how long ago the last one was.</summary>
    public double Next()
    {
        due += 1.0 / Clock.TargetFrameRate;
        double now = RealTime.Seconds;
        if (now < due) SDL_DelayNS((ulong)((due - now) * 1e9));
        else due = now; // Late frames are not made up for.
        now = RealTime.Seconds;
        double passed = now - last;
        last = now;
        return passed;
    }
}
