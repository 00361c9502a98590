using System.Diagnostics;

namespace Ink;

/// <summary>
/// Changes files in steps of which each is either done or not. Whoever must survive a power cut builds on these
/// and on nothing else, so that a check can cut the power before any of them.
/// </summary>
public static class Disk
{
    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(400);

    /// <summary>Hears of every step before it is taken; by throwing, a check keeps it from happening.</summary>
    public static Action<string>? BeforeStep { get; set; }

    /// <summary>Off where the files are thrown away in the end: nothing is gained by waiting for the storage device.</summary>
    internal static bool Flushes { get; set; } = true;

    /// <summary>Writes a whole file anew; when the call returns the storage device has it. A folder that somebody has deleted comes back.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Step("create", path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        LetChange(path);
        using FileStream file = Patiently(() => new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0));
        Step("fill", path);
        file.Write(content);
        Step("flush", path);
        file.Flush(Flushes);
    }

    /// <summary>Reads a whole file.</summary>
    public static byte[] Read(string path) => Patiently(() => File.ReadAllBytes(path));

    /// <summary>Gives a file another name in one step; a file that bears it already is gone then.</summary>
    public static void Move(string from, string to)
    {
        Step("move", from);
        LetChange(to);
        Patiently(() => File.Move(from, to, overwrite: true));
    }

    /// <summary>Gives a file new content. It is written aside first: whoever reads finds the old or the new, both whole.</summary>
    public static void Renew(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            Write(path + ".tmp", content);
            Move(path + ".tmp", path);
        }
        finally { Delete(path + ".tmp"); } // on a full disk nothing else would have its room
    }

    /// <summary>Puts one file in the place of another, which is kept under a third name.</summary>
    public static void Replace(string from, string to, string kept)
    {
        Step("replace", to);
        LetChange(from);
        LetChange(to);
        Patiently(() => File.Replace(from, to, kept, ignoreMetadataErrors: true));
    }

    public static void Copy(string from, string to)
    {
        Step("copy", from);
        LetChange(to);
        Patiently(() => File.Copy(from, to, overwrite: true));
    }

    public static void Delete(string path)
    {
        if (!File.Exists(path)) return;
        Step("delete", path);
        LetChange(path);
        Patiently(() => File.Delete(path));
    }

    /// <summary>
    /// What comes back from a disc or a backup is often marked read-only: no system writes into such a file, and Windows neither replaces nor deletes it.
    /// Behind a link is a file that somebody keeps elsewhere: its mark stays.
    /// </summary>
    public static void LetChange(string path)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, IsReadOnly: true, LinkTarget: null } file) file.IsReadOnly = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // It may go all the same; if not, the step itself says why.
    }

    static void Step(string what, string path) => BeforeStep?.Invoke($"{what} {Path.GetFileName(path)}");

    /// <summary>A virus scanner looks into each file that has just changed, and holds it for a moment.</summary>
    internal static void Patiently(Action step) => Patiently(() =>
    {
        step();
        return true;
    });

    static T Patiently<T>(Func<T> step)
    {
        long beginning = Stopwatch.GetTimestamp();
        while (true)
        {
            try { return step(); }
            catch (Exception error) when (DiskTrouble.IsHeld(error) && Stopwatch.GetElapsedTime(beginning) < patience) { Thread.Sleep(10); }
        }
    }
}
