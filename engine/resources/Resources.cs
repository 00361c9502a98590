namespace Ink;

/// <summary>What is packed with the game, by path; pictures and sounds are asked for without a file ending.</summary>
public static class Resources
{
    /// <summary>The resources folder: beside the program, or above it while developing.</summary>
    public static string Root { get; set; } = FindRoot();

    /// <summary>The bytes of a file, by its full name; none when it is missing.</summary>
    public static byte[]? Bytes(string path)
    {
        string file = Path.Combine(Root, path);
        if (File.Exists(file)) return File.ReadAllBytes(file);
        Log.Warning("Missing resource {0}", path);
        return null;
    }

    static string FindRoot()
    {
        for (string? folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "resources"))) return Path.Combine(folder, "resources");
        return Path.Combine(AppContext.BaseDirectory, "resources");
    }
}
