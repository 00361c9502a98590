namespace Ink;

/// <summary>All nodes that live: the roots, in drawing order, and how one scene gives way to the next.</summary>
public static class Scene
{
    static readonly Dictionary<string, Action> builders = [];
    static readonly HashSet<Node> kept = [];
    static readonly List<Node> destroyed = [];
    static string? next;

    internal static List<Node> RootList { get; } = [];
    public static IReadOnlyList<Node> Roots => RootList;
    public static string Name { get; private set; } = "";

    /// <summary>A scene has been loaded; its name is given.</summary>
    public static event Action<string>? Loaded;

    /// <summary>Says how a scene is built: the builder adds its root nodes.</summary>
    public static void Define(string name, Action build) => builders[name] = build;

    /// <summary>Replaces the scene at the beginning of the next frame; kept nodes stay.</summary>
    public static void Load(string name) => next = name;

    /// <summary>Puts a node at the root of the scene, where it comes alive.</summary>
    public static Node Add(Node node)
    {
        if (node.Destroyed || RootList.Contains(node)) return node;
        node.MoveTo(null);
        RootList.Add(node);
        node.Follow();
        return node;
    }

    /// <summary>Moves a node to the root of the scene and keeps it there when scenes change.</summary>
    public static Node Keep(Node node)
    {
        Add(node);
        kept.Add(node);
        return node;
    }

    /// <summary>A node by its path from the root, such as "UI场景/中层/货币".</summary>
    public static Node? Find(string path)
    {
        int slash = path.IndexOf('/');
        string rootName = slash < 0 ? path : path[..slash];
        foreach (Node root in RootList)
            if (root.Name == rootName && (slash < 0 ? root : root.Find(path[(slash + 1)..])) is { } found) return found;
        return null;
    }

    /// <summary>The first behaviour of a kind in the whole scene, inactive ones included.</summary>
    public static T? Find<T>() where T : class
    {
        foreach (Node root in RootList)
            if (root.GetBelow<T>() is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>() where T : class
    {
        List<T> found = [];
        foreach (Node root in RootList) root.Collect(found);
        return found;
    }

    internal static bool Holds(Node node) => RootList.Contains(node);

    internal static void Forget(Node node)
    {
        RootList.Remove(node);
        kept.Remove(node);
    }

    /// <summary>Grows whenever nodes come, go or change places: whoever keeps a sorted list of them looks here.</summary>
    public static int Version { get; private set; }

    internal static void OrderChanged()
    {
        Version++;
        Redraw.Mark();
    }

    internal static void Bury(Node node) => destroyed.Add(node);

    /// <summary>Runs the destroyed hooks that the frame has gathered.</summary>
    internal static void BuryDestroyed()
    {
        for (int i = 0; i < destroyed.Count; i++) destroyed[i].Bury();
        destroyed.Clear();
    }

    internal static void ChangeIfAsked()
    {
        if (next is not { } name) return;
        next = null;
        if (!builders.TryGetValue(name, out Action? build))
        {
            Log.Error("No scene named {0}", name);
            return;
        }
        foreach (Node root in RootList.ToArray())
            if (!kept.Contains(root)) root.Destroy();
        BuryDestroyed();
        bool first = Name == "";
        Name = name;
        build();
        Loaded?.Invoke(name);
        if (!first) Memory.ClearAway();
    }

    internal static void Reset()
    {
        foreach (Node root in RootList.ToArray()) root.Destroy();
        BuryDestroyed();
        Loaded = null;
        Name = "";
        next = null;
    }
}
