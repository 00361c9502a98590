using System.Numerics;

namespace Ink;

/// <summary>
/// Puts in order what changed since the last time, and only that. Sizes are handed down from the parents;
/// a group or a <see cref="FitContent"/> first asks the content how much room it would like.
/// </summary>
public static class Layout
{
    // A behaviour that changes sizes when it hears of a changed size has a few rounds to settle.
    const int MostRounds = 8;

    static bool running;
    static Node? fitting;

    // What is dirty makes everything above it dirty: whoever is reached from a dirty root is all that changed.
    internal static void Changed(Node node)
    {
        if (node == fitting) return;
        for (Node? above = node; above != null; above = above.Parent) above.MarkDirty();
    }

    /// <summary>Lays out a node and all below it at once, in the middle of a frame.</summary>
    public static void Now(Node node)
    {
        if (node.ActiveInScene) Run();
        else Visit(node);
    }

    /// <summary>The frame's layout.</summary>
    internal static void Run()
    {
        if (running) return;
        running = true;
        for (int round = 0; round < MostRounds; round++)
        {
            bool changed = false;
            for (int i = 0; i < Scene.Roots.Count; i++)
            {
                if (Scene.Roots[i] is not { Active: true, LayoutDirty: true } root) continue;
                changed = true;
                Visit(root);
            }
            if (!changed) break;
        }
        running = false;
    }

    static void Visit(Node node)
    {
        bool changed = node.LayoutDirty;
        node.LayoutDirty = false;
        LayoutGroup? group = null;
        for (int i = 0; i < node.Behaviours.Count; i++)
        {
            if (node.Behaviours[i] is Fitter { Enabled: true } fitter) Fit(fitter);
            else if (node.Behaviours[i] is LayoutGroup { Enabled: true } found) group = found;
        }
        bool resized = node.TellSize();
        if (!changed && !resized) return;
        try { group?.Arrange(); }
        catch (Exception error) { group!.Report(error); }
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i] is { Active: true } child && (resized || group != null || child.LayoutDirty)) Visit(child);
    }

    /// <summary>The node's own new size is news to what is below it only, and that comes next.</summary>
    internal static void Fit(Fitter fitter)
    {
        Node? outer = fitting;
        fitting = fitter.Node;
        try { fitter.Fit(); }
        catch (Exception error) { fitter.Report(error); }
        fitting = outer;
    }

    /// <summary>The width (axis 0) or height (axis 1) that a node would like; none when nothing on it has a wish.</summary>
    internal static float? Wish(Node node, int axis, float width)
    {
        LayoutItem? item = node.Get<LayoutItem>();
        float? wish = item?.Preferred[axis] > 0 ? item.Preferred[axis] : ContentSize(node, width)?[axis];
        return item?.Least[axis] > (wish ?? 0) ? item.Least[axis] : wish;
    }

    static Vector2? ContentSize(Node node, float width)
    {
        if (node.WishAt(width) is { } known) return known;
        Vector2? size = null;
        for (int i = 0; i < node.Behaviours.Count; i++)
            if (node.Behaviours[i] is ISized content && node.Behaviours[i].Enabled) size = Vector2.Max(size ?? Vector2.Zero, content.PreferredSize(width));
        if (size is { } found) node.KeepWish(width, found);
        return size;
    }
}
