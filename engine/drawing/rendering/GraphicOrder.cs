namespace Ink;

/// <summary>All graphics that can be seen, the lowest first, each with what masks and groups do to it.</summary>
sealed class GraphicOrder
{
    readonly List<(Graphic Graphic, Veil? Veil)> order = [], former = [];
    readonly List<Veil> veils = [];
    int version = -1, round;

    public List<(Graphic Graphic, Veil? Veil)> Graphics => order;

    /// <summary>Lists them anew when nodes came, went or changed places; where those were drawn, the picture no longer holds.</summary>
    public void Update(Damage damage)
    {
        if (version != Scene.Version) Reorder(damage);
        foreach (Veil veil in veils) veil.Update();
    }

    void Reorder(Damage damage)
    {
        version = Scene.Version;
        round++;
        former.Clear();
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
        for (int i = 0; i < order.Count; i++) order[i].Graphic.FormerRank = i;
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
        Mask? mask = null;
        CanvasGroup? group = null;
        foreach (Behaviour behaviour in node.Behaviours)
            if (behaviour is Mask m) mask = m;
            else if (behaviour is CanvasGroup g) group = g;
        if (group != null) veil = Add(new(veil, null, group));
        foreach (Behaviour behaviour in node.Behaviours)
            if (behaviour is Graphic graphic)
            {
                graphic.Seen = round;
                order.Add((graphic, veil));
            }
        if (mask != null) veil = Add(new(veil, mask, null));
        foreach (Node child in node.Children)
            if (child.Active && !child.StartsSheet) List(child, veil);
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
