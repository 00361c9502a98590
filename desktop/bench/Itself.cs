using System.Diagnostics;
using System.Globalization;

namespace 青砚山.桌面;

/// <summary>The program, started once more for a measurement of its own.</summary>
static class Itself
{
    /// <summary>What it measured: a name and a figure a line. What it says besides is for whoever starts it by hand.</summary>
    public static IReadOnlyList<(string Name, double Value)> Measure(params string[] commandLine)
    {
        using Process program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, commandLine) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        program.BeginErrorReadLine();
        string[] lines = program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return [.. lines.Select(static line => line.Split(' ')).Select(static parts => (parts[0], double.Parse(parts[1], CultureInfo.InvariantCulture)))];
    }

    public static void Tell(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));
}
