namespace Ink;

/// <summary>Puts in order what changed since the last time, and only that.</summary>
public static class Layout
{
    /// <summary>The node's size, its children or their flags changed.</summary>
    internal static void Changed(Node node)
    {
    }

    /// <summary>Lays out a node and all below it at once, in the middle of a frame.</summary>
    public static void Now(Node node)
    {
    }

    /// <summary>The frame's layout.</summary>
    internal static void Run()
    {
    }
}
