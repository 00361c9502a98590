namespace Ink;

/// <summary>Remembers that the picture no longer shows the scene; a frame without a mark is not drawn again.</summary>
public static class Redraw
{
    public static bool Needed { get; private set; } = true;

    /// <summary>The node, or something on it, looks different from now on.</summary>
    public static void Mark(Node node) => Needed |= node.ActiveInScene;

    public static void All() => Needed = true;

    internal static void Done() => Needed = false;
}
