/*
 * Runs the game in its window and turns a failure at any step into a log entry, a notice and exit
 * code 1. Run takes a lock file in the data folder, opens the log, checks that the resources are
 * there and only then hands over to the window, whose return ends in code 0. TakeFolder and the
 * resource check throw NotSupportedException with wording for the player, which Reason passes on
 * unchanged.
 */
using System.Reflection;
using Ink;

namespace 青砚山.桌面;

/// <summary>The game as the player starts it: a window, the log, and what is said when something is missing.</summary>
static class Game
{
    const string Title = "青砚山夜行", Incomplete = "缺少文件。\n请把压缩包整个解开，再打开里面的游戏。";

    public static Assembly Assembly { get; } = typeof(场景).Assembly;

    public static int Run(string scene = 场景.入口, Action? firstPictureShown = null)
    {
        try
        {
            using FileStream only = TakeFolder();
            // Reached only once the folder is taken, so a second copy that TakeFolder turns away
            // does not open the log.
            LogFile.Open();
            Log.Written += ShowTrouble;
            AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Log.Error("{0}", crash.ExceptionObject);
            if (!Directory.Exists(Path.Combine(Resources.Root, "预制体"))) throw new NotSupportedException(Incomplete);
            using var window = new Window(Title, lowest: new(1440, 2160), highest: new(1440, 3120)) { Icon = "图标/界面/窗口" };
            window.Run(Assembly, scene, firstPictureShown);
            return 0;
        }
        catch (Exception error)
        {
            Log.Error("{0}", error);
            Notice.Show(Title, "游戏无法开始：" + Reason(error));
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
        try
        {
            string mark = Path.Combine(Folders.Data, "running");
            Disk.LetChange(mark);
            // FileShare.None makes the open fail while another copy holds the mark. OpenOrCreate
            // accepts a mark left behind, since the open handle is the lock and not the file's
            // existence.
            return new(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException error) when (DiskTrouble.IsHeld(error)) { throw new NotSupportedException("它已经在运行了。\n请看看任务栏，或者先关掉那一个。", error); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // UnauthorizedAccessException does not derive from IOException, so the filter names
            // both.
            throw new NotSupportedException($"{DiskTrouble.Of(error)}，进度会存不下来。\n存档的文件夹：{Folders.Wanted}", error);
        }
    }

    /// <summary>What was thrown on purpose is written for the player, the rest is for the log.</summary>
    static string Reason(Exception error) => error switch
    {
        NotSupportedException => error.Message,
        _ when DiskTrouble.IsHeld(error) => $"{DiskTrouble.Of(error)}。\n过一会儿再打开。",
        _ when error.GetBaseException() is DllNotFoundException => Incomplete,
        _ => $"出了意外。\n日志在 {LogFile.Path}",
    };

    static void ShowTrouble(LogLevel level, string text)
    {
        if (level != LogLevel.Info) Terminal.Tell(text);
    }
}
