using System.Reflection;

namespace Ink;

/// <summary>
/// The game without a window, sound and clock: whoever holds it steps time by hand, touches nodes with <see cref="Input"/>,
/// looks at pictures and reads the log. Hours of the game pass in seconds.
/// </summary>
public sealed class Windowless : IDisposable
{
    readonly Assembly game;
    readonly string firstScene, formerData = Folders.Data;
    readonly bool ownData;
    readonly List<(LogLevel Level, string Text)> log = [];
    readonly List<string> sounds = [];

    /// <summary>Starts the game afresh, with a data folder of its own unless one is given. With <paramref name="besides"/> work goes on beside the frames as it does in a window, and no two runs are the same.</summary>
    public Windowless(Assembly game, string firstScene, string? data = null, bool besides = false)
    {
        Clock.RealSource = besides ? static () => Clock.UnscaledNow : null;
        this.game = game;
        this.firstScene = firstScene;
        ownData = data == null;
        Disk.Flushes = !ownData;
        Folders.Data = data ?? Directory.CreateTempSubdirectory("ink-").FullName;
        Ink.Log.Written += Hear;
        Mixer.Started += Hear;
        App.Start(game, firstScene);
    }

    /// <summary>Everything that was logged, line by line.</summary>
    public string[] Log => Lines(LogLevel.Info);

    /// <summary>What went wrong so far.</summary>
    public string[] Errors => Lines(LogLevel.Error);

    /// <summary>The sounds that began to play, by their paths.</summary>
    public IReadOnlyList<string> Sounds => sounds;

    /// <summary>One frame.</summary>
    public void Step(double seconds = 1.0 / 60) => App.Step(seconds);

    /// <summary>As many frames as the time takes, unless the game ends before.</summary>
    public void Pass(double seconds, double frame = 0.05)
    {
        for (double left = seconds; left > 1e-9 && App.Running; left -= frame) App.Step(Math.Min(frame, left));
    }

    /// <summary>What the loudspeaker would play next, left and right in turn, from -1 to 1.</summary>
    public float[] Listen(double seconds)
    {
        var heard = new float[(int)(seconds * Sound.Rate) * 2];
        Mixer.WaitForSounds();
        Mixer.Mix(heard);
        return heard;
    }

    /// <summary>Ends the program and starts it again on the same data.</summary>
    public void Restart()
    {
        App.End();
        App.Start(game, firstScene);
    }

    /// <summary>What the player sees now, as a PNG file.</summary>
    public void Picture(string file)
    {
        Layout.Run();
        File.WriteAllBytes(file, Renderer.Png());
    }

    public void Dispose()
    {
        App.End();
        Clock.RealSource = null;
        Ink.Log.Written -= Hear;
        Mixer.Started -= Hear;
        Preferences.Settle();
        string data = Folders.Data;
        Folders.Data = formerData;
        Disk.Flushes = true;
        if (ownData) Directory.Delete(data, recursive: true);
    }

    string[] Lines(LogLevel lowest)
    {
        lock (log) return [.. log.Where(line => line.Level >= lowest).Select(static line => line.Text)];
    }

    void Hear(LogLevel level, string text)
    {
        lock (log) log.Add((level, text));
    }

    void Hear(string sound, float volume) => sounds.Add(sound);
}
