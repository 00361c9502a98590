/*
 * Runs the benchmarks in the order of the array and prints their figures. Each one returns its
 * whole list before the first of its lines is written.
 */
using System.Globalization;
using Ink;

namespace 青砚山.桌面;

/// <summary>How fast the program is, a figure a line.</summary>
static class Bench
{
    static readonly Func<IReadOnlyList<(string Name, double Value)>>[] all = [DrawingBench.Run, FirstPictureBench.Run, PlayBench.Run, SaveBench.Run, MainLineBench.Run, EquipmentBench.Run, PlayerBench.Run, BattleBench.Run];

    public static int Run()
    {
        foreach (Func<IReadOnlyList<(string, double)>> bench in all)
        {
            // No figure depends on the network.
            Http.Script = new();
            foreach ((string name, double value) in bench())
                Tell(name, value);
        }
        return 0;
    }

    /// <summary>
    /// Invariant culture keeps the decimal point on every computer; 0.12345 is printed as 0.123.
    /// </summary>
    public static void Tell(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));
}
