using System.Diagnostics;
using Ink;

namespace 青砚山.桌面;

/// <summary>How many times faster than real time the main line fights on when nobody looks, over half a day of a new game.</summary>
static class MainLineBench
{
    const double Seconds = 12 * 3600;

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        using var game = new Windowless(Game.Assembly, 场景.直接进入);
        game.Pass(60, frame: 0.1);
        var watch = Stopwatch.StartNew();
        game.Pass(Seconds, frame: 0.1);
        return [("mainline.speed", Seconds / watch.Elapsed.TotalSeconds)];
    }
}
