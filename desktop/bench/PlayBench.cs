using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using Ink;
using SkiaSharp;

namespace 青砚山.桌面;

/// <summary>
/// Ten minutes of play in a program of its own: title, battle, every page opened and closed, then the game is left alone.
/// Tells the longest frame, in milliseconds that the processor worked on it, and what the program holds of the memory then, and an hour later.
/// </summary>
static class PlayBench
{
    /// <summary>The command line on which the program plays by itself.</summary>
    public const string Option = "--play-alone";

    /// <summary>So many times faster than a player: what is made beside the game has that much less time for it.</summary>
    const double Haste = 8;

    const double Minutes = 10, Evening = 60, LongFrame = 16;

    static readonly SKSurface screen = SKSurface.Create(new SKImageInfo((int)DrawingBench.Size.X, (int)DrawingBench.Size.Y));
    static readonly List<double> frames = [];
    static readonly HashSet<string> enemies = [];
    static readonly Stopwatch watch = new();
    static readonly long[] time = new long[2];
    static double played;

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        using Process player = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, Option) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        player.BeginErrorReadLine();
        string[] lines = player.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return [.. lines.Select(static line => line.Split(' ')).Select(static parts => (parts[0], double.Parse(parts[1], CultureInfo.InvariantCulture)))];
    }

    public static int PlayAndTell()
    {
        Http.Script = new();
        using var game = new Windowless(Game.Assembly, 场景.入口, besides: true);
        (Screen.Size, Screen.Watched) = (DrawingBench.Size, true);
        watch.Start();
        Enter();
        // Loading is no play.
        frames.Clear();
        快捷_存档.存档.已验证最高通关大关卡 = 200;
        LookAtEverything();
        while (played < Minutes * 60) Pass(1);

        Bench.Tell("play.longest_frame", frames.Max());
        Bench.Tell("play.frames_over_16ms", frames.Count(static frame => frame > LongFrame));
        Bench.Tell("play.enemies", enemies.Count);
        Bench.Tell("play.memory_mb", Environment.WorkingSet / 1048576.0);

        // Nobody is there: what happens counts, not how smoothly.
        for (; played < (Minutes + Evening) * 60; played += Clock.LongestDelta) Frame(Clock.LongestDelta);
        Bench.Tell("play.evening_mb", Environment.WorkingSet / 1048576.0);
        return 0;
    }

    static void Enter()
    {
        Pass(2);
        Press("隐私同意/面板/按钮/同意");
        for (Pass(5); Scene.Name != 场景.主场景 && played < 60; Pass(1))
            if (!Press("入口/游戏面板/开始游戏按钮")) Press("入口/Tap登录/登录面板/登录按钮");
        Pass(1);
    }

    static void LookAtEverything()
    {
        const string Tabs = "顶层/底部切换栏背景图", Sides = "中层/按钮";
        foreach (string parent in (string[])[Tabs, Sides])
            foreach (Node button in UI管理器.UI场景!.Find(parent)!.Children.ToArray()) Look(() => Press($"{parent}/{button.Name}"));
        foreach (string parent in (string[])["副本菜单/空", "功能菜单"])
            for (int i = 0; i < 8; i++)
                Look(() =>
                {
                    Press(Tabs + "/5");
                    Pass(0.5);
                    if (Scene.Find<菜单栏按钮>()?.Node.Find(parent) is { } menu && i < menu.Children.Count) Press(menu.Children[i]);
                });
    }

    /// <summary>Opens a page, looks at it and goes back to the battle.</summary>
    static void Look(Action open)
    {
        open();
        Pass(1.5);
        for (int i = 0; i < 4 && Scene.Find<点击关闭>() != null; i++)
        {
            Input.Press(new Vector2(2, Screen.Size.Y - 2));
            Pass(0.1);
        }
        Scene.Find<底部按钮>()!.切换到战斗标签();
        Pass(1.5);
    }

    static bool Press(string path) => UI管理器.UI场景?.Find(path) is { ActiveInScene: true } node && Press(node);

    static bool Press(Node node)
    {
        try { Input.Press(node); }
        catch (InvalidOperationException) { return false; } // Something lies above it.
        return true;
    }

    static void Pass(double seconds)
    {
        for (double end = played + seconds; played < end; played += 1 / 60.0)
        {
            double early = (played / Haste) - watch.Elapsed.TotalSeconds;
            if (early > 0) Thread.Sleep(TimeSpan.FromSeconds(early));
            double begun = Worked();
            Frame(1 / 60.0);
            frames.Add(Worked() - begun);
            if (Scene.Find<敌人>()?.本体图片.Sprite is { } enemy) enemies.Add(enemy.Name);
        }
    }

    static void Frame(double seconds)
    {
        App.Step(seconds);
        Renderer.Refresh(screen.Canvas);
    }

    /// <summary>Milliseconds that the processor has given to this thread; elsewhere than on Linux those of the clock.</summary>
    static double Worked()
    {
        const int ThisThread = 3;
        if (!OperatingSystem.IsLinux()) return watch.Elapsed.TotalMilliseconds;
        _ = GetTime(ThisThread, time);
        return (time[0] * 1e3) + (time[1] / 1e6);
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, [Out] long[] secondsAndNanoseconds);
}
