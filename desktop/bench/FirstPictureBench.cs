/*
 * Measures a cold start from outside: Start launches this same executable with Option, and the
 * child's ShowAndLeave writes a line when the first picture is up, then quits. The time runs from
 * before the launch until that line arrives.
 */
using System.Diagnostics;
using Ink;

namespace 青砚山.桌面;

/// <summary>Starts the program itself and waits for its first picture.</summary>
static class FirstPictureBench
{
    /// <summary>The command line on which the program leaves after its first picture.</summary>
    public const string Option = "--first-picture";

    const int Starts = 5;

    /// <summary>
    /// The middle of five sorted times, index 2, so one slow start does not move the figure far.
    /// </summary>
    public static IReadOnlyList<(string Name, double Value)> Run() =>
        [("start.first_picture_seconds", Enumerable.Range(0, Starts).Select(static _ => Start()).Order().ElementAt(Starts / 2))];

    static double Start()
    {
        // A fresh data folder for each start keeps the player's saves and the lock of a running
        // game out of it.
        DirectoryInfo data = Directory.CreateTempSubdirectory("ink-");
        var program = new ProcessStartInfo(Environment.ProcessPath!, Option) { RedirectStandardOutput = true, RedirectStandardError = true };
        program.Environment[Folders.Variable] = data.FullName;
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") == null)
            program.Environment["SDL_VIDEO_DRIVER"] = "dummy";
        long start = Stopwatch.GetTimestamp();
        using Process running = Process.Start(program)!;
        // Drains the error stream in the background; a full pipe would otherwise stall the child.
        running.BeginErrorReadLine();
        // Null means that the child ended without writing a line, and the figure becomes NaN.
        string? shown = running.StandardOutput.ReadLine();
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        // The child must be gone before its data folder is deleted.
        running.WaitForExit();
        data.Delete(recursive: true);
        return shown == null ? double.NaN : seconds;
    }

    public static int ShowAndLeave() => Game.Run(firstPictureShown: static () =>
    {
        Console.WriteLine("shown");
        App.Quit();
    });
}
