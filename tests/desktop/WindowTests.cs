/*
 * Starts the built desktop program on a virtual X screen, drives it with xdotool and judges it by
 * pixels, window geometry, saved preferences and its exit. Each check has a screen of its own,
 * finds the window through Opened or Named, and then acts on it. The program runs in another
 * process, so results that take time are polled through Wait.
 */
using System.Diagnostics;
using SkiaSharp;

namespace 青砚山.检查;

/// <summary>The real program in a real window.</summary>
public class WindowTests
{
    static string Program
    {
        get
        {
            // tests/bin/Debug/net10.0 stands beside desktop/bin/Debug/net10.0.
            string built = AppContext.BaseDirectory.TrimEnd('/'), tests = Path.GetFullPath("../../..", built);
            // Repeats the path below tests, such as bin/Debug/net10.0, under desktop, so the
            // program comes from the same configuration as the checks.
            return Path.Combine(tests, "../desktop", Path.GetRelativePath(tests, built), "青砚山夜行");
        }
    }

    /// <summary>
    /// Looks about every 50 milliseconds and throws after 20 seconds. Null means not yet, so a
    /// plain condition returns some string once it holds.
    /// </summary>
    static T Wait<T>(Func<T?> look) where T : class
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 20; Thread.Sleep(50))
            if (look() is { } found) return found;
        throw new TimeoutException();
    }

    [LinuxFact]
    public void A_player_clicks_types_and_closes_the_window()
    {
        using var screen = new VirtualScreen();
        using Process program = screen.Start(Program, "--show", "../tests/desktop/panel");
        // Drains the redirected error stream; a full pipe would block the program.
        program.BeginErrorReadLine();

        // On a wide screen the window opens in the lowest shape, 1440 to 2160, and the panel fills it: a toggle above, a text field below.
        SKRectI area = default;
        // Waits until the bright area has the panel's proportions: 600 by 900 gives 0.4167 on both
        // sides. Each look stores the area anew, and Point works from the last one.
        Wait(() => (area = Bright(screen.Picture())) is { Width: > 100 } && Math.Abs((area.Width / 1440.0) - (area.Height / 2160.0)) < 0.01 ? "shown" : null);
        SKPointI Point(double x, double y) => new(area.Left + (int)(x * area.Width), area.Top + (int)(y * area.Height));
        string At(double x, double y) => $"{Point(x, y).X} {Point(x, y).Y}";

        string window = Named(screen);
        Assert.Equal("青砚山夜行", screen.Do($"getwindowname {window}"));

        Wait(() => Shows(SKColors.Blue, 0.5, 0.25) ? "off" : null);
        screen.Do($"mousemove {At(0.5, 0.25)} click 1");
        Wait(() => Shows(SKColors.Red, 0.5, 0.25) ? "on" : null);
        screen.Do($"windowfocus {window} mousemove {At(0.5, 0.75)} click 1");
        // Types another M on each look until black shows, so a key that comes before the field is
        // ready costs nothing.
        Wait(() =>
        {
            screen.Do("type M");
            return Shows(SKColors.Black, 0.35, 0.75) ? "written" : null;
        });

        screen.Do("key --delay 50 ctrl+a ctrl+c");
        // Succeeds once the copy has given the clipboard an owner. The asker has already gone, and
        // the exit code below shows whether the program survived answering it.
        Wait(() => screen.AskForClipboardAndGo() ? "asked" : null);
        screen.PressCloseButton(nint.Parse(window));
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(20)));
        Assert.Equal(0, program.ExitCode);

        bool Shows(SKColor colour, double x, double y)
        {
            using SKBitmap now = screen.Picture();
            SKPointI middle = Point(x, y);
            // A letter covers few pixels, so a strip from 20 left to 20 right of the point is
            // searched.
            return Enumerable.Range(-20, 41).Any(shift => now.GetPixel(middle.X + shift, middle.Y) == colour);
        }
    }

    [LinuxFact]
    public void The_window_opens_where_it_was_closed_but_never_off_the_screen()
    {
        using var screen = new VirtualScreen();
        OpenAndClose("windowmove {0} 30 40 windowsize {0} 500 700");
        Assert.Equal("30 40 500 700", OpenAndClose("windowmove {0} 800 900"));
        // At 800, 900 a window of 500 by 700 would leave the 1000 by 1000 screen, so it reopens
        // centred: (1000 - 500) / 2 = 250 and (1000 - 700) / 2 = 150.
        Assert.Equal("250 150 500 700", OpenAndClose("windowsize {0} 1100 700"));
        // A width of 1100 does not fit the screen, so the window comes back centred at 600 by 900.
        Assert.Equal("200 50 600 900", OpenAndClose("windowmove {0} 60 70", killed: true));
        Assert.Equal("60 70 600 900", OpenAndClose("getmouselocation"));

        // Returns x, y, width and height as the window opened, read before the change is made.
        // Each call therefore shows what the one before it left behind.
        string OpenAndClose(string change, bool killed = false)
        {
            using Process program = screen.Start(Program, "--show", "../tests/desktop/panel");
            program.BeginErrorReadLine();
            string window = Opened(screen);
            string[] place = [.. screen.Do($"getwindowgeometry --shell {window}").Split('\n').Select(static line => line.Split('=')[1])];
            screen.Do(string.Format(change, window));
            if (killed)
            {
                // A killed program cannot save while closing, so the new place must reach the disk
                // while it still runs.
                Thread.Sleep(5000);
                program.Kill();
            }
            else screen.PressCloseButton(nint.Parse(window));
            Assert.True(program.WaitForExit(TimeSpan.FromSeconds(60)));
            return string.Join(' ', place[1..5]);
        }
    }

    [LinuxFact]
    public void A_window_that_changes_its_size_all_the_time_stays_open()
    {
        using var screen = new VirtualScreen();
        using Process program = screen.Start(Program, "-psn_0_12345"); // as a Mac starts it the first time
        program.BeginErrorReadLine();
        string window = Opened(screen);
        // A fixed seed gives the same sizes on each run; every seventh round, beginning with the
        // first, also unmaps and maps the window.
        var dice = new Random(1);
        for (int i = 0; i < 300 && !program.HasExited; i++)
            screen.Do($"windowsize {window} {dice.Next(300, 700)} {dice.Next(400, 1000)}" + (i % 7 == 0 ? $" windowunmap {window} windowmap {window}" : ""));
        Assert.False(program.HasExited);
        screen.PressCloseButton(nint.Parse(window));
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(60)));
        Assert.Equal(0, program.ExitCode);
    }

    /// <summary>It would stay behind unseen, and no other could be started.</summary>
    [LinuxFact]
    public void Without_its_window_the_program_ends()
    {
        using var screen = new VirtualScreen();
        using Process program = screen.Start(Program);
        program.BeginErrorReadLine();
        // windowclose destroys the window outright, without the close request that
        // PressCloseButton sends.
        screen.Do($"windowclose {Opened(screen)}");
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(20)));
    }

    [LinuxFact]
    public void What_has_just_changed_is_saved_when_the_player_logs_out()
    {
        using var screen = new VirtualScreen();
        using Process program = screen.Start(Program, "--show", "../tests/desktop/panel");
        program.BeginErrorReadLine();
        string window = Opened(screen), saved = Path.Combine(screen.Data, "preferences.json");
        screen.Do($"windowmove {window} 30 40");
        Wait(() => File.Exists(saved) && File.ReadAllText(saved).Contains("30 40 ") ? "saved" : null);
        screen.Do($"windowmove {window} 50 60");
        // Gives the program time to notice the move; unlike the first one, this move is not
        // awaited on disk before the screen goes.
        Thread.Sleep(500);
        screen.End();
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(60)));
        Assert.Contains("50 60 ", File.ReadAllText(saved));
    }

    /// <summary>The window, once it shows something: before that the program still puts it in its place.</summary>
    static string Opened(VirtualScreen screen)
    {
        Wait(() => Bright(screen.Picture()) is { Width: > 100 } ? "shown" : null);
        return Named(screen);
    }

    /// <summary>The tool finds nothing when something else on the screen closes while it looks.</summary>
    static string Named(VirtualScreen screen) => Wait(() => screen.Do("search --onlyvisible --name .") is { Length: > 0 } window ? window : null);

    /// <summary>The part of the screen that is not black.</summary>
    static SKRectI Bright(SKBitmap picture)
    {
        var area = SKRectI.Empty;
        // Samples every second pixel both ways, so the edges are right to about two pixels. A
        // black picture gives an empty area, whose width keeps Opened waiting.
        for (int y = 0; y < picture.Height; y += 2)
            for (int x = 0; x < picture.Width; x += 2)
                if (picture.GetPixel(x, y) != SKColors.Black) area = area.IsEmpty ? SKRectI.Create(x, y, 2, 2) : SKRectI.Union(area, SKRectI.Create(x, y, 2, 2));
        return area;
    }
}
