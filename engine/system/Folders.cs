using System.Reflection;

namespace Ink;

/// <summary>Where the program keeps its own files.</summary>
public static class Folders
{
    /// <summary>The environment variable that puts the data elsewhere.</summary>
    public const string Variable = "INK_DATA";

    static string? data;

    /// <summary>The private data folder, where the system keeps such folders.</summary>
    public static string Data
    {
        get => data ??= Made(Wanted);
        set => data = Made(value);
    }

    /// <summary>Where the data belongs, whether the folder can be made or not.</summary>
    public static string Wanted => Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } given ? Path.GetFullPath(given) : Usual;

    /// <summary>For files that nobody misses.</summary>
    public static string Temporary => Made(Path.Combine(Data, "temporary"));

    /// <summary>For what the player takes away with him.</summary>
    public static string Exports => Made(Path.Combine(Data, "exports"));

    static string Usual => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        Assembly.GetEntryAssembly()?.GetName().Name ?? "Ink");

    static string Made(string folder) => Directory.CreateDirectory(folder).FullName;
}
