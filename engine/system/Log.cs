using System.Globalization;

namespace Ink;

/// <summary>One line of the log; texts carry numbered placeholders such as {0}.</summary>
public static class Log
{
    /// <summary>Where lines go; the program sets the log file, a check its own list.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text, params object?[] values) => Write(LogLevel.Info, text, values);
    public static void Warning(string text, params object?[] values) => Write(LogLevel.Warning, text, values);
    public static void Error(string text, params object?[] values) => Write(LogLevel.Error, text, values);

    static void Write(LogLevel level, string text, object?[] values) =>
        Written?.Invoke(level, values.Length == 0 ? text : string.Format(CultureInfo.CurrentCulture, text, values));
}
