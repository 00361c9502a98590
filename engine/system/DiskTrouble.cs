using System.Text.Json;

namespace Ink;

/// <summary>Why a file could not be changed, in words from which the player knows what to do. The system's own go into the log.</summary>
public static class DiskTrouble
{
    public static string Of(Exception error) => Code(error) switch
    {
        _ when error is UnauthorizedAccessException => "没有权限读写这个文件夹",
        _ when IsHeld(error) => "文件正被别的程序占着",
        _ when IsFull(error) => "磁盘满了",
        _ when Code(error) == (OperatingSystem.IsWindows() ? 19 : 30) => "这个磁盘只能读，不能写",
        _ when error is DirectoryNotFoundException => "文件夹不见了",
        _ when error is JsonException or InvalidDataException => "内容坏了，读不出来",
        _ when error is IOException => "磁盘读写出了错",
        _ => "程序出了错",
    };

    /// <summary>Another program has the file open: it will let go of it.</summary>
    public static bool IsHeld(Exception error) =>
        OperatingSystem.IsWindows() ? Code(error) is 32 or 33 or 1175 || (error is UnauthorizedAccessException && Code(error) is 5)
        : error is IOException && Code(error) == (OperatingSystem.IsMacOS() ? 35 : 11);

    static bool IsFull(Exception error) =>
        OperatingSystem.IsWindows() ? Code(error) is 39 or 112 or 1295
        : Code(error) is 28 || Code(error) == (OperatingSystem.IsMacOS() ? 69 : 122);

    /// <summary>The system's number for what happened.</summary>
    static int Code(Exception error) => error.HResult & 0xFFFF;
}
