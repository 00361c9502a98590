namespace Ink;

/// <summary>All graphics that can be seen, the lowest first, each with what masks and groups do to it.</summary>
sealed class GraphicOrder
{
    readonly List<(Graphic Graphic, Veil? Veil)> order = [], former = [];
    readonly List<Veil> veils = [];
    int version = -1, round;

    public List<(Graphic Graphic, Veil? Veil)> Graphics => order;

    /// <summary>How many have just come into view.</summary>
    public int Newcomers { get; private set; }

    /// <summary>How many fewer there are than a moment ago.</summary>
    public int Fewer { get; private set; }

    /// <summary>Lists them anew when nodes came, went or changed places; where those were drawn, the picture no longer holds.</summary>
    public void Update(Damage damage)
    {
        Newcomers = Fewer = 0;
        if (version != Scene.Version) Reorder(damage);
        foreach (Veil veil in veils) veil.Update();
    }

    void Reorder(Damage damage)
    {
        version = Scene.Version;
        round++;
        former.AddRange(order);
        order.Clear();
        veils.Clear();
        foreach (Node sheet in DrawOrder.Sheets) List(sheet, Fading(sheet));

        for (int i = 0; i < order.Count; i++) order[i].Graphic.Rank = i;
        foreach ((Graphic graphic, _) in former)
        {
            if (graphic.Seen == round) continue;
            if (!graphic.Last.Hidden) damage.Add(graphic.Last.Area);
            graphic.Last = default;
            graphic.FormerRank = -1;
        }
        MarkMoved();
        for (int i = 0; i < order.Count; i++)
        {
            if (order[i].Graphic.FormerRank < 0) Newcomers++;
            order[i].Graphic.FormerRank = i;
        }
        Fewer = former.Count - order.Count;
        former.Clear();
    }

    /// <summary>Those who kept their places relative to each other stay as they are; the few who moved past them are drawn again.</summary>
    void MarkMoved()
    {
        for (int i = 0, j = 0; i < former.Count && j < order.Count;)
        {
            Graphic old = former[i].Graphic, now = order[j].Graphic;
            if (old == now) (i, j) = (i + 1, j + 1);
            else if (old.Seen != round || old.Stale) i++;
            else if (now.FormerRank < 0 || now.Stale) j++;
            else if (now.FormerRank - i <= old.Rank - j) old.Stale = true;
            else now.Stale = true;
        }
    }

    void List(Node node, Veil? veil)
    {
        if (node.Get<CanvasGroup>() is { } group) veil = Add(new(veil, null, group));
        Veil? inside = node.Get<Mask>() is { } mask ? Add(new(veil, mask, null)) : veil;
        for (int i = 0; i < node.Behaviours.Count; i++)
            if (node.Behaviours[i] is Graphic graphic)
            {
                graphic.Seen = round;
                order.Add((graphic, veil));
            }
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i] is { Active: true, StartsSheet: false } child) List(child, inside);
    }

    /// <summary>A sheet leaves the masks above it, but fades with the groups.</summary>
    Veil? Fading(Node sheet)
    {
        Veil? veil = null;
        for (Node? node = sheet.Parent; node != null; node = node.Parent)
            if (node.Get<CanvasGroup>() is { } group) veil = Add(new(veil, null, group));
        return veil;
    }

    Veil Add(Veil veil)
    {
        veils.Add(veil);
        return veil;
    }
}
