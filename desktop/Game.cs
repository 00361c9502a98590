using System.Reflection;
using Ink;

namespace 青砚山.桌面;

/// <summary>The game as the player starts it: a window, the log, and what is said when something is missing.</summary>
static class Game
{
    public const string FirstScene = "SampleScene";

    /// <summary>Leads straight into the game, past the title.</summary>
    public const string MainScene = "直接进入";

    public static Assembly Assembly { get; } = Assembly.Load("青砚山");

    public static int Run(string scene = FirstScene, Action? firstPictureShown = null)
    {
        try
        {
            using FileStream only = TakeFolder();
            LogFile.Open();
            Log.Written += ShowTrouble;
            AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Log.Error("{0}", crash.ExceptionObject);
            using var window = new Window("青砚山夜行", lowest: new(1440, 2160), highest: new(1440, 3120)) { Icon = "图标/界面/窗口" };
            window.Run(Assembly, scene, firstPictureShown);
            return 0;
        }
        catch (Exception missing) when (missing is PlatformNotSupportedException or DllNotFoundException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"游戏无法开始：{missing.Message}");
            return 1;
        }
        finally
        {
            Preferences.Settle();
            LogFile.Close();
        }
    }

    /// <summary>Two games on the same data would overwrite each other's saves.</summary>
    static FileStream TakeFolder()
    {
        string folder = Folders.Data;
        try { return new(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose); }
        catch (IOException error) { throw new IOException($"它已经在运行了（{folder}）", error); }
    }

    static void ShowTrouble(LogLevel level, string text)
    {
        if (level != LogLevel.Info) Console.Error.WriteLine(text);
    }
}
