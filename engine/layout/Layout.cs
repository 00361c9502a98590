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

    // A dirty node has a dirty parent, unless it is switched off itself. So whoever is reached from a dirty root is all that changed.
    internal static void Changed(Node node)
    {
        if (node == fitting) return;
        node.LayoutDirty = true;
        for (Node? above = node.Parent; above is { LayoutDirty: false }; above = above.Parent) above.LayoutDirty = true;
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
        float? wish = item?.Preferred[axis] > 0 ? item.Preferred[axis] : null;
        if (wish == null)
            for (int i = 0; i < node.Behaviours.Count; i++)
                if (node.Behaviours[i] is ISized content && node.Behaviours[i].Enabled) wish = Math.Max(wish ?? 0, content.PreferredSize(width)[axis]);
        return item?.Least[axis] > (wish ?? 0) ? item.Least[axis] : wish;
    }
}
