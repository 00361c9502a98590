using System.Reflection;
using Ink;

namespace 青砚山.桌面;

/// <summary>The game as the player starts it: a window, the log, and what is said when something is missing.</summary>
static class Game
{
    public const string FirstScene = "SampleScene";

    public static Assembly Assembly { get; } = Assembly.Load("青砚山");

    public static int Run(string firstScene, Action? firstPictureShown = null)
    {
        using FileStream? only = TakeFolder();
        if (only == null) return Fail($"游戏已经在运行，或数据文件夹不能写入：{Folders.Data}");
        LogFile.Open();
        Log.Written += ShowTrouble;
        AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Log.Error("{0}", crash.ExceptionObject);
        try
        {
            using var window = new Window("青砚山夜行", new(1440, 3120));
            window.Run(Assembly, firstScene, firstPictureShown);
            return 0;
        }
        catch (PlatformNotSupportedException missing)
        {
            return Fail(missing.Message);
        }
        finally
        {
            Preferences.Settle();
            LogFile.Close();
        }
    }

    /// <summary>Two games on the same data would overwrite each other's saves.</summary>
    static FileStream? TakeFolder()
    {
        try { return new(Path.Combine(Folders.Data, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return null; }
    }

    static void ShowTrouble(LogLevel level, string text)
    {
        if (level != LogLevel.Info) Console.Error.WriteLine(text);
    }

    static int Fail(string reason)
    {
        Console.Error.WriteLine(reason);
        return 1;
    }
}
