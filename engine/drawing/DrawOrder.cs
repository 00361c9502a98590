namespace Ink;

/// <summary>
/// The one order of drawing and of input. What the scene shows lies on sheets, one above the other: a root node starts one,
/// and so does every canvas that sorts on its own. A sheet is drawn in tree order, without the sheets that start further down.
/// </summary>
static class DrawOrder
{
    readonly record struct Place(int RootLayer, int RootOrder, int Layer, int Order, int Index) : IComparable<Place>
    {
        public int CompareTo(Place other) =>
            (RootLayer, RootOrder, Layer, Order, Index).CompareTo((other.RootLayer, other.RootOrder, other.Layer, other.Order, other.Index));
    }

    static readonly List<(Place Place, Node Node)> places = [];
    static readonly List<Node> sheets = [];
    static int version = -1;

    /// <summary>The nodes that start a sheet, from the lowest to the highest.</summary>
    public static IReadOnlyList<Node> Sheets
    {
        get
        {
            if (version != Scene.Version) Sort();
            return sheets;
        }
    }

    static void Sort()
    {
        version = Scene.Version;
        places.Clear();
        foreach (Node root in Scene.Roots)
        {
            if (!root.Active) continue;
            Canvas? canvas = root.Get<Canvas>();
            var place = new Place(LayerOf(canvas), canvas?.Order ?? 0, 0, 0, places.Count);
            root.StartsSheet = true;
            places.Add((place, root));
            Gather(root, place);
        }
        places.Sort(static (a, b) => a.Place.CompareTo(b.Place));
        sheets.Clear();
        foreach ((_, Node node) in places) sheets.Add(node);
    }

    static void Gather(Node parent, Place root)
    {
        for (int i = 0; i < parent.Children.Count; i++)
        {
            Node node = parent.Children[i];
            if (!node.Active) continue;
            Canvas? canvas = node.Get<Canvas>();
            node.StartsSheet = canvas is { Shown: true, Sorts: true };
            if (node.StartsSheet) places.Add((root with { Layer = LayerOf(canvas), Order = canvas!.Order, Index = places.Count }, node));
            Gather(node, root);
        }
    }

    static int LayerOf(Canvas? canvas)
    {
        for (int i = Canvas.Layers.Count - 1; i > 0; i--)
            if (Canvas.Layers[i] == canvas?.Layer) return i;
        return 0;
    }
}
