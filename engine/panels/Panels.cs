using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;

namespace Ink;

/// <summary>
/// Panels from files: <c>resources/预制体/技能/技能面板.xml</c> is asked for as "预制体/技能/技能面板".
/// The file "部件" beside them holds the parts of a folder, for its panels and those of the folders below.
/// </summary>
public static class Panels
{
    const string Top = "预制体", PartsFile = "部件";

    static readonly ConcurrentDictionary<string, Blueprint?> read = [];
    static readonly ConcurrentDictionary<string, PartBook> parts = [];

    /// <summary>Builds a panel under a parent; its created hooks run inside this call. None when the file is missing or cannot be read.</summary>
    public static Node? Instantiate(string path, Node parent)
    {
        if (read.GetOrAdd(path, Read) is not { } plan) return null;
        Node panel = plan.Build();
        panel.MoveTo(parent);
        return panel;
    }

    /// <summary>Reads a panel's file, so that building it takes less time; may go on beside the game.</summary>
    public static void Prepare(string path) => read.GetOrAdd(path, Read);

    public static bool Exists(string path) => File.Exists(FileOf(path));

    /// <summary>Every panel there is, for whoever wants to look at them all.</summary>
    public static IEnumerable<string> All =>
        Directory.EnumerateFiles(Path.Combine(Resources.Root, Top), "*.xml", SearchOption.AllDirectories)
            .Select(static file => Path.ChangeExtension(Path.GetRelativePath(Resources.Root, file), null).Replace('\\', '/'))
            .Where(static path => Path.GetFileName(path) != PartsFile).Order(StringComparer.Ordinal);

    /// <summary>Reads the files again when they are next asked for.</summary>
    internal static void Forget()
    {
        read.Clear();
        parts.Clear();
    }

    static Blueprint? Read(string path)
    {
        if (Load(path) is not { } root) return null;
        try { return Blueprint.Of(PartsIn(FolderOf(path)).Expand(root), problem => Log.Error("{0}: {1}", path, problem)); }
        catch (FormatException error)
        {
            Log.Error("{0}: {1}", path, error.Message);
            return null;
        }
    }

    static PartBook PartsIn(string folder)
    {
        if (parts.TryGetValue(folder, out PartBook? book)) return book;
        PartBook? shared = folder == Top ? null : PartsIn(FolderOf(folder));
        string file = $"{folder}/{PartsFile}";
        return parts[folder] = shared != null && !Exists(file) ? shared : new PartBook(Load(file), shared);
    }

    static string FolderOf(string path) => path.LastIndexOf('/') is > 0 and var end ? path[..end] : Top;

    static XElement? Load(string path)
    {
        try
        {
            // By its name alone it would be taken for a web address, and a folder named "%E9%9D%92", as browsers leave them, for another.
            using FileStream file = File.OpenRead(FileOf(path));
            return XDocument.Load(file).Root;
        }
        catch (Exception error) when (error is IOException or XmlException or UnauthorizedAccessException)
        {
            Log.Error("{0}: {1}", path, error.Message);
            return null;
        }
    }

    static string FileOf(string path) => Path.Combine(Resources.Root, path + ".xml");
}
