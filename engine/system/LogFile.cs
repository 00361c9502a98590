using System.Globalization;
using System.Text;

namespace Ink;

/// <summary>The log on disk. It is buffered, can be read while it is open, and is handed out to support: nothing secret belongs in it.</summary>
public static class LogFile
{
    const long LongestFile = 8 << 20;

    static readonly Lock gate = new();
    static StreamWriter? writer;
    static Timer? flusher;
    static string last = "";
    static int repeats;

    public static string Path => System.IO.Path.Combine(Folders.Data, "player.log");

    /// <summary>The run before, or the older part of a very long one.</summary>
    static string Older => System.IO.Path.Combine(Folders.Data, "player-previous.log");

    /// <summary>Writes every line of the log to the file from now on.</summary>
    public static void Open()
    {
        lock (gate) Begin();
        flusher = new Timer(static _ => Flush(), null, 1000, 1000);
        Log.Written += Write;
    }

    static void Begin()
    {
        (last, repeats) = ("", 0);
        try
        {
            writer?.Dispose();
            writer = null;
            Disk.LetChange(Older);
            if (File.Exists(Path)) File.Move(Path, Older, overwrite: true);
            writer = new(new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete), new UTF8Encoding(false), 1 << 16) { NewLine = "\n" };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Terminal.Tell(error.Message); }
    }

    static void Write(LogLevel level, string text)
    {
        lock (gate)
        {
            // What fails in every frame would drown the rest.
            if (text == last)
            {
                repeats++;
                return;
            }
            if (repeats > 0) WriteLine("I", $"({repeats} times more)");
            (last, repeats) = (text, 0);
            WriteLine(level switch { LogLevel.Error => "E", LogLevel.Warning => "W", _ => "I" }, text);
        }
        if (level == LogLevel.Error) Flush();
    }

    static void WriteLine(string kind, string text)
    {
        try { writer?.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {kind} {text}")); }
        catch (IOException) { } // A full disk costs lines, not the game.
    }

    /// <summary>Whoever reads the file next finds all lines in it.</summary>
    public static void Flush()
    {
        lock (gate)
        {
            try
            {
                writer?.Flush();
                if (writer?.BaseStream.Length > LongestFile) Begin();
            }
            catch (IOException) { }
        }
    }

    public static void Close()
    {
        Log.Written -= Write;
        flusher?.Dispose();
        Flush();
        lock (gate)
        {
            try { writer?.Dispose(); }
            catch (IOException) { } // What a full disk has no room for.
            writer = null;
        }
    }
}
