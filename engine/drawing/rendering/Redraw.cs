namespace Ink;

/// <summary>Remembers that the picture may no longer show the scene; a frame without a mark is not drawn again.</summary>
static class Redraw
{
    public static bool Needed { get; private set; } = true;

    /// <summary>Whether the whole picture is to be drawn anew, not only what changed in it.</summary>
    public static bool Whole { get; private set; } = true;

    /// <summary>The node, or something on it, looks different from now on.</summary>
    public static void Mark(Node node) => Needed |= node.ActiveInScene;

    /// <summary>Nodes came, went or changed places.</summary>
    public static void Mark() => Needed = true;

    public static void All() => Needed = Whole = true;

    public static void Done() => Needed = Whole = false;
}
