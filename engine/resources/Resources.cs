using System.Collections.Concurrent;

namespace Ink;

/// <summary>What is packed with the game, by path; pictures and sounds are asked for without a file ending.</summary>
public static class Resources
{
    static readonly string[] pictureEndings = [".webp", ".png", ".jpg"];
    static readonly ConcurrentDictionary<string, Sprite?> sprites = [];
    static readonly Dictionary<string, IReadOnlyList<Sprite>> folders = [];

    /// <summary>The resources folder: beside the program, or above it while developing. In an application for the Mac it is Contents/Resources, above Contents/MacOS.</summary>
    public static string Root
    {
        get;
        set
        {
            field = value;
            sprites.Clear();
            folders.Clear();
            Sound.Forget();
        }
    } = FindRoot();

    /// <summary>The bytes of a file, by its full name; none when it is missing.</summary>
    public static byte[]? Bytes(string path)
    {
        string file = Path.Combine(Root, path);
        try { return File.ReadAllBytes(file); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("Missing resource {0}: {1}", path, error.Message);
            return null;
        }
    }

    /// <summary>A picture by its path, such as "图标/货币/铜币"; none when there is no such file. Nothing is decoded yet.</summary>
    public static Sprite? Sprite(string path) => sprites.GetOrAdd(path, static path =>
    {
        string? ending = Array.Find(pictureEndings, ending => File.Exists(Path.Combine(Root, path + ending)));
        if (ending == null) Log.Warning("Missing picture {0}", path);
        return ending == null ? null : new Sprite(path[(path.LastIndexOf('/') + 1)..], path, () => Bytes(path + ending));
    });

    /// <summary>All pictures of a folder, ordered by name. Nothing is decoded yet.</summary>
    public static IReadOnlyList<Sprite> Sprites(string folder)
    {
        if (folders.TryGetValue(folder, out IReadOnlyList<Sprite>? known)) return known;
        string place = Path.Combine(Root, folder);
        if (!Directory.Exists(place))
        {
            Log.Warning("Missing folder of pictures {0}", folder);
            return folders[folder] = [];
        }
        return folders[folder] = [.. Directory.EnumerateFiles(place)
            // On a disk that is not its own a Mac leaves a "._01.webp" beside each "01.webp".
            .Where(static file => pictureEndings.Contains(Path.GetExtension(file)) && !Path.GetFileName(file).StartsWith('.'))
            .Select(static file => Path.GetFileNameWithoutExtension(file))
            .Distinct()
            .Order(StringComparer.Ordinal)
            .Select(name => Sprite(folder + "/" + name)!)];
    }

    static string FindRoot()
    {
        for (string? folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            foreach (string name in (string[])["resources", "Resources"])
                if (Directory.Exists(Path.Combine(folder, name))) return Path.Combine(folder, name);
        return Path.Combine(AppContext.BaseDirectory, "resources");
    }
}
