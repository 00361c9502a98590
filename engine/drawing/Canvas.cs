namespace Ink;

/// <summary>
/// Lifts what hangs below a node out of the tree order: canvases are drawn by layer, then by number, then in tree order.
/// Input follows the same order, topmost first.
/// </summary>
public sealed class Canvas : Behaviour
{
    /// <summary>Layers from the lowest to the highest.</summary>
    public static IReadOnlyList<string> Layers { get; } = ["", "最后", "最前"];

    string layer = "";
    int order;
    bool sorts = true;

    public string Layer { get => layer; set { layer = value; Scene.OrderChanged(); } }
    public int Order { get => order; set { order = value; Scene.OrderChanged(); } }

    /// <summary>Off: the canvas stays in tree order.</summary>
    public bool Sorts { get => sorts; set { sorts = value; Scene.OrderChanged(); } }

    /// <summary>Whether what it shows can be touched at all; text tips cannot.</summary>
    public bool TakesInput { get; set; } = true;
}
